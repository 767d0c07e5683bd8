import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Label, Parts, Scroller, Words } from '../../engine';
import { Popup } from '../popups/Popup';
import { logText } from './logCommands';
import { type LogReply, RecordEvent } from './RecordEvents';
import { RecordPanelSkin } from './skins';

export interface RecordPanel extends Parts<typeof RecordPanelSkin> {}

/** Shows what has happened in a feature: on the whole server above, to the player below. */
export class RecordPanel extends Popup {
  static override readonly skin = RecordPanelSkin;

  static get instance(): RecordPanel {
    return only(RecordPanel);
  }

  private logType = 0;

  show(logType: number, title: Words): void {
    if (!logType) return;
    if (logType !== this.logType) this.setData({ allLog: [], selfLog: [] });
    // Only the answer tells whether there is nothing to show.
    this.none0.visible = this.none1.visible = false;
    this.logType = logType;
    dispatch(
      new RecordEvent(logType, (reply) => {
        if (logType === this.logType) this.setData(reply);
      }),
    );
    this.tetle.text = lang(title);
    this.open();
  }

  /** Shows the answer. A part that the answer lacks stays as it is. */
  setData({ allLog, selfLog }: LogReply): void {
    if (Array.isArray(allLog)) fill(this.txt0, this.bar0, logText(allLog));
    if (Array.isArray(selfLog)) fill(this.txt1, this.bar1, logText(selfLog));
    this.none0.visible = !this.txt0.text;
    this.none1.visible = !this.txt1.text;
  }
}

function fill(label: Label, bar: Scroller, text: string): void {
  label.html = text;
  label.height = label.textHeight + 10;
  bar.scrollV = 0;
}
