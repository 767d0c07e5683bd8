/*
 * Offers the revival of one hero, shows its price and sends the request. `show` stores the hero,
 * asks for the counter of revivals and draws at once with what is known. When the counter or the
 * bag changes, `showCost` draws the price again. The way to pay is not stored but read from the
 * bag each time, so the price and the request follow the same rule.
 */
import { BagData } from '../../bag/inventory/BagData';
import { BossData } from '../../campaign/BossData';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { firstOf, type Thing } from '../../ui/cells/things';
import { Dialog } from '../../ui/dialogs/Dialog';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { nextPrice } from '../../ui/tries/buying';
import { WanjNumDefinition } from '../../ui/tries/WanjNumDefinition';
import { showCurrencies } from '../../ui/window/currency';
import { CountryTrialData, REVIVALS } from './CountryTrialData';
import { CountryTrial5537Event, Revival } from './CountryTrialEvents';
import { CountryRebornAlertSkin } from './popupSkins';
import { REVIVER } from './trialBattles';

export interface CountryRebornAlert extends Parts<typeof CountryRebornAlertSkin> {}

/** Asks whether to revive a fallen hero: for an item, or for gold if the player has none. */
export class CountryRebornAlert extends Dialog {
  static override readonly skin = CountryRebornAlertSkin;

  static get instance(): CountryRebornAlert {
    return only(CountryRebornAlert);
  }

  /**
   * Undefined until the first `show`. The watchers can run `showCost` before that, so it has to
   * check for a hero.
   */
  private hero: HeroVo | undefined;

  constructor() {
    super();
    showCurrencies(this, () => this.toShop());
    this.item.on('tap', () => ShowRewardPanel.instance.show(this.item.vo));
    this.cancelBtn.on('tap', this.back, this);
    this.sureBtn.on('tap', this.revive, this);
    watch(this, BossData.instance, 'numChange', this.showCost);
    watch(this, BagData.instance, 'update', this.showCost);
  }

  show(hero: HeroVo): void {
    this.hero = hero;
    BossData.instance.reqNum([REVIVALS]);
    this.showCost();
    this.open();
  }

  /**
   * The item goes before gold: a single one in the bag is enough to choose it.
   */
  private get way(): Revival {
    return BagData.instance.getCount(REVIVER) > 0 ? Revival.item : Revival.paid;
  }

  /** The price of the next revival. In gold, each revival of a day costs more than the last. */
  private get cost(): Thing | undefined {
    if (this.way === Revival.item) return Object.assign(ItemDefinition.instance.getVo(REVIVER), { num: 1 });
    return firstOf(nextPrice(WanjNumDefinition.instance.row(REVIVALS)));
  }

  private showCost(): void {
    const { cost, hero } = this;
    // Without a price or a hero, the popup keeps what it showed before.
    if (!cost || !hero) return;
    this.item.data = cost;
    this.lb.text = `${lang(1009228)} ${cost.name}x${cost.num} ${lang(1009229, hero.name)}`;
    this.num.text = lang(
      1009200,
      CountryTrialData.instance.revivalsLeft,
      WanjNumDefinition.instance.row(REVIVALS).buy_num,
    );
  }

  private revive(): void {
    // The way is read at the tap. If the last item has left the bag since the popup opened, the
    // request is for a paid revival.
    const { hero, way } = this;
    if (hero) dispatch(new CountryTrial5537Event({ heroPid: hero.id, type: way }));
    this.close();
  }
}
