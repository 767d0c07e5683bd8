import { MiJingData } from '../../challenge/realm/MiJingData';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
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
/** Its things come one after another with the chapters of the secret realm. */
const REALM_BOX = 21100;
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
    const choices = choicesOf(box);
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
    dispatch(requestFor(this.vo, chosen, this.num));
  }
}

function choicesOf({ itemId, reward }: HeldItem): Thing[] {
  const all = thingsOf(reward);
  if (itemId !== REALM_BOX) return all;
  const { maxstage } = MiJingData.instance;
  return all.filter((thing) => thing instanceof ItemVo && thing.e_limit > 0 && thing.e_limit <= maxstage);
}

/** Heroes go by their place in the box, all others by their id in the table. */
function requestFor({ itemId, reward }: HeldItem, chosen: Thing, count: number): MvcEvent {
  if (!(chosen instanceof HeroVo)) return new BagUseEvent1(itemId, chosen.itemId ?? 0, count);
  const { heroId } = chosen;
  const place = thingsOf(reward).findIndex((thing) => thing instanceof HeroVo && thing.heroId === heroId);
  return new BagUseEvent2(itemId, place, count);
}
