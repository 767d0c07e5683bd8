/*
 * Shows the first task in `BackyardData` and lets one button either claim its reward or swap it
 * for another task. `show()` opens the popup and dispatches an event. Drawing is left to `draw()`,
 * which is bound to the counter `update12`, so the popup follows the shared data and keeps no copy
 * of the task. The sign of `task.status` decides what the button says and what `act()` does, and
 * both methods read the task afresh from `BackyardData`.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuningText } from '../../../core/tables/ConfigDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { amountOf, iconOf, thingsOf } from '../../../ui/cells/things';
import { ask } from '../../../ui/dialogs/ask';
import { canPay } from '../../../ui/holdings';
import { Popup } from '../../../ui/popups/Popup';
import { showRewards } from '../../../ui/rewards';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition, BackyardTaskDefinition } from '../BackyardDefinition';
import { Backyard6512Event, Backyard6513Event, Backyard6514Event } from '../BackyardEvents';
import { BackyardPopPanel1Skin } from './skins';

/** Tuning value: what another task costs. */
const PRICE = 456;
/**
 * Equals the width of `hpBg` and `hp` in the skin, so a finished task fills the bar exactly.
 * Change them together.
 */
const BAR = 448;
const [CHANGE, CLAIM, WORDS, ANY_SERVICE] = [1009007, 1009008, 1009009, 1009010];
const [SURE, SURE_WITH_PROGRESS] = [1009006, 1009232];

/**
 * Merges with the class below, so the parts of the skin are typed as its members without being
 * declared there.
 */
export interface bydPopPanel1 extends Parts<typeof BackyardPopPanel1Skin> {}

/** The task of the courtyard, with its progress and its reward. The player can pay for another one. */
export class bydPopPanel1 extends Popup {
  static override readonly skin = BackyardPopPanel1Skin;

  static get instance(): bydPopPanel1 {
    return only(bydPopPanel1);
  }

  /**
   * Parsed once for each instance. `draw()` shows the first entry only, while `canPay` gets the
   * whole list.
   */
  private readonly price = thingsOf(tuningText(PRICE));

  constructor() {
    super();
    this.aBtn.on('tap', this.act, this);
    watch(this, BackyardData.instance, 'update12', this.draw);
  }

  show(): void {
    this.open();
    dispatch(new Backyard6512Event());
    tutorial.did('courtyard.tasks');
  }

  override close(): void {
    super.close();
    tutorial.did('courtyard.tasksClose');
  }

  private draw(): void {
    const [task] = BackyardData.instance.taskInfos;
    // Without a task the popup keeps what it showed before.
    if (!task) return;
    const { group, type, value, reward1 } = BackyardTaskDefinition.instance.row(task.id);
    const rows = BackyardDefinition.instance;
    // Type 0 means that guests of any service count, so a general wording takes the place of a
    // service's name.
    const service = type ? rows.getNameByType(type) : lang(ANY_SERVICE);
    this.intro.text = lang(WORDS, rows.getNameByGroup(group), service, value);
    // The cap keeps the bar inside its frame when there is more progress than needed: 2 of 5 gives
    // 179.2, and 7 of 5 gives 448 rather than 627.2.
    this.hp.width = BAR * Math.min(1, task.num / value);
    this.hp.visible = task.num > 0;
    this.hpTxt.text = `${task.num}/${value}`;
    showRewards(this.list, reward1);
    const isDone = task.status > 0;
    this.aBtn.label = lang(isDone ? CLAIM : CHANGE);
    const [price] = this.price;
    // A finished task costs nothing to claim, so the price shows only beside the button that
    // changes the task.
    this.priceGroup.visible = !isDone && !!price;
    if (!price) return;
    this.useBg.source = iconOf(price);
    this.useCount.text = `x${amountOf(price)}`;
  }

  private act(): void {
    const [task] = BackyardData.instance.taskInfos;
    if (!task) return;
    // Taken before the question opens, so the request names the task that the player was asked
    // about, even if the data changes meanwhile.
    const { id } = task;
    if (task.status > 0) dispatch(new Backyard6513Event({ id }));
    else
      ask(lang(task.num > 0 ? SURE_WITH_PROGRESS : SURE), {
        ok: () => {
          // Checked when the player confirms, not when the question opens, so it counts what they
          // hold at that moment.
          if (canPay(this.price)) dispatch(new Backyard6514Event({ id }));
        },
      });
  }
}
