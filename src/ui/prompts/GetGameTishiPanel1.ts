import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { only } from '../../core/util/only';
import { storage } from '../../core/util/storage';
import type { Parts } from '../../engine';
import { CornerPrompt } from './CornerPrompt';
import type { Notice, NoticeKind } from './notices';
import { GetGameTishiPanel1Skin } from './skins';

/** Key in the local storage for the moment at which the player asked for peace, by the server's clock. */
const MEMO = 'QUANMBOSSTIMENum';
const PEACE = 10;

export interface GetGameTishiPanel1 extends Parts<typeof GetGameTishiPanel1Skin> {}

/** Shows invitations of friends into their rooms. The player can turn them off for ten minutes. */
export class GetGameTishiPanel1 extends CornerPrompt {
  static override readonly skin = GetGameTishiPanel1Skin;

  static get instance(): GetGameTishiPanel1 {
    return only(GetGameTishiPanel1);
  }

  constructor() {
    super('invitations', { title: 1001813, button: 1001871 });
    this.btn1.on('tap', this.wantPeace, this);
    this.lb.text = lang(1001896, PEACE);
  }

  override show(id: number, type: number, pid = 0, name = ''): void {
    const since = storage.get(MEMO);
    const now = serverNow();
    if (since !== null && !(now > 0 && now - Number(since) > PEACE * MINUTE)) return;
    super.show(id, type, pid, name);
  }

  protected override fill(kind: NoticeKind, notice: Notice): void {
    super.fill(kind, notice);
    this.lv.text = kind.level ? `Lv.${kind.level(notice)}` : '';
  }

  private wantPeace(): void {
    storage.set(MEMO, String(serverNow()));
    this.equipList = [];
    this.showNext();
  }
}
