import { logParameter } from '../../core/tables/logParameters';
import { num, record, text } from '../../core/tables/record';
import { LanguageManager } from '../../core/text/LanguageManager';

export enum MailState {
  unread = 1,
  /** What it carried has been granted. */
  read = 2,
}

/** A mail: its template, and what the server says of this one. */
export class EmailVo extends record({
  emailId: num('id'),
  type: num(),
  title: text(),
  intro: text(),
  /** What kind each value in the text is of, separated by ";". */
  client: text(),
}) {
  id = 0;
  emailTempletId = 0;
  state = MailState.unread;
  /** In ms. */
  sendTime = 0;
  /** Reward string of what it carries. */
  attach = '';
  /** The values in the text, separated by "#". */
  params = '';

  get isUnread(): boolean {
    return Number(this.state) === MailState.unread;
  }

  /** The text as it reads, with its values in brackets. */
  get body(): string {
    const kinds = this.client.split(';');
    const values = this.params ? this.params.split('#') : [];
    const shown = values
      .map((value, i) => logParameter(kinds[i] ?? '', value, {}))
      .filter((v) => v !== undefined);
    const filled = LanguageManager.getInstance().getReplaceString(
      this.intro,
      ...shown.map((v) => `【${v}】`),
      '',
    );
    return filled.replaceAll('[br]', '\n');
  }
}
