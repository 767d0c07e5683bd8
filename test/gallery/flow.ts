import { Common } from '../../src/core/Common';
import { Button, type DisplayObject, Group, Rect, stopTweens, type Tween, tween } from '../../src/engine';
import { AutoUtil } from '../../src/ui/AutoUtil';
import type { ListRenderer } from '../../src/ui/cells/ListRenderer';

const LEFT = 20;
const RIGHT = 630;
const CAPTION = 24;

/** A calm background for controls. */
export const LACQUER = 0x2b1a14;

/** Places objects in lines, from the top of the screen down. */
export class Flow {
  private x = LEFT;
  private y = 16;
  private height = 0;

  /** `ground` is a colour for the whole screen, for objects that show best on a plain one. */
  constructor(ground?: number) {
    if (ground !== undefined) Common.uiLayer.addChild(new Rect(640, 1136, ground));
  }

  heading(text: string): void {
    this.line(24);
    const title = AutoUtil.getLabel(18, 0xffdf8e);
    title.text = text;
    this.add(title);
    this.line(4);
  }

  add<T extends DisplayObject>(object: T, gap = 12): T {
    if (this.x + object.width > RIGHT) this.line(12);
    object.x = this.x;
    object.y = this.y;
    this.x += object.width + gap;
    this.height = Math.max(this.height, object.height);
    return Common.uiLayer.addChild(object);
  }

  /** Adds an object with its name below. The object can lie anywhere in a place of the given size. */
  named<T extends DisplayObject>(text: string, object: T, width = object.width, height = object.height): T {
    const place = this.place(object, width, height + CAPTION);
    const caption = AutoUtil.getLabel(15, 0xfff1d0);
    Object.assign(caption, { text, y: height + 5, touchEnabled: false });
    caption.anchor = { centerX: 0 };
    place.addChild(caption);
    return object;
  }

  /** Keeps room for an object that has no size of its own, or that moves. */
  place(object: DisplayObject, width: number, height: number): Group {
    const place = Object.assign(new Group(), { width, height, touchThrough: true });
    place.addChild(object);
    return this.add(place);
  }

  cells<T>(type: new () => ListRenderer<T>, records: readonly T[], gap = 12): void {
    for (const record of records) {
      const cell = new type();
      cell.data = record;
      this.add(cell, gap);
    }
  }

  /** Adds a button for each action, with its name. */
  buttons(actions: Record<string, () => void>): void {
    for (const [name, action] of Object.entries(actions)) {
      const button = new Button();
      Object.assign(button, { icon: 'btn_json.bronze', width: 140, height: 56, label: name });
      button.on('tap', () => action());
      this.add(button);
    }
  }

  line(below = 12): void {
    if (this.height > 0) this.y += this.height + below;
    this.x = LEFT;
    this.height = 0;
  }
}

/** A tween that repeats for as long as its object can be seen. */
export function endless<T extends DisplayObject>(object: T): Tween<T> {
  object.on('removed', () => stopTweens(object));
  return tween(object).loop();
}
