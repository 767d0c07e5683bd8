import { Common } from '../../core/Common';
import { TimerUtil } from '../../core/time/TimerUtil';
import { AutoUtil } from '../../core/util/AutoUtil';
import { Container, ease, Picture, type Point, tween } from '../../engine';

/** How a floating message looks where it differs from the usual. */
export interface MessageStyle {
  /** Both 0 and left out give yellow, or red for warnings. */
  colour: number;
  red: boolean;
  size: number;
  /** Picture behind the text; empty for none. */
  background: string;
  /** Where the message appears; in the middle of the screen if left out. */
  position?: Partial<Point>;
  stroke: number;
  strokeColour: number;
}

const SLOTS = 11;

/** A message that rises from the middle of the screen and fades. */
export class ErrorCodeUnit extends Container {
  /** The slot of the next message: a burst stacks downwards. */
  static idx = 0;
  static readonly idle: ErrorCodeUnit[] = [];

  private readonly bg = new Picture('ts');
  private readonly label = AutoUtil.getLabel(26);

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.addChild(this.bg);
    this.addChild(this.label);
    this.bg.x = -40;
    this.bg.y = -12;
  }

  show(text: string, style: MessageStyle): void {
    const { bg, label } = this;
    bg.source = style.background;
    label.size = style.size;
    label.height = style.size + 5;
    label.valign = 'middle';
    label.color = style.colour || (style.red ? 0xfa6464 : 0xffcc00);
    label.stroke = style.stroke;
    label.strokeColor = style.strokeColour;
    label.html = text;
    bg.y = style.background === 'ts' ? -5 : -4.5;
    bg.width = label.textWidth + 80;

    const at = style.position;
    this.x = at?.x || (Common.stageWidth - label.textWidth) / 2;
    this.y = at ? (at.y ?? 0) : 400 + 33 * ErrorCodeUnit.idx;
    this.alpha = 1;
    Common.stage.addChild(this);
    tween(this)
      .to({ y: this.y - 100 }, 1200, ease.quartOut)
      .wait(800)
      .to({ y: this.y - 140, alpha: 0 }, 600, ease.quartOut)
      .call(() => {
        this.parent?.removeChild(this);
        ErrorCodeUnit.idle.push(this);
      });
    ErrorCodeUnit.idx = (ErrorCodeUnit.idx + 1) % SLOTS;
    TimerUtil.addFun(ErrorCodeUnit.del, ErrorCodeUnit);
  }

  /** Frees a slot every second once a burst is over. */
  static del(): void {
    ErrorCodeUnit.idx--;
    if (ErrorCodeUnit.idx >= 0) return;
    ErrorCodeUnit.idx = 0;
    TimerUtil.delFun(ErrorCodeUnit.del);
  }
}
