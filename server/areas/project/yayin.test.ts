/*
 * Checks who may publish a drawing through AddToGeoserver, without drawing the layer afterwards.
 * Both tests run on one server and one world, and the second overwrites the payments of all fees,
 * so a test added after it would find none of them valid.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { testServer } from '../../test-server.ts';
import { applicationsOf, appraiserFees } from '../../world/appraisals.ts';

const { state, ask } = await testServer();
const { world } = state;
const [belgin, elif, irem] = ['90000011236', '90000010178', '90000012080'];

/**
 * IslemId stays null, so any application of the user that covers the real estate may justify the
 * request.
 */
const publishes = async (who: string, DosyaId: number, ZeminId: number | null = null) => {
  const element = JSON.stringify({ DosyaId, ZeminId, IslemId: null });
  const portal = who === belgin ? 'Kurum' : undefined;
  return (await ask(who, 'AddToGeoserver', { element }, portal)).success;
};

test('publishes approved drawings only, and none for citizens', async () => {
  const [approved, waiting] = [171066, 171026];
  assert.equal(await publishes(belgin, approved), true);
  assert.equal(await publishes(belgin, waiting), false);
  assert.equal(await publishes(elif, approved), false);
});

test('publishes for an appraiser while the payment for that real estate is valid', async () => {
  const [flat, itsShare, itsDrawing, otherDrawing] = [20406868, 318506263, 171004, 171066];
  const user = world.userOf(irem);
  const [application] = user ? applicationsOf(world, user) : [];
  assert.ok(application);
  // Fixing the covered share and paying the fees now makes the first request pass. The second
  // names the same paid flat but a drawing of another parcel, and must fail.
  application.hisseler = [itsShare];
  for (const fee of appraiserFees(world, application)) fee.odeme = new Date();
  assert.equal(await publishes(irem, itsDrawing, flat), true);
  assert.equal(await publishes(irem, otherDrawing, flat), false);

  // This comes last because it outdates each fee in the table, not just those of this application.
  for (const fee of world.table('fees')) fee.odeme = new Date(0);
  assert.equal(await publishes(irem, itsDrawing, flat), false);
});
