/*
 * Sets up the task window from one list of tabs, each with a title, a page and, except for the
 * shop, a function that tells whether its dot shows. The dots are functions so that they can be
 * asked again: 'noteChange' from TargetData runs markTabs. The rules button belongs to the window,
 * not to a page, and is adjusted in showPanel.
 */
import { hear } from '../../core/mvc/life';
import type { Parts } from '../../engine';
import { RulePanel } from '../../ui/popups/RulePanel';
import { Module } from '../../ui/window/Module';
import { honoursWait } from '../honours/waiting';
import { TargetData } from '../TargetData';
import { TaskKind } from '../TaskDefinition';
import { TargetModuleSkin } from './skins';
import { TargetDailyPanel } from './TargetDailyPanel';
import { TargetDailyPanel1, TargetDailyPanel2 } from './TargetDailyPanel1';
import { TargetDailyPanel3 } from './TargetDailyPanel3';

/** For tabs with a rules button: the first text, and how many texts follow it. */
const RULES: Partial<Record<number, [text: number, lines: number]>> = { 2: [1002550, 6], 3: [1002560, 2] };

export interface TargetModule extends Parts<typeof TargetModuleSkin> {}

/** The window of the tasks: daily and weekly tasks, the chests for their points, the shop of the pass, and honours. */
export class TargetModule extends Module {
  static override readonly skin = TargetModuleSkin;

  protected override background = 'room_council_jpg';

  constructor() {
    super();
    const tasks = TargetData.instance;
    this.dataList = [
      { idx: 0, txt: 1002531, page: () => TargetDailyPanel1, dot: () => tasks.setNote1(TaskKind.daily) },
      { idx: 1, txt: 1002532, page: () => TargetDailyPanel2, dot: () => tasks.setNote1(TaskKind.weekly) },
      { idx: 2, txt: 1002530, page: () => TargetDailyPanel, dot: () => tasks.setNote2() },
      { idx: 3, txt: 1002533, page: () => TargetDailyPanel3 },
      {
        idx: 4,
        txt: '功名',
        // Unlike the other pages, this one is imported on demand, so page returns a promise here
        // and not the class itself.
        page: () => import('../honours/HonoursPage').then((m) => m.HonoursPage),
        dot: honoursWait,
      },
    ];
    this.topUi.title.source = 'wz_json.02';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    // The lookup can't fail as long as showPanel hides the button on tabs without rules. On tab 2
    // this calls show(1002550, 6).
    this.ruleBtn.on('tap', () => RulePanel.instance.show(...RULES[this.tab]!));
    hear(this, TargetData.instance, 'noteChange', this.markTabs);
  }

  override showPanel(): void {
    this.ruleBtn.visible = this.tab in RULES;
    // Adding the button again moves it to the top, so that a page added later doesn't cover it.
    this.addChild(this.ruleBtn);
  }
}
