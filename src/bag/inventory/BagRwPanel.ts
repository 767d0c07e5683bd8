import { Constants } from '../../core/Constants';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { DebrisVo } from '../../core/tables/DebrisDefinition';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import { HeroVo } from '../../heroes/HeroVo';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { onRecordTap } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BagData, type HeldItem } from './BagData';
import { BagUseEvent1, BagUseEvent2 } from './BagEvents';
import { BagRwRender } from './BagRwRender';
import { GridPopup } from './GridPopup';
import { BagRwPanelSkin } from './skins';

const NOTHING_CHOSEN = 100212;
const ROW = 156;
const MOST_ROWS = 3;

/** Lets the player choose which of its things a box gives. */
export class BagRwPanel extends GridPopup {
  static override readonly skin = BagRwPanelSkin;

  static get instance(): BagRwPanel {
    return only(BagRwPanel);
  }

  private vo: HeldItem | undefined;
  private num = 1;

  constructor() {
    super();
    this.list.cellClass = BagRwRender;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', this.take, this);
  }

  show(box: HeldItem, count: number): void {
    this.vo = box;
    this.num = count;
    BagData.instance.xuanzhong.length = 0;
    const choices = thingsOf(box.reward);
    for (const choice of choices) choice.num = amountOf(choice) * count;
    this.fill(choices, ROW, MOST_ROWS);
    this.open();
  }

  /** A second tap on the same takes the choice back. */
  private choose(thing: Thing): void {
    const { xuanzhong } = BagData.instance;
    xuanzhong.splice(0, 1, ...(xuanzhong[0] === thing ? [] : [thing]));
    this.list.refresh();
  }

  private take(): void {
    if (!this.vo) return;
    const [chosen] = BagData.instance.xuanzhong;
    if (!chosen) {
      ErrorCode.addCode(NOTHING_CHOSEN);
      return;
    }
    AutoUtil.remove(this);
    const request = requestFor(this.vo, chosen, this.num);
    if (request) MvcEventDispatcher.dispatch(Constants.UI_ID_BACKPACK, request);
  }
}

function requestFor({ itemId, reward }: HeldItem, chosen: Thing, count: number): MvcEvent | undefined {
  if (chosen instanceof HeroVo) {
    const { heroId } = chosen;
    const place = thingsOf(reward).findIndex((thing) => thing instanceof HeroVo && thing.heroId === heroId);
    return new BagUseEvent2(itemId, place, count);
  }
  if (chosen instanceof ItemVo || chosen instanceof DebrisVo)
    return new BagUseEvent1(itemId, chosen.itemId, count);
  return undefined;
}
