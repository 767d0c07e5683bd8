/*
 * Presents the skin inside a voucher, which is either held in the bag or offered as shop goods.
 * `show` unwraps what it gets down to the skin and stores both, and the button then buys or uses
 * according to the type of `vo`. Using a voucher may first ask a question, depending on whether
 * the player has the skin for a time or forever.
 */
import type { HeldItem } from '../../bag/inventory/BagData';
import { BagUseData } from '../../bag/inventory/BagUseData';
import { HeroPfVo } from '../../core/tables/HeroPfDefinition';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { purchase } from '../../shop/buying';
import { priceOf } from '../../shop/prices';
import { ShopVo } from '../../shop/ShopDefinition';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, iconOf, thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { canPay } from '../../ui/holdings';
import { RoleData } from '../RoleData';
import { LookPopup } from './LookPopup';
import { RolePfPanel1Skin } from './skinSkins';

/** Hours of a day, because `skin_time` is in hours. */
const DAY = 24;
const FOREVER = 1002726;
const BUY = 1008510;
const USE = 1008511;
const TOO_LITTLE = 1008516;

/** Whether the player already has the skin of a voucher. */
enum Owned {
  no = 0,
  forTime = 1,
  forever = 2,
}

/** What to ask before a voucher is used for a skin that the player already has. */
const QUESTIONS: Partial<Record<number, (voucher: HeldItem) => number | undefined>> = {
  // A voucher without a time limit yields no question here, so it is used at once.
  [Owned.forTime]: ({ skin_time }) => (skin_time > 0 ? 1008513 : undefined),
  [Owned.forever]: () => 1008514,
};

export interface RolePfPanel1 extends Parts<typeof RolePfPanel1Skin> {}

/** The skin that a voucher brings, with a button that uses the voucher, or buys it in a shop. */
export class RolePfPanel1 extends LookPopup {
  static override readonly skin = RolePfPanel1Skin;

  static get instance(): RolePfPanel1 {
    return only(RolePfPanel1);
  }

  private vo!: HeldItem | ShopVo;
  private look!: HeroPfVo;

  constructor() {
    super();
    this.btn.on('tap', () => {
      if (this.vo instanceof ShopVo) this.buy(this.vo);
      else this.use(this.vo);
    });
  }

  show(vo: HeldItem | ShopVo): void {
    // Goods are unwrapped twice: the first reward must be a voucher, and the voucher's first
    // reward a skin. If either fails, nothing opens and the fields keep their old values.
    const voucher = vo instanceof ShopVo ? thingsOf(vo.reward)[0] : vo;
    const [look] = voucher instanceof ItemVo ? thingsOf(voucher.reward) : [];
    if (!(voucher instanceof ItemVo && look instanceof HeroPfVo)) return;
    this.vo = vo;
    this.look = look;
    this.showLook(look);
    const { skin_time } = voucher;
    // 72 hours read as 3 days, while 5 hours stay in hours. A time of 0 takes the text for
    // `FOREVER` below.
    const time = skin_time >= DAY ? lang(1008508, skin_time / DAY) : lang(1008509, skin_time);
    this.lb.text = lang(1008507) + (skin_time > 0 ? time : lang(FOREVER));
    const price = vo instanceof ShopVo ? priceOf(vo) : undefined;
    this.qian.visible = this.cost.visible = !!price;
    if (price) {
      this.qian.source = iconOf(price);
      this.cost.text = AutoUtil.getNumberStr(amountOf(price));
    }
    this.btn.label = lang(price ? BUY : USE);
    this.openStill();
  }

  private buy(goods: ShopVo): void {
    const price = priceOf(goods);
    // If the player cannot pay, the popup stays open.
    if (price && !canPay([price], lang(TOO_LITTLE, price.name))) return;
    purchase(goods, 1);
    this.close();
  }

  /** Looks at the hero, for vouchers without `heroSkinStatus`. */
  private get owned(): Owned {
    const { id, hero_id } = this.look;
    const hero = RoleData.instance.heroList.find(({ heroId }) => heroId === hero_id);
    if (!hero?.hasSkin(id)) return Owned.no;
    // A negative result marks a skin owned for good; any other counts as timed.
    return hero.isHeroPf(id) < 0 ? Owned.forever : Owned.forTime;
  }

  private use(voucher: HeldItem): void {
    const use = () => BagUseData.instance.use(voucher, 1);
    // `??` lets a status of 0 stand and falls back to `owned` only when the voucher has none. A
    // status without an entry in `QUESTIONS` gives no question.
    const question = QUESTIONS[voucher.heroSkinStatus ?? this.owned]?.(voucher);
    if (question) ask(lang(question), { ok: use });
    else use();
    // Closes without waiting for the answer; the dialog holds `use`, which keeps its own reference
    // to the voucher.
    this.close();
  }
}
