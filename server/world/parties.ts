import type { KisiKaydi } from '../../src/app/core/api/records-land.ts';
import type { Contacts, Organisation, Person, User } from './tables.ts';
import type { World } from './world.ts';

// People and organisations never share a number, so a reference may name either.

function find<T>(
  world: World,
  id: number,
  ofPerson: (person: Person) => T,
  ofOrganisation: (organisation: Organisation) => T,
): T {
  const person = world.find('people', id);
  return person ? ofPerson(person) : ofOrganisation(world.row('organisations', id));
}

export const nameOf = (world: World, id: number): string =>
  find(
    world,
    id,
    ({ ad, soyad }) => `${ad} ${soyad}`,
    ({ unvan }) => unvan,
  );

/** Returns the identity number or the tax number. Some old owners have neither. */
export const numberOf = (world: World, id: number): string | null =>
  find(
    world,
    id,
    ({ tcKimlikNo }) => tcKimlikNo,
    ({ vergiNo }) => vergiNo,
  );

export const phoneOf = (world: World, id: number): string | null =>
  find(
    world,
    id,
    ({ cep }) => cep,
    ({ telefon }) => telefon,
  );

/**
 * How to reach a user. What an institution typed for its member only fills the gaps. It must never
 * become the person's own: whoever typed it would be sent the person's next password.
 */
export function contactsOf(world: World, user: User): Contacts {
  const own = world.row('people', user.kisiId);
  const memberships = world.table('memberships');
  const typed = memberships.find(({ kullaniciId }) => kullaniciId === user.id)?.iletisim;
  return {
    cep: own.cep ?? typed?.cep ?? null,
    sabitTel: own.sabitTel ?? typed?.sabitTel ?? null,
    eposta: own.eposta ?? typed?.eposta ?? null,
  };
}

export const partyRecord = (world: World, id: number): KisiKaydi =>
  find<KisiKaydi>(
    world,
    id,
    (person) => ({
      ID: person.id,
      MalikTip: 'GercekKisi',
      TCKimlikNo: person.tcKimlikNo,
      Ad: person.ad,
      Soyad: person.soyad,
      SabitTel: person.sabitTel,
      Telefon: person.cep,
      Email: person.eposta,
    }),
    (organisation) => ({
      ID: organisation.id,
      MalikTip: 'TuzelKisi',
      VergiNo: organisation.vergiNo,
      Ad: organisation.unvan,
      SabitTel: organisation.telefon,
      Email: organisation.eposta,
    }),
  );

/** Finds the id of the person or organisation with this identity or tax number. */
export const partyWithNumber = (world: World, number: string): number | undefined =>
  (
    world.personOf(number) ??
    world.table('organisations').find((organisation) => organisation.vergiNo === number)
  )?.id;
