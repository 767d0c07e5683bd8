/** The files that the client reads. Sizes are points, unless a picture says otherwise by `scale`. */

export type ResourceType = 'image' | 'sheet' | 'json' | 'text' | 'binary' | 'sound' | 'font';

export interface ResourceEntry {
  name: string;
  type: ResourceType;
  /** Beside the root that the configuration was loaded with. */
  url: string;
  /** What a sheet holds, so that its frames are known before it is loaded. */
  frames?: string[];
  /** The sheet in whose name its frames are asked for: a large one may lie in several files. */
  partOf?: string;
  /** Pixels a point, 1 if absent. */
  scale?: number;
}

export interface ResourceConfig {
  groups: { name: string; keys: string[] }[];
  resources: ResourceEntry[];
}

export interface SheetFile {
  /** Beside the sheet's own file. */
  image: string;
  scale?: number;
  /** x, y, width and height in pixels. */
  frames: Record<string, [number, number, number, number]>;
  /** Edges in points that are not stretched, by frame, unless who shows the frame says otherwise. */
  slices?: Record<string, [left: number, top: number, right: number, bottom: number]>;
}

export interface FontFile {
  /** Beside the font's own file. */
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

/** Time in ms, value, and how to go on to the next key. */
export type Key = [time: number, value: number, ease?: KeyEase];
export type KeyEase = 'linear' | 'step' | 'in' | 'out' | 'inOut';

/** Where a bone or a slot's picture lies in what carries it. Angles in degrees. */
export interface Placement {
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** Offsets from the bone's rest; factors for the scales. */
export type BoneKeys = Partial<Record<keyof Placement, Key[]>>;

export interface SlotKeys {
  alpha?: Key[];
  /** null hides the slot. */
  picture?: [time: number, picture: string | null][];
}

export interface SkeletonAnimation {
  /** In ms. */
  duration: number;
  /** How often it plays when nobody says; 0 or absent: for ever. */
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
  /** A name in place of an animation means the same as that one. */
  animations: Record<string, SkeletonAnimation | string>;
}
