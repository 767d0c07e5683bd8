import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { type EmailVo, MailState } from './EmailVo';

/** The mailbox: unread mails first, then the newest. */
export class EmailData extends Data {
  static get instance(): EmailData {
    return only(EmailData);
  }

  list: EmailVo[] = [];
  @watched update = 0;

  readonly sort = (a: EmailVo, b: EmailVo): number =>
    Number(b.isUnread) - Number(a.isUnread) || b.sendTime - a.sendTime;

  delEmail(id: number): void {
    this.list = this.list.filter((mail) => mail.id !== Number(id));
  }

  /** Marks a mail as read. The server has granted its gifts. */
  readEmail(id: number): void {
    const mail = this.list.find((one) => one.id === Number(id));
    if (!mail) return;
    mail.attach = '';
    mail.state = MailState.read;
  }

  /** Whether any mail is unread. */
  getNum(): boolean {
    return this.list.some((mail) => mail.isUnread);
  }

  /** Whether the mail button has a red dot. */
  setNote(): boolean {
    return HongDianData.instance.getState(RedDot.mail) || this.getNum();
  }
}
