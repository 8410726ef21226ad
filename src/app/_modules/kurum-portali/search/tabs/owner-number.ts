import { Id } from '../../../../core/api/records';

/**
 * Cuts the owner's identity or tax number from the start of `guid`, where the user's ID follows it.
 * A short ID may also occur inside the number, so the number's own length is tried first.
 */
export function ownerNumber(
  guid: string | undefined,
  userId: Id | undefined,
  length: number,
): string {
  if (!guid) return '0';
  const id = String(userId ?? '');
  if (!id) return guid;
  const start = guid.slice(0, length);
  if (/^\d+$/.test(start) && guid.startsWith(id, length)) return start;
  const end = guid.indexOf(id);
  return end < 0 ? guid : guid.slice(0, end);
}
