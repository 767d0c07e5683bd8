import { Common } from '../core/Common';
import { usedPanel } from '../core/panels';
import { HeroPfDefinition } from '../core/tables/HeroPfDefinition';
import {
  getCountStr,
  getCountStr1,
  getCountStr3,
  getCountStr4,
  getNumberStr,
  getNumberStr1,
} from '../core/util/numbers';
import {
  type Button,
  Collection,
  type Color,
  Container,
  type DisplayObject,
  ease,
  Group,
  Label,
  type List,
  type ListLayout,
  type Picture,
  type Scroller,
  stopTweens,
  type TextAlign,
  tween,
} from '../engine';
import { MovieClip } from './anim/MovieClip';

/** A cell with room for the clip that glows around things of high quality. */
interface Glowing extends Container {
  qualityMC?: MovieClip | undefined;
}

export interface ListOptions {
  /** 0 a row, 1 a column, 2 tiles. */
  type?: number;
  hgap?: number;
  vgap?: number;
  cnum?: number;
  rnum?: number;
}

/** Popups that come by themselves; the tutorial's overlay must not hide them. */
const ABOVE_OVERLAY = ['GongGaoPanel', 'Advert', 'VeskerModule', 'RoleLvPanel'];

const POP_IN = 160;
const POP_IN_UNSCALED = 300;
const FADE_OUT = 400;
const BLINK = 120;
const BLINKS = 7;

/** Each popup's content: all children but the backdrop. Only this group grows into place. */
const contents = new WeakMap<Container, Group>();

/** The opacity that each backdrop has once it has faded in. */
const backdrops = new WeakMap<DisplayObject, number>();

/** Fades the backdrop in. Otherwise the screen would be twice as dark for a moment when one popup follows another. */
function darken(backdrop: DisplayObject, ms: number): void {
  const alpha = backdrops.get(backdrop) ?? backdrop.alpha;
  backdrops.set(backdrop, alpha);
  stopTweens(backdrop);
  backdrop.alpha = 0;
  tween(backdrop).to({ alpha }, ms);
}

const canDestroy = (o: object): o is { destroy(): void } => 'destroy' in o && typeof o.destroy === 'function';

/** Outline colour of each button's text while the button is enabled. */
const edges = new WeakMap<Button, Color>();
const PALE = 0x676767;

/** Small things that nearly every screen does. */
export class AutoUtil {
  // Display objects

  /** Puts a child on top, at `x`, `y`. With 0, 0 it keeps its own position. */
  static add<T extends DisplayObject>(
    child: T | undefined,
    parent: Container | undefined,
    x = 0,
    y = 0,
    properties?: Partial<T>,
  ): T | undefined {
    if (!child || !parent) return child;
    parent.addChild(child);
    if (parent === Common.stage && child === usedPanel('GuidePanel1')) {
      for (const name of ABOVE_OVERLAY) {
        const popup = usedPanel(name) as DisplayObject | undefined;
        if (popup?.parent === parent) parent.addChild(popup);
      }
    }
    if (x !== 0 || y !== 0) {
      child.x = x;
      child.y = y;
    }
    return Object.assign(child, properties);
  }

  static remove<T extends DisplayObject>(child: T | undefined): T | undefined {
    child?.detach();
    return child;
  }

  /** Removes all children for good, and destroys those that can be destroyed, at any depth. */
  static removeAll(container: Container): void {
    for (let child = container.childAt(0); child; child = container.childAt(0)) {
      container.removeChild(child);
      if (canDestroy(child)) child.destroy();
      else if (child instanceof Container) AutoUtil.removeAll(child);
    }
  }

  // Popups

  /**
   * Lets a popup's content grow into place over its backdrop, which is the first child. `whole`: the popup has no
   * backdrop. `regroup`: children added since the last call belong to the content. A popup that is fading out stays.
   */
  static showTip(popup: Container | undefined, regroup = false, scale = 0.6, whole = false): void {
    if (!popup || popup.numChildren === 0) return;
    stopTweens(popup);
    popup.alpha = 1;
    popup.touchEnabled = true;
    popup.touchChildren = true;

    let content = contents.get(popup);
    if (!content) {
      content = new Group();
      content.width = popup.width;
      content.height = popup.height;
      content.touchThrough = true;
      for (const child of popup.children.slice(whole ? 0 : 1)) content.addChild(child);
      popup.addChild(content);
      contents.set(popup, content);
    }
    if (regroup) for (const child of popup.children.slice(2)) content.addChild(child);

    const still = scale === 1;
    const ms = still ? POP_IN_UNSCALED : POP_IN;
    const backdrop = popup.childAt(0);
    if (!popup.stage && backdrop && backdrop !== content) darken(backdrop, ms);
    stopTweens(content);
    Object.assign(content, { scaleX: scale, scaleY: scale, alpha: 0.5 });
    content.x = still ? 0 : 128;
    content.y = still ? 0 : 227;
    const end = { x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1 };
    tween(content).to(end, ms);
  }

  /** Fades a popup out and takes it off the screen. */
  static desTip(popup: Container): void {
    stopTweens(popup);
    popup.touchEnabled = false;
    popup.touchChildren = false;
    popup.alpha = 1;
    tween(popup)
      .to({ alpha: 0 }, FADE_OUT)
      .call(() => AutoUtil.remove(popup));
  }

  static lightDis(object: DisplayObject): void {
    object.alpha = 0;
    const blinking = tween(object);
    for (let i = 0; i < BLINKS; i++) blinking.wait(BLINK).set({ alpha: i % 2 === 0 ? 1 : 0 });
  }

