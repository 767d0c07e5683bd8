import { RecordDefinition } from '../../core/tables/RecordDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts, Words } from '../../engine';
import { Popup } from '../popups/Popup';
import type { LogLineVo } from './LogLineVo';
import { LogPopupSkin } from './skins';

export interface LogPopup extends Parts<typeof LogPopupSkin> {}

/** Shows what has happened to the player in a contest. `ask` requests the lines and gives them to `take`. */
export class LogPopup extends Popup {
  static override readonly skin = LogPopupSkin;

  static get instance(): LogPopup {
    return only(LogPopup);
  }

  show(title: Words, ask: (take: (lines: LogLineVo[]) => void) => void): void {
    this.title.text = lang(title);
    this.setData([]);
    this.none.visible = false;
    this.open();
    ask((lines) => this.setData(lines));
  }

  /** Shows the newest line first, and leaves out lines of an unknown kind. */
  private setData(lines: LogLineVo[]): void {
    const known = [...lines].sort((a, b) => b.time - a.time).flatMap((line) => textOf(line) ?? []);
    this.txt.html = known.join('\n');
    this.txt.height = this.txt.textHeight + 10;
    this.none.visible = known.length === 0;
    this.bar.scrollV = 0;
  }
}

function textOf({ id, name = '', time }: LogLineVo): string | undefined {
  const row = RecordDefinition.instance.getRecordVo(id);
  return row?.getTxt({ type: row.funid, state: row.type, timeSec: time / 1000, params: name });
}
