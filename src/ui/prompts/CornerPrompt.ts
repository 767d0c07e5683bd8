import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { everySecond, later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { Component, cancel, escapeMarkup, type Parts } from '../../engine';
import { freePlace } from './freePlace';
import { leaveBattle } from './leaveBattle';
import type { Notice, NoticeKind } from './notices';
import type { GetGameTishiPanel2Skin } from './skins';

const SHOWN_FOR = 10_000;
const SIZE = 340;

/** The others have the same parts, and more. */
export interface CornerPrompt extends Parts<typeof GetGameTishiPanel2Skin> {}

/** Notices that wait for their turn in the lower right corner, ten seconds each. */
export abstract class CornerPrompt extends Component {
  equipList: Notice[] = [];
  private now: Notice | undefined;
  private tid = 0;

  /** `usual`: text ids for kinds that have no title or button of their own. */
  constructor(
    private readonly offer: 'notices' | 'invitations' | 'islandNews',
    private readonly usual: { title: number; button: number },
  ) {
    super();
    this.closeBtn.on('tap', this.showNext, this);
    this.btn.on('tap', this.go, this);
    everySecond(this, this.makeWay);
  }

  private kindOf(notice: { type: number } | undefined): NoticeKind | undefined {
    return notice && offered(this.offer)[notice.type];
  }

  /**
   * Queues a notice. In battle, for a type that no feature has told of, and for who is already there, it is dropped,
   * and so is one that already shows or waits: five lines of a friend are one notice.
   */
  show(id: number, type: number, pid = 0, name = '', pos = 0): void {
    const kind = this.kindOf({ type });
    if (Common.scene.nowSceneId === Constants.SCENE_ID_WAR || id < 0 || !kind || kind.isThere?.()) return;
    const notice = { id, type, pid, name, pos };
    const isSame = (other?: Notice) => JSON.stringify(other) === JSON.stringify(notice);
    const isShown = !!this.parent && isSame(this.now);
    if (!isShown && !this.equipList.some(isSame)) this.equipList.push(notice);
    if (this.parent) Common.stage.addChild(this);
    else this.showNext();
  }

  protected showNext(): void {
    cancel(this.tid);
    this.equipList = this.equipList.filter((notice) => !this.kindOf(notice)?.isThere?.());
    this.now = this.equipList.shift();
    const kind = this.kindOf(this.now);
    if (!this.now || !kind) {
      this.parent?.removeChild(this);
      return;
    }
    this.fill(kind, this.now);
    this.x = Common.stageWidth - SIZE;
    this.y = Common.stageHeight - SIZE;
    Common.stage.addChild(this);
    this.tid = later(this, SHOWN_FOR, this.showNext);
  }

  /** The player may have opened another screen meanwhile. Who has found the way by himself need not be told. */
  private makeWay(): void {
    if (this.kindOf(this.now)?.isThere?.()) {
      this.showNext();
      return;
    }
    this.visible = false;
    this.y = freePlace(this);
    this.visible = true;
  }

  protected fill(kind: NoticeKind, notice: Notice): void {
    const { icon = '', title = this.usual.title, button = this.usual.button } = kind;
    this.pic.source = typeof icon === 'string' ? icon : icon(notice);
    this.title.text = lang(title);
    this.btn.label = lang(button);
    this.nameLb.html = kind.text({ ...notice, name: escapeMarkup(notice.name) });
  }

  private go(): void {
    const notice = this.now;
    leaveBattle(() => {
      if (notice && this.kindOf(notice)?.go?.(notice) === 'stay') return;
      this.showNext();
    });
  }
}