  // Labels and buttons

  static getLabel(
    size = 20,
    color: Color = 0xffffff,
    width = 0,
    align?: TextAlign,
    stroke = 2,
    strokeColor: Color = 0,
    bold = true,
  ): Label {
    const label = Object.assign(new Label(), { size, color, stroke, strokeColor, bold });
    if (align) Object.assign(label, { width, align });
    return label;
  }

  /** Enables or disables a button. While it is disabled, the outline of its text is grey. */
  static setBtnEabled(button: Button | undefined, enabled = false): void {
    if (!button) return;
    const { caption } = button;
    if (caption.strokeColor !== PALE) edges.set(button, caption.strokeColor);
    button.enabled = enabled;
    caption.strokeColor = enabled ? (edges.get(button) ?? PALE) : PALE;
  }

  // Lists

  /** Sets a list's layout and records. The collection uses the caller's own `source` array, not a copy. */
  static setList<T>(
    list: List<T>,
    options: ListOptions | undefined,
    source: T[] = [],
    scroller?: Scroller,
  ): Collection<T> {
    const collection = new Collection(source);
    const { type = 0, hgap, vgap, cnum: columns, rnum: rows } = options ?? {};
    const gapX = hgap ?? vgap ?? 2;
    const gapY = vgap ?? hgap ?? 2;
    const layouts: (ListLayout | undefined)[] = [
      { type: 'horizontal', gap: gapX },
      { type: 'vertical', gap: gapY },
      { type: 'tile', gapX, gapY, columns, rows },
    ];
    list.layout = layouts[type];
    list.collection = collection;
    if (scroller) {
      scroller.viewport = list;
      scroller.bounce = false;
      if (type === 0) scroller.canV = false;
      else if (layouts[type]) scroller.canH = false;
    }
    return collection;
  }

  /** Scrolls to a position: sideways if `direction` is 1, else down. */
  static setListYd(scroller: Scroller, direction = 1, position = 50, ms = 200, max = 600): void {
    const end = Math.min(position, max);
    if (direction === 1) tween(scroller).to({ scrollH: end }, ms);
    else tween(scroller).to({ scrollV: end }, ms);
  }

  static showScrollerEft(scroller: Scroller, position: number, ms = 100): void {
    tween(scroller).to({ scrollV: position }, ms, ease.quartOut);
  }

  // Numbers

  static readonly getNumberStr = getNumberStr;
  static readonly getNumberStr1 = getNumberStr1;
  static readonly getCountStr = getCountStr;
  static readonly getCountStr1 = getCountStr1;
  static readonly getCountStr3 = getCountStr3;
  static readonly getCountStr4 = getCountStr4;

  // Heroes, the lord, qualities

  /** Shows a hero's name and the frame of its quality. */
  static setHero(
    name: Label | undefined,
    frame: Picture | undefined,
    hero: { name: string; quality: number; awakenLv?: number; awaken_title?: string } | undefined,
  ): void {
    if (!hero) return;
    const { quality, awakenLv = 0, awaken_title = '' } = hero;
    const awake = awakenLv > 0;
    if (frame) frame.source = `ui_json.ui_5${quality}${awake ? '0' : ''}`;
    if (!name) return;
    const rank = Math.floor(awakenLv / 5);
    name.text = awake ? `${awaken_title}${hero.name}${rank > 0 ? `+${rank}` : ''}` : hero.name;
    name.color = Common.config.getColor(quality);
  }

  /** Shows the lord's portrait: that of the hero whose skin the player has chosen, or the default one. */
  static setHero1(picture: Picture | undefined, pictureId: number): void {
    if (picture && pictureId >= 0) picture.source = `${lordPicture(pictureId) ?? 'nanrole'}_png`;
  }

  /** Name of the lord's clip in battle. */
  static getMovieClipStr(pictureId: number): string {
    return lordPicture(pictureId) ?? 'nanzhujue';
  }

  /** Name of the lord's clip on screens where the figure stands large. */
  static getMovieClipLH(pictureId: number): string {
    return `${lordPicture(pictureId) ?? 'zhugong'}_l`;
  }

  /** Name of the clip that glows around things of a quality. Most qualities have none. */
  static getItemQualityEff(quality: number): string {
    if (quality === 3) return 'hongpizhi';
    return quality === 4 || quality === 9 ? 'jinpizhi' : '';
  }

  static showQualityEff(
    quality: number,
    host: Glowing,
    x: number,
    y: number,
    index = 0,
    animation = 'daiji',
  ): void {
    const clip = AutoUtil.getItemQualityEff(quality);
    const name = `qualityEft${quality}`;
    if (host.qualityMC && (!clip || host.qualityMC.name !== name)) {
      host.qualityMC.destroy();
      AutoUtil.remove(host.qualityMC);
      host.qualityMC = undefined;
    }
    if (!clip) return;
    if (!host.qualityMC) {
      host.qualityMC = new MovieClip(clip);
      Object.assign(host.qualityMC, { name, touchEnabled: false, touchChildren: false });
      host.qualityMC.gotoAndPlay(animation);
    }
    AutoUtil.add(host.qualityMC, host, x, y);
    if (index) host.addChildAt(host.qualityMC, index);
  }
}

/** Picture of the hero whose skin the lord wears. The two default figures, 0 and 1, have none. */
function lordPicture(pictureId: number): string | undefined {
  return pictureId > 1 ? HeroPfDefinition.instance.row(pictureId).pic : undefined;
}
