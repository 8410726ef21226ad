/*
 * Plays a request for authority from both sides in one browser page. The agent asks for two
 * shares, the owner signs in and opens the link from his message, approves one share and rejects
 * the other. Both then look at their own lists, where just the approved share may appear.
 */
import {
  approveRequest,
  rejectRequest,
  requestAuthority,
  rizasFlat,
  rizasPlot,
} from './agent-request-steps.ts';
import { pinar, riza } from './people.ts';
import { dialog, listStatus, press, row, rows } from './steps.ts';
import { expect, test } from './test.ts';

test('Pınar asks Rıza for two shares, and gets the one that he approves by the link in his SMS', async ({
  page,
  server,
  openAs,
  signIn,
}) => {
  const [plot, flat] = [String(rizasPlot.shareId), String(rizasFlat.shareId)];
  await openAs(pinar, 'yetki-talep-et');
  await requestAuthority(page, [rizasPlot, rizasFlat]);

  // The link must end the message, because the slice runs from http to the last character.
  const sms = server.state.world.table('messages').at(-1)?.metin ?? '';
  await signIn(riza);
  await page.goto(sms.slice(sms.indexOf('http')));
  await expect(rows(page)).toHaveCount(2);
  await press(row(page, flat), 'Emlakçı bilgilerini görüntüle');
  await expect(dialog(page)).toContainText(pinar.tcKimlikNo);
  await page.keyboard.press('Escape');
  await approveRequest(page, rizasFlat.shareId);
  await expect(rows(page)).toHaveCount(1);
  await rejectRequest(page, rizasPlot.shareId);
  await expect(listStatus(page)).toHaveText('Yetki talebi bulunamadı.');

  await openAs(riza, 'yetki-kaldir');
  await expect(row(page, flat)).toBeVisible();
  await openAs(pinar, 'vatandas-yetkilendirdigi-tasinmazlar');
  await expect(row(page, flat)).toBeVisible();
  // An empty list would pass this too, so the approved share is awaited first.
  await expect(row(page, plot)).toHaveCount(0);
});
