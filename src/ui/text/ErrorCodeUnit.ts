import { Common } from '../../core/Common';
import { TimerUtil } from '../../core/time/TimerUtil';
import { Container, ease, Picture, type Point, tween } from '../../engine';
import { AutoUtil } from '../AutoUtil';

/** How a floating message looks. */
export interface MessageStyle {
  /** If it is 0, the text is yellow, or red with `red`. */
  colour: number;
  red: boolean;
  size: number;
  /** Picture behind the text, or an empty string for none. */
  background: string;
  /** Where the message appears. Without it that is the middle of the screen. */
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
  /** The slot for the next message. Several messages in a row stack downwards. */
  static idx = 0;
  static readonly idle: ErrorCodeUnit[] = [];

  /** The slots that the message occupies while it can be read. It frees them when it begins to fade. */
  private from = 0;
  private to = 0;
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
    const rows = Math.ceil(label.height / SLOT);
    const slot = at ? ErrorCodeUnit.idx : ErrorCodeUnit.freeSlot(rows);
    this.from = slot;
    this.to = at ? slot : slot + rows;
    this.x = at?.x || (Common.stageWidth - label.width) / 2;
    this.y = at ? (at.y ?? 0) : 400 + SLOT * slot;
    this.alpha = 1;
    Common.stage.addChild(this);
    tween(this)
      .to({ y: this.y - 100 }, 1200, ease.quartOut)
      .wait(800)
      .call(() => {
        this.to = this.from;
      })
      .to({ y: this.y - 140, alpha: 0 }, 600, ease.quartOut)
      .call(() => {
        this.detach();
        ErrorCodeUnit.idle.push(this);
      });
    ErrorCodeUnit.idx = (slot + rows) % SLOTS;
    TimerUtil.addFun(ErrorCodeUnit.del, ErrorCodeUnit);
  }

  /** Runs every second after a message, and counts `idx` down to 0. */
  static del(): void {
    ErrorCodeUnit.idx--;
    if (ErrorCodeUnit.idx >= 0) return;
    ErrorCodeUnit.idx = 0;
    TimerUtil.delFun(ErrorCodeUnit.del, ErrorCodeUnit);
  }

  /**
   * The first slot where no other message is still being read. If all are taken, the messages begin again at the top.
   */
  private static freeSlot(rows: number): number {
    const others = Common.stage.children.filter((part) => part instanceof ErrorCodeUnit);
    for (let slot = 0; slot + rows <= SLOTS; slot++)
      if (others.every(({ from, to }) => to <= slot || from >= slot + rows)) return slot;
    return ErrorCodeUnit.idx;
  }
}
