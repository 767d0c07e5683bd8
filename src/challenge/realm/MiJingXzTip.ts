/*
 * Turns a chapter and a chosen difficulty into the start of a run. `show` stores the chapter and
 * preselects a gate, `choose` changes the gate, and both call `draw`, which rebuilds the gates and
 * the rewards from `chapter` and `chosen`. `begin` asks for confirmation and only then dispatches
 * the event. How many gates are open is read from `MiJingData` each time and not stored.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { MiJingData } from './MiJingData';
import { MiJingDefinition, MiJingVo } from './MiJingDefinition';
import { MiJingStageEvent } from './MiJingEvents';
import { MiJingXzTipSkin } from './skins';

const NAMES = 1007771;
const SURE = 1007743;
const CLOSED = 100207;
const GATES = ['putong', 'kunnan', 'emeng'];

/** How many difficulties of a chapter are open. The first one always is. */
const openIn = (stage: number) => Math.max(1, Math.min(GATES.length, MiJingData.instance.getNum(stage)));

export interface MiJingXzTip extends Parts<typeof MiJingXzTipSkin> {}

/** Lets the player choose the difficulty of a run, and shows its possible rewards. */
export class MiJingXzTip extends Popup {
  static override readonly skin = MiJingXzTipSkin;

  static get instance(): MiJingXzTip {
    return only(MiJingXzTip);
  }

  private chapter: Readonly<MiJingVo> = new MiJingVo();
  /** The chosen difficulty, from 1 to 3. */
  private chosen = 1;
  /**
   * The order is the difficulty: index 0 is difficulty 1. `GATES` and the names in the text must
   * keep the same order.
   */
  private readonly gates = [this.easy, this.hard, this.worst];

  constructor() {
    super();
    this.gates.forEach((gate, i) => {
      gate.on('tap', () => this.choose(i + 1));
    });
    this.btn.on('tap', this.begin, this);
    this.mainBtn.on('tap', toMainScreen);
  }

  /** Opens with the highest open difficulty chosen. */
  show(chapter: Readonly<MiJingVo>): void {
    this.chapter = chapter;
    // `openIn` keeps this from 1 to 3, so a `getNum` of 0 still chooses the first gate, and 4
    // chooses the third.
    this.chosen = openIn(chapter.stage);
    this.draw();
    this.open();
    tutorial.did('realm.chapter');
  }

  /**
   * A closed difficulty brings a message and leaves the earlier choice as it was.
   */
  private choose(type: number): void {
    if (type > openIn(this.chapter.stage)) ErrorCode.addCode(CLOSED);
    else this.chosen = type;
    this.draw();
  }

  private draw(): void {
    const { stage, stage_name } = this.chapter;
    const names = lang(NAMES).split(';');
    this.lb0.text = stage_name;
    this.gates.forEach((cell, i) => {
      const [name = '', gate = ''] = [names[i], GATES[i]];
      // With two difficulties open, indexes 0 and 1 are open and index 2 is locked.
      cell.data = { name, gate, isOpen: i < openIn(stage), isChosen: i + 1 === this.chosen };
    });
    const row = MiJingDefinition.instance.getVo1(stage, this.chosen);
    const called = row.client_reward_name.split(';');
    // Names match rewards by position. An empty entry, as the second in "a;;b", keeps the thing's
    // own name. The count is set to 0 for each, because these are only possible rewards.
    const things = thingsOf(row.client_reward).map((thing, i) =>
      Object.assign(thing, called[i] && { name: called[i] }, { num: 0 }),
    );
    showCentredRewards(this.list, things, this.bar.width);
  }

  private begin(): void {
    const { stage, stage_name } = this.chapter;
    // Copied before the question, so that the answer starts the run that was asked about.
    const type = this.chosen;
    const ok = () => {
      dispatch(new MiJingStageEvent({ stage, type }));
      this.close();
    };
    ask(lang(SURE, stage, stage_name), { ok });
  }
}
