import { Common } from '../../src/core/Common';
import { AutoUtil } from '../../src/core/util/AutoUtil';
import type { DisplayObject } from '../../src/engine';
import type { ListRenderer } from '../../src/ui/cells/ListRenderer';

const LEFT = 20;
const RIGHT = 630;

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
