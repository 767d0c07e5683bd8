/*
 * Gives the pages of the workshop a common course: turn to a kind, fill the places, preview the
 * yield and send the request. A subclass supplies the mode, the kinds and the slots, and may
 * override `waits` and `tapSlot`. The choice itself lives in `LianLuData`, not in the page.
 * `turnTo` redraws directly, while a change of the choice redraws through `chshengupdate`.
 */
import { hear } from '../../../core/mvc/life';
import type { MvcEvent } from '../../../core/mvc/MvcEvent';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import type { Parts, Skin, TouchInput } from '../../../engine';
import { EffectUtil } from '../../../ui/anim/EffectUtil';
import { ask } from '../../../ui/dialogs/ask';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRewards } from '../../../ui/rewards';
import { onSubTab, showSubTabs } from '../../../ui/window/subTabs';
import { getLianLushuju } from '../GivenVo';
import { LianLuData } from '../LianLuData';
import { LianLuChoosePanel } from './LianLuChoosePanel';
import type { LianLuRender } from './LianLuRender';
import type { WorkshopPageSkin } from './pageSkins';
import { WorkshopController } from './WorkshopController';
import { Kind, type Mode } from './WorkshopData';

/** Heroes from this quality on are precious: the player is asked first. */
const PRECIOUS = 6;

const LABELS: Record<Kind, number> = {
  [Kind.hero]: 1003201,
  [Kind.equipment]: 1003202,
  [Kind.lifeStar]: 1003400,
  [Kind.treasure]: 1003248,
  [Kind.pet]: 1003255,
  [Kind.blueprint]: 1003295,
};

export interface WorkshopPage extends Parts<typeof WorkshopPageSkin> {}

/**
 * A page of the workshop: tabs for the kinds, places for the chosen things, and what the player gets for them. Dormant,
 * with all of this folder.
 */
export abstract class WorkshopPage extends UIComponent {
  /**
   * Has no value here. The skin of a concrete page needs `tabs`, `gain` and `rewards`, because
   * `show` writes to all three.
   */
  static override readonly skin: Skin;

  protected abstract readonly mode: Mode;
  protected abstract readonly kinds: readonly Kind[];
  protected abstract readonly slots: readonly LianLuRender[];

  override childrenCreated(): void {
    super.childrenCreated();
    WorkshopController.listen();
    this.touchThrough = true;
    onSubTab(this.tabs, (place) => this.turnTo(this.kinds[place]!));
    for (const slot of this.slots) slot.on('tap', (touch) => this.tapSlot(slot, touch));
    hear(this, LianLuData.instance, 'chshengupdate', this.show);
  }

  override create(): void {
    const forge = LianLuData.instance;
    // The mode must be set before `turnTo`, since both the choice and the preview that it draws
    // depend on it.
    forge.anNiu1 = this.mode;
    // Keeps the kind from the last page if this page offers it. Otherwise the first kind is taken,
    // so that `show` finds a valid tab.
    this.turnTo(this.kinds.includes(forge.anNiu) ? forge.anNiu : this.kinds[0]!);
  }

  /** Turns to another kind. */
  protected turnTo(kind: Kind): void {
    // Turning clears nothing. The kinds have separate lists in the store, so an earlier choice is
    // there again when the player turns back.
    LianLuData.instance.anNiu = kind;
    this.show();
  }

  protected show(): void {
    const forge = LianLuData.instance;
    const { kinds } = this;
    const labels = kinds.map((kind) => LABELS[kind]);
    showSubTabs(this.tabs, labels, kinds.indexOf(forge.anNiu), (place) => this.waits(kinds[place]!));
    const chosen = forge.chosen();
    // Goes through the slots, not the choice, so that places past its end are emptied. With three
    // things and eight slots, the last five receive `undefined`.
    for (const [i, slot] of this.slots.entries()) slot.data = chosen[i];
    const given = getLianLushuju(forge.preview());
    this.gain.visible = given.length > 0;
    showRewards(this.rewards, given);
  }

  /** Whether a kind has a red dot. */
  protected waits(_kind: Kind): boolean {
    return false;
  }

  protected tapSlot(_slot: LianLuRender, _touch: TouchInput): void {
    LianLuChoosePanel.instance.show();
  }

  /** Sends the request. If a precious hero is among the chosen, it asks the player first. */
  protected send(event: MvcEvent, question: number): void {
    const forge = LianLuData.instance;
    // Wrapped in a function because it runs either at once or after the player agrees. Declining
    // therefore plays no effect and sends nothing.
    const send = () => {
      // Empty places get no effect.
      for (const slot of this.slots.filter(({ vo }) => vo)) {
        EffectUtil.showOver(slot, 'equipup_mc', 45, 45);
      }
      dispatch(event);
    };
    // Quality counts for heroes alone: a hero of quality 5 goes through at once, one of quality 6
    // raises the question, and equipment of quality 6 does not.
    const isPrecious = forge.anNiu === Kind.hero && forge.chosen().some(({ quality }) => quality >= PRECIOUS);
    if (isPrecious) ask(lang(question), { ok: send });
    else send();
  }
}
