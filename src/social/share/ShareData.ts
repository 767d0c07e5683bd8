import { Channel } from '../../core/boot/Channel';
import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShareKind, ShareUpdateEvent } from './ShareEvents';

/** How many shares count. */
export const SHARES = 5;

/** The state of something that the player does once. */
export enum Done {
  no,
  /** Done, and the reward waits. */
  yes,
  rewarded,
}

/** The player's progress, as the server sends it. */
export interface ShareState {
  shareNum: number;
  /** Seconds until the next share counts. */
  shareCd: number;
  shareCanTakeNum: number;
  shareExtTakeNum: number;
  attentionState: Done;
  microEndState: Done;
  verifyRealNameState: Done;
}

/**
 * Things that the player does with the phone app for a reward: share the game, follow its account, start it from the
 * small client, confirm a real name. `Channel.gameSettingData` says which of them the channel offers.
 */
export class ShareData extends Data {
  static get instance(): ShareData {
    return only(ShareData);
  }

  /** How many shares the server has counted. */
  shareNum = 0;
  /** When the next share counts, in ms of the server's clock. */
  nextShare = 0;
  /** How many rewards wait: for single shares, and for all five. */
  shareCanTakeNum = 0;
  shareExtTakeNum = 0;
  attentionState = Done.no;
  microEndState = Done.no;
  realNameState = Done.no;
  @watched update = 0;
  /** Rises when the phone app has said whether the player follows the account. */
  @watched focusUpdate = 0;

  /** What was reported to the server because the channel counts it as done. */
  private readonly reported = new Set<ShareKind>();

  /** Seconds until the next share counts. */
  get shareCd(): number {
    return Math.max(0, Math.ceil((this.nextShare - serverNow()) / 1000));
  }

  get canNote1(): boolean {
    const waits = this.shareCanTakeNum > 0 || this.shareExtTakeNum > 0;
    return (
      Channel.gameSettingData.is_share === 1 && (waits || (this.shareNum < SHARES && this.shareCd === 0))
    );
  }
  get canNote2(): boolean {
    return Channel.gameSettingData.is_focus === 2 && this.attentionState === Done.yes;
  }
  get canNote3(): boolean {
    return Channel.gameSettingData.has_micro_client === 2 && this.microEndState === Done.yes;
  }
  get canNote4(): boolean {
    return Channel.gameSettingData.is_realverify === 2 && this.realNameState === Done.yes;
  }

  /** Takes in the player's progress. */
  takeIn(state: Partial<ShareState>): void {
    const told = (field: keyof ShareState) => Number(state[field] ?? 0);
    this.shareNum = told('shareNum');
    this.nextShare = serverNow() + 1000 * told('shareCd');
    this.shareCanTakeNum = told('shareCanTakeNum');
    this.shareExtTakeNum = told('shareExtTakeNum');
    this.attentionState = told('attentionState');
    this.microEndState = told('microEndState');
    this.realNameState = told('verifyRealNameState');

    const offer = Channel.gameSettingData;
    const tellsClient = Channel.isVeskType() || Channel.VERSION(Channel.PF_SORREL, Channel.PF_DREL);
    if (tellsClient && this.microEndState !== Done.no) offer.has_micro_client = 2;
    this.reportDone();
    if (Channel.isVeskType() && this.attentionState === Done.rewarded) offer.is_focus = 2;
    this.changed();
  }

  /**
   * Reports to the server what the channel counts as done. Each thing is reported once, and the next one after the
   * answer.
   */
  private reportDone(): void {
    const { is_focus, has_micro_client, is_realverify } = Channel.gameSettingData;
    const due = [
      is_focus === 2 && this.attentionState === Done.no && ShareKind.follow,
      has_micro_client === 2 && this.microEndState === Done.no && ShareKind.microClient,
      is_realverify === 2 && this.realNameState === Done.no && ShareKind.realName,
    ];
    const next = due.find((kind) => kind && !this.reported.has(kind));
    if (!next) return;
    this.reported.add(next);
    report(next);
  }

  /** The player has claimed a reward. */
  claimed(kind: ShareKind): void {
    if (kind === ShareKind.share) this.shareCanTakeNum--;
    if (kind === ShareKind.sharedOften) this.shareExtTakeNum--;
    if (kind === ShareKind.follow) this.attentionState = Done.rewarded;
    if (kind === ShareKind.microClient) this.microEndState = Done.rewarded;
    if (kind === ShareKind.realName) this.realNameState = Done.rewarded;
    this.changed();
  }

  private changed(): void {
    HongDianData.instance.update++;
    this.update++;
  }

  // The phone app calls these operations through `Main`.

  shareSuccess(): void {
    panel('ErrorCode')?.addCode(100156);
    report(ShareKind.share);
  }

  focusSuccess(): void {
    panel('ErrorCode')?.addCode(100157);
    report(ShareKind.follow);
  }

  realNameSuccess(): void {
    panel('ErrorCode')?.addCode(100158);
    report(ShareKind.realName);
  }

  microSuccess(): void {
    report(ShareKind.microClient);
    if (Channel.VERSION(Channel.PF_TARN)) panel('Alert')?.show(lang(1005411));
    else panel('ErrorCode')?.addLanguage(1005418);
  }
}

function report(kind: ShareKind): void {
  dispatch(new ShareUpdateEvent(kind));
}
