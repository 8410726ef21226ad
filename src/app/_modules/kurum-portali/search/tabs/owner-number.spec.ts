import { ownerNumber } from './owner-number';

it.each([
  ['a person', '900000101787345318', 7345, 11, '90000010178'],
  ['a user ID that begins the number', '9000001017890318', 90, 11, '90000010178'],
  ['a company with the user ID inside', '999000110190318', 90, 10, '9990001101'],
  ['a shorter number', '123457345318503088', 7345, 11, '12345'],
  ['an owner without a number', '90318503088', 90, 11, ''],
  ['no user ID in it', '11111111111222', 90, 11, '11111111111222'],
  ['no guid', undefined, 90, 11, '0'],
])('cuts the owner’s number: %s', (_, guid, userId, length, number) => {
  expect(ownerNumber(guid, userId, length)).toBe(number);
});
