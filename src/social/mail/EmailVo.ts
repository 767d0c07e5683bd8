import { letterParameters } from '../../core/tables/letterParameters';
import { num, record, text } from '../../core/tables/record';
import { LanguageManager, lineBreaks } from '../../core/text/LanguageManager';
import { lang } from '../../core/text/lang';

const MAIL = 1006008;
const MOST_PARTS = 11;

export enum MailState {
  unread = 1,
  /** The gifts have been granted. */
  read = 2,
}

/** A mail: its template from the table, and what the server adds to it. */
export class EmailVo extends record({
  emailId: num('id'),
  type: num(),
  title: text(),
  intro: text(),
  /** The kind of each value in `params`, separated by ";". */
  client: text(),
}) {
  id = 0;
  emailTempletId = 0;
  state = MailState.unread;
  /** When the mail was sent, in ms. */
  sendTime = 0;
  /** The gifts, as a reward string. */
  attach = '';
  /** The values for the text, separated by "#". */
  params = '';

  get isUnread(): boolean {
    return Number(this.state) === MailState.unread;
  }

  /** The title. A mail without a template, or without a title in it, has a general one. */
  get heading(): string {
    return this.title || lang(MAIL);
  }

  /** The text with its values in brackets. Without a template, the values are the whole text. */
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
