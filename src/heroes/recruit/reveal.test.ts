/*
 * Checks how won heroes are revealed, without a server: small tables stand in for the real ones,
 * and clock.run moves the time by milliseconds. RecruitGetPanel.show is the entry for all of them;
 * it reveals a few heroes one by one and hands ten to the cards of RecruitGetPanel1v2. Many tests
 * stop one millisecond before a change and then step over it, so a changed duration in an
 * animation needs new numbers here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { RoleData } from '../RoleData';
import { RecruitController } from './RecruitController';
import { RecruitData } from './RecruitData';
import { RecruitDefinition } from './RecruitDefinition';
import { RecruitGetPanel } from './RecruitGetPanel';
import { RecruitGetPanel1v2 } from './RecruitGetPanel1v2';

const heroesSeen = vi.fn();
let stage: Stage;

beforeEach(() => {
  // Drops the instances of the previous test, so no waiting hero or open panel carries over. It
  // has to come before anything below creates new ones.
  forgetAll();
  heroesSeen.mockClear();
  setFeatures([{ heroesSeen: [heroesSeen] }]);
  // Each hero's quality equals its id, so the picture ui_q3 proves that hero 3 is shown. The cost
  // is id - 92, which gives 1 gold a draw for pool 93 and 2 for pool 94.
  useTables({
    hero_list: [1, 2, 3, 4].map((id) => ({ id, quality: id })),
    game_config: [{ id: 371, value: '1:10;2:20' }],
    goods: [{ coding: 'gold', goods_type: 1 }],
    recruit_main: [93, 94].map((id) => ({ id, shop_hall_id: id, cost: `[gold:0:${id - 92}]` })),
  });
  stage = new Stage();
  Common.stage = stage;
});

function tap(x = 320, y = 300) {
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
}
/**
 * Looked up on each call, since every test has its own instance.
 */
const reveal = () => RecruitGetPanel.instance;
const cards = () => RecruitGetPanel1v2.instance;
/** What the reveal of a single hero shows, and whether the player can move on. */
const shown = () => [reveal().isOpen, reveal().heading.quality.source, reveal().note.visible];

test('a hero is new only once, and turns into fragments after that', () => {
  const data = RecruitData.instance;
  data.herosList2 = [2, 3];
  const news = (ids: number[]) => data.reveal(ids).map(({ isNew }) => isNew);
  // Hero 1 is not in the list of new heroes. The first 2 uses up its entry, so the second 2 is no
  // longer new.
  expect(news([1, 2, 2])).toEqual([false, true, false]);
  // 3 is still in the list from the start, although other heroes were revealed in between.
  expect(news([2, 3])).toEqual([false, true]);
  expect(news([3])).toEqual([false]);
});

test('a hero is marked as new even if the server sends that only after its reply', () => {
  reveal().show([1]);
  // Arrives after show, but before the 2700 are over, and must still count.
  RecruitData.instance.addNew([1]);
  clock.run(2700);
  expect([reveal().img.visible, reveal().group0.visible]).toEqual([true, false]);
  // The next time, the hero is no longer new.
  expect(RecruitData.instance.reveal([1])[0]?.isNew).toBe(false);
});

test('heroes are revealed one by one; a tap shows everything about one, or moves on to the next', () => {
  const ids = [1, 2];
  RecruitData.instance.herosList2 = [2];
  reveal().show(ids);
  // A reveal takes 2700. At 2699 the note that invites the player to move on is still hidden.
  clock.run(2699);
  expect(shown()).toEqual([true, 'ui_json.ui_q1', false]);
  clock.run(1);
  expect([...shown(), reveal().img.visible, reveal().lb.text]).toEqual([
    true,
    'ui_json.ui_q1',
    true,
    false,
    'x10',
  ]);
  // The reveal of hero 1 is complete, so this tap moves on to hero 2.
  tap();
  expect(shown()).toEqual([true, 'ui_json.ui_q2', false]);
  // Hero 2 is still being revealed, so this tap completes it instead of closing the panel.
  tap();
  expect([...shown(), reveal().img.visible]).toEqual([true, 'ui_json.ui_q2', true, true]);
  expect(heroesSeen).not.toHaveBeenCalled();
  tap();
  // heroesSeen runs once, at the end, with the quality of the last hero. The list of the caller
  // must come out unchanged, although the panel works through it.
  expect([shown()[0], heroesSeen.mock.calls, ids]).toEqual([false, [[2]], [1, 2]]);
});

test('ten common heroes turn over by themselves, and then the buttons show', () => {
  reveal().show(Array(10).fill(1), 93);
  // One millisecond before the last card is done; the buttons change at 11,830.
  clock.run(11_829);
  expect([cards().btn.visible, cards().skipBtn.visible]).toEqual([false, true]);
  clock.run(1);
  expect([cards().btn.visible, cards().btn1.visible, cards().skipBtn.visible]).toEqual([true, true, false]);
  clock.run(1000);
  expect(heroesSeen).not.toHaveBeenCalled();
});

