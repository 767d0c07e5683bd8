import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { everySecond, later, whileOnStage } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { MINUTE } from '../../core/time/units';
import { Component, escapeMarkup, type Parts } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { areasIn, type Box } from '../areas';
import { onTop, type Screen, screenOnTop } from '../managers/onTop';
import { SceneManager } from '../managers/SceneManager';
import { overlays } from '../managers/UIManager';
import { isReadingAbove, Popup } from '../popups/Popup';
import { freePlace, isFree } from './freePlace';
import { leaveBattle } from './leaveBattle';
import type { Notice, NoticeKind } from './notices';
import { type GetGameTishiPanel2Skin, SLIP } from './skins';

/** Seconds. */
const SHOWN_FOR = 10;
/** What it tells of may be over by then, when the phone has slept: what still waits has its red dot. */
const NEWS_FOR = 30 * MINUTE;
const NEXT_LOOK = 150;
const SIZE = 340;
/** Here there is nobody to tell, or he has no time. */
const SILENT: string[] = [Constants.SCENE_ID_LOGIN, Constants.SCENE_ID_WAR];
/** Where a slip lies that has no room beside the window's name: below that, or so far above the foot of a map. */
const [BELOW_NAME, ABOVE_FOOT] = [70, 176];
/** From the foot of the screen: further up it would lie on what the player looks at. */
const HIGHEST = 420;
/** Where the text of a slip stands, beside a picture and without one. */
const TEXT = { beside: { x: 56, width: 242 }, alone: { x: 18, width: 280 } };
/** Of two lines the text is higher. */
const ONE_LINE = 30;

/** Whether a popup or the head of a page wants to be read. */
function isSlipDue(): boolean {
  const screen = screenOnTop();
  return onTop() instanceof Popup || (typeof screen !== 'string' && screen.hasHead);
}

/** The `y` at which a whole notice has room. In a window it would climb onto the figure that the player came to see. */
function fullPlace(usual: Box, taken: readonly Box[], screen: Screen): number | undefined {
  if (typeof screen === 'string') return freePlace(usual, taken);
  return isFree(usual, taken) ? usual.y : undefined;
}

/** Where a slip covers nothing that can be tapped. */
function slipPlace(taken: readonly Box[], isMap: boolean): Box | undefined {
  const above = [SLIP, { ...SLIP, y: BELOW_NAME * Common.pressed }].find((place) => isFree(place, taken));
  if (above || !isMap) return above;
  const y = freePlace({ ...SLIP, y: Common.stageHeight - ABOVE_FOOT }, taken);
  return y === undefined || y < Common.stageHeight - HIGHEST ? undefined : { ...SLIP, y: Math.round(y) };
}

interface Waiting extends Notice {
  /** When it came. */
  since: number;
}

/** The others have the same parts, and more. */
export interface CornerPrompt extends Parts<typeof GetGameTishiPanel2Skin> {}

/**
 * Notices that wait for their turn in the lower right corner, ten seconds each. While the player follows a step of
 * the tutorial, answers a question, or is in a battle or duel, they wait unseen, and so they do where they would
 * cover a button or a text. Over a popup, a page with a head, see `hasHead`, in full windows and on crowded maps they are
 * slips of one or two lines.
 */
export abstract class CornerPrompt extends Component {
  equipList: Waiting[] = [];
  private now: Waiting | undefined;
  private secondsLeft = 0;
  /** The screen on which it has its place, and what it found there: that a slip is due, that there is room for no more. */
  private screen: Screen | undefined;
  private wasDue = false;
  private top = onTop();
  /** What has just opened there is still growing into its place. */
  private isGrowing = false;
  private crowded: Screen | undefined;
  private readonly full = { width: this.width, height: this.height };

  /** `usual`: text ids for kinds that have no title or button of their own. */
  constructor(
    private readonly offer: 'notices' | 'invitations' | 'islandNews',
    private readonly usual: { title: number; button: number },
  ) {
    super();
    this.closeBtn.on('tap', this.showNext, this);
    this.btn.on('tap', this.go, this);
    this.slip.on('tap', this.go, this);
    everySecond(this, this.tick);
    whileOnStage(
      this,
      () => this.look(),
      () => {
        this.equipList = [];
      },
    );
  }

  private kindOf(notice: { type: number } | undefined): NoticeKind | undefined {
    return notice && offered(this.offer)[notice.type];
  }

  /** Who has found the way by himself need not be told, and nobody of what is long past. */
  private isNews(notice: Waiting): boolean {
    return !this.kindOf(notice)?.isThere?.() && serverNow() - notice.since < NEWS_FOR;
  }

