import type { HeldItem } from '../../bag/inventory/BagData';
import { BagUseData } from '../../bag/inventory/BagUseData';
import { HeroPfVo } from '../../core/tables/HeroPfDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { LookPopup } from './LookPopup';
import { RolePfPanel1Skin } from './skinSkins';

const DAY = 24;
const FOREVER = 1002726;

/** What the player should know before he uses a voucher; the server tells it with the item. */
const QUESTIONS: Partial<Record<number, (voucher: HeldItem) => number | undefined>> = {
  1: ({ skin_time }) => (skin_time > 0 ? 1008513 : undefined),
  2: () => 1008514,
};

export interface RolePfPanel1 extends Parts<typeof RolePfPanel1Skin> {}

/** The look that a voucher brings, with a button that uses it. */
export class RolePfPanel1 extends LookPopup {
  static override readonly skin = RolePfPanel1Skin;

  static get instance(): RolePfPanel1 {
    return only(RolePfPanel1);
  }

  private vo!: HeldItem;

  constructor() {
    super();
    this.btn.on('tap', this.use, this);
  }

  show(voucher: HeldItem): void {
    const [look] = thingsOf(voucher.reward);
    if (!(look instanceof HeroPfVo)) return;
    this.vo = voucher;
    this.showLook(look);
    const { skin_time } = voucher;
    const time = skin_time >= DAY ? lang(1008508, skin_time / DAY) : lang(1008509, skin_time);
    this.lb.text = lang(1008507) + (skin_time > 0 ? time : lang(FOREVER));
    this.qian.visible = this.cost.visible = false;
    this.btn.label = lang(1008511);
    this.openStill();
  }

  private use(): void {
    const { vo } = this;
    const use = () => BagUseData.instance.use(vo, 1);
    const question = QUESTIONS[vo.heroSkinStatus ?? 0]?.(vo);
    if (question) ask(lang(question), { ok: use });
    else use();
    this.close();
  }
}
