/*
 * Builds keyframe animations for people, riders and animals as plain data, without drawing or
 * playing anything. Tracks go through `motion`, which accepts bare numbers as well as timed keys
 * and gives back timed keys. `personMotions` makes the set of a person; `fromStance` can then
 * rewrite its blows for other arms, and `onHorseback` can take away the leg tracks and add those
 * of a mount. These steps build new objects instead of writing to the ones they get, because idle
 * animations and key arrays are shared between entries. Distances are multiplied by `unit`, while
 * rotations and scales are not.
 */
import type { BoneKeys, Key, SkeletonAnimation, SlotKeys } from '../../../src/engine/resources/formats';

/** Animations by name. */
export type Motions = Record<string, SkeletonAnimation>;

/**
 * Bare values have no times until a duration is known, so one list can serve animations of
 * different lengths.
 */
type Values = readonly number[];

/** Spreads keys evenly over a time. The motion between them starts and ends softly. */
function spread(duration: number, values: Values): Key[] {
  // The first value falls at 0 and the last at the full duration. Three values over 2600 ms land
  // at 0, 1300 and 2600; four over 640 ms land at 0, 213, 427 and 640 after rounding. The divisor
  // is at least 1, so a single value gives one key at 0 instead of dividing 0 by 0. An empty list
  // gives no keys.
  return values.map((value, i) => [
    Math.round((duration * i) / Math.max(1, values.length - 1)),
    value,
    'inOut',
  ]);
}

/** Keys at the given times, in ms. */
export const keyed = (...keys: Key[]): Key[] => keys;

/**
 * One bone may use bare values for one part and timed keys for another, but a single list must not
 * mix them.
 */
type Track = Partial<Record<keyof BoneKeys, Values | Key[]>>;

/**
 * Only the first entry is looked at: a key is itself an array, a bare value is a number. An empty
 * list counts as bare values and spreads to an empty list.
 */
const isKeys = (track: Values | Key[]): track is Key[] => Array.isArray(track[0]);

/** Makes an animation from the tracks of each bone. Plain numbers are spread evenly over its length. */
export function motion(
  duration: number,
  bones: Record<string, Track>,
  slots: Record<string, { alpha?: Values | Key[]; picture?: SlotKeys['picture'] }> = {},
  loops = 0,
): SkeletonAnimation {
  // Timed keys pass through as the same array, not as a copy, and are not compared with the
  // duration. They may stop early, as the rotations of `fall` do at 420 of 800 ms.
  const keys = (track: Values | Key[]) => (isKeys(track) ? track : spread(duration, track));
  // Optional fields are added only when they are set. With `loops` at 0 the spread adds nothing,
  // so the result has no `loops` field rather than a zero. A slot likewise gets `alpha` or
  // `picture` only if it was given, and a picture track is passed on untouched.
  return {
    duration,
    ...(loops && { loops }),
    bones: Object.fromEntries(
      Object.entries(bones).map(([bone, tracks]) => [
        bone,
        Object.fromEntries(Object.entries(tracks).map(([part, track]) => [part, keys(track)])),
      ]),
    ),
    slots: Object.fromEntries(
      Object.entries(slots).map(([slot, { alpha, picture }]) => [
        slot,
        { ...(alpha && { alpha: keys(alpha) }), ...(picture && { picture }) },
      ]),
    ),
  };
}

/** Speeds an animation up, so that it takes only this share of its time. */
export function hurried(animation: SkeletonAnimation, share: number): SkeletonAnimation {
  // A string has no keys to move, so it comes back unchanged.
  if (typeof animation === 'string') return animation;
  // Goes through bones or slots, then through their tracks, and multiplies the time at the front
  // of each key. Value and easing follow unchanged in `rest`. With a share of 0.5, [1900, 1,
  // 'step'] becomes [950, 1, 'step']. New arrays are built, which matters because animations may
  // share theirs. Missing bones or slots come out as an empty object.
  const sooner = (tracks: object | undefined) =>
    Object.fromEntries(
      Object.entries(tracks ?? {}).map(([part, ofPart]) => [
        part,
        Object.fromEntries(
          Object.entries(ofPart as Record<string, Key[]>).map(([track, keys]) => [
            track,
            keys.map(([time, ...rest]) => [Math.round(time * share), ...rest]),
          ]),
        ),
      ]),
    );
  // The remaining fields, such as `loops`, are carried over by the spread.
  return {
    ...animation,
    duration: animation.duration * share,
    bones: sooner(animation.bones),
    slots: sooner(animation.slots),
  };
}

