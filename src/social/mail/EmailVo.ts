import { letterParameters } from '../../core/tables/letterParameters';
import { num, record, text } from '../../core/tables/record';
import { LanguageManager, lineBreaks } from '../../core/text/LanguageManager';
import { lang } from '../../core/text/lang';

const MAIL = 1006008;
const MOST_PARTS = 11;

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

  /** What stands over it. Some mails have no template. */
  get heading(): string {
    return this.title || lang(MAIL);
  }

  /** The text as it reads, with its values in brackets; without a template the values are all there is. */
  get body(): string {
    if (!this.intro) {
      const lines = letterParameters(this.client, lineBreaks(this.params));
      return lines.map(({ text }) => text).join('\n');
    }
    const shown = letterParameters(this.client, this.params).map(({ text, bare }) =>
      bare ? text : `【${text}】`,
    );
    const parts = [...shown.slice(0, MOST_PARTS), ''];
    return lineBreaks(LanguageManager.getInstance().getReplaceString(this.intro, ...parts));
  }
}
