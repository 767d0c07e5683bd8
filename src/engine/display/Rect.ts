import { Texture } from 'pixi.js';
import { DisplayObject } from './DisplayObject';
import { PictureView } from './PictureView';

/** A plain coloured rectangle as large as its width and height. With opacity 0 it still catches touches. */
export class Rect extends DisplayObject<PictureView> {
  constructor(width = 0, height = 0, color = 0xffffff) {
    super(new PictureView());
    this.view.show(Texture.WHITE);
    this.ownWidth = width;
    this.ownHeight = height;
    this.resized();
    this.color = color;
  }

  get color(): number {
    return this.view.tint;
  }
  set color(value: number) {
    this.view.tint = value;
  }

  protected override resized(): void {
    this.view.stretch(this.ownWidth ?? 0, this.ownHeight ?? 0);
    super.resized();
  }
}