  /**
   * Queues a notice. In battle, on the login page, for a type that no feature has told of, and for who is already there,
   * it is dropped, and so is one that already shows or waits: five lines of a friend are one notice.
   */
  show(id: number, type: number, pid = 0, name = '', pos = 0): void {
    const kind = this.kindOf({ type });
    if (SILENT.includes(Common.scene.nowSceneId) || id < 0 || !kind || kind.isThere?.()) return;
    const since = serverNow();
    const notice = { id, type, pid, name, pos, since };
    const isSame = (other?: Waiting) => JSON.stringify({ ...other, since }) === JSON.stringify(notice);
    const isShown = !!this.parent && isSame(this.now);
    if (!isShown && !this.equipList.some(isSame)) this.equipList.push(notice);
    if (this.parent) Common.stage.addChild(this);
    else this.showNext();
  }

  protected showNext(): void {
    this.equipList = this.equipList.filter((notice) => this.isNews(notice));
    this.now = this.equipList.shift();
    const kind = this.kindOf(this.now);
    if (!this.now || !kind) {
      this.detach();
      return;
    }
    this.fill(kind, this.now);
    this.secondsLeft = SHOWN_FOR;
    Common.stage.addChild(this);
    this.makeWay();
  }

  private tick(): void {
    if (this.secondsLeft === 0 || (this.now && !this.isNews(this.now))) {
      this.showNext();
      return;
    }
    this.makeWay();
    if (this.visible) this.secondsLeft--;
  }

  /** Gives way to what opens before the player has begun to read it. */
  private look(): void {
    const hasMoved = onTop() !== this.top || screenOnTop() !== this.screen || isSlipDue() !== this.wasDue;
    if (this.visible && (hasMoved || this.isGrowing)) this.makeWay();
    this.isGrowing = hasMoved;
    later(this, NEXT_LOOK, this.look);
  }

  /** It stays visible meanwhile: whatever goes and comes again makes the renderer sort the whole screen anew. */
  private makeWay(): void {
    const { touchEnabled, touchChildren } = this;
    // It does not stand in its own way.
    Object.assign(this, { touchEnabled: false, touchChildren: false });
    const hasPlace = this.takePlace();
    Object.assign(this, { touchEnabled, touchChildren, visible: hasPlace });
  }

  /** The usual place, or the next above it, on whatever screen the player has opened meanwhile. */
  private takePlace(): boolean {
    const screen = screenOnTop();
    const popup = onTop();
    const isUrgent =
      (typeof screen !== 'string' && screen.isUrgent) || (popup instanceof Popup && popup.isUrgent);
    const isFighting = Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
    if (GuideData.instance.isTrue || isReadingAbove() || isUrgent || isFighting) return false;
    // The marquee is read as well.
    const others = Common.stage.children.filter(
      (part) => (part instanceof CornerPrompt || overlays.has(part)) && part !== this && part.visible,
    );
    const taken: Box[] = [...others, ...areasIn(popup ?? SceneManager.now)];
    this.screen = screen;
    this.top = popup;
    this.wasDue = isSlipDue();
    const usual = { ...this.full, x: Common.stageWidth - SIZE, y: Common.stageHeight - SIZE };
    const hasRoom = !this.wasDue && this.crowded !== screen;
    const y = hasRoom ? fullPlace(usual, taken, screen) : undefined;
    const place = y === undefined ? slipPlace(taken, !this.wasDue) : { ...usual, y };
    // It does not grow and shrink while the player moves a map. Where it found no place at all it looks for any.
    if (!this.wasDue) this.crowded = y === undefined && place ? screen : undefined;
    this.sheet.visible = y !== undefined;
    this.slip.visible = y === undefined;
    Object.assign(this, place);
    return !!place;
  }

  protected fill(kind: NoticeKind, notice: Notice): void {
    const { icon = '', title = this.usual.title, button = this.usual.button } = kind;
    this.pic.source = this.slipPic.source = typeof icon === 'string' ? icon : icon(notice);
    Object.assign(this.slipLb, icon ? TEXT.beside : TEXT.alone);
    this.title.text = lang(title);
    this.btn.label = lang(button);
    this.nameLb.html = this.slipLb.html = kind.text({ ...notice, name: escapeMarkup(notice.name) });
    // A little smaller, the last word may need no line of its own.
    this.slipLb.size = 15;
    if (this.slipLb.textHeight > ONE_LINE) this.slipLb.size = 16;
  }

  private go(): void {
    const notice = this.now;
    leaveBattle(() => {
      if (notice && this.kindOf(notice)?.go?.(notice) === 'stay') return;
      this.showNext();
    });
  }
}
