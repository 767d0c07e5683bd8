/*
 * Lists the daily dungeons and turns taps on them into a battle or a sweep. `create` requests the
 * player's steps, and each rise of `update` fills the list from `CopyData`. A sweep goes out as an
 * event, and its reply lowers the attempts and raises the same counter, so the panel redraws
 * without further calls.
 */
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { closest, type Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { CopyController } from './CopyController';
import { type Copy, CopyData } from './CopyData';
import { CopyDefinition } from './CopyDefinition';
import { CopyEvent, CopySweepEvent } from './CopyEvents';
import { CopyRender, isOpen } from './CopyRender';
import { CopyPanelSkin } from './skins';

const NO_TRIES = 100003;
const NOT_CLEARED = 100006;
const TOO_LOW = 1002007;
/** The VIP level and the player level for sweeping. The player needs only one of them. */
const SWEEPER = { vip: 3, level: 70 };

export interface CopyPanel extends Parts<typeof CopyPanelSkin> {}

/** The daily dungeons side by side. Each can be fought a few times a day, or swept once it was cleared. */
export class CopyPanel extends UIComponent {
  static override readonly skin = CopyPanelSkin;

  constructor() {
    super();
    CopyController.listen();
    this.list.cellClass = CopyRender;
    // One listener serves all cells, whichever record they hold at the time. Taps outside the two
    // buttons do nothing.
    this.list.on('tap', ({ target }) => {
      const cell = closest(target, CopyRender);
      if (!cell?.vo) return;
      // `contains` also accepts a tap on a child of the button, such as its label.
      if (cell.btn.contains(target)) this.fight(cell.vo);
      else if (cell.btn1.contains(target)) this.sweep(cell.vo);
    });
    watch(this, CopyData.instance, 'update', () => showRecords(this.list, CopyData.instance.list));
  }

  override create(): void {
    dispatch(new CopyEvent());
  }

  private fight(copy: Copy): void {
    if (!hasTries(copy)) return;
    const { id, type, stage, pass } = copy;
    const next = CopyDefinition.instance.getNextVo(type, stage);
    // Noted before the battle starts, and only if a first win would open something: a next step
    // exists, the campaign has reached it and this step is not cleared. The value is the step's
    // number within its dungeon, not its id.
    if (next && isOpen(next) && !pass) CopyData.instance.newCopyStage = stage;
    startBattle(WarType.TYPE5, { mode: id });
  }

  private sweep(copy: Copy): void {
    const { vip, level } = RoleData.instance;
    if (!hasTries(copy)) return;
    // An uncleared step from the second on may be swept, as it pays the reward of the step before.
    // The first has none to fall back on.
    if (!copy.pass && copy.stage <= 1) panel('ErrorCode')?.addCode(NOT_CLEARED);
    else if (vip < SWEEPER.vip && level < SWEEPER.level) ErrorCode.addLanguage(TOO_LOW);
    else dispatch(new CopySweepEvent({ id: copy.id }));
  }
}

/**
 * Also floats the message, so callers just return on false.
 */
function hasTries({ atkTimes }: Copy): boolean {
  if (atkTimes <= 0) panel('ErrorCode')?.addCode(NO_TRIES);
  return atkTimes > 0;
}
