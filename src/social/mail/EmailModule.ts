/*
 * Shows the mailbox window and sends its requests. Opening it asks for the mails; the reply goes
 * through `EmailController` into `EmailData`, whose `update` counter makes `showMails` redraw the
 * list. The two buttons send ids picked from that same list and change nothing in it themselves:
 * the rows change when the server has answered.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { storage } from '../../core/util/storage';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { addOrnament } from '../../ui/anim/ornament';
import { showRecords } from '../../ui/records';
import { Module } from '../../ui/window/Module';
import { EmailController } from './EmailController';
import { EmailData } from './EmailData';
import { EmailDelInfoEvent, EmailInfoEvent, EmailReadInfoEvent } from './EmailEvents';
import { claimedMemo, EmailRender } from './EmailRender';
import { EmailModuleSkin } from './skins';

export interface EmailModule extends Parts<typeof EmailModuleSkin> {}

/** The mailbox. Gifts are claimed one by one or all at once. */
export class EmailModule extends Module {
  static override readonly skin = EmailModuleSkin;

  protected override background = 'room_post_jpg';
  protected override readonly hasTabs = false;

  constructor() {
    super();
    // The commands have to be registered before `showPanel` dispatches the first request.
    EmailController.listen();
    this.topUi.title.source = 'wz_json.26';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = EmailRender;
    this.btn1.on('tap', this.deleteRead, this);
    this.btn2.on('tap', this.claimAll, this);
    addOrnament(this);
    addOrnament(this, 'fengling', 60, 70);
    watch(this, EmailData.instance, 'update', this.showMails);
  }

  override showPanel(): void {
    dispatch(new EmailInfoEvent());
    tutorial.did('mail.open');
  }

  private showMails(): void {
    const { list, update } = EmailData.instance;
    // Until the first answer, the client does not know whether the mailbox is empty.
    if (update > 0) showRecords(this.list, list, this.noMailGrp);
  }

  private deleteRead(): void {
    // Unread mails are left out, so gifts not yet claimed cannot be deleted from here.
    const read = EmailData.instance.list.filter((mail) => !mail.isUnread).map((mail) => mail.id);
    // The memo only serves to label the row of a read mail, so it goes together with the mail and
    // does not pile up in the local storage.
    for (const id of read) storage.remove(claimedMemo(id));
    dispatch(new EmailDelInfoEvent({ emailIdList: read }));
  }

  private claimAll(): void {
    // Unread mails without gifts are skipped and stay unread. With mail 1 unread with gifts, mail
    // 2 unread without and mail 3 read, the request holds [1].
    const gifts = EmailData.instance.list.filter((mail) => mail.isUnread && mail.attach);
    const emailIdList = gifts.map((mail) => mail.id);
    dispatch(new EmailReadInfoEvent({ emailIdList }));
    tutorial.did('mail.claimAll');
  }
}
