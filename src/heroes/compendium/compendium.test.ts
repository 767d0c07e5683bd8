/*
 * Checks the filters, counts and grouping of `TuJianData` on small tables, and that the hero page
 * waits for the server's answer. Expected values are lists of ids, so their order is tested too.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { forgetAll } from '../../core/util/only';
import { TuJianData } from './TuJianData';
import { TuJianHeroPanel } from './TuJianHeroPanel';

const hero = (id: number, country: number, quality: number, sort: number) => ({ id, country, quality, sort });
const piece = (id: number, client_group: number, mold: number, suit_id = 0) => ({
  id,
  client_group,
  mold,
  suit_id,
  quality: 1,
});

// Each test starts with fresh data. Without this, the `heroList` set in the first test would
// remain, and the second could not begin unanswered.
beforeEach(() => {
  forgetAll();
  useTables({
    hero_list: [hero(1, 1, 4, 5), hero(2, 3, 4, 5), hero(3, 3, 4, 9), hero(4, 3, 2, 1), hero(5, 3, 4, 0)],
    equip: [piece(11, 0, 1), piece(12, 1, 4), piece(13, 1, 1), piece(14, 2, 2, 7), piece(15, 2, 1, 8)],
  });
});

test('heroes are filtered by quality and country, and counted', () => {
  const data = TuJianData.instance;
  const ids = (quality: number, country: number) =>
    data.getHero(quality, country).map(({ heroId }) => heroId);
  // Hero 3 leads with sort 9, while 1 and 2 tie at 5 and follow by id. Hero 5 has sort 0 and is
  // left out.
  expect([ids(4, 0), ids(4, 3), ids(2, 1)]).toEqual([[3, 1, 2], [3, 2], []]);
  data.heroList = [1, 5];
  // The count includes heroes that the compendium does not list.
  expect([data.heroCount, data.getHeroBol(2)]).toEqual([[2, 5], false]);
});

test('no heroes are drawn before the server has sent which ones are collected', () => {
  const page = new TuJianHeroPanel();
  page.update();
  expect([page.list.collection, page.num.visible]).toEqual([undefined, false]);
  // An empty answer is still an answer: the page then draws two groups, for qualities 4 and 2.
  TuJianData.instance.heroList = [];
  page.update();
  expect([page.list.collection?.length, page.num.visible]).toEqual([2, true]);
});

test('equipment is grouped, newest first, and a group has the set of its first piece', () => {
  const data = TuJianData.instance;
  const groups = (mold: number) =>
    data.getEquip(mold).map(({ suit, equipment }) => [suit, ...equipment.map(({ itemId }) => itemId)]);
  // Piece 11 has `client_group` 0 and appears nowhere.
  expect(groups(0)).toEqual([
    [7, 14, 15],
    [0, 12, 13],
  ]);
  // Without piece 14, piece 15 is the first of its group, so the set changes from 7 to 8.
  expect(groups(1)).toEqual([
    [8, 15],
    [0, 13],
  ]);
  // Piece 11 is owned but not listed, so it adds to neither number.
  data.equipList = [11, 12];
  expect(data.equipCount).toEqual([1, 4]);
});

test('each group of heroes with a shared skill is listed once, groups of three first', () => {
  const of = (id: number, comb_hero_id: string, skill_comb = 0) => ({
    ...hero(id, 1, 6, 1),
    comb_hero_id,
    skill_comb,
  });
  // Heroes 4 and 5 name a group already found through hero 3, so skill 90 is added once, although
  // it stands on hero 4. Hero 6 has no partners and no skill, and adds nothing.
  useTables({
    hero_list: [of(1, '2', 50), of(2, '1'), of(3, '4;5'), of(4, '3;5', 90), of(5, '3;4'), of(6, '')],
  });
  const skills = TuJianData.instance.getHeroSkill(6);
  expect(skills.map(({ skill, heroes }) => [skill, ...heroes.map(({ heroId }) => heroId)])).toEqual([
    [90, 3, 4, 5],
    [50, 1, 2],
  ]);
});