/** The animations of a person. `unit` is the length of one unit of the figure in points. */
export function personMotions(unit: number, calm: number): Motions {
  // Turns figure units into points: with a unit of 2, u(0, -24) gives [0, -48]. Timed keys need
  // the factor written out at each value instead.
  const u = (...values: number[]) => values.map((value) => value * unit);
  // The lid shows for 120 ms, from 1900 to 2020. The 'step' easing makes it switch rather than
  // fade.
  const blink = { blink: { alpha: keyed([0, 0, 'step'], [1900, 1, 'step'], [2020, 0, 'step']) } };
  /** Opens the mouth between two times. */
  const shout = (from: number, to: number) => ({
    alpha: keyed([0, 0, 'step'], [from, 1, 'step'], [to, 0, 'step']),
  });
  // Every track ends on the value it began with, so a repeat does not jump. Head, hair and cape
  // have timed keys because their turning points are not evenly spaced, which keeps them from
  // swaying in unison. `calm` scales only the turning of the torso.
  const idle = motion(
    2600,
    {
      torso: { rotation: [0, 1.4 * calm, 0], scaleY: [1, 1.018, 1] },
      head: { rotation: keyed([0, 0, 'inOut'], [1100, -2, 'inOut'], [2600, 0]), y: u(0, -1.2, 0) },
      hair: { rotation: keyed([0, 0, 'inOut'], [900, 2.4, 'inOut'], [1900, -1, 'inOut'], [2600, 0]) },
      cape: { rotation: keyed([0, 0, 'inOut'], [800, 3.4, 'inOut'], [1800, -1.6, 'inOut'], [2600, 0]) },
      farArm: { rotation: [0, 3, 0] },
      nearArm: { rotation: [0, -4, 0] },
      nearHand: { rotation: [0, -3, 0] },
      body: { y: u(0, 1.4, 0) },
    },
    blink,
  );
  // Shared by `siwang` and `daodi`. The turns and the drop end at 420 ms, but `x` is a bare list
  // and so slides on over the whole 800 ms.
  const fall = {
    root: {
      rotation: keyed([0, 0, 'in'], [420, -84]),
      x: u(0, -24),
      y: keyed([0, 0], [160, -10 * unit, 'in'], [420, -8 * unit]),
    },
    head: { rotation: keyed([0, 0], [420, -14]) },
    farArm: { rotation: keyed([0, 0], [420, -70]) },
    nearArm: { rotation: keyed([0, 0], [420, 50]) },
  };
  // The three idle names hold the same object, so changing one in place would change all of them.
  // In `paobu` five values fall at 0, 130, 260, 390 and 520 ms, so the body rises twice per stride
  // while each thigh swings once. The far shin repeats the keys of the near one half a stride, 260
  // ms, later; keep the two in step when changing either.
  return {
    daiji: idle,
    daiji1: idle,
    daiji2: idle,
    paobu: motion(520, {
      body: { y: u(0, -7, 0, -7, 0), rotation: [7, 7] },
      head: { rotation: [-4, -7, -4, -7, -4] },
      nearThigh: { rotation: [-42, 34, -42] },
      nearShin: {
        rotation: keyed(
          [0, 12, 'inOut'],
          [130, 14, 'inOut'],
          [260, 40, 'inOut'],
          [390, 62, 'inOut'],
          [520, 12],
        ),
      },
      farThigh: { rotation: [36, -40, 36] },
      farShin: {
        rotation: keyed(
          [0, 40, 'inOut'],
          [130, 62, 'inOut'],
          [260, 12, 'inOut'],
          [390, 14, 'inOut'],
          [520, 40],
        ),
      },
      nearArm: { rotation: [30, -44, 30] },
      nearHand: { rotation: [-36, -50, -36] },
      farArm: { rotation: [-14, 12, -14] },
      cape: { rotation: [26, 36, 26, 36, 26] },
      hair: { rotation: [10, 16, 10, 16, 10] },
    }),
    gongji: motion(
      640,
      {
        root: {
          x: keyed(
            [0, 0, 'inOut'],
            [220, -10 * unit, 'in'],
            [320, 30 * unit, 'out'],
            [440, 30 * unit, 'inOut'],
            [640, 0],
          ),
        },
        torso: {
          rotation: keyed([0, 0, 'inOut'], [220, -16, 'in'], [320, 18], [440, 18, 'inOut'], [640, 0]),
        },
        farArm: {
          rotation: keyed([0, 0, 'inOut'], [220, -104, 'in'], [330, 34], [440, 28, 'inOut'], [640, 0]),
        },
        farHand: {
          rotation: keyed([0, 0, 'inOut'], [220, -30, 'in'], [330, 26], [440, 22, 'inOut'], [640, 0]),
        },
        weapon: {
          rotation: keyed([0, 0, 'inOut'], [220, 46, 'in'], [330, 34], [440, 44, 'inOut'], [640, 0]),
        },
        nearArm: { rotation: keyed([0, 0, 'inOut'], [220, -30, 'in'], [330, 40], [640, 0]) },
        nearThigh: { rotation: keyed([0, 0], [220, -6, 'in'], [330, 24], [440, 24, 'inOut'], [640, 0]) },
        farThigh: { rotation: keyed([0, 0], [220, 6, 'in'], [330, -28], [440, -28, 'inOut'], [640, 0]) },
        cape: { rotation: keyed([0, 0], [220, -8], [330, 30, 'inOut'], [640, 0]) },
      },
      { shout: shout(230, 470) },
      1,
    ),
    shifa: motion(
      900,
      {
        body: {
          y: keyed(
            [0, 0, 'inOut'],
            [300, 5 * unit, 'out'],
            [450, -16 * unit],
            [720, -14 * unit, 'inOut'],
            [900, 0],
          ),
        },
        torso: { rotation: keyed([0, 0, 'inOut'], [300, 8], [450, -10], [720, -8, 'inOut'], [900, 0]) },
        farArm: { rotation: keyed([0, 0, 'inOut'], [300, 20], [450, -112], [720, -106, 'inOut'], [900, 0]) },
        nearArm: { rotation: keyed([0, 0, 'inOut'], [300, 10], [450, -128], [720, -120, 'inOut'], [900, 0]) },
        weapon: { rotation: keyed([0, 0, 'inOut'], [300, 12], [450, 112], [720, 106, 'inOut'], [900, 0]) },
        head: { rotation: keyed([0, 0], [450, -9], [720, -8, 'inOut'], [900, 0]) },
        cape: { rotation: keyed([0, 0], [450, 22], [600, 14], [720, 24, 'inOut'], [900, 0]) },
        nearThigh: { rotation: keyed([0, 0], [300, -10], [450, 12], [900, 0]) },
      },
      { shout: shout(400, 740) },
      1,
    ),
    shoushang: motion(
      380,
      {
        root: { x: keyed([0, 0, 'out'], [90, -14 * unit, 'inOut'], [380, 0]) },
        torso: { rotation: keyed([0, 0, 'out'], [90, -18, 'inOut'], [380, 0]) },
        head: { rotation: keyed([0, 0, 'out'], [110, 16, 'inOut'], [380, 0]) },
        nearArm: { rotation: keyed([0, 0, 'out'], [90, -50, 'inOut'], [380, 0]) },
      },
      { blink: { alpha: keyed([0, 1, 'step'], [260, 0, 'step']) }, shout: shout(20, 240) },
      1,
    ),
    fangyu: motion(
      500,
      {
        torso: { rotation: keyed([0, 0, 'out'], [120, -8], [380, -8, 'inOut'], [500, 0]) },
        farArm: { rotation: keyed([0, 0, 'out'], [120, -46], [380, -46, 'inOut'], [500, 0]) },
        nearArm: { rotation: keyed([0, 0, 'out'], [120, -80], [380, -80, 'inOut'], [500, 0]) },
      },
      {},
      1,
    ),
    siwang: motion(800, fall, { blink: { alpha: [1, 1] }, ground: { alpha: [1, 0.4] } }, 1),
    daodi: motion(800, fall, { blink: { alpha: [1, 1] } }, 1),
    shengli: motion(900, {
      root: { y: keyed([0, 0, 'out'], [260, -24 * unit, 'in'], [500, 0], [900, 0]) },
      body: { scaleY: keyed([0, 1], [500, 0.95, 'inOut'], [640, 1], [900, 1]) },
      farArm: { rotation: keyed([0, -96, 'inOut'], [260, -122, 'inOut'], [900, -96]) },
      weapon: { rotation: keyed([0, 92, 'inOut'], [260, 116, 'inOut'], [900, 92]) },
      nearArm: { rotation: keyed([0, -40, 'inOut'], [260, -60, 'inOut'], [900, -40]) },
      cape: { rotation: [0, 18, 4, 0] },
      head: { rotation: [-4, -8, -4] },
    }),
  };
}

