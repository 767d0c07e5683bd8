import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { logText } from '../../ui/log/logCommands';
import { RecordEvent } from '../../ui/log/RecordEvents';
import { Popup } from '../../ui/popups/Popup';
import { openWindow } from '../../ui/window/openWindow';
import { ShiChangRzhPanelSkin } from './logSkin';

const TOWN = 23;
/** Log of the campaign for the realm. Its lines link to cities. */
const REALM = 18;

export interface ShiChangRzhPanel extends Parts<typeof ShiChangRzhPanelSkin> {}

/** The log of a feature. `show` opens that of the market town unless it gets another log type. */
export class ShiChangRzhPanel extends Popup {
  static override readonly skin = ShiChangRzhPanelSkin;

  static get instance(): ShiChangRzhPanel {
    return only(ShiChangRzhPanel);
  }

  private funid = 0;

  constructor() {
    super();
    this.txt1.on('link', ({ text }) => this.follow(text));
  }

  show(logType = TOWN): void {
    if (logType !== this.funid) this.txt1.html = '';
    this.funid = logType;
    this.none.visible = false;
    this.open();
    dispatch(
      new RecordEvent(logType, ({ selfLog }) => {
        if (logType !== this.funid || !selfLog) return;
        this.txt1.html = logText(selfLog);
        this.txt1.height = this.txt1.textHeight + 10;
        this.none.visible = !this.txt1.text;
        this.bar.scrollV = 0;
      }),
    );
  }

  /** Opens the city whose name was tapped. Its link reads "12;". */
  private follow(link: string): void {
    if (this.funid !== REALM || !link.includes(';')) return;
    this.close();
    openWindow(Constants.UI_ID_YITONGTIANX, 0, Number(link.split(';')[0]));
  }
}
