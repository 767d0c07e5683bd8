import { hear, whenBack } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { type Parts, scrollToEnd } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { toMainScreen } from '../../ui/window/toMainScreen';
import { PICTURE, PRIVATE_PICTURE } from './ChatLine';
import { LiaoTianRender2 } from './ChatRow';
import { LiaoTianData } from './LiaoTianData';
import { LiaoTianEvent, LiaoTianEvent2 } from './LiaoTianEvents';
import { LiaoTianSinglePanelSkin } from './skins';

const TITLE = 1003621;

export interface LiaoTianSinglePanel extends Parts<typeof LiaoTianSinglePanelSkin> {}

/** The talk with one other player. */
export class LiaoTianSinglePanel extends Popup {
  static override readonly skin = LiaoTianSinglePanelSkin;

  static get instance(): LiaoTianSinglePanel {
    return only(LiaoTianSinglePanel);
  }

  constructor() {
    super();
    this.list.cellClass = LiaoTianRender2;
    this.mainBtn.on('tap', toMainScreen);
    hear(this, LiaoTianData.instance, 'singleUpdate', this.showLines);
    whenBack(this, this.read);
    this.on('removed', () => {
      LiaoTianData.instance.pid = 0;
      // The list of talks below shows what others have written meanwhile.
      LiaoTianData.instance.singleUpdate++;
    });
  }

  /** Talks with the player whom `LiaoTianData` names. */
  show(name: string): void {
    const { pid } = LiaoTianData.instance;
    this.tetle.text = name || lang(TITLE);
    this.input.writing = {
      // What was written for him goes to him, whoever is on the screen by then.
      send(type, id, message) {
        const isPicture = type === PICTURE;
        const said = isPicture
          ? { type: PRIVATE_PICTURE, recvPid: pid, message: String(id) }
          : { type, recvPid: pid, message };
        dispatch(new LiaoTianEvent(said, name));
      },
    };
    this.input.reset();
    this.open();
    this.showLines();
    this.read();
  }

  /** What was written while another window covered the talk, too. */
  private read(): void {
    const { unread, pid } = LiaoTianData.instance;
    if (unread.delete(pid)) HongDianData.instance.update++;
    dispatch(new LiaoTianEvent2({ chatUid: pid }));
  }

  private showLines(): void {
    const chat = LiaoTianData.instance;
    showRecords(
      this.list,
      chat.singleList.map((player) => ({ player })),
    );
    scrollToEnd(this.bar);
  }
}
