import { WarData } from '../../battle/WarData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { MvcEvent } from '../../core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import {
  after,
  type Button,
  Component,
  cancel,
  type Label,
  type Picture,
  type TouchInput,
} from '../../engine';
import { RoleData } from '../../heroes/RoleData';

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
  icon?: string;
  /** Where the icon lies, if not at its usual place. */
  at?: [x: number, y: number];
  title?: number;
  button?: number;
  text(notice: Notice): string;
  /** False keeps the notice. */
  go?(notice: Notice): boolean | undefined;
}

interface Face {
  pic: Picture;
  title: Label;
  nameLb: Label;
  btn: Button;
  closeBtn: Button;
}

/** Notices that wait for their turn in the lower right corner, ten seconds each. */
export abstract class CornerPrompt extends Component {
  /** How each kind shows. A feature adds the kinds that it raises; others are dropped. */
  abstract readonly kinds: Partial<Record<number, NoticeKind>>;
  protected abstract readonly face: Face;
  /** Title and button of kinds that have none of their own. */
  protected abstract readonly usual: { title: number; button: number };

  equipList: Notice[] = [];
  protected now: Notice | undefined;
  private tid = 0;
  private iconAt: [number, number] | undefined;

  constructor(skin: string) {
    super();
    this.skinName = skin;
    this.on('tap', this.onTap, this);
  }

  /** Queues a notice. In battle, and for what is not known, it is dropped. */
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
    this.tid = after(SHOWN_FOR, this.showNext, this);
  }

  protected fill(kind: NoticeKind, notice: Notice): void {
    const { pic, title, nameLb, btn } = this.face;
    this.iconAt ??= [pic.x, pic.y];
    [pic.x, pic.y] = kind.at ?? this.iconAt;
    pic.source = kind.icon ?? '';
    title.text = Common.language.getLanguage(kind.title ?? this.usual.title);
    btn.label = Common.language.getLanguage(kind.button ?? this.usual.button);
    nameLb.html = kind.text(notice);
  }

  protected onTap({ target }: TouchInput): void {
    if (target === this.face.closeBtn) this.showNext();
    else if (target === this.face.btn) this.go();
  }

  private go(): void {
    const notice = this.now;
    leaveBattle();
    if (notice && this.kinds[notice.type]?.go?.(notice) === false) return;
    this.showNext();
  }
}

/** Ends the battle that is fought or watched, so that another screen can open. */
function leaveBattle(): void {
  if (Common.scene.nowSceneId !== Constants.SCENE_ID_WAR) return;
  RoleData.instance.autoFight = false;
  WarData.instance.hangupData = null;
  MvcEventDispatcher.dispatch(Constants.SCENE_ID_WAR, new MvcEvent('war.WarExitEvent'));
}
