import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { TimeUtil } from '../../core/time/TimeUtil';
import { storage } from '../../core/util/storage';
import type { Parts } from '../../engine';
import { BossRWRender2 } from '../../ui/cells/BossRWRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { nameLines, thingsOf } from '../../ui/cells/things';
import { tint } from '../../ui/kit';
import { showRewards } from '../../ui/rewards';
import { EmailReadInfoEvent } from './EmailEvents';
import { type EmailVo, MailState } from './EmailVo';
import { EmailRenderSkin } from './skins';

/** Key in the local storage for a mail that had gifts. Once the mail is read, its row says that they were claimed. */
export const claimedMemo = (id: number) => `EmailState${id}`;

const TITLE = { [MailState.unread]: 0x8a2a16, [MailState.read]: tint.inkSoft };
const BODY_TOP = 62;
/** Height of the strip with the gifts. Their names take one line, or two in `HIGH_STRIP`. */
const STRIP = 100;
const HIGH_STRIP = 114;
const BUTTON = 60;

export interface EmailRender extends Parts<typeof EmailRenderSkin> {}

/** A mail with its text, its gifts and the button that claims them. Its height follows the text. */
export class EmailRender extends ListRenderer<EmailVo> {
  static override readonly skin = EmailRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.btn.on('tap', this.read, this);
    this.btn0.on('tap', this.read, this);
  }

  protected override clear(): void {
    this.use.visible = this.btn.visible = this.btn0.visible = this.btn1.visible = false;
    this.bar.visible = false;
  }

  protected override draw(mail: EmailVo): void {
    const { state, isUnread } = mail;
    this.bg.source = `212_json.212_bg${state}`;
    this.pic.source = `212_json.212_${state}`;
    this.title.text = mail.heading;
    this.title.color = TITLE[state];
    this.time.text = TimeUtil.getTimeDayTime(mail.sendTime);
    this.lb.html = mail.body;

    const carries = isUnread && !!mail.attach;
    const gifts = carries ? thingsOf(mail.attach) : [];
    if (carries) {
      storage.set(claimedMemo(mail.id), '0');
      showRewards(this.list, gifts, EmailItemRender);
    }
    this.bar.visible = carries;
    this.btn.visible = carries;
    this.btn0.visible = isUnread && !carries;
    const claimed = !isUnread && storage.get(claimedMemo(mail.id)) === '0';
    this.use.visible = claimed;
    this.btn1.visible = !isUnread && !claimed;
    const strip = gifts.some((gift) => nameLines(gift).length > 1) ? HIGH_STRIP : STRIP;
    this.layOut(carries ? strip : BUTTON);
  }

  /** Places the gifts and buttons below the text. `below` is the height that they need. */
  private layOut(below: number): void {
    const y = BODY_TOP + this.lb.textHeight + 10;
    this.bar.y = y;
    for (const part of [this.btn, this.btn0, this.btn1]) part.y = y + (below - part.height) / 2;
    this.use.y = y + (below - 24) / 2;
    this.height = y + below + 18;
    this.bg.height = this.height;
  }

  private read(): void {
    const event = new EmailReadInfoEvent({ emailIdList: [this.vo!.id] });
    dispatch(event);
  }
}

/** A gift. Its name stands below it, in the colour of the mail's text. */
class EmailItemRender extends BossRWRender2 {
  protected override readonly nameSize = 20;

  constructor() {
    super();
    Object.assign(this.nameLb, { color: tint.ink, stroke: 0, bold: true });
  }
}
