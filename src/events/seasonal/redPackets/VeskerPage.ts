/*
 * Gives both packet pages their shared parts: the countdown to the end of an event, a popup with
 * the rules, and the cells for the list of names. A subclass supplies `kind`, which selects the
 * event to count down to, and fills `list` itself.
 */
import { ActivityData } from '../../../activity/ActivityData';
import { TimeHdData } from '../../../activity/TimeHdData';
import { watch } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import type { Label, List } from '../../../engine';
import { countdown } from '../../../ui/countdown';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { RulePanel } from '../../../ui/popups/RulePanel';
import { VeskerRender } from './VeskerRender';

const RULES = { title: 1007603, text: 1007619 };

/** Base for the two pages of the red packets: time left, rules, and the latest winners. */
export abstract class VeskerPage extends UIComponent {
  override readonly holdsPopups = false;

  /**
   * `declare` creates no field at run time, so the parts that exist once `super()` returns are not
   * overwritten with undefined.
   */
  declare time: Label;
  declare rule: Label;
  declare list: List;

  /**
   * Must not be read in the constructor: the field of a subclass gets its value only after this
   * constructor has returned.
   */
  protected abstract readonly kind: number;

  constructor() {
    super();
    this.touchThrough = true;
    this.list.cellClass = VeskerRender;
    this.rule.on('tap', () => RulePanel.instance.show(RULES.text, 0, lang(RULES.title)));
  }

  protected override childrenCreated(): void {
    // The server may end the event early.
    watch(this, ActivityData.instance, 'update', this.showTime);
  }

  private showTime(): void {
    const end = TimeHdData.instance.endOf({ kind: this.kind });
    countdown(this.time, end, { before: 1007604, days: 1007605, ended: 1007606 });
  }
}
