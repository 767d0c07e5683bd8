/*
 * Raises heroes through the real client events against the sandbox server and checks both the
 * stored records and the order in which counters change. `hero` and `player` are the server's
 * objects, while `mine()` is the client's copy, so assigning to `hero` does not by itself change
 * what the client sees. All tests share one login and change the same player, so they depend on
 * their order and on the values that earlier tests put back.
 */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { gain, stackId } from '../../sandbox/server/goods';
import { tellHeroes } from '../../sandbox/server/heroes/power';
import { type Hero, heroes } from '../../sandbox/server/heroes/roster';
import { giveSkin } from '../../sandbox/server/heroes/skins';
import { type Player, players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { Common } from '../core/Common';
import type { ValueChangeEvent } from '../core/mvc/Data';
import type { MvcEvent } from '../core/mvc/MvcEvent';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import {
  HeroInfoEvent3,
  RoleAwakeEvent,
  RolePfEvent,
  RoleStarEvent,
  RoleUpEvent,
  RoleUpEvent1,
} from './HeroEvents';
import { lessonOf, roleLvNote, roleLvNote1 } from './levelDots';
import { RoleAllData } from './RoleAllData';
import { RoleController } from './RoleController';
import { RoleData } from './RoleData';

let play: TestGame;
let player: Player;
let hero: Hero;

// The player can be looked up only after the login. The level is set on both sides by hand,
// because the server and the client each keep their own.
beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  player = players.of('test')[0]!;
  hero = heroes(player)[0]!;
  player.level = 60;
  RoleData.instance.level = 60;
  RoleController.listen();
});
afterAll(() => play.stop());

/**
 * Looks the record up afresh on each call, since an update may replace the object, as awakening
 * does.
 */
const mine = () => RoleData.instance.getHero(hero.id)!;

describe('raising a hero', () => {
  /** Sends an event and returns the counters that were raised, in order. */
  async function send(event: MvcEvent): Promise<string[]> {
    const raised: string[] = [];
    const note = (change: object) => raised.push((change as ValueChangeEvent).valueName);
    const data = [RoleData.instance, RoleAllData.instance];
    for (const one of data) one.on('valueChange', note);
    dispatch(event);
    // A second request serves as a barrier: by the time it is answered, the reply to the event has
    // been handled too. Without it the listeners would be removed too early.
    await play.ask(RmList.WAR_TIME);
    for (const one of data) one.off('valueChange', note);
    // Only names that begin with one of these prefixes are compared, so other counters may change
    // without breaking the tests.
    return raised.filter((name) => /^(upChange|eff|awaken)/.test(name));
  }

  test('raises the counters in the order that the level page needs', async () => {
    gain(player, '[item:112:50]');
    expect(await send(new RoleUpEvent({ heroPid: hero.id, itemPid: stackId('item', 112), num: 1 }))).toEqual([
      'effupdate2',
      'upChange',
    ]);
    expect(await send(new RoleUpEvent({ heroPid: hero.id, itemPid: stackId('item', 112), num: 5 }))).toEqual([
      'effupdate',
      'effchange',
      'effupdate2',
      'upChange',
    ]);
    // Level 20 with an empty `stageList` is the state in which a breakthrough is due. The items
    // and copper pay for it.
    Object.assign(hero, { level: 20, stageList: [] });
    gain(player, '[item:312:50];[copper:0:1000000]');
    expect(await send(new RoleUpEvent1({ heroId: hero.id }))).toEqual(['effchange', 'effupdate']);
  });

  test.each([
    ['pushes the heroes before it replies', true],
    ['never pushes them', false],
  ])('experience from books and a new skin count once, with a server that %s', async (_, tells) => {
    // The first run leaves its experience and skin behind, so the hero and the wearer are reset
    // for the second. Both breakthroughs are listed as done so that none blocks the books.
    gain(player, '[item:112:50];[item:113:1];[hero:204:1]');
    giveSkin(player, 2042);
    const wearer = heroes(player).find(({ heroId }) => heroId === 204)!;
    wearer.model = 0;
    Object.assign(hero, { level: 30, heroExp: 0, stageList: [20, 30] });
    // The reset is pushed before the spy can silence `push`, so both variants start with the same
    // client records.
    tellHeroes(player, [hero, wearer]);
    await play.ask(RmList.WAR_TIME);
    const pushed = vi.spyOn(player, 'push');
    if (!tells) pushed.mockImplementation(() => {});
    // Two kinds of books, fed right after one another.
    dispatch(new RoleUpEvent({ heroPid: hero.id, itemPid: stackId('item', 113), num: 1 }));
    // This goes out without waiting for the first answer. Each book must count exactly once,
    // whether the result arrives by push and reply or by reply alone.
    await send(new RoleUpEvent({ heroPid: hero.id, itemPid: stackId('item', 112), num: 2 }));
    await send(new RolePfEvent({ heroPid: wearer.id, skinId: 2042 }));
    pushed.mockRestore();
    expect(mine().heroExp).toBe(lessonOf(113) + 2 * lessonOf(112));
    expect(RoleData.instance.getHero(wearer.id)?.model).toBe(2042);
  });

  test('an empty record in the reply changes no hero', async () => {
    const { length } = RoleData.instance.heroList;
    const answer = vi.spyOn(Common.service, 'request');
    answer.mockImplementation((asked) => asked.callback?.(true, [], { ...asked, token: 0 }));
    dispatch(new RoleAwakeEvent({ heroPid: hero.id }));
    dispatch(new RoleStarEvent({ heroId: hero.id }));
    // Read after the first two events, so the comparison of this counter covers only the feeding
    // of a book.
    const { effchange } = RoleData.instance;
    dispatch(new RoleUpEvent({ heroPid: hero.id, itemPid: stackId('item', 112), num: 1 }));
    answer.mockRestore();
    expect([RoleData.instance.heroList.length, RoleData.instance.effchange]).toEqual([length, effchange]);
  });

  test('an awakened hero counts with its new power at once, also in the team', async () => {
    const { power } = RoleData.instance;
    const purple = heroes(player).find(({ quality }) => quality < 4)!;
    // Quality 3 with six stars and the gained item meet the conditions for awakening, which turns
    // the quality into 4.
    Object.assign(purple, { quality: 3, star: 6 });
    gain(player, '[item:302:10]');
    const before = RoleData.instance.getHero(purple.id);
    expect(await send(new RoleAwakeEvent({ heroPid: purple.id }))).toEqual(['awakenupdate']);
    const after = RoleData.instance.getHero(purple.id)!;
    expect([after === before, after.quality]).toEqual([false, 4]);
    // `toContain` compares identity, so a team list that still held the replaced record would fail
    // here.
    expect(RoleData.instance.onHeroList).toContain(after);
    expect(RoleData.instance.power).toBeGreaterThan(power);
  });

  test('adds a star', async () => {
    // Swaps the count at the end of the hero's own fragment entry for 500, so `[item:5:10]` would
    // become `[item:5:500]`. This works for whichever hero came first.
    gain(player, `${mine().chip.replace(/:\d+\]/, ':500]')}`);
    expect(await send(new RoleStarEvent({ heroId: hero.id }))).toEqual(['effupdate1']);
    expect(mine().star).toBe(2);
  });
});

