/*
 * Runs the client's star classes against a started test game and checks that both sides agree on
 * levels, costs and stardust. One game and one player serve both tests, so what the first grants
 * and raises is still there in the second. Goods come from a console command, and the results are
 * read back from the client's singletons or from raw answers.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { LifeStarController } from '../../../src/bonds/stars/LifeStarController';
import { LifeStarData } from '../../../src/bonds/stars/LifeStarData';
import { LifeStarUpEvent } from '../../../src/bonds/stars/LifeStarEvents';
import { costOf, slotOf } from '../../../src/bonds/stars/starSlots';
import { RmList } from '../../../src/core/net/RmList';
import type { HeroVo } from '../../../src/heroes/HeroVo';
import { RoleData } from '../../../src/heroes/RoleData';
import { command } from '../console';
import { players } from '../Player';
import { TestGame } from '../testGame';

let game: TestGame;
beforeAll(async () => {
  game = await TestGame.start();
  await game.login('stars');
  LifeStarController.listen();
});
afterAll(() => game.stop());

const give = (goods: string) => command(players.of('stars')[0]!, `addItem|${goods}`);
const hero = (): HeroVo => RoleData.instance.heroList[0]!;

test('a star is lit and raised, and must break through before it rises further', async () => {
  give('[item:806:100];[item:805:20];[stardust:0:2000]');
  const star = { heroId: hero().id, index: 0 };
  // Copies the number before the first raise. `hero()` looks the hero up again at each call, so
  // the later comparison sees the new power.
  const { fighting } = hero();
  for (let level = 1; level <= 10; level++) await game.tell(new LifeStarUpEvent(star));
  const { effChange, refused } = LifeStarData.instance;
  expect([effChange, refused]).toEqual([10, 0]);
  const slot = slotOf(hero(), 0);
  expect([slot.row.level, slot.mustBreak, costOf(slot).map(({ num }) => num)]).toMatchObject([
    10,
    true,
    [5, 30],
  ]);
  expect(hero().fighting).toBeGreaterThan(fighting);

  await game.tell(new LifeStarUpEvent(star));
  expect(LifeStarData.instance.refused).toBe(1);
  // The server compares the hero's level before it takes payment, so this refusal uses up no
  // goods.
  expect(await game.ask(RmList.ROLE_MINGXINGSHJIE, star)).toMatchObject([false, { errorCode: 100943 }]);
});

test('ten stars are read at once, and melt into as much stardust as the screen promises', async () => {
  const stars = LifeStarData.instance;
  give('[item:804:10]');
  const [, found] = await game.ask<number[]>(RmList.LIFESTAR_ASTROLOGY, { type: 3 });
  expect(found.length).toBe(10);
  expect(stars.bagList.length).toBe(10);
  expect(stars.bagList.some(({ quality }) => quality >= 4)).toBe(true);
  expect((await game.ask(RmList.LIFESTAR_ASTROLOGY, { type: 3 }))[0]).toBe(false);

  const worn = stars.bagList[0]!;
  await game.ask(RmList.LIFESTAR_ON, { starPid: worn.id, heroPid: hero().id, pose: 1 });
  // The server answers with an empty object and pushes only the hero, so the test moves the star
  // in the client's list itself.
  stars.changePos(worn.id, hero().id, 1);
  stars.update++;
  const { stardust } = RoleData.instance;
  const promised = stars.bagList.reduce((sum, star) => sum + star.getDustCount(), 0);
  const resolvePids = stars.bagList.map(({ id }) => id);
  // One worn star makes the server refuse the whole request before it removes anything.
  expect((await game.ask(RmList.WAR_FORGEFENJ, { type: 'star', resolvePids: [worn.id] }))[0]).toBe(false);
  await game.ask(RmList.WAR_FORGEFENJ, { type: 'star', resolvePids });
  expect(RoleData.instance.stardust - stardust).toBe(promised);
  expect(stars.list.map(({ id }) => id)).toEqual([worn.id]);
});
