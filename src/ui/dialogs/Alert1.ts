import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { GoodsDefinition } from '../../core/tables/GoodsDefinition';
import type { ItemVo } from '../../core/tables/ItemVo';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import type { Parts, TouchInput } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { Dialog } from './Dialog';
import type { Alert1Skin } from './skins';

/** What a speed-up costs: the item, how many are needed, and the gold for those that are missing. */
export type ItemCost = [item: ItemVo, needed: number, gold: number];

export interface Alert1 extends Parts<typeof Alert1Skin> {}

/** Asks whether to spend items, topped up with gold when there are too few. */
export class Alert1 extends Dialog {
  static get instance(): Alert1 {
    return only(Alert1);
  }

  constructor() {
    super();
    this.skinName = 'Alert1Skin';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.sureBtn.label = Common.language.getLanguage(1008749) ?? '';
    this.tetle.text = Common.language.getLanguage(1008746);
    this.showBalances(this);
  }

  show(
    [item, needed, gold]: ItemCost,
    onOk?: (() => void) | null,
    onCancel?: (() => void) | null,
    self?: unknown,
    onLeave?: (() => void) | null,
    showBalances = true,
  ): void {
    this.answers = { ok: onOk, cancel: onCancel, leave: onLeave, self };
    this.img.source = `${item.pic}_png`;
    const held = BagData.instance.getCount(item.itemId);
    this.num.runs = AutoUtil.getCountStr(held, needed, 0xfc0000, 0x886640);
    this.open();
    GuideData.instance.isGuideStart(GuideData.instance.guideId, 3, 1);

    let text = Common.language.getLanguage(1008747, span('#00a222', ` ${item.name}x${needed}`)) ?? '';
    if (gold) {
      const name = GoodsDefinition.instance.getVo('gold')?.name ?? '';
      text += `\n${Common.language.getLanguage(1008748, span('#ec1616', ` ${name}x${gold}`)) ?? ''}`;
      this.goldGroup.visible = showBalances;
    }
    this.txt.html = text;
    this.txt.y = this.txt.textHeight > 30 ? 463 : 486;
  }

  protected override onTap({ target }: TouchInput): void {
    if (target === this.sureBtn) {
      GuideData.instance.isGuideStart(GuideData.instance.guideId, 4, 1);
      this.answers.ok?.call(this.answers.self);
      this.close();
    } else if (target === this.cancelBtn || target === this.cancelBtn1 || target === this.bg1) {
      this.answers.cancel?.call(this.answers.self);
      this.close();
    } else this.tapOnBalances(this, target);
  }
}

function span(color: string, text: string): string {
  return `<font color='${color}'>${text}</font>`;
}
