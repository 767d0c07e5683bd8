/*
 * Checks that `strengthOf` grows with each way of raising a hero, that entries in `shares` change
 * its attributes, and that `powerOf` sums the fighting strength of all the player's heroes.
 */
import { expect, test } from 'vitest';
import { findRow } from '../tables/pack';
import { players } from './Player';
import { powerOf, shares, strengthOf } from './power';
import { heroes, newHero } from './roster';

test('a hero is as strong as what its lord has made of it', () => {
  const player = players.add('strong');
  const hero = newHero(203);
  const first = strengthOf(player, hero);
  expect(first.fighting).toBe(Number(findRow('hero_list', { id: 203 })?.fighting));

  const steps: [string, () => void][] = [
    ['level', () => Object.assign(hero, { level: 20 })],
    ['break-through', () => hero.stageList.push(20)],
    ['star', () => Object.assign(hero, { star: 2 })],
    ['skin', () => Object.assign(hero, { model: 2032 })],
  ];
  let before = first.fighting;
  // The changes pile up on one hero, and each is measured against the step before.
  for (const [step, change] of steps) {
    change();
    const { fighting } = strengthOf(player, hero);
    expect(fighting, step).toBeGreaterThan(before);
    before = fighting;
  }

  const { attributes } = strengthOf(player, hero);
  // Flat bonuses come before percentages, and 1000 means 10%: 500 becomes (500 + 100) * 1.1 = 660.
  shares.push((_, { id }) => (id === hero.id ? '[att:100];[att_percent:1000]' : ''));
  expect(strengthOf(player, hero).attributes.att).toBe(Math.round((attributes.att! + 100) * 1.1));
  shares.pop();

  const team = heroes(player);
  expect(powerOf(player)).toBe(team.reduce((sum, one) => sum + strengthOf(player, one).fighting, 0));
});
