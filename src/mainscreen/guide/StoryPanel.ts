import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { lineBreaks } from '../../core/text/LanguageManager';
import { coloured } from '../../core/text/lang';
import { TimerUtil } from '../../core/time/TimerUtil';
import { Component, type Parts, type TouchInput } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { MovieClip } from '../../ui/anim/MovieClip';
import { Popup } from '../../ui/popups/Popup';
import type { StoryVo } from './StoryDefinition';
import type { GuidePanel2Skin } from './skins';

/** Seconds for which a line shows if nobody taps. */
const LINE = 5;
const STRESSED = '#b9231f';
/** The most words that a line can stress. */
const WORDS = 6;

const LEFT = 1;
/**
 * Position of plate, name and speaker on either side. Plate and speaker are drawn for the right side, and mirrored on
 * the left.
 */
const SIDES = {
  left: { plate: { x: 256, scaleX: -1 }, name: { x: 75, align: 'left' }, figure: { x: 179, scaleX: -1 } },
  right: { plate: { x: 387, scaleX: 1 }, name: { x: 388, align: 'right' }, figure: { x: 439, scaleX: 1 } },
} as const;
const FOOT_MASK = { width: 640, height: 1050 };

export interface StoryPanel extends Parts<typeof GuidePanel2Skin> {}

/** Shows a dialogue line by line, with its speaker. The next line comes with a tap, or by itself after some seconds. */
export abstract class StoryPanel extends Component {
  /** The speaker. */
  pic: MovieClip | undefined;
  /** The sign that there is more to come. */
  readonly jiantou = clip('xaiyibu');
  cdCount = 0;

  constructor() {
    super();
    this.touchEnabled = false;
    if (isDacePfWidth()) this.viewgroup.y -= 140;
    this.on('tap', this.onTap, this);
  }

  /** Goes on to the next line. */
  protected abstract next(): void;

  protected onTap(_event: TouchInput): void {
    this.next();
  }

  protected say(line: StoryVo): void {
    this.pic = clipOf(this.pic, line.npc_pic);
    this.pic.mask = this.bgMask;
    this.bg.visible = this.bgMask.visible = true;
    if (line.npc_xy) this.sayInBox(line.npc_xy);
    else this.sayAtFoot(line.type === LEFT ? 'left' : 'right');

    const words = line.txt_colour.split(';');
    const stressed = Array.from({ length: WORDS }, (_, i) => stress(words[i]));
    this.content.html = this.dialog.html = lineBreaks(
      Common.language.getReplaceString(line.content, ...stressed),
    );
    this.nameLb.text = this.dialog0.text = line.npc_name;
    this.cdCount = LINE;
    TimerUtil.addFun(this.countDown, this);
  }

  private sayAtFoot(side: keyof typeof SIDES): void {
    const { viewgroup, pic, jiantou, bgMask } = this;
    const { plate, name, figure } = SIDES[side];
    viewgroup.visible = true;
    Object.assign(this.img1, plate);
    Object.assign(this.nameLb, name);
    if (pic) viewgroup.addChildAt(Object.assign(pic, { y: 719, scaleY: 1, ...figure }), 0);
    AutoUtil.add(jiantou, viewgroup, 579, 1020);
    Object.assign(bgMask, FOOT_MASK);
  }

  private sayInBox(place: string): void {
    const { npc, pic, jiantou, img, bgMask } = this;
    const [x, y] = pair(place);
    npc.visible = true;
    Object.assign(img, { x, y });
    if (pic) npc.addChildAt(Object.assign(pic, { x: x + 330, y: y + 100, scaleX: 0.9, scaleY: 0.9 }), 0);
    Object.assign(this.img0, { x: x + 511, y: y + 11 });
    Object.assign(this.dialog0, { x: x + 340, y: y + 20 });
    Object.assign(this.dialog, { x: x + 43, y: y + 81 });
    AutoUtil.add(jiantou, npc, x + 461, y + 145);
    Object.assign(bgMask, { width: img.width + x - 11, height: img.height + y - 20 });
  }

  /** Removes the speaker and the text. */
  protected hush(): void {
    const { bg, npc, viewgroup, bgMask } = this;
    for (const part of [bg, npc, viewgroup, bgMask]) part.visible = false;
    AutoUtil.remove(this.pic);
    AutoUtil.remove(this.jiantou);
    TimerUtil.delFun(this.countDown, this);
  }

  /**
   * Whether a popup lies above, such as the rewards of the last step, or the next screen is still loading. The
   * tutorial waits until the player has closed the popup and the screen has come.
   */
  protected get isCovered(): boolean {
    const { children, touchChildren } = Common.stage;
    const above = children.slice(children.indexOf(this));
    return !touchChildren || above.some((part) => part instanceof Popup && part.isOpen);
  }

  private countDown(): void {
    if (this.isCovered) return;
    this.cdCount--;
    if (this.cdCount < 0) this.next();
  }
}

const stress = (word: string | undefined) => (word ? coloured(STRESSED, word) : '');

/** Reads two numbers from a text of the tables: "320;568". */
export function pair(text: string): [number, number] {
  const [a = 0, b = 0] = text.split(';').map(Number);
  return [a, b];
}

/** A clip that lets taps through. */
function clip(name: string): MovieClip {
  return Object.assign(new MovieClip(name), { touchEnabled: false });
}

/** Returns the known clip if it has this name, and otherwise a new one. */
export function clipOf(known: MovieClip | undefined, name: string): MovieClip {
  if (known?.res === name) return known;
  known?.destroy();
  return clip(name);
}
