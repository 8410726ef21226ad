import { OturumCifti } from '../../core/api/records';
import { writeSession } from '../../core/session/session-storage';

/**
 * Opens a window in which an agent acts for a citizen; false where none opens. It begins with a
 * copy of this window's storage, so the agent's session is replaced there before its page runs.
 */
export function openCitizenWindow(address: string, citizen: OturumCifti): boolean {
  const opened = window.open(address, '_blank');
  if (!opened) return false;
  opened.sessionStorage.removeItem('Menu');
  writeSession(citizen, opened.sessionStorage);
  opened.sessionStorage.setItem('HatvoxSession', 'true');
  opened.focus();
  return true;
}
