import { Common } from '../../core/Common';
import { Component, Group, Label, type Part, Picture, part, stopTweens, tween } from '../../engine';
import { tint } from '../kit';
import { UIComponent } from '../managers/UIComponent';

type Side = 'left' | 'right';

const FADE = 300;
const STAY = 4000;
/** Width at which a line breaks. */
const WIDEST = 200;
const EDGE = 14;
/** The frame is at least this wide, to have room for its tail. */
const NARROWEST = 82;
const TAIL = 18;
/** Distance of the tail's tip from the side of the frame. */
const TIP = 14;

/** A speech bubble for a skin. */
export const speechBubble = (options: Partial<Pick<SpeechBubble, 'x' | 'y'>>): Part<SpeechBubble> =>
  part(SpeechBubble, options);

/**
 * Shows what somebody says, for a while. Place it at the speaker's mouth. It is visible only while they talk. In a
 * cell it also covers the neighbouring cells.
 */
export class SpeechBubble extends Group {
  /** The side of the speaker on which the text is. */
  side: Side = 'right';
  private readonly frame = this.addChild(new Picture('ui_json.bubble'));
  private readonly line = this.addChild(new Label());

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.visible = false;
    Object.assign(this.line, { size: 18, color: tint.ink, lineSpacing: 4 });
  }

  /**
   * Shows a text for `ms`, or until `hush` if that is `Infinity`. Without a `side` it takes the one with more room on
   * the screen.
   */
  say(text: string, ms = STAY, side?: Side): void {
    const { line } = this;
    line.width = undefined;
    line.text = text;
    if (line.textWidth > WIDEST) line.width = WIDEST;
    this.turn(side ?? (this.toStage().x > Common.stageWidth / 2 ? 'left' : 'right'));
    const { parent: speaker } = this;
    if (speaker instanceof Component && !(speaker instanceof UIComponent)) speaker.parent?.showAbove(this);
    stopTweens(this);
    Object.assign(this, { visible: true, alpha: 0 });
    const fade = tween<SpeechBubble>(this).to({ alpha: 1 }, FADE);
    if (ms < Number.POSITIVE_INFINITY) fade.wait(ms).to({ alpha: 0 }, FADE).set({ visible: false });
  }

  /** Call it while the speaker walks. Near the edge of the screen the bubble turns to the side that has room. */
  keepInView(): void {
    if (!this.visible) return;
    const { x } = this.toStage();
    const [room, other] = this.side === 'left' ? [x, Common.stageWidth - x] : [Common.stageWidth - x, x];
    if (room < this.frame.width && other > this.frame.width)
      this.turn(this.side === 'left' ? 'right' : 'left');
  }

  private turn(side: Side): void {
    const { line, frame } = this;
    this.side = side;
    const width = Math.max(NARROWEST, line.textWidth + 2 * EDGE);
    const height = line.textHeight + 2 * EDGE + TAIL;
    const left = side === 'right' ? -TIP : TIP - width;
    line.x = left + (width - Math.min(line.textWidth, WIDEST)) / 2;
    line.y = EDGE - height;
    frame.width = width;
    frame.height = height;
    frame.y = -height;
    // The picture has its tail on the left.
    frame.x = side === 'right' ? left : left + width;
    frame.scaleX = side === 'right' ? 1 : -1;
  }

  hush(): void {
    stopTweens(this);
    this.visible = false;
  }
}
