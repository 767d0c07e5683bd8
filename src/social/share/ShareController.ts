/*
 * Ties the share events to server commands and feeds the answers back into `ShareData`. Progress
 * queries and reports share one handler, so each answer with a state replaces the local progress.
 * A claim changes the local state only after its reply. An accepted real name triggers a further
 * report, whose answer then brings the new state.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { dotsChangeAt } from '../../mainscreen/dots';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { hostCalls } from './hostCalls';
import { ShareData, type ShareState } from './ShareData';
import { RealNameEvent, ShareChangeEvent, ShareDrawEvent, ShareEvent, ShareUpdateEvent } from './ShareEvents';
import { ShareRewardDefinition } from './ShareRewardDefinition';

/**
 * An empty reply leaves the progress as it was. `ShareData.takeIn` may dispatch the next due
 * report, so one answer can start another request; the chain ends because each kind is reported
 * once.
 */
function takeIn(state: ShareState | undefined): void {
  if (!state) return;
  const sharing = ShareData.instance;
  sharing.takeIn(state);
  // The dot for sharing depends on the clock as well as on data, so it has to be looked at again
  // when the wait ends.
  dotsChangeAt(sharing, [sharing.nextShare]);
}

class ShareCommand extends ServerQuery<ShareEvent, ShareState | undefined> {
  command = RmList.SHARE_INFO;
  done = takeIn;
}

class ShareUpdateCommand extends ServerCommand<ShareUpdateEvent, ShareState | undefined> {
  command = RmList.SHARE_UPDATE;
  done = takeIn;

  override payload({ idx: type }: ShareUpdateEvent) {
    return { type };
  }
}

class ShareDrawCommand extends ServerCommand<ShareDrawEvent> {
  command = RmList.SHARE_DRAW;

  override payload({ idx: type }: ShareDrawEvent) {
    return { type };
  }

  /**
   * The reply is not used, so the claim is booked locally: with 5 share rewards waiting, `claimed`
   * leaves 4.
   */
  done(_reply: unknown, { idx }: ShareDrawEvent): void {
    const { reward } = ShareRewardDefinition.instance.row(idx);
    if (reward) ShowRwPanel.instance.show(reward);
    ShareData.instance.claimed(idx);
  }
}

export const [WRONG_NAME, WRONG_NUMBER] = [100253, 100254];

class RealNameCommand extends ServerCommand<RealNameEvent, { status?: number } | undefined> {
  command = RmList.VERIFIED_NAME;

  done(reply: { status?: number } | undefined): void {
    // A missing status stays undefined and matches no case below, while a status sent as the text
    // "0" still counts as 0.
    const status = reply?.status === undefined ? undefined : Number(reply.status);
    if (status === 0) ShareData.instance.realNameSuccess();
    if (status === 1) ErrorCode.addCode(WRONG_NAME);
    if (status === 2) ErrorCode.addCode(WRONG_NUMBER);
  }
}

/**
 * A pushed share takes the same path as one told by the phone app, including the thanks and the
 * report to the server.
 */
class ShareChangeCommand implements ICommand<ShareChangeEvent> {
  execute(): void {
    hostCalls.shareSuccess();
  }
}

/** Reports what the player has done with the phone app, and claims the rewards. */
export class ShareController extends FrontController {
  constructor() {
    super(Constants.UI_ID_SHARE);
    this.addCommand(ShareEvent, ShareCommand);
    this.addCommand(ShareUpdateEvent, ShareUpdateCommand);
    this.addCommand(ShareDrawEvent, ShareDrawCommand);
    this.addCommand(RealNameEvent, RealNameCommand);
    this.addCommand(ShareChangeEvent, ShareChangeCommand);
  }
}
