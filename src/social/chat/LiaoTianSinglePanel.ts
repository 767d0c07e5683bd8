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

/** A private talk with another player. */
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
      // Updates the list of talks below, which was not loaded while this talk was open.
      LiaoTianData.instance.singleUpdate++;
    });
  }

  /** Opens the talk with the player in `LiaoTianData.pid`. */
  show(name: string): void {
    const { pid } = LiaoTianData.instance;
    this.tetle.text = name || lang(TITLE);
    this.input.writing = {
      // `pid` is fixed here: a text that is still being checked goes to this player, even if another talk is open by
      // then.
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

  /** Loads the talk and marks it as read. Runs again when the player returns from another window. */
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
