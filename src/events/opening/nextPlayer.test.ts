/*
 * Checks that the client's state follows the player who is logged in. The first test reads the
 * texts of the pages as a new player, as a rich one and as the new one again, and compares the
 * results. The second claims rewards without the client noticing and expects the next login to
 * bring the claims in. Both use one game, in which `enter` changes the player.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { did } from '../../../sandbox/server/deeds';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Active6Render1 } from '../../activity/offers/Active6Render1';
import { Can } from '../../activity/offers/Offer';
import { OfferPage } from '../../activity/offers/OfferPage';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { Container, type DisplayObject, Label, TouchInput } from '../../engine';
import type { HubModule } from '../../ui/window/HubModule';
import { days } from './days/days';
import { KaifuShopPanel } from './days/KaifuShopPanel';
import { OpeningTab } from './KaifuHdData';
import { targets } from './recruits/targets';

let game: TestGame;

beforeAll(async () => {
  useTables();
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  game = await TestGame.start();
  // Loads the pages of the sections now, so that they show at once later.
  await Promise.all([import('./recruits/HeroTargets'), import('./races/RaceStandings')]);
});
afterAll(() => game.stop());

/**
 * How the countdown labels begin. Their text changes with the clock, so two looks at the same
 * state would differ if it were included.
 */
const TIME = '剩余时间';

/** All visible texts on a screen except the remaining time. */
function texts(part: DisplayObject): string[] {
  // A hidden container ends the search here, so its children are left out even if they are marked
  // visible themselves.
  if (!part.visible) return [];
  if (part instanceof Label) return `${part.text}`.startsWith(TIME) ? [] : [`${part.text}`];
  return part instanceof Container ? part.children.flatMap(texts) : [];
}

/** The texts of a page with each of its sections open in turn. */
async function look(tab: OpeningTab): Promise<string[][]> {
  const hub = await game.open<HubModule>(Constants.UI_ID_KAIFUHUODONG, tab);
  const page = () => hub.children.find((part) => part instanceof OfferPage) as OfferPage | undefined;
  // The page is loaded on demand and joins the window later than the window opens. Each round
  // gives the import a chance to finish.
  while (!page()) await new Promise((done) => setTimeout(done));
  const seen: string[][] = [];
  for (const sign of page()!.list0.cellsOf(Active6Render1)) {
    // The tap is emitted on the list with the sign as its target, as if the player had touched
    // that section.
    page()!.list0.emit(new TouchInput('tap', sign, 0, 0, 0));
    await game.settle();
    seen.push(texts(page()!));
  }
  // The last entry takes in the whole window, with the frame around the page and the section
  // opened last.
  return [...seen, texts(hub)];
}

/**
 * The order of the screens is fixed, so the same index in two results means the same screen,
 * provided that the number of sections is the same.
 */
async function lookAtAll(): Promise<string[][]> {
  const { recruits, days, races, packs } = OpeningTab;
  const seen: string[][] = [];
  for (const tab of [recruits, days, races, packs]) seen.push(...(await look(tab)));
  KaifuShopPanel.instance.show();
  await game.settle();
  return [...seen, texts(KaifuShopPanel.instance)];
}

test('no page shows a new player anything of the rich one who played before', async () => {
  // From this login on, the veteran is in the rankings.
  await game.enter('veteran');
  await game.enter('poor');
  const fresh = await lookAtAll();
  await game.enter('veteran');
  const rich = await lookAtAll();
  // Each screen has to differ between the two players. On one that looks the same for both, the
  // last comparison could not reveal anything left over from the veteran.
  expect(rich.filter((page, i) => `${page}` === `${fresh[i]}`)).toEqual([]);
  await game.enter('poor');
  expect(await lookAtAll()).toEqual(fresh);
});

test('a reward whose reply was lost counts as claimed after the next login', async () => {
  await game.enter('unlucky');
  did(players.of('unlucky')[0]!, 'recruit', 5);
  await game.settle();
  // Five recruits are enough for both the first task of day 1 and the first reward of the third
  // target, which the next check confirms.
  const task = days()[0]!.offers!(201)[0]!;
  const goods = targets()[2]!.offers!(221)[0]!;
  expect([task.can, goods.can]).toEqual([Can.claim, Can.claim]);
  // These requests bypass the client's commands, so the client never takes in the replies.
  await game.ask(RmList.TASK_TAKE, { taskId: task.id });
  await game.ask(RmList.WAR_ROLEREWARD, { shopListId: goods.id });
  await game.enter('unlucky');
  // Read again after the login, since `task` and `goods` were built before it. They are found by
  // id, so their place in the list does not matter, and two results show that neither has
  // disappeared.
  const now = [...days()[0]!.offers!(201), ...targets()[2]!.offers!(221)];
  expect(now.filter(({ id }) => id === task.id || id === goods.id).map(({ can }) => can)).toEqual([
    Can.nothing,
    Can.nothing,
  ]);
});
