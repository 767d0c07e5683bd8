/*
 * Sends the two requests for the online gifts and puts the outcome into `HDZaiXianData`. The query
 * replaces the time online and the list of claimed gifts, while a claim adds a single id to that
 * list. Both then raise counters, through which the open views and the red dots learn of the
 * change.
 */
import { Channel } from '../../../core/boot/Channel';
import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import { RmList } from '../../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../../core/net/ServerCommand';
import { panel } from '../../../core/panels';
import { serverNow } from '../../../core/time/serverNow';
import { RoleData } from '../../../heroes/RoleData';
import { dotsChangeAt } from '../../../mainscreen/dots';
import { HongDianData } from '../../../mainscreen/HongDianData';
import { thingsOf } from '../../../ui/cells/things';
import { HDZaiXianData } from './HDZaiXianData';
import { HDZaiXianDefinition } from './HDZaiXianDefinition';
import { HDZaiXianEvent, HDZaiXianLingQEvent } from './HDZaiXianEvents';

/**
 * The gift for one hour online. One publisher wants to know who claims it within two hours (`SOON`) of creating their
 * character.
 */
const HOUR_GIFT = 4;
const SOON = 7200;

interface OnlineTime {
  onlineSec?: number;
  onlineRewarded?: number[];
}

class HDZaiXianCommand extends ServerQuery<HDZaiXianEvent, OnlineTime | undefined> {
  command = RmList.WAR_ZAIXIAN;
  override payload = () => ({});

  done(reply: OnlineTime | undefined): void {
    if (!reply) return;
    const online = HDZaiXianData.instance;
    // A reply without a time counts as zero seconds, and one without a list as nothing claimed.
    online.take(reply.onlineSec ?? 0, reply.onlineRewarded ?? []);
    // Gifts fall due merely because time passes, so the dots need the moments in advance. This
    // must follow `take`, which sets the start that `dueAt` counts from: after 1200 seconds
    // online, a gift for 30 minutes is due in 10 minutes.
    dotsChangeAt(
      online,
      HDZaiXianDefinition.instance.rows.map((gift) => online.dueAt(gift)),
    );
    HongDianData.instance.update++;
  }
}

class HDZaiXianLingQCommand extends ServerCommand<HDZaiXianLingQEvent> {
  command = RmList.WAR_ZAIXIANLINGQU;

  /**
   * Runs for accepted claims only. The id comes from the request, not from the reply.
   */
  done(_: unknown, { data: { id } }: HDZaiXianLingQEvent): void {
    // `serverNow` is in milliseconds, the creation time in seconds. A character created 7199
    // seconds ago is still new, one of 7200 seconds is not.
    const isNew = serverNow() / 1000 - RoleData.instance.createRoleTime < SOON;
    if (id === HOUR_GIFT && isNew && Channel.VERSION(Channel.PF_CALDER))
      Channel.startFun('getNativeFun', 'customevent_min_60_gift');
    const online = HDZaiXianData.instance;
    online.lingQuList = [...online.lingQuList, id];
    // The list itself is not watched, so the views redraw because of this counter.
    online.lingQupdate++;
    panel('BagUseData')?.getRewardFromBack(thingsOf(HDZaiXianDefinition.instance.row(id).reward));
    HongDianData.instance.update++;
  }
}

/** Sends the requests for the online gifts. */
export class HDZaiXianController extends FrontController {
  constructor() {
    super(Constants.UI_ID_HDZAIXIAN);
    this.addCommand(HDZaiXianEvent, HDZaiXianCommand);
    this.addCommand(HDZaiXianLingQEvent, HDZaiXianLingQCommand);
  }
}
