import { MiJingData } from '../../challenge/realm/MiJingData';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { GoodsVo } from '../../core/tables/GoodsDefinition';
import { HeroPfVo } from '../../core/tables/HeroPfDefinition';
import { ItemVo } from '../../core/tables/ItemDefinition';
import { only } from '../../core/util/only';
import { BaoWuVo } from '../../gear/treasures/BaoWuDefinition';
import { HeroVo } from '../../heroes/HeroVo';
import { AutoUtil } from '../../ui/AutoUtil';
import { amountOf, type Thing, thingsOf } from '../../ui/cells/things';
import { onRecordTap } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BagData, type HeldItem } from './BagData';
import { BagUseEvent1, BagUseEvent2 } from './BagEvents';
import { BagRwRender } from './BagRwRender';
import { GridPopup } from './GridPopup';
import { BagRwPanelSkin } from './skins';

const NOTHING_CHOSEN = 100212;
/** A box of the secret realm. The player can choose only things of stages that they have reached. */
const REALM_BOX = 21100;
const ROW = 156;
const MOST_ROWS = 3;

/** Lets the player choose one thing from a box. */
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

  /** Chooses a thing. A second tap on it takes the choice back. */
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
    const request = requestFor(this.vo, chosen, this.num);
    if (!request) return;
    AutoUtil.remove(this);
    dispatch(request);
  }
}

function choicesOf({ itemId, reward }: HeldItem): Thing[] {
  const all = thingsOf(reward);
  if (itemId !== REALM_BOX) return all;
  const { maxstage } = MiJingData.instance;
  return all.filter((thing) => thing instanceof ItemVo && thing.e_limit > 0 && thing.e_limit <= maxstage);
}

/** The table id of a thing. Currencies have none, so they cannot be chosen. */
function idOf(thing: Thing): number | undefined {
  if (thing instanceof HeroPfVo) return thing.id;
  if (thing instanceof BaoWuVo) return thing.baowuId;
  return thing instanceof GoodsVo ? thing.biaoId : thing.itemId;
}

/** The server wants a hero's place in the box, but the table id of anything else. */
function requestFor({ itemId, reward }: HeldItem, chosen: Thing, count: number): MvcEvent | undefined {
  if (!(chosen instanceof HeroVo)) {
    const id = idOf(chosen);
    return id ? new BagUseEvent1(itemId, id, count) : undefined;
  }
  const { heroId } = chosen;
  const place = thingsOf(reward).findIndex((thing) => thing instanceof HeroVo && thing.heroId === heroId);
  return new BagUseEvent2(itemId, place, count);
}