/**
 * For each joint of the arms: in a blow it does what the joint `as` does in the usual stance. `turned` is the angle
 * between the two at rest.
 */
export type Arms = Record<string, { as: string; turned: number }>;

/**
 * `fromStance` reads each of these without a check, so a set that lacks one of them makes it
 * throw.
 */
const BLOWS = ['gongji', 'shifa', 'fangyu', 'shengli'];

/** The attack of an archer, who lets go of the string. */
const shot = (unit: number) =>
  motion(
    640,
    {
      torso: { rotation: keyed([0, 0, 'inOut'], [260, -9], [300, -9, 'in'], [340, 5, 'inOut'], [640, 0]) },
      nearArm: { rotation: keyed([0, 0, 'inOut'], [260, 26], [300, 26, 'in'], [340, -8, 'inOut'], [640, 0]) },
      farArm: { rotation: keyed([0, 0, 'inOut'], [260, -5], [340, 4, 'inOut'], [640, 0]) },
      weapon: { rotation: keyed([0, 0], [300, 0], [350, -12, 'out'], [640, 0]) },
      root: { x: keyed([0, 0], [300, 0], [350, -9 * unit, 'out'], [640, 0]) },
      cape: { rotation: keyed([0, 0], [300, 0], [400, 18, 'inOut'], [640, 0]) },
    },
    {},
    1,
  );

