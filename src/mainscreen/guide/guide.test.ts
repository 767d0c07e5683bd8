/*
 * Checks how the tutorial moves on, using a small step table built here instead of the game's own.
 * Each test sets the progress, reports a deed or calls `GuideData`, and then compares what was
 * played, saved or completed. `shown` collects the steps that reach the overlay, `saved` those
 * announced by a `GuideEvent`. Both are emptied before each test.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { registerPanels } from '../../../test/registerPanels';
import { ConfigManager } from '../../core/boot/ConfigManager';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { openFile } from '../../core/tables/dataFiles';
import { forgetAll } from '../../core/util/only';
import { GuideData, GuideHook } from './GuideData';
import { GuideDefinition, type GuideVo } from './GuideDefinition';
import { GuideEvent } from './GuideEvents';
import { tutorial } from './tutorial';

/**
 * Groups above 104 get type 2, the others type 1, so 107 and 110 differ here from 1 and 101 to
 * 103. `more` adds further columns as raw XML.
 */
const row = (group: number, step: number, more = '') =>
  `<r><type>${group > 104 ? 2 : 1}</type><group>${group}</group><step>${step}</step>${more}</r>`;
const steps = [
  ...[1, 2, 3, 4].map((s) => row(101, s, '<save>1</save><next>1</next>')),
  row(102, 1),
  row(102, 2),
  ...[1, 2, 3, 4, 5, 6, 7, 8].map((s) => row(103, s)),
  row(1, 1, '<until>mail.open</until><next>1</next>'),
  row(1, 2),
  row(110, 1, '<function_id>25</function_id><save>1</save>'),
  row(110, 2),
  row(107, 1, '<since>advice.gear</since>'),
];

const shown: string[] = [];
const saved: string[] = [];
let guide: GuideData;

/** Stands in for the overlay. */
class Overlay {
  static readonly instance = new Overlay();
  play(vo: GuideVo) {
    shown.push(`${vo.group}.${vo.step}`);
  }
  hide() {}
}

beforeEach(() => {
  forgetAll();
  // Emptied in place, because the overlay and the event listener keep writing to these same
  // arrays.
  shown.length = 0;
  saved.length = 0;
  openFile(1, `<t><t><guide_main>${steps.join('')}</guide_main></t></t>`);
  vi.spyOn(ConfigManager.prototype, 'getConfig').mockReturnValue(1 as never);
  registerPanels({ GuidePanel1: Overlay });
  guide = GuideData.instance;
});

MvcEventDispatcher.getInstance(Constants.CORE).on(GuideEvent.EVENT_ID, (event: GuideEvent) => {
  saved.push(`${event.id}.${event.step}`);
});

describe('a screen reports what the player has done', () => {
  test.each([
    ['the step after a done one', [101, 2, GuideHook.next], ['101.4'], ['101.3']],
    ['the step after one that is not done', [101, 3, GuideHook.next], [], []],
    ['the step itself', [101, 3, GuideHook.done], ['101.4'], ['101.3']],
    ['the first step of the next group, too early', [101, 3, GuideHook.nextGroup], [], []],
    ['a step whose group is kept as a whole', [110, 1, GuideHook.done], ['110.2'], []],
    ['that an independent group may begin', [110, 1, GuideHook.start], ['110.1'], []],
    ['that a group may begin before the last one is over', [102, 1, GuideHook.start], [], []],
    ['a step that does not exist', [101, 9, GuideHook.next], [], []],
  ] as const)('%s', (_what, hook, plays, saves) => {
    // Steps 1 and 2 of group 101 are done at the start. `next` on step 2 therefore ends step 3,
    // which is saved, and plays step 4. `next` on step 3 does nothing, since step 3 is still open.
    GuideDefinition.instance.initGuide({ 101: 2 });
    guide.isGuideStart(...(hook as unknown as [number, number, GuideHook]));
    expect([shown, saved]).toEqual([plays, saves]);
  });

  test('one group leads to the next', () => {
    // Both steps of group 102 are done, so starting at its last step leads on to 103.1.
    GuideDefinition.instance.initGuide({ 102: 2 });
    guide.isGuideStart(102, 2, GuideHook.start);
    expect(shown).toEqual(['103.1']);
    expect(guide.guideId).toBe(103);
  });
});

// The last column is the step that the deed must end, or empty for none. With 101 running, the
// `RUNNING` line of `window.tab` stands for step 2 of 101, and so ends 101.3.
test.each([
  ['a tab, which any group may wait for', 101, 'window.tab', '101.3'],
  ['a button that its group waits for', 103, 'window.main', '103.8'],
  ['a button that another group waits for', 101, 'window.main', ''],
  ['a button while no group runs', 0, 'window.main', ''],
  ['what the step’s own row names', 0, 'mail.open', '1.1'],
] as const)('the player taps %s', (_what, running, deed, ended) => {
  const table = GuideDefinition.instance;
  table.initGuide({ 101: 2, 103: 7 });
  guide.playGuide(1);
  // Set after `playGuide`, so that the group of the test case counts as the running one.
  guide.guideId = running;
  const waiting = ['1.1', '101.3', '103.8'];
  tutorial.did(deed);
  // Looks at all three open steps, so a deed that also ends a step of another group fails the
  // test.
  const done = waiting.filter((step) =>
    table.isGuideStepComplete(...(step.split('.').map(Number) as [number, number])),
  );
  expect(done).toEqual(ended ? [ended] : []);
});

test('a defeat begins its tutorial once, and not while another one is running', () => {
  // `advice.gear` has an empty list in `DEEDS`, so only the `since` column of row 107.1 can start
  // the group.
  const lose = () => tutorial.did('advice.gear');
  guide.isTrue = true;
  lose();
  guide.isTrue = false;
  expect(shown).toEqual([]);
  lose();
  GuideDefinition.instance.completeGuideBySeries(107);
  lose();
  expect(shown).toEqual(['107.1']);
});

test('the progress that the server has saved is taken over, and steps can open again', () => {
  const table = GuideDefinition.instance;
  // Group 110 counts as complete after step 1, the one its table marks with `save`, although it
  // has a second step.
  table.initGuide({ 101: 4, 110: 1 });
  expect([table.isGuideComplete(101), table.isGuideComplete(110), table.isGuideComplete(999)]).toEqual([
    true,
    true,
    false,
  ]);
  // Completing step 2 again moves group 101 back from its end, so step 3 is the current one once
  // more.
  table.completeGuide(table.getGuide(101, 2)!);
  expect(table.getNowGuide(101)?.step).toBe(3);
  expect(table.getVo(25)?.group).toBe(110);
});

test.each([0, '0'])('with the tutorial switched off everything counts as done, and nothing shows', (off) => {
  // Replaces the 1 that `beforeEach` returns for every setting. Even the unknown group 999 then
  // counts as complete.
  vi.spyOn(ConfigManager.prototype, 'getConfig').mockReturnValue(off as never);
  guide.isGuideStart(110, 1, GuideHook.start);
  guide.playGuide(101);
  expect([guide.isEnd(), guide.isGuideComplete(999), shown]).toEqual([true, true, []]);
});
