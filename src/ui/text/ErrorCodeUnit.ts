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
const SLOT = 33;
/** Longer messages go on in a second line. */
const WIDEST = 540;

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
    this.label.align = 'center';
    this.label.valign = 'middle';
    this.addChild(this.bg);
    this.addChild(this.label);
    this.bg.x = -40;
    this.bg.y = -12;
  }

  show(text: string, style: MessageStyle): void {
    const { bg, label } = this;
    label.size = style.size;
    label.color = style.colour || (style.red ? 0xfa6464 : 0xffcc00);
    label.stroke = style.stroke;
    label.strokeColor = style.strokeColour;
    label.html = text;
    label.width = undefined;
    const long = label.textWidth > WIDEST;
    if (long) label.width = WIDEST;
    label.height = Math.max(style.size + 5, label.textHeight);
    bg.source = style.background;
    bg.y = style.background === 'ts' ? -5 : -4.5;
    bg.width = label.width + 80;
    bg.height = long ? label.height + 10 : undefined;

    const at = style.position;
    this.x = at?.x || (Common.stageWidth - label.width) / 2;
    this.y = at ? (at.y ?? 0) : 400 + SLOT * ErrorCodeUnit.idx;
    this.alpha = 1;
    Common.stage.addChild(this);
    tween(this)
      .to({ y: this.y - 100 }, 1200, ease.quartOut)
      .wait(800)
      .to({ y: this.y - 140, alpha: 0 }, 600, ease.quartOut)
      .call(() => {
        this.detach();
        ErrorCodeUnit.idle.push(this);
      });
    ErrorCodeUnit.idx = (ErrorCodeUnit.idx + Math.ceil(label.height / SLOT)) % SLOTS;
    TimerUtil.addFun(ErrorCodeUnit.del, ErrorCodeUnit);
  }

  /** Frees a slot every second once a burst is over. */
  static del(): void {
    ErrorCodeUnit.idx--;
    if (ErrorCodeUnit.idx >= 0) return;
    ErrorCodeUnit.idx = 0;
    TimerUtil.delFun(ErrorCodeUnit.del, ErrorCodeUnit);
  }
}