test('a famed card reveals its hero; a tap or the back button moves on to the next card', () => {
  reveal().show([3, 4, ...Array(8).fill(1)]);
  // Adds up to 4529, so the first famed hero appears at 4530.
  clock.run(160 + 1470 + 200 + 2699);
  expect(shown()[0]).toBe(false);
  clock.run(1);
  expect(shown()).toEqual([true, 'ui_json.ui_q3', false]);
  // However long it takes, the reveal waits for the player and the other cards wait with it.
  clock.run(20_000);
  tap();
  clock.run(200 + 2700);
  expect(shown()).toEqual([true, 'ui_json.ui_q4', false]);
  reveal().back();
  clock.run(10_000);
  // Two famed heroes were revealed, but heroesSeen is called only once for the whole deal.
  expect([shown()[0], cards().btn.visible, heroesSeen.mock.calls]).toEqual([false, true, [[3]]]);
});

test('the back button waits for the cards to be dealt, then turns them over, then closes them', () => {
  reveal().show(Array(10).fill(1));
  clock.run(500);
  // The cards are still being dealt, so the button must neither close nor turn them.
  cards().back();
  expect([cards().isOpen, cards().btn.visible]).toEqual([true, false]);
  clock.run(1500);
  // At 2000 the cards have been dealt, and the first press turns over the rest. Only the next one
  // closes them.
  cards().back();
  expect([cards().isOpen, cards().btn.visible]).toEqual([true, true]);
  cards().back();
  expect(cards().isOpen).toBe(false);
});

test('heroes that arrive during a reveal wait for it to end, also behind cards', () => {
  reveal().show([1]);
  clock.run(3000);
  // Hero 1 is still on show, so hero 2 has to queue behind it instead of replacing it.
  reveal().show([2]);
  expect(shown()).toEqual([true, 'ui_json.ui_q1', true]);
  tap();
  expect(shown()).toEqual([true, 'ui_json.ui_q2', false]);
  // The first of these taps completes hero 2, and the second closes the panel.
  tap();
  tap();
  expect(shown()[0]).toBe(false);

  clock.run(500);
  reveal().show(Array(10).fill(4));
  clock.run(5000);
  // Hero 2 arrives while famed cards are being revealed, and has to wait for the cards as well.
  reveal().show([2]);
  tap();
  clock.run(500);
  // Skipping the cards also skips the reveals of their famed heroes.
  cards().skipBtn.emit('tap');
  clock.run(10_000);
  // Hero 2 still waits here, because the cards are open. Closing them below lets it appear.
  expect([shown()[0], cards().btn.visible]).toEqual([false, true]);
  cards().btn.emit('tap');
  clock.run(500);
  expect(shown().slice(0, 2)).toEqual([true, 'ui_json.ui_q2']);
});

test('heroes that are won during a battle are revealed after it', () => {
  // Pretends that the player is in a battle until mockRestore.
  const scene = vi.spyOn(Common.scene, 'nowSceneId', 'get').mockReturnValue(Constants.SCENE_ID_WAR);
  reveal().show([1]);
  clock.run(3000);
  expect(shown()[0]).toBe(false);
  scene.mockRestore();
  clock.run(3000);
  // The note shows after 2700 of a reveal, so it must have started within 300 of the battle's end.
  expect(shown()).toEqual([true, 'ui_json.ui_q1', true]);
});

test('ten more are drawn from the pool of the cards, whichever pool is shown; without a pool there is no button', () => {
  // The button only dispatches an event; without the listening controller no request would follow.
  RecruitController.listen();
  const asked = vi.spyOn(Common.service, 'request').mockImplementation(() => {});
  const [pool, other] = [93, 94].map((id) => RecruitDefinition.instance.row(id));
  reveal().show(Array(10).fill(1), 93);
  // The window now shows pool 94 while the cards come from pool 93.
  RecruitData.instance.anNiu = other;
  clock.run(12_000);
  // Ten draws from pool 93 cost 10. The text would end in 20 if the price came from the pool on
  // show.
  expect([cards().btn1.visible, cards().lb.text]).toEqual([true, '0/10']);
  // Enough for ten draws from pool 93, but not from pool 94.
  RoleData.instance.gold = 10;
  cards().btn1.emit('tap');
  expect(asked.mock.calls.map(([{ sendData }]) => sendData)).toEqual([
    { shopHallId: pool?.shop_hall_id, n: 10 },
  ]);
  // These heroes come from dragon coins, from a chest, or from a pool that has ended.
  reveal().show(Array(10).fill(1));
  clock.run(12_000);
  expect([cards().btn.visible, cards().btn1.visible]).toEqual([true, false]);
});