/** Adapts the blows to a stance. Wherever the arms begin, they end where the blows of the usual stance end. */
export function fromStance(animations: Motions, arms: Arms, shoots: boolean, unit: number): Motions {
  // The bones are copied before joints are replaced, so the set passed in stays as it was.
  const changed = BLOWS.map((name) => {
    const animation = animations[name]!;
    const bones = { ...animation.bones };
    for (const [joint, { as, turned }] of Object.entries(arms)) {
      // Read from the untouched animation and not from the copy. Two joints can therefore swap
      // roles without the second one picking up what the first has just received.
      const own = animation.bones?.[as]?.rotation;
      // A joint that rests in the usual stance may have to turn here. Then it keeps time with the far arm.
      const keys =
        own ??
        animation.bones?.farArm?.rotation?.map(([time, value, ease]): Key => [time, value && 0.01, ease]);
      // A value of exactly 0 means rest and stays 0; others are shifted. With `turned` at 20, the
      // far arm keys 0, -104, 34, 28, 0 of `gongji` become 0, -84, 54, 48, 0. That is why the
      // fallback above uses 0.01 for moments when the far arm is away from rest: a plain 0 would
      // be taken for rest and the joint would not turn.
      const rotation = keys?.map(
        ([time, value, ease]): Key => [time, value === 0 ? 0 : value + turned, ease],
      );
      // Other tracks of the joint are kept. Without a rotation to copy, the joint's own rotation
      // stays too.
      bones[joint] = { ...animation.bones?.[joint], ...(rotation && { rotation }) };
    }
    return [name, { ...animation, bones }];
  });
  // Later spreads win, so for an archer `shot` replaces even the adapted `gongji`.
  return { ...animations, ...Object.fromEntries(changed), ...(shoots && { gongji: shot(unit) }) };
}

/** The bones that a rider does not move, because his mount walks for him. */
const FEET = /Thigh|Shin|skirt/;

