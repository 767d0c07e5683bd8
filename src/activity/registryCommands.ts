/*
 * Applies the server's messages about activities to shared state, and claims activity rewards.
 * Messages that add or remove activities write to `actList` and `actList2`, then call
 * `activitiesChanged`, which raises the update counters and plans the next change of the dots. A
 * removed id stays in the lists as null and is noted in `delArr` until the server sends that
 * activity again. The draw commands record a claim once the server has answered.
 */
import { ConfigManager } from '../core/boot/ConfigManager';
import type { ICommand } from '../core/mvc/ICommand';
import { RmList } from '../core/net/RmList';
import { ServerCommand } from '../core/net/ServerCommand';
import { RoleData } from '../heroes/RoleData';
import { dotsChangeAt } from '../mainscreen/dots';
import { HongDianData } from '../mainscreen/HongDianData';
import { ShopData } from '../shop/ShopData';
import { ShopDefinition } from '../shop/ShopDefinition';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { ActivityData, DAILY_PACK } from './ActivityData';
import type {
  ActiveChangeEvent,
  ActiveChangeEvent2,
  ActiveDelEvent,
  ActivityDrawEvent,
  ActivityDrawEvent2,
  TimeHdChangeEvent,
} from './ActivityEvents';
import { noteClaim, ownersOf, ruleOf } from './owners';

/**
 * Must run after the lists are written, because the end times are looked up from the ids in them.
 */
function activitiesChanged(): void {
  const activities = ActivityData.instance;
  activities.update++;
  HongDianData.instance.update++;
  // The icons disappear when an activity's time is over, even without a push from the server.
  const known = Object.keys({ ...activities.actList, ...activities.actList2 });
  dotsChangeAt(
    activities,
    known.map((id) => activities.endOf(Number(id))),
  );
}

/**
 * Without this, an activity that the server removed and later sent again would still be listed as
 * deleted.
 */
function runAgain(id: number): void {
  const activities = ActivityData.instance;
  activities.delArr = activities.delArr.filter((other) => other !== id);
}

/** Stores the activities that the server has sent, and informs their owners. */
export class ActiveChangeCommand implements ICommand<ActiveChangeEvent> {
  execute({ data }: ActiveChangeEvent): void {
    if (!Array.isArray(data)) return;
    if (ConfigManager.instance.getConfig('showLog')) console.log('活动:', data);
    RoleData.instance.isTrue5 = false;
    for (const activity of data) {
      const id = Number(activity.shopId);
      // Asked before the new entry and `runAgain` change the stored state that tells whether the
      // old round is over.
      const begins = ActivityData.instance.isRoundOver(id);
      ActivityData.instance.actList[id] = activity;
      runAgain(id);
      // Done before the owners are informed, so that they no longer find the shop data of the old
      // round.
      if (begins) ShopData.instance.forget(id);
      for (const owner of ownersOf(id)) {
        if (begins) owner.begins?.();
        owner.changed?.(activity);
      }
    }
    activitiesChanged();
  }
}

/** Like `ActiveChangeCommand`, but for the purchases of the server's first days. */
export class ActiveChangeCommand2 implements ICommand<ActiveChangeEvent2> {
  execute({ data }: ActiveChangeEvent2): void {
    if (!Array.isArray(data)) return;
    const activities = ActivityData.instance;
    for (const activity of data) {
      // The field is `shopid` here, but `shopId` in the other message. Owners are not informed of
      // these activities.
      const id = Number(activity.shopid);
      activities.actList2[id] = activity;
      runAgain(id);
      if (id === DAILY_PACK) activities.tellDay(activity.openServerDay ?? 0);
    }
    activitiesChanged();
  }
}

export class ActiveDelCommand implements ICommand<ActiveDelEvent> {
  execute({ data }: ActiveDelEvent): void {
    if (!Array.isArray(data)) return;
    const activities = ActivityData.instance;
    // Replaces the list of the previous message. Numbers are compared, so '29' and 29 count once
    // and their owners hear `gone` once.
    activities.delArr = [...new Set(data.map(Number))];
    for (const id of activities.delArr) {
      // Null keeps the key, whereas a missing key would mean that the id was never sent.
      activities.actList[id] = null;
      activities.actList2[id] = null;
      for (const owner of ownersOf(id)) owner.gone?.();
    }
    activitiesChanged();
  }
}

export class TimeHdChangeCommand implements ICommand<TimeHdChangeEvent> {
  execute({ data }: TimeHdChangeEvent): void {
    if (!Array.isArray(data)) return;
    // `type` is the name of a field of `RoleData`: an entry with type `hd_xuyuan` and number 3
    // sets `hd_xuyuan` to 3.
    for (const { type, number } of data) Object.assign(RoleData.instance, { [type]: number });
    HongDianData.instance.update++;
  }
}

/** Claims a reward and shows it. */
export class ActivityDrawCommand extends ServerCommand<ActivityDrawEvent> {
  command = RmList.ACTIVE_DRAW;

  override payload({ shopId, goodsId }: ActivityDrawEvent) {
    return { shopId, goodsId };
  }

  done(_: unknown, { shopId, goodsId }: ActivityDrawEvent): void {
    // An owner's rule takes precedence over the reward in the shop table.
    const reward = ruleOf(shopId, 'reward');
    ShowRwPanel.instance.show(reward ? reward(goodsId) : ShopDefinition.instance.row(goodsId).reward);
    // Noted before the owners' `claimed` runs, so that they can already see the claim.
    noteClaim(shopId, goodsId);
    for (const owner of ownersOf(shopId)) owner.claimed?.(goodsId);
    activitiesChanged();
  }
}

export class ActivityDrawCommand2 extends ServerCommand<ActivityDrawEvent2> {
  command = RmList.ACTIVE_DRAWTWO;

  /**
   * The server gets the goods alone; `shopId` is still needed in `done` to note the claim under
   * the right activity.
   */
  override payload({ goodsId }: ActivityDrawEvent2) {
    return { goodsId };
  }

  done(_: unknown, { shopId, goodsId }: ActivityDrawEvent2): void {
    ShowRwPanel.instance.show(ShopDefinition.instance.row(goodsId).reward);
    noteClaim(shopId, goodsId);
    activitiesChanged();
  }
}
