import type { Texture } from 'pixi.js';
import type { BoneKeys, Key, Placement, SkeletonAnimation, SkeletonFile } from '../resources/formats';
import { resources } from '../resources/resources';
import { type Frames, Sheet } from '../resources/Sheet';
import { type Ease, ease } from '../time/ease';

/** The numbers of a bone in a pose, in this order. */
const PARTS = ['x', 'y', 'rotation', 'scaleX', 'scaleY'] as const;
const PART_COUNT = PARTS.length;
const REST: Required<Placement> = { x: 0, y: 0, rotation: 0, scaleX: 1, scaleY: 1 };

const CURVES: Record<string, Ease> = {
  linear: ease.linear,
  step: () => 0,
  in: ease.quadIn,
  out: ease.quadOut,
  inOut: ease.quadInOut,
};

/** Shortest length of an animation, in ms. A loop must always take time. */
const SHORTEST = 16;

/** One number that changes over time. */
class Track {
  private readonly times: number[];
  private readonly values: number[];
  private readonly curves: Ease[];

  constructor(keys: readonly Key[]) {
    this.times = keys.map((key) => key[0]);
    this.values = keys.map((key) => key[1]);
    this.curves = keys.map((key) => CURVES[key[2] ?? 'linear'] ?? ease.linear);
  }

  /** The number at a time. Before the first key and after the last one it stands still. */
  at(time: number): number {
    const { times, values } = this;
    const last = times.length - 1;
    let i = 0;
    while (i < last && times[i + 1]! <= time) i++;
    const start = values[i]!;
    if (i === last || time <= times[i]!) return start;
    const share = (time - times[i]!) / (times[i + 1]! - times[i]!);
    return start + (values[i + 1]! - start) * this.curves[i]!(share);
  }
}

interface BoneTrack {
  track: Track;
  /** Where the number lies in the pose. */
  index: number;
  factor: boolean;
}

interface PictureKey {
  time: number;
  texture: Texture | undefined;
}

export interface Motion {
  duration: number;
  /** How often it plays when `play` gives no number; 0: for ever. */
  loops: number;
  bones: BoneTrack[];
  /** One for each slot, as in `pictures`. */
  alphas: (Track | undefined)[];
  pictures: (PictureKey[] | undefined)[];
}

interface Slot {
  bone: number;
  texture: Texture | undefined;
  alpha: number;
  /** Where the picture lies on its bone: a, b, c, d, x, y. */
  matrix: Float64Array;
}

const known = new Map<string, Skeleton>();

/** What all skeletal clips of one name share: bones, slots and animations. */
export class Skeleton {
  readonly parents: readonly number[];
  readonly slots: readonly Slot[];
  readonly motions = new Map<string, Motion>();
  /** Working memory, overwritten for each clip: the `PARTS` of each bone, and its matrix in the clip. */
  readonly pose: Float64Array;
  readonly world: Float64Array;
  private readonly rest: Float64Array;

  /** The skeleton of that name. Undefined until its three files are loaded. */
  static of(name: string): Skeleton | undefined {
    const made = known.get(name);
    if (made) return made;
    const file = resources.get<SkeletonFile>(`${name}_ske_json`);
    const atlas = resources.get<Frames>(`${name}_tex_json`);
    const picture = resources.texture(`${name}_tex_png`);
    if (!file || !atlas || !picture) return undefined;
    const skeleton = new Skeleton(file, new Sheet(atlas, picture.source));
    known.set(name, skeleton);
    return skeleton;
  }

