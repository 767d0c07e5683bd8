/** The files that the client reads. A pixel is a point, unless `scale` says otherwise. */

export type ResourceType = 'image' | 'sheet' | 'json' | 'text' | 'binary' | 'sound' | 'font';

export interface ResourceEntry {
  name: string;
  type: ResourceType;
  /** Relative to the root that the configuration was loaded with. */
  url: string;
  /** The names of a sheet's frames, so that they are known before it is loaded. */
  frames?: string[];
  /** The large sheet that this one is a part of. Its frames are asked for by the name of that sheet. */
  partOf?: string;
  /** Pixels a point, 1 if absent. */
  scale?: number;
}

export interface ResourceConfig {
  groups: { name: string; keys: string[] }[];
  resources: ResourceEntry[];
}

export interface SheetFile {
  /** Relative to the sheet's own file. */
  image: string;
  scale?: number;
  /** x, y, width and height in pixels. */
  frames: Record<string, [number, number, number, number]>;
  /** Edges that are not stretched, in points, by frame. A `slice` set on the picture replaces them. */
  slices?: Record<string, [left: number, top: number, right: number, bottom: number]>;
}

export interface FontFile {
  /** Relative to the font's own file. */
  image: string;
  scale?: number;
  /** In pixels, like the glyphs. */
  lineHeight: number;
  /** By character: x, y, width, height, offsetX, offsetY, advance. */
  glyphs: Record<string, number[]>;
}

/** A frame clip "name_json" with the picture "name_png". */
export interface FrameClipFile {
  /** Frames a second. */
  frameRate: number;
  scale?: number;
  /** x, y, width, height, offsetX, offsetY in pixels. */
  frames: number[][];
}

/** Time in ms, value, and the curve to the next key. */
export type Key = [time: number, value: number, ease?: KeyEase];
export type KeyEase = 'linear' | 'step' | 'in' | 'out' | 'inOut';

/** Where a bone lies on its parent, or a slot's picture on its bone. Angles in degrees. */
export interface Placement {
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** What is added to the bone's rest; the scales are multiplied. */
export type BoneKeys = Partial<Record<keyof Placement, Key[]>>;

export interface SlotKeys {
  alpha?: Key[];
  /** null hides the slot. */
  picture?: [time: number, picture: string | null][];
}

export interface SkeletonAnimation {
  /** How long the animation takes, in ms. */
  duration: number;
  /** How often it plays when `play` gives no number; 0 or absent: for ever. */
  loops?: number;
  bones?: Record<string, BoneKeys>;
  slots?: Record<string, SlotKeys>;
}

/** A skeletal clip "name_ske_json", with "name_tex_json" (a sheet without `image`) and "name_tex_png". */
export interface SkeletonFile {
  /** Parents come before their children. */
  bones: ({ name: string; parent?: string } & Placement)[];
  /** In drawing order. The picture's centre lies at x, y of the bone. */
  slots: ({ name: string; bone: string; picture?: string; alpha?: number } & Placement)[];
  /** A name in place of an animation stands for the animation of that name. */
  animations: Record<string, SkeletonAnimation | string>;
}
