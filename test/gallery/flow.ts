import { Common } from '../../src/core/Common';
import { AutoUtil } from '../../src/core/util/AutoUtil';
import { type DisplayObject, Group, stopTweens, type Tween, tween } from '../../src/engine';
import type { ListRenderer } from '../../src/ui/cells/ListRenderer';

const LEFT = 20;
const RIGHT = 630;
const CAPTION = 24;

/** Puts things into lines, from the top of the screen on. */
export class Flow {
  private x = LEFT;
  private y = 16;
  private height = 0;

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

  /** Adds an object with its name below. It may lie anywhere on a place of that size. */
  named<T extends DisplayObject>(text: string, object: T, width = object.width, height = object.height): T {
    const place = Object.assign(new Group(), { width, height: height + CAPTION, touchThrough: true });
    const caption = AutoUtil.getLabel(15, 0xfff1d0, width, 'center');
    Object.assign(caption, { text, y: height + 5, touchEnabled: false });
    place.addChild(object);
    place.addChild(caption);
    this.add(place);
    return object;
  }

  cells<T>(type: new () => ListRenderer<T>, records: readonly T[], gap = 12): void {
    for (const record of records) {
      const cell = new type();
      cell.data = record;
      this.add(cell, gap);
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
