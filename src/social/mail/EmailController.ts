/*
 * Turns the three mail events into server calls and writes the replies into the shared
 * `EmailData`. Loading replaces the whole list, while reading and deleting touch just the mails
 * whose ids come back in the reply. A handler raises `update` last, because the mailbox window
 * redraws on that counter and must find the list complete.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { initObject } from '../../core/tables/record';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import { EmailData } from './EmailData';
import { EmailDefinition } from './EmailDefinition';
import { EmailDelInfoEvent, EmailInfoEvent, EmailReadInfoEvent } from './EmailEvents';
import type { EmailVo } from './EmailVo';

type MailEntry = Partial<EmailVo> & { emailTempletId: number };

class EmailInfoCommand extends ServerQuery<EmailInfoEvent, MailEntry[] | object | undefined> {
  command = RmList.WAR_EMAIL;
  override payload = () => ({});

  done(entries: MailEntry[] | object | undefined): void {
    // Without a reply, `update` stays as it was, so a window still waiting for its first answer
    // does not show an empty mailbox.
    if (!entries) return;
    const mailbox = EmailData.instance;
    // A reply that is an object but no array counts as an empty mailbox: the list becomes empty
    // and `update` still rises.
    mailbox.list = (Array.isArray(entries) ? entries : []).map(mailOf).sort(mailbox.sort);
    mailbox.update++;
  }
}

function mailOf(entry: MailEntry): EmailVo {
  const mail = EmailDefinition.instance.getVo(entry.emailTempletId);
  initObject(mail, entry);
  return mail;
}

interface MailReply {
  emailList?: number[];
  reward?: string;
}

class EmailReadInfoCommand extends ServerCommand<EmailReadInfoEvent, MailReply> {
  command = RmList.WAR_EMAILREAD;

  done({ emailList = [], reward }: MailReply = {}): void {
    const mailbox = EmailData.instance;
    for (const id of emailList) mailbox.readEmail(id);
    // Being unread is part of the sort key, so the mails just marked have to move below the unread
    // ones.
    mailbox.list.sort(mailbox.sort);
    if (reward) panel('BagUseData')?.getRewardFromBack(thingsOf(reward));
    // The dot stays while another mail is unread. An empty id list gets here too, and so clears a
    // leftover dot.
    if (!mailbox.getNum()) HongDianData.instance.delHongdian(RedDot.mail);
    HongDianData.instance.update++;
    mailbox.update++;
  }
}

class EmailDelInfoCommand extends ServerCommand<EmailDelInfoEvent, MailReply> {
  command = RmList.WAR_EMAILDEL;

  done({ emailList = [] }: MailReply = {}): void {
    // Deleting filters the list and keeps its order, so no new sort is needed.
    for (const id of emailList) EmailData.instance.delEmail(id);
    EmailData.instance.update++;
  }
}

/** Loads, reads and deletes mails. */
export class EmailController extends FrontController {
  constructor() {
    super(Constants.UI_ID_EMAIL);
    this.addCommand(EmailInfoEvent, EmailInfoCommand);
    this.addCommand(EmailReadInfoEvent, EmailReadInfoCommand);
    this.addCommand(EmailDelInfoEvent, EmailDelInfoCommand);
  }
}
