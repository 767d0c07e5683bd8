/*
 * Plays the recruiting events against a sandbox server with one player. The tests share that
 * player and depend on their order: 5 recruits in the first test and 10 in a later one make the 15
 * that the last two expect, and claimed rewards and ended events stay so. Deeds happen on the
 * server, and `settle` has to run before the client's data is checked.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { beginActivity, endActivity } from '../../../../sandbox/server/activities';
import { did } from '../../../../sandbox/server/deeds';
import { count } from '../../../../sandbox/server/goods';
import { type Player, players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { Can, type Offer } from '../../../activity/offers/Offer';
import { Common } from '../../../core/Common';
import { Fun } from '../../../core/tables/Fun';
import { FunDefinition } from '../../../core/tables/FunVo';
import { RoleData } from '../../../heroes/RoleData';
import { type BillVo, PaiHangData } from '../../../social/rankings/PaiHangData';
import { GuideManager } from '../../../ui/managers/GuideManager';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';
import { KaifuHdData } from '../KaifuHdData';
import { KaifuHd2rankEvent, KaifuHd3PHEvent, Race } from '../KaifuHdEvents';
import { feature } from './feature';
import type { KaifuHd3 } from './KaifuHd3';
import { targets } from './targets';

/**
 * Places of the sections in the result of `targets`. `EVENTS` below lists their activities in the
 * same order.
 */
const [HEROES, STEPS, RECRUITS] = [0, 1, 2];
const EVENTS = [226, 227, 221];
/** Other events that could also light the icon's red dot. */
const OTHERS = [201, 211, 212, 213, 214, 215, 240];

let game: TestGame;
let player: Player;

/**
 * A section without an `offers` function, such as the hero tasks, gives an empty list.
 */
const offersOf = (section: number): readonly Offer[] => targets()[section]!.offers?.(EVENTS[section]!) ?? [];
/**
 * Place of the section that the page opens with, or -1 if none is marked.
 */
const start = () => targets().findIndex(({ starts }) => starts);
const dots = () => targets().map(({ dot }) => !!dot?.());

beforeAll(async () => {
  useTables();
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  game = await TestGame.start();
  await game.login('recruiter');
  player = players.of('recruiter')[0]!;
  // These must end before the first test, which expects the icon to have no dot at all.
  endActivity(player, ...OTHERS);
  await game.settle();
});
beforeEach(() => game.settle());
afterAll(() => game.stop());

test('a reward for recruiting is claimed once, and lights the icon until then', async () => {
  expect([dots()[RECRUITS], KaifuHdData.instance.setNoteAll()]).toEqual([false, false]);
  did(player, 'recruit', 5);
  await game.settle();
  const [first] = offersOf(RECRUITS);
  // Five recruits also finish a step of a task chain. The chains stand before the rewards in
  // `targets`, so the page starts there although a reward waits too.
  expect([first?.can, start(), KaifuHdData.instance.setNoteAll()]).toEqual([Can.claim, STEPS, true]);
  const copper = count(player, 'copper');
  first!.act!();
  // The second tap comes before anything has settled, yet the copper may rise by one reward only.
  first!.act!();
  await game.settle();
  expect(count(player, 'copper') - copper).toBe(20000);
  // Claimed offers are sorted to the end, so the last one is the reward just taken.
  expect([dots()[RECRUITS], offersOf(RECRUITS).at(-1)?.can]).toEqual([false, Can.nothing]);
});

test('the next step of a task chain follows the claimed one', async () => {
  const [first] = offersOf(STEPS);
  expect([first?.name, first?.can]).toEqual(['累计招募武将(5/5)', Can.claim]);
  first!.act!();
  await game.settle();
  // Looked up by id, because the new step is no longer claimable and may have moved behind others.
  // The count stays at 5, one offer for each chain.
  expect(offersOf(STEPS).find(({ id }) => id === first!.id + 1)?.name).toBe('累计招募武将(5/15)');
  expect(offersOf(STEPS)).toHaveLength(5);
});

test("a step's button leads to its place only while the opening recruiting event is unlocked", () => {
  // The button ends in this call. The stub records it and keeps the guide from really starting.
  const lead = vi.spyOn(GuideManager, 'show').mockReturnValue();
  const step = offersOf(STEPS).find(({ can }) => can === Can.go)!;
  const fun = FunDefinition.instance.list[Fun.openingRecruiting]!;
  // The condition is checked at the tap, so the same offer can be tried locked and unlocked
  // without building it again.
  fun.condition = '3_999';
  step.act!();
  expect(lead).not.toHaveBeenCalled();
  fun.condition = '';
  step.act!();
  expect(lead).toHaveBeenCalledOnce();
  lead.mockRestore();
});

test('only running events light red dots and can be opened', async () => {
  // Together with the first five this makes 15, enough for the chain step that stood at 5/15.
  did(player, 'recruit', 10);
  await game.settle();
  expect(dots()).toEqual([true, true, true]);
  endActivity(player, 226, 227);
  await game.settle();
  // Claimable tasks of an ended event no longer count, so the start moves on to the only section
  // still running.
  expect([dots(), start()]).toEqual([[false, false, true], RECRUITS]);
  expect(targets().map(({ locked }) => !!locked)).toEqual([true, true, false]);
  endActivity(player, 221);
  await game.settle();
  expect([KaifuHdData.instance.getBolAll(), KaifuHdData.instance.setNoteAll()]).toEqual([false, false]);
  // One running event is enough to show the icon.
  beginActivity(player, 226);
  await game.settle();
  expect([KaifuHdData.instance.getBolAll(), start()]).toEqual([true, HEROES]);
});

test('each ranking keeps its own players, even when the player switches quickly', async () => {
  const { instance: hd } = KaifuHdData;
  // Neither request is awaited, so several are under way at once. Answers kept in one shared place
  // would overwrite each other.
  for (const type of [Race.power, Race.campaign]) void game.tell(new KaifuHd2rankEvent({ type }));
  await game.tell(new KaifuHd3PHEvent({ type: 910 }));
  const [power, campaign] = [hd.raceOf(Race.power)!, hd.raceOf(Race.campaign)!];
  // The two races have values of very different size, so mixed-up lists would fail one of these
  // checks.
  expect(power.list[0]!.value).toBeGreaterThan(10_000);
  expect(campaign.list[0]!.value).toBeLessThan(1000);
  expect([campaign.list.length, campaign.own?.name]).toEqual([50, player.name]);
  expect(PaiHangData.instance.of(910)?.myPaiMing?.value).toBe(15);
  // Nobody asked for this ranking, so the answer for 910 must not show up under it.
  expect(PaiHangData.instance.of(920)).toBeUndefined();
});

test('below a ranking the player sees their own entry, even if the server sends no rank', async () => {
  const event = feature.hubPages!.find(({ tab }) => tab === 46)!;
  const page = new (await event.page())(event) as KaifuHd3;
  Common.stage.addChild(page);
  page.btn0.emit('tap');
  // The server's own answer has to arrive first, or it could replace the entries put in below.
  await game.settle();
  const { own } = RankingPopup.instance;
  const line = () => [own.visible, own.nameLb.text, own.value.text, own.lb.text];
  Object.assign(RoleData.instance, { pid: player.pid, nickName: player.name });
  // Neither entry has a value, so the 15 must come from the event's count of recruits. Only the
  // second one has a rank to show.
  for (const rankUser of [undefined, { rank: 7 } as BillVo]) {
    PaiHangData.instance.take(910, [], rankUser);
    expect(line()).toEqual([true, player.name, '15次', rankUser ? '7' : '未上榜']);
  }
});
