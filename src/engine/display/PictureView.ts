import { extensions, NineSliceSpritePipe, Sprite, Texture } from 'pixi.js';
import type { MaskView } from './mask';

/** Widths and heights of the edges that keep their size when a picture is stretched. */
export type Slice = readonly [left: number, top: number, right: number, bottom: number];

/** Draws a texture at any size, independent of its scale, whole or cut into nine. */
export class PictureView extends Sprite implements MaskView {
  declare renderPipeId: string;
  private readonly drawn = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  /** Key of the picture that still has to be fetched before anything shows. */
  awaited = '';
  private shown: Texture | undefined;
  private stretchedWidth: number | undefined;
  private stretchedHeight: number | undefined;
  private edges: Slice | undefined;

  show(texture: Texture | undefined): void {
    this.shown = texture;
    this.texture = texture ?? Texture.EMPTY;
    this.cut();
  }

  /** Sets the drawn size. An undefined side is as long as the texture's. */
  stretch(width: number | undefined, height: number | undefined): void {
    this.stretchedWidth = width;
    this.stretchedHeight = height;
    this.redraw();
  }

  get slice(): Slice | undefined {
    return this.edges;
  }
  set slice(value: Slice | undefined) {
    this.edges = value;
    this.cut();
    this.redraw();
  }

  /** Chooses whether to draw the texture whole or cut into nine: by `slice`, or else by the texture's own borders. */
  private cut(): void {
    const pipe = this.edges || this.texture.defaultBorders ? 'nineSliceSprite' : 'sprite';
    if (pipe === this.renderPipeId) return;
    // What the renderer keeps for one way of drawing does not fit the other.
    this.unload();
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
    this.renderPipeId = pipe;
  }

  get maskTexture(): Texture | undefined {
    // A plain rectangle has no transparent parts: its outline is the whole mask.
    return this.shown === Texture.WHITE ? undefined : this.shown;
  }

  /** Tells the renderer of a change, unless the view is only a mask. Masks of bars change their width all the time. */
  redraw(): void {
    if (this.renderable) this.onViewUpdate();
  }

  override get width(): number {
    return Math.max(0, this.stretchedWidth ?? this.shown?.width ?? 0);
  }
  override set width(value: number) {
    this.stretch(value, this.stretchedHeight);
  }

  override get height(): number {
    return Math.max(0, this.stretchedHeight ?? this.shown?.height ?? 0);
  }
  override set height(value: number) {
    this.stretch(this.stretchedWidth, value);
  }

  override get visualBounds() {
    this.drawn.maxX = this.width;
    this.drawn.maxY = this.height;
    return this.drawn;
  }

  protected override updateBounds(): void {
    this._bounds.set(0, 0, this.width, this.height);
  }

  // The sizes that the renderer reads from a picture cut into nine.

  get leftWidth(): number {
    return this.edges?.[0] ?? this.texture.defaultBorders?.left ?? 0;
  }
  get topHeight(): number {
    return this.edges?.[1] ?? this.texture.defaultBorders?.top ?? 0;
  }
  get rightWidth(): number {
    return this.edges?.[2] ?? this.texture.defaultBorders?.right ?? 0;
  }
  get bottomHeight(): number {
    return this.edges?.[3] ?? this.texture.defaultBorders?.bottom ?? 0;
  }
  get originalWidth(): number {
    return this.texture.width;
  }
  get originalHeight(): number {
    return this.texture.height;
  }
}

// Without this line the build would leave out the code that draws pictures cut into nine.
extensions.add(NineSliceSpritePipe);
