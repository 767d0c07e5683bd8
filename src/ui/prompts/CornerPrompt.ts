import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { later } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { Component, cancel, escapeMarkup, type Parts } from '../../engine';
import { leaveBattle } from './leaveBattle';
import type { Face, GetGameTishiPanel2Skin } from './skins';

const SHOWN_FOR = 10_000;
const SIZE = 340;

/** What a notice is about. */
export interface Notice {
  id: number;
  type: number;
  /** A player or a room. */
  pid: number;
  name: string;
  pos: number;
}

/** How one kind of notice looks, and where its button leads. */
export interface NoticeKind {
  icon?: string | ((notice: Notice) => string);
  /** Text ids of title and button, if not the panel's usual ones. */
  title?: number;
  button?: number;
  /** Styled text; the name in it is made safe for that. */
  text(notice: Notice): string;
  /** A player's head in place of the icon. */
  face?(notice: Notice): Face;
  /** Level of the boss that waits. */
  level?(notice: Notice): number;
  /** What the button does; 'stay' keeps the notice. */
  go?(notice: Notice): 'stay' | undefined;
}

/** By the notice's type. */
export type NoticeKinds = Partial<Record<number, NoticeKind>>;

/** The others have the same parts, and more. */
export interface CornerPrompt extends Parts<typeof GetGameTishiPanel2Skin> {}

/** Notices that wait for their turn in the lower right corner, ten seconds each. */
export abstract class CornerPrompt extends Component {
  equipList: Notice[] = [];
  private now: Notice | undefined;
  private tid = 0;

  /** `usual`: text ids for kinds that have no title or button of their own. */
  constructor(
    private readonly kinds: NoticeKinds,
    private readonly usual: { title: number; button: number },
  ) {
    super();
    this.closeBtn.on('tap', this.showNext, this);
    this.btn.on('tap', this.go, this);
  }

  /** Queues a notice. In battle, and for a type that no feature has told of, it is dropped. */
  show(id: number, type: number, pid = 0, name = '', pos = 0): void {
    if (Common.scene.nowSceneId === Constants.SCENE_ID_WAR || id < 0 || !this.kinds[type]) return;
    this.equipList.push({ id, type, pid, name, pos });
    if (this.parent) Common.stage.addChild(this);
    else this.showNext();
  }

  protected showNext(): void {
    cancel(this.tid);
    this.now = this.equipList.shift();
    const kind = this.now && this.kinds[this.now.type];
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
      if (notice && this.kinds[notice.type]?.go?.(notice) === 'stay') return;
      this.showNext();
    });
  }
}
