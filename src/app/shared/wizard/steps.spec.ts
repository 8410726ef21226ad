import { signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Steps } from './steps';
import { validity } from './validity';

function wizard() {
  const chosen = signal(true);
  const hasEstate = signal(false);
  const hasParties = signal(true);
  const steps = new Steps([
    { name: 'kind', label: '', complete: chosen },
    { name: 'estate', label: '', present: hasEstate },
    { name: 'parties', label: '', present: hasParties },
    { name: 'agreement', label: '' },
    { name: 'result', label: '' },
  ]);
  const moves: string[] = [];
  steps.moved.subscribe(({ from, to }) => moves.push(`${from}>${to}`));
  return { steps, moves, chosen, hasEstate, hasParties };
}

it('opens a step ahead only when all before it were visited and are complete', () => {
  const { steps, moves, chosen } = wizard();
  expect(steps.goTo('agreement')).toBe(false);
  expect(steps.goTo('estate')).toBe(false);
  chosen.set(false);
  expect(steps.next()).toBe(false);
  chosen.set(true);
  expect(steps.next()).toBe(true);
  steps.next();
  steps.goTo('kind');
  steps.previous();
  expect(steps.goTo('agreement')).toBe(true);

  chosen.set(false);
  expect(steps.next()).toBe(false);
  steps.previous();
  expect(moves).toEqual([
    'kind>parties',
    'parties>agreement',
    'agreement>kind',
    'kind>agreement',
    'agreement>parties',
  ]);
});

it('stays on its step when one is added in front, and gives a removed step’s place to the next', () => {
  const { steps, hasEstate, hasParties } = wizard();
  const place = () => [steps.current(), steps.position()];
  steps.next();
  hasEstate.set(true);
  expect(place()).toEqual(['parties', 3]);
  expect(steps.next()).toBe(false);
  hasParties.set(false);
  expect(place()).toEqual(['agreement', 3]);
  hasEstate.set(false);
  expect(place()).toEqual(['agreement', 2]);
  expect(steps.next()).toBe(true);
  expect(steps.next()).toBe(false);
});

it('has no way back once locked, until it restarts with no step visited', () => {
  const { steps, moves } = wizard();
  steps.next();
  steps.lock();
  steps.previous();
  expect(steps.goTo('kind')).toBe(false);
  expect(steps.next()).toBe(true);

  steps.restart();
  expect(steps.goTo('agreement')).toBe(false);
  steps.next();
  steps.previous();
  expect(moves.slice(2)).toEqual(['agreement>kind', 'kind>parties', 'parties>kind']);
});

it('takes a disabled form for valid, and sees changes that emit no event', () => {
  const name = new FormControl('', Validators.required);
  const form = new FormGroup({ name });
  const valid = validity(form);
  expect(valid()).toBe(false);
  name.setValue('Elif');
  expect(valid()).toBe(true);
  name.reset('', { emitEvent: false });
  expect(valid()).toBe(false);
  form.disable();
  expect(valid()).toBe(true);
});