test('the player’s choice of red dots is kept after the next login', async () => {
  dispatch(new HeroInfoEvent3({ level: 30, quality: [4] }));
  await play.ask(RmList.WAR_TIME);
  // The client's copy is wiped first, so the values found after the login can only have come from
  // the server.
  Object.assign(RoleAllData.instance, { heroLv: 1, qualityList: [] });
  await play.login();
  expect(RoleAllData.instance).toMatchObject({ heroLv: 30, qualityList: [4] });
  // Puts back a filter that lets every hero in these tests through, which the red dot tests below
  // rely on.
  dispatch(new HeroInfoEvent3({ level: 1, quality: [2, 3, 4] }));
  await play.ask(RmList.WAR_TIME);
});

test('the arrows follow the order of the list, and show the current records', () => {
  const heroes = RoleAllData.instance;
  heroes.browse();
  const [first, second] = RoleData.instance.heroList1;
  // Replaces the second hero with a copy that keeps its prototype, and so its methods. The arrow
  // must then return this new record, not the one seen when browsing began. Going back from the
  // first hero stays on it.
  RoleData.instance.addHero(
    Object.assign(Object.create(Object.getPrototypeOf(second)), second, { level: 99 }),
  );
  expect(heroes.getHero(first!, 2).level).toBe(99);
  expect(heroes.getHero(first!, 1)).toBe(first);
});

describe('red dots of levels', () => {
  // Five levels from 2 end at 7, so player level 6 is too low. From 18 the steps pass level 20,
  // which blocks until 20 is in `stageList`. At 20 itself only the breakthrough dot lights.
  test.each<[string, Partial<Hero>, playerLevel: number, levels: boolean, breaks: boolean]>([
    ['light when the books are enough for five levels', { level: 2, stageList: [] }, 60, true, false],
    ['stay dark when the player level is too low', { level: 2, stageList: [] }, 6, false, false],
    ['stay dark when a breakthrough lies between', { level: 18, stageList: [] }, 60, false, false],
    ['light when that breakthrough is done', { level: 18, stageList: [20] }, 60, true, false],
    ['ask for the breakthrough when it is next', { level: 20, stageList: [] }, 60, false, true],
  ])('%s', async (_, state, playerLevel, levels, breaks) => {
    const can = () => [roleLvNote(mine()), roleLvNote1(mine())];
    gain(player, '[item:114:900];[item:312:50];[copper:0:1000000]');
    await play.ask(RmList.WAR_TIME);
    RoleData.instance.level = playerLevel;
    Object.assign(mine(), state, { heroExp: 0 });
    expect(can()).toEqual([levels, breaks]);
    // A minimum level of 99 hides the hero from both rules, whatever the bag holds. It goes back
    // to 1 for the next case.
    RoleAllData.instance.heroLv = 99;
    expect(can()).toEqual([false, false]);
    RoleAllData.instance.heroLv = 1;
  });
});