/** Adapts the animations of a person to a rider, and adds those of the animal under him. */
export function onHorseback(animations: Motions, unit: number): Motions {
  // The sign sets the phase: legs with opposite signs swing against each other.
  const gallop = (swing: number) => ({ rotation: [swing, -swing, swing] });
  // Used for three animations of different lengths. As bare values, the four steps stretch to fit:
  // at 0, 213, 427 and 640 ms in one of 640 ms, and at 0, 300, 600 and 900 ms in one of 900 ms.
  const rear = { mountTrunk: { rotation: [0, -16, 4, 0] }, mountHead: { rotation: [0, -10, 8, 0] } };
  // Keys are animation names without a final digit, since the lookup below removes it.
  const own: Record<string, Record<string, Track>> = {
    daiji: {
      mountHead: { rotation: [0, 5, 0, 2, 0] },
      mountTail: { rotation: [0, 12, -4, 8, 0] },
      mountTrunk: { y: [0, 1.4 * unit, 0] },
    },
    paobu: {
      mountTrunk: { y: [0, -12 * unit, 0, -12 * unit, 0], rotation: [4, -5, 4] },
      mountHead: { rotation: [6, -4, 6] },
      mountTail: { rotation: [30, 44, 30] },
      mountLegA: gallop(38),
      mountLegB: gallop(-36),
      mountLegC: gallop(30),
      mountLegD: gallop(-28),
    },
    gongji: rear,
    shifa: rear,
    shengli: rear,
    shoushang: { mountHead: { rotation: [0, -14, 0] } },
  };
  return Object.fromEntries(
    Object.entries(animations).map(([name, animation]) => {
      // The rider's own bounce is dropped only in `paobu`, where the trunk of the mount has a
      // bounce of its own.
      const bones = Object.entries(animation.bones ?? {}).filter(
        ([bone]) => !FEET.test(bone) && !(bone === 'body' && name === 'paobu'),
      );
      // Uses the rider's duration, so mount and rider end together even if the animation was
      // shortened before. `daiji1` and `daiji2` both find `daiji`; a name without an entry, such
      // as `fangyu`, adds no bones.
      const mount = motion(animation.duration, own[name.replace(/\d$/, '')] ?? {}).bones;
      return [name, { ...animation, bones: { ...Object.fromEntries(bones), ...mount } }];
    }),
  );
}

/** The animations of an animal on four legs. */
export function beastMotions(unit: number): Motions {
  const step = (swing: number) => ({ rotation: [swing, -swing, swing] });
  const idle = motion(1900, {
    body: { y: [0, 1.6 * unit, 0], scaleY: [1, 1.02, 1] },
    head: { rotation: [0, -4, 0, 2, 0] },
    tail: { rotation: [-8, 12, -8] },
  });
  // `shifa` below reuses this but replaces the whole `root`, so the lunge along x disappears and a
  // leap takes its place. The tail is a bare list and peaks halfway through either one, at 300 or
  // 400 ms.
  const bite = {
    root: { x: keyed([0, 0, 'inOut'], [200, -14 * unit, 'in'], [320, 40 * unit, 'out'], [600, 0]) },
    body: { rotation: keyed([0, 0], [200, -8, 'in'], [320, 8, 'inOut'], [600, 0]) },
    head: { rotation: keyed([0, 0], [200, -24, 'in'], [320, 16, 'inOut'], [600, 0]) },
    tail: { rotation: [0, 24, 0] },
  };
  // Legs A and D swing together and against B and C. When the animal falls, its turn is over at
  // 420 ms while `y` goes on to 700.
  return {
    daiji: idle,
    daiji1: idle,
    daiji2: idle,
    paobu: motion(460, {
      body: { y: [0, -9 * unit, 0, -9 * unit, 0], rotation: [3, -4, 3] },
      legA: step(34),
      legB: step(-34),
      legC: step(-30),
      legD: step(30),
      tail: { rotation: [10, 22, 10] },
      head: { rotation: [4, -3, 4] },
    }),
    gongji: motion(600, bite, {}, 1),
    shifa: motion(
      800,
      { ...bite, root: { y: keyed([0, 0, 'out'], [300, -22 * unit, 'in'], [560, 0], [800, 0]) } },
      {},
      1,
    ),
    shoushang: motion(
      360,
      { root: { x: keyed([0, 0, 'out'], [90, -14 * unit], [360, 0]) }, head: { rotation: [0, -16, 0] } },
      {},
      1,
    ),
    siwang: motion(700, { root: { rotation: keyed([0, 0, 'in'], [420, -88]), y: [0, -18 * unit] } }, {}, 1),
    shengli: motion(800, {
      root: { y: keyed([0, 0, 'out'], [220, -20 * unit, 'in'], [440, 0], [800, 0]) },
      head: { rotation: [0, -14, 0] },
    }),
  };
}
