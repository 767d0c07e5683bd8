/*
 * Collects a real name and an identity number, and turns them into a `RealNameEvent` when both are
 * long enough. `DeedPage` picks the step from `state`: `begin` runs while nothing is confirmed,
 * `claim` once the reward waits. The page keeps no progress itself, but reads it from `ShareData`.
 */
import { Channel } from '../../core/boot/Channel';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { DeedPage } from './DeedPage';
import { WRONG_NAME, WRONG_NUMBER } from './ShareController';
import { type Done, ShareData } from './ShareData';
import { RealNameEvent, ShareKind } from './ShareEvents';
import { RealNamePanelSkin } from './skins';

const [SHORTEST_NAME, SHORTEST_NUMBER] = [2, 15];

export interface RealNamePanel extends Parts<typeof RealNamePanelSkin> {}

/** The page where the player confirms their real name, as the law demands. */
export class RealNamePanel extends DeedPage {
  static override readonly skin = RealNamePanelSkin;

  protected override readonly kind = ShareKind.realName;
  protected override readonly call = lang(1005416);

  override childrenCreated(): void {
    super.childrenCreated();
    // A tap on a field empties it.
    for (const field of [this.nameLb, this.cardLb])
      field.on('tap', () => {
        field.text = '';
      });
  }

  protected override get state(): Done {
    return ShareData.instance.realNameState;
  }

  /**
   * Only the first failing check is told: a name of one character gives `WRONG_NAME` even if the
   * number is short too. These are length checks only, as the server decides on the content.
   */
  protected override begin(): void {
    const [realName, idCard] = [this.nameLb.text, this.cardLb.text];
    if (realName.length < SHORTEST_NAME) ErrorCode.addCode(WRONG_NAME);
    else if (idCard.length < SHORTEST_NUMBER) ErrorCode.addCode(WRONG_NUMBER);
    else dispatch(new RealNameEvent({ realName, idCard }));
    // Some phone apps check the name themselves.
    Channel.startFun('realVerify');
  }

  /**
   * While the setting is 1, a tap shows a message and sends no claim. With 2 the normal claim goes
   * out.
   */
  protected override claim(): void {
    if (Channel.gameSettingData.is_realverify === 1) ErrorCode.addLanguage(1005414);
    else super.claim();
  }
}
