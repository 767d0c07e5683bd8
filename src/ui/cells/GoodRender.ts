import type { Parts, Skin } from '../../engine';
import { ListRenderer } from './ListRenderer';
import { GoodRender1Skin, GoodRenderSkin } from './skins';

// biome-ignore lint/correctness/noUnusedVariables: the same as the class's
export interface GoodRender<T = unknown> extends Parts<typeof GoodRenderSkin> {}

/** The layout of a thing with its name below. Its marks are hidden until a subclass shows them. */
export class GoodRender<T = unknown> extends ListRenderer<T> {
  static override readonly skin: Skin = GoodRenderSkin;
}

// biome-ignore lint/correctness/noUnusedVariables: the same as the class's
export interface GoodRender1<T = unknown> extends Parts<typeof GoodRender1Skin> {}

/** The layout of a thing in the backpack, without a name. Its marks are hidden until a subclass shows them. */
export class GoodRender1<T = unknown> extends ListRenderer<T> {
  static override readonly skin: Skin = GoodRender1Skin;
}
