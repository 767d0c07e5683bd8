import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { panel } from '../../core/panels';
import { initObject } from '../../core/tables/record';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { thingsOf } from '../../ui/cells/things';
import { EmailData } from './EmailData';
import { EmailDefinition } from './EmailDefinition';
import { EmailDelInfoEvent, EmailInfoEvent, EmailReadInfoEvent } from './EmailEvents';
import type { EmailVo } from './EmailVo';

type MailEntry = Partial<EmailVo> & { emailTempletId: number };

class EmailInfoCommand implements ICommand<EmailInfoEvent> {
  execute(): void {
    Common.service.send(RmList.WAR_EMAIL, {}, this.result, this);
  }

  result(ok: boolean, entries?: MailEntry[]): void {
    if (!ok || !entries) return;
    const mailbox = EmailData.instance;
    mailbox.list = (Array.isArray(entries) ? entries : []).map(mailOf).sort(mailbox.sort);
    mailbox.update++;
  }
}

function mailOf(entry: MailEntry): EmailVo {
  const mail = EmailDefinition.instance.getVo(entry.emailTempletId);
  initObject(mail, entry);
  return mail;
}

class EmailReadInfoCommand implements ICommand<EmailReadInfoEvent> {
  execute({ emailIdList }: EmailReadInfoEvent): void {
    Common.service.send(RmList.WAR_EMAILREAD, { emailIdList }, this.result, this);
  }

  result(ok: boolean, reply?: { emailList?: number[]; reward?: string }): void {
    if (!ok || !reply) return;
    const mailbox = EmailData.instance;
    for (const id of reply.emailList ?? []) mailbox.readEmail(id);
    mailbox.list.sort(mailbox.sort);
    if (reply.reward) panel('BagUseData')?.getRewardFromBack(thingsOf(reply.reward));
    if (!mailbox.getNum()) HongDianData.instance.delHongdian(RedDot.mail);
    HongDianData.instance.update++;
    mailbox.update++;
  }
}

class EmailDelInfoCommand implements ICommand<EmailDelInfoEvent> {
  execute({ emailIdList }: EmailDelInfoEvent): void {
    Common.service.send(RmList.WAR_EMAILDEL, { emailIdList }, this.result, this);
  }

  result(ok: boolean, reply?: { emailList?: number[] }): void {
    if (!ok || !reply) return;
    for (const id of reply.emailList ?? []) EmailData.instance.delEmail(id);
    EmailData.instance.update++;
  }
}

/** What the mail window asks of the server. */
export class EmailController extends FrontController {
  constructor() {
    super(Constants.UI_ID_EMAIL);
    this.addCommand(EmailInfoEvent, EmailInfoCommand);
    this.addCommand(EmailReadInfoEvent, EmailReadInfoCommand);
    this.addCommand(EmailDelInfoEvent, EmailDelInfoCommand);
  }
}
