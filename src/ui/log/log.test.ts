/*
 * Tests the logs and the console against a sandbox server, which is started once and keeps one
 * player logged in for all tests. Panels, tables and the player's goods outlive a single test, so
 * the tests clear what they compare or measure a difference. What goes to the server is followed
 * by `answered` before the result is read. The console is driven by real touches on the stage,
 * through `command`.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { log } from '../../../sandbox/server/log';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { closePanels } from '../../core/panels';
import { clock, type DisplayObject, Label, Stage } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuideDefinition } from '../../mainscreen/guide/GuideDefinition';
import { GuideManager } from '../managers/GuideManager';
import { FunOpenPanel1 } from '../prompts/FunOpenPanel1';
import { ErrorCode } from '../text/ErrorCode';
import { ConsolePanel } from './ConsolePanel';
import { Consoles } from './Consoles';
import { RecordEvent } from './RecordEvents';
import { RecordPanel } from './RecordPanel';

let game: TestGame;
let stage: Stage;
/**
 * The spy still calls the real method. Its calls are cleared before each test, so a test sees only
 * its own messages.
 */
const floated = vi.spyOn(ErrorCode, 'addCode');

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('log');
});
afterAll(() => game.stop());

beforeEach(() => {
  floated.mockClear();
  // `Consoles.show` adds the console to `Common.stage`, so the touches in `command` must go to
  // this same stage.
  stage = new Stage();
  Common.stage = stage;
});

/** Waits for the answers to all earlier requests, because answers come in order. */
const answered = () => game.ask(RmList.WAR_TIME);
/**
 * An empty text still counts as one line, because splitting '' gives [''].
 */
const linesOf = (label: Label) => label.text.split('\n');
/**
 * The minute goes into both the time and the parameters, so the number in the finished text shows
 * where an entry has been sorted.
 */
const entry = (minute: number, state = 1) => ({
  type: 25,
  state,
  timeSec: minute * 60,
  params: `我#吕布#${minute}`,
});

test('a log shows the newest line first, and keeps a part that the server leaves out', async () => {
  const panel = RecordPanel.instance;
  // Log type 0 makes `show` return at once, so the panel is never opened.
  panel.show(0, 1002316);
  expect(panel.parent).toBeNull();
  // Three entries are logged, two of them for this player. Hence three lines above and two below.
  const me = players.of('log')[0]!;
  log(me, 25, 1, '我', '吕布', 3);
  log(players.add('other'), 25, 2, '他', '赵云');
  log(me, 25, 2, '我', '赵云');
  panel.show(25, 1002316);
  await answered();
  expect([panel.tetle.text, linesOf(panel.txt0).length, linesOf(panel.txt1).length]).toEqual([
    '竞技记录',
    3,
    2,
  ]);

  const before = panel.txt1.text;
  // `selfLog` is missing, so the lower text must stay. The entry of minute 9 is the newest, but
  // its state 99 yields no line, which leaves 3, 2, 1.
  panel.setData({ allLog: [entry(1), entry(3), entry(2), entry(9, 99)] });
  expect(linesOf(panel.txt0).map((line) => line.match(/第(\d)名/)?.[1])).toEqual(['3', '2', '1']);
  expect([panel.txt1.text, panel.txt0.height - panel.txt0.textHeight]).toEqual([before, 10]);
});

test('the answer with a log reaches only the one who has asked for it', async () => {
  const panel = RecordPanel.instance;
  // The panel is shared with the test before, so its texts are emptied first.
  panel.setData({ allLog: [], selfLog: [] });
  const take = vi.fn();
  dispatch(new RecordEvent(25, take));
  // By the time the answer for 24 arrives, the panel has moved on to 26 and drops it. The separate
  // request for 25 must reach `take` alone.
  panel.show(24, 1002316);
  panel.show(26, 1002316);
  await answered();
  expect([take.mock.calls.length, panel.txt0.text]).toEqual([1, '']);
});

/** Types into the console and presses one of its buttons. */
function command(text: string, press = '发送') {
  const consoles = Consoles.instance;
  consoles.show();
  const labels = consoles.children.filter((child): child is Label => child instanceof Label);
  // The text fields count as labels too, so the input line is told apart by its y.
  const [line] = labels.filter(({ y }) => y === 430);
  line!.text = text;
  const button = labels.find((label) => label.text === press) as DisplayObject;
  // A point just inside the label, in stage coordinates. Begin and end at the same point make a
  // tap.
  const { x, y } = button.toStage(5, 5);
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
  return { open: !!consoles.parent, left: line!.text };
}

test('the console sends what a developer types, but only in the developers’ edition', async () => {
  // The mock answers every config key with the same value, not just `resVersion`.
  const edition = vi.spyOn(Common.config, 'getConfig').mockReturnValue('en' as never);
  expect(command('addItem|[item:101:7]').left).toBe('addItem|[item:101:7]');
  edition.mockReturnValue('zh_CN' as never);
  // The player may already hold some of item 101, so only the gain of 7 is checked.
  const held = BagData.instance.getCount(101);
  expect(command('addItem|[item:101:7]')).toEqual({ open: true, left: '' });
  await answered();
  expect(BagData.instance.getCount(101) - held).toBe(7);
});

test.each(['道具', '装备', '宝石'])('a developer can pick from all %s', (kind) => {
  command('', kind);
  expect(ConsolePanel.instance.list.collection?.length).toBeGreaterThan(30);
  closePanels(['ConsolePanel']);
});

test('the console follows links and replays tutorials, and says what it does not understand', () => {
  vi.spyOn(Common.config, 'getConfig').mockReturnValue('zh_CN' as never);
  // Both targets are stubbed, so the test sees that they are called without leaving for another
  // screen.
  const follow = vi.spyOn(GuideManager, 'show').mockImplementation(() => {});
  const notice = vi.spyOn(FunOpenPanel1.instance, 'show').mockImplementation(() => {});
  expect(command('guide|1,217,0').open).toBe(false);
  expect(follow).toHaveBeenCalledWith('1,217,0');
  // Without a target there is nowhere to jump to, so the console stays open and a message appears.
  expect(command('guide').open).toBe(true);
  // Refused because the guide of group 1 does not belong to function 5 yet. The same command
  // passes below, once `function_id` is 5.
  expect(command('guideFun|1;5').open).toBe(true);
  expect(floated.mock.calls).toEqual([
    [0, '输入的跳转有误'],
    [0, '输入的有误'],
  ]);

  const step = GuideDefinition.instance.getGuide(1);
  // Changes the table's own row, which `replay` then looks up. `state` starts as true so that its
  // reset to false can be seen.
  Object.assign(step!, { function_id: 5, state: true });
  expect(command('guideFun|1;5').open).toBe(false);
  // The 2 is the value of `OpenNotice.guided`, which `replay` passes to the notice.
  expect([step!.state, GuideData.instance.funList.at(-1)?.id, notice.mock.calls]).toEqual([false, 5, [[2]]]);
  closePanels(['Consoles']);
  clock.run(10);
});
