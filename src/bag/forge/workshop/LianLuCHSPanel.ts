/*
 * Runs the workshop page that resets one chosen thing for gold. The choice and its kind live in
 * LianLuData, not here: turning to a kind empties the choice, show reads it back for the price,
 * and renew makes an event of it. The price is worked out anew at each use, so it always fits the
 * current choice.
 */
import { hear } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import type { Parts, Words } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { LianLuData } from '../LianLuData';
import { LianLuChShEvent } from '../LianLuEvents';
import type { LianLuRender } from './LianLuRender';
import { LianLuCHSPanelSkin } from './pageSkins';
import { idOf, Kind, Mode, WORDS } from './WorkshopData';
import { WorkshopPage } from './WorkshopPage';

const ASK_FOR_PRECIOUS = 1003271;
const TOO_LITTLE_GOLD = 100105;

const HINTS: Partial<Record<Kind, Words>> = {
  [Kind.hero]: '武将重生后回到一级，升级的经验会全部返还',
  [Kind.equipment]: '装备重生后回到一级，强化的经验会全部返还',
  [Kind.lifeStar]: '命星重生后回到一级',
  [Kind.treasure]: 1003250,
};

/**
 * Merges with the class below, which gives the parts of the skin their types as fields.
 */
export interface LianLuCHSPanel extends Parts<typeof LianLuCHSPanelSkin> {}

/** Resets a hero or thing to level 1 for gold, and gives back what was spent on it. */
export class LianLuCHSPanel extends WorkshopPage {
  static override readonly skin = LianLuCHSPanelSkin;

  protected readonly mode = Mode.rebirth;
  protected readonly kinds = [Kind.hero, Kind.equipment, Kind.lifeStar, Kind.treasure];

  protected get slots(): LianLuRender[] {
    return [this.slot0];
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', this.renew, this);
    // Emptying the choice makes a further tap on the button do nothing, since renew stops without
    // one.
    hear(this, LianLuData.instance, 'chshupdate', () => LianLuData.instance.choose([]));
  }

  protected override turnTo(kind: Kind): void {
    // The choice is emptied before the base class turns the page, so nothing of the old kind is
    // left under the new one.
    LianLuData.instance.choose([], kind);
    super.turnTo(kind);
  }

  private get cost(): number {
    const [chosen] = LianLuData.instance.chosen();
    return chosen ? LianLuData.instance.priceOf(chosen) : 0;
  }

  protected override show(): void {
    super.show();
    this.hint.text = lang(HINTS[LianLuData.instance.anNiu] ?? 0);
    this.price.visible = LianLuData.instance.chosen().length > 0;
    this.num.text = this.cost;
  }

  private renew(): void {
    const [chosen] = LianLuData.instance.chosen();
    if (!chosen) return;
    // Gold equal to the price is enough: with a price of 50, 49 is refused and 50 goes on.
    if (RoleData.instance.gold < this.cost) {
      ErrorCode.addCode(TOO_LITTLE_GOLD);
      return;
    }
    const event = new LianLuChShEvent({ type: WORDS[LianLuData.instance.anNiu], targetPid: idOf(chosen) });
    // Goes through the inherited send, which also gets the text id of the question about precious
    // things.
    this.send(event, ASK_FOR_PRECIOUS);
  }
}
