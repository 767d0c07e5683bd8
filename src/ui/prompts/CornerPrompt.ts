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

/** Seconds for which a notice shows. */
const SHOWN_FOR = 10;
/**
 * Notices older than this are dropped, for example after the phone has slept. Their event may be over by then, and
 * anything that still waits has its red dot.
 */
const NEWS_FOR = 30 * MINUTE;
const NEXT_LOOK = 150;
const SIZE = 340;
/** Scenes in which notices are dropped: the player is not there yet, or has no time. */
const SILENT: string[] = [Constants.SCENE_ID_LOGIN, Constants.SCENE_ID_WAR];
/**
 * Other places for a slip if there is no room beside the window's name: below the name, or this far above the foot of
 * a map.
 */
const [BELOW_NAME, ABOVE_FOOT] = [70, 176];
/** The greatest distance of a slip from the foot of a map. Further up it would cover what the player looks at. */
const HIGHEST = 420;
/** Position of a slip's text, beside a picture and without one. */
const TEXT = { beside: { x: 56, width: 242 }, alone: { x: 18, width: 280 } };
/** A text that is higher than this has two lines. */
const ONE_LINE = 30;

/** Whether a notice must be a slip, because the player reads a popup or the head of a page. */
function isSlipDue(): boolean {
  const screen = screenOnTop();
  return onTop() instanceof Popup || (typeof screen !== 'string' && screen.hasHead);
}

/**
 * The `y` at which a whole notice has room. In a window only the usual place will do: further up it would cover the
 * figure that the player came to see.
 */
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
  /** When the notice came. */
  since: number;
}

/** The smallest of the skins. The others have the same parts, and more. */
export interface CornerPrompt extends Parts<typeof GetGameTishiPanel2Skin> {}

/**
 * Shows notices in the lower right corner one after another, for ten seconds each. They wait unseen during a step of
 * the tutorial, a question, a battle or a duel, and wherever they would cover a button or a text. Over a popup, on a
 * page with a head (see `hasHead`), in full windows and on crowded maps they are slips of one or two lines.
 */
export abstract class CornerPrompt extends Component {
  equipList: Waiting[] = [];
  private now: Waiting | undefined;
  private secondsLeft = 0;
  /** What the notice found when it last took its place: the screen, whether a slip was due, and what lay on top. */
  private screen: Screen | undefined;
  private wasDue = false;
  private top = onTop();
  /** Whether something has just opened there and is still growing into its place. */
  private isGrowing = false;
  /** The screen on which only a slip has room. */
  private crowded: Screen | undefined;
  private readonly full = { width: this.width, height: this.height };

  /** `usual` holds the text ids for kinds without a title or a button of their own. */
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

  /** Whether a notice is still worth showing. It is not if the player has already gone there, or if it is long past. */
  private isNews(notice: Waiting): boolean {
    return !this.kindOf(notice)?.isThere?.() && serverNow() - notice.since < NEWS_FOR;
  }

  /**
   * Queues a notice. It is dropped in battle, on the login page, if no feature knows its type, and if the player is
   * already where it leads. It is also dropped if the same notice shows or waits already: five messages of a friend
   * are one notice.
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

  /** Gives way to whatever opens, before the player has begun to read it. */
  private look(): void {
    const hasMoved = onTop() !== this.top || screenOnTop() !== this.screen || isSlipDue() !== this.wasDue;
    if (this.visible && (hasMoved || this.isGrowing)) this.makeWay();
    this.isGrowing = hasMoved;
    later(this, NEXT_LOOK, this.look);
  }

  /**
   * Looks for a place, and hides the notice if there is none. Until then it stays visible, because the renderer sorts
   * the whole screen again whenever a part goes and comes back.
   */
  private makeWay(): void {
    const { touchEnabled, touchChildren } = this;
    // The notice must not find itself in its way.
    Object.assign(this, { touchEnabled: false, touchChildren: false });
    const hasPlace = this.takePlace();
    Object.assign(this, { touchEnabled, touchChildren, visible: hasPlace });
  }

  /**
   * Moves the notice to its usual place or the next free one above, whatever screen the player has opened meanwhile.
   * Returns false if it has to wait.
   */
  private takePlace(): boolean {
    const screen = screenOnTop();
    const popup = onTop();
    const isUrgent =
      (typeof screen !== 'string' && screen.isUrgent) || (popup instanceof Popup && popup.isUrgent);
    const isFighting = Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
    if (GuideData.instance.isTrue || isReadingAbove() || isUrgent || isFighting) return false;
    // The marquee must stay readable too.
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
    // A slip stays a slip on this screen. Otherwise it would grow and shrink while the player moves a map. If not
    // even a slip has room, the next look tries both again.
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
    // If the text is a little smaller, its last word may not need a line of its own.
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