  constructor(file: SkeletonFile, sheet: Sheet) {
    const boneNames = file.bones.map((bone) => bone.name);
    const slotNames = file.slots.map((slot) => slot.name);
    this.parents = file.bones.map((bone) => (bone.parent ? boneNames.indexOf(bone.parent) : -1));
    this.rest = new Float64Array(file.bones.flatMap((bone) => PARTS.map((part) => bone[part] ?? REST[part])));
    this.pose = new Float64Array(this.rest);
    this.world = new Float64Array(6 * boneNames.length);
    this.slots = file.slots.map((slot) => ({
      bone: Math.max(0, boneNames.indexOf(slot.bone)),
      texture: slot.picture ? sheet.frame(slot.picture) : undefined,
      alpha: slot.alpha ?? 1,
      matrix: matrixOf(slot),
    }));
    const animations = Object.entries(file.animations);
    for (const [name, animation] of animations) {
      if (typeof animation !== 'string')
        this.motions.set(name, motionOf(animation, boneNames, slotNames, sheet));
    }
    for (const [name, other] of animations) {
      const same = typeof other === 'string' && this.motions.get(other);
      if (same) this.motions.set(name, same);
    }
  }

  /** Puts the bones where the animation has them at a time. Without an animation they are at rest. */
  bend(motion: Motion | undefined, time: number): void {
    const { pose, world, parents } = this;
    pose.set(this.rest);
    if (motion) {
      for (const { track, index, factor } of motion.bones) {
        if (factor) pose[index]! *= track.at(time);
        else pose[index]! += track.at(time);
      }
    }
    for (let bone = 0; bone < parents.length; bone++) {
      const p = bone * PART_COUNT;
      const x = pose[p]!;
      const y = pose[p + 1]!;
      const angle = (pose[p + 2]! * Math.PI) / 180;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const to = bone * 6;
      const parent = parents[bone]!;
      place(world, to, cos * pose[p + 3]!, sin * pose[p + 3]!, -sin * pose[p + 4]!, cos * pose[p + 4]!, x, y);
      if (parent >= 0) multiply(world, parent * 6, world, to, world, to);
    }
  }
}

function place(
  m: Float64Array,
  at: number,
  a: number,
  b: number,
  c: number,
  d: number,
  x: number,
  y: number,
): void {
  m[at] = a;
  m[at + 1] = b;
  m[at + 2] = c;
  m[at + 3] = d;
  m[at + 4] = x;
  m[at + 5] = y;
}

/** Multiplies two matrices. The result is where `inner` lies as seen from outside `outer`. */
export function multiply(
  outer: Float64Array,
  o: number,
  inner: Float64Array,
  i: number,
  result: Float64Array,
  at: number,
): void {
  const a = outer[o]!;
  const b = outer[o + 1]!;
  const c = outer[o + 2]!;
  const d = outer[o + 3]!;
  const ia = inner[i]!;
  const ib = inner[i + 1]!;
  const ic = inner[i + 2]!;
  const id = inner[i + 3]!;
  const x = inner[i + 4]!;
  const y = inner[i + 5]!;
  const px = a * x + c * y + outer[o + 4]!;
  const py = b * x + d * y + outer[o + 5]!;
  place(result, at, a * ia + c * ib, b * ia + d * ib, a * ic + c * id, b * ic + d * id, px, py);
}

function matrixOf(placement: Placement): Float64Array {
  const { x, y, rotation, scaleX, scaleY } = { ...REST, ...placement };
  const angle = (rotation * Math.PI) / 180;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  return new Float64Array([cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y]);
}

function motionOf(
  animation: SkeletonAnimation,
  boneNames: string[],
  slotNames: string[],
  sheet: Sheet,
): Motion {
  const slotKeys = slotNames.map((name) => animation.slots?.[name]);
  return {
    duration: Math.max(SHORTEST, animation.duration || 0),
    loops: animation.loops ?? 0,
    bones: Object.entries(animation.bones ?? {}).flatMap(([name, keys]) =>
      boneTracks(boneNames.indexOf(name), keys),
    ),
    alphas: slotKeys.map((keys) => (keys?.alpha?.length ? new Track(keys.alpha) : undefined)),
    pictures: slotKeys.map((keys) =>
      keys?.picture?.map(([time, name]) => ({ time, texture: name ? sheet.frame(name) : undefined })),
    ),
  };
}

function boneTracks(bone: number, keys: BoneKeys): BoneTrack[] {
  return PARTS.flatMap((part, i) => {
    const own = keys[part];
    if (bone < 0 || !own?.length) return [];
    return { track: new Track(own), index: bone * PART_COUNT + i, factor: part.startsWith('scale') };
  });
}
