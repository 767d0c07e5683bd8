/*
 * Connects the timed tasks to the server: requests for the list, a refresh or a reward go out, and
 * replies and pushes are written into `TimetaskData`. Each path ends in `take` or `claimed`, which
 * raise the watched `update`, so values that are not watched are set before that call. The
 * controller registers the three requests, while the two commands for pushes are exported.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { thingsOf } from '../../ui/cells/things';
import { GetGameTishiPanel } from '../../ui/prompts/GetGameTishiPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type Orders, TIMED_TASKS, TimetaskData } from './TimetaskData';
import {
  type TimetaskChangeEvent,
  TimetaskEvent,
  TimetaskLQEvent,
  TimetaskShXEvent,
  type TimetaskWanChEvent,
} from './TimetaskEvents';

/** The notice type for a finished timed task. */
export const DONE_NOTICE = 7;
const REFRESHED = 100007;

const tasks = () => TimetaskData.instance;

class TimetaskCommand extends ServerQuery<TimetaskEvent, (Orders & { num?: number }) | undefined> {
  command = RmList.WAR_TIMETASKCHAX;

  done(reply: (Orders & { num?: number }) | undefined): void {
    if (!reply) return;
    const { num = 0, ...orders } = reply;
    tasks().vipNum = num;
    tasks().take(orders);
  }
}

class TimetaskShXCommand extends ServerCommand<TimetaskShXEvent, Orders | undefined> {
  command = RmList.WAR_TIMETASKSHX;

  done(orders: Orders | undefined): void {
    if (!orders) return;
    ErrorCode.addCode(REFRESHED);
    // `Orders` carries no count of refreshes, so the client adds this one itself; the next full
    // query overwrites it with the server's number.
    tasks().vipNum++;
    tasks().take(orders);
  }
}

class TimetaskLQCommand extends ServerCommand<TimetaskLQEvent> {
  command = RmList.WAR_TIMETASKREWARD;

  done(_reply: unknown, { data }: TimetaskLQEvent): void {
    const { id } = data;
    // Called on its own line because `?.` skips the arguments when the panel is absent, and the
    // claim would then go unrecorded. With both rewards claimable it returns 2, and `thingsOf`
    // gets that as its count.
    const count = tasks().claimed(id);
    panel('BagUseData')?.getRewardFromBack(thingsOf(tasks().rewards[id], count));
  }
}

/** Shows a notice that a timed task is finished. */
export class TimetaskWanChCommand implements ICommand<TimetaskWanChEvent> {
  execute({ data }: TimetaskWanChEvent): void {
    if (!data) return;
    tasks().take(data);
    // The state is taken in any case; a locked function only suppresses the notice.
    if (FunVo.isOpen(Fun.timedTasks)) GetGameTishiPanel.instance.show(TIMED_TASKS, DONE_NOTICE);
  }
}

export class TimetaskChangeCommand implements ICommand<TimetaskChangeEvent> {
  execute({ data }: TimetaskChangeEvent): void {
    if (!data) return;
    const { startTime, endTime, ...orders } = data;
    // Only the length is used, so the server's start time need not match the clock here: 1000 to
    // 4600 gives 3600 seconds from now. If either time is missing, the tasks end at once.
    tasks().last(startTime && endTime ? endTime - startTime : 0);
    tasks().take(orders);
  }
}

/** Sends the requests of the timed tasks. */
export class TimetaskController extends FrontController {
  constructor() {
    super(Constants.UI_ID_TIMETASK);
    this.addCommand(TimetaskEvent, TimetaskCommand);
    this.addCommand(TimetaskShXEvent, TimetaskShXCommand);
    this.addCommand(TimetaskLQEvent, TimetaskLQCommand);
  }
}
