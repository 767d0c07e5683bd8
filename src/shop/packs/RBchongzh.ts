import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import type { ShopVo } from '../../core/tables/ShopDefinition';
import { ShopHallDefinition } from '../../core/tables/ShopHallDefinition';
import { lang } from '../../core/text/lang';
import { Button, closest, type Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { openVipShop } from '../../ui/dialogs/Dialog';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { limitText } from '../prices';
import { RBchongzh1Event, RBchongzh1Event1, RBchongzh2Event, RBchongzh2Event1 } from './packEvents';
import { RBchongzhData, Reward, SINGLE, TOTAL } from './RBchongzhData';
import { RBchongzhRenderSkin, RBchongzhSkin } from './skins';

const CLAIM = 1006343;
const CLAIMED = 1006344;
const NOT_REACHED = { [TOTAL]: 1006350, [SINGLE]: 1006348 };
const HIGHLIGHT = '#00FF42';

interface Row {
  kind: typeof TOTAL | typeof SINGLE;
  goods: ShopVo;
}

export interface RBchongzhRender extends Parts<typeof RBchongzhRenderSkin> {}

/** A reward for topping up. */
export class RBchongzhRender extends ListRenderer<Row> {
  static override readonly skin = RBchongzhRenderSkin;

  protected override draw({ kind, goods }: Row): void {
    const data = RBchongzhData.instance;
    const state = data.stateOf(kind, goods);
    this.lb.text = goods.name;
    showRewards(this.list, goods.reward);
    this.num.text = kind === SINGLE ? limitText(goods, data.list[goods.id] ?? 0) : '';
    this.btn.visible = state !== Reward.ahead;
    this.btn.enabled = this.btn.note.visible = state === Reward.waits;
    this.btn.label = lang(state === Reward.claimed ? CLAIMED : CLAIM);
    this.lb0.text = state === Reward.ahead ? lang(NOT_REACHED[kind]) : '';
  }
}

export interface RBchongzh extends Parts<typeof RBchongzhSkin> {}

/** What players get for topping up while the event runs. */
export abstract class RBchongzh extends UIComponent {
  static override readonly skin = RBchongzhSkin;

  protected abstract readonly kind: typeof TOTAL | typeof SINGLE;
  protected abstract readonly ask: MvcEvent;
  protected abstract claim(id: number): MvcEvent;
  protected abstract get about(): string;

  constructor() {
    super();
    this.list.cellClass = RBchongzhRender;
    this.btn.on('tap', () => openVipShop(0));
    this.list.on('tap', ({ target }) => {
      const row = closest(target, Button) && closest(target, RBchongzhRender)?.vo;
      const { WAR_RBCHONGZHONEREWARD, WAR_RBCHONGZHTWOREWARD } = RmList;
      const isBusy = [WAR_RBCHONGZHONEREWARD, WAR_RBCHONGZHTWOREWARD].some((one) =>
        Common.service.isWaiting(one),
      );
      if (row && !isBusy) this.tell(this.claim(row.goods.id));
    });
    hear(this, RBchongzhData.instance, 'update', this.show);
    watch(this, ActivityData.instance, 'update', this.show);
  }

  private tell(event: MvcEvent): void {
    MvcEventDispatcher.dispatch(Constants.UI_ID_TIMEHUODONG, event);
  }

  override create(): void {
    this.bar.scrollV = 0;
    this.tell(this.ask);
  }

  private show(): void {
    const { kind } = this;
    const end = ActivityData.instance.endOf(TimeHdData.instance.getBol(kind));
    countdown(this.time, end, { before: 1006340, days: 1006345, ended: 1004325, color: HIGHLIGHT });
    this.about0.html = this.about;
    showRecords(
      this.list,
      RBchongzhData.instance.rewardsOf(kind).map((goods): Row => ({ kind, goods })),
      this.none,
    );
  }
}

/** Rewards for all that was topped up meanwhile. */
export class RBchongzh1 extends RBchongzh {
  protected readonly kind = TOTAL;
  protected readonly ask = new RBchongzh1Event();
  protected claim(id: number): MvcEvent {
    return new RBchongzh1Event1({ id });
  }
  protected get about(): string {
    const { total } = RBchongzhData.instance;
    return `${lang(1006351)}<font color='${HIGHLIGHT}'>${total}</font>${lang(1006352)}`;
  }
}

/** Rewards for each single top-up. */
export class RBchongzh2 extends RBchongzh {
  protected readonly kind = SINGLE;
  protected readonly ask = new RBchongzh2Event();
  protected claim(id: number): MvcEvent {
    return new RBchongzh2Event1({ id });
  }
  protected get about(): string {
    return ShopHallDefinition.instance.row(TimeHdData.instance.getBol(SINGLE)).intro;
  }
}
