/*
 * Builds the table of animations for one pet from fixed curves, then trims it to the bones that
 * the pet has. Distances are written in figure units and multiplied by `unit`, while angles,
 * scales and times stay as they are. Bone tracks move the body, and the separate `eyes` and `shut`
 * tracks swap the two pictures of the eyes. The trimming comes last, so one set of curves serves
 * pets with different bones.
 */
import { keyed, type Motions, motion } from '../motion';
import type { Bone } from './parts';

/**
 * Both keys of each track are equal, so the eyes stay closed from start to end. The two tracks
 * belong together: with one alone, both pairs of eyes or neither would show.
 */
const SHUT = { eyes: { alpha: [0, 0] }, shut: { alpha: [1, 1] } };

/** The animations of a pet. In "shengli" it rejoices. `unit` is the length of one unit of the figure in points. */
export function petMotions(unit: number, own: readonly Bone[]): Motions {
  const u = (...values: number[]) => values.map((value) => value * unit);
  // Each time `t` swaps the eyes for 130 ms. List the times in rising order and more than 130
  // apart, so that the keys stay in order: 2900 opens again at 3030, before 3120 closes the eyes a
  // second time.
  const blink = (...times: number[]) => ({
    eyes: {
      alpha: keyed(
        [0, 1, 'step'],
        ...times.flatMap(
          (t) =>
            [
              [t, 0, 'step'],
              [t + 130, 1, 'step'],
            ] as never,
        ),
      ),
    },
    shut: {
      alpha: keyed(
        [0, 0, 'step'],
        ...times.flatMap(
          (t) =>
            [
              [t, 1, 'step'],
              [t + 130, 0, 'step'],
            ] as never,
        ),
      ),
    },
  });
  const idle = motion(
    3600,
    {
      body: { scaleY: [1, 1.022, 1, 1.022, 1], scaleX: [1, 0.992, 1, 0.992, 1] },
      head: {
        rotation: keyed(
          [0, 0, 'inOut'],
          [700, 0, 'inOut'],
          [1200, -5, 'inOut'],
          [2100, -5, 'inOut'],
          [2600, 2, 'inOut'],
          [3600, 0],
        ),
        y: u(0, 1.6, 0, 1.6, 0),
      },
      ears: {
        rotation: keyed(
          [0, 0, 'inOut'],
          [1500, 0, 'inOut'],
          [1600, 5, 'inOut'],
          [1720, -2, 'inOut'],
          [1840, 0],
          [3600, 0],
        ),
      },
      tail: { rotation: [0, 9, -5, 9, -4, 7, 0] },
      wings: { scaleX: [1, 1.05, 1, 1.05, 1] },
      wingA: { rotation: [0, 9, 0, 9, 0] },
      wingB: { rotation: [0, -9, 0, -9, 0] },
      aura: { y: u(0, -3, 0, -3, 0) },
    },
    blink(500, 2900, 3120),
  );
  // Up is negative y. The pet lands at 90% of the time and stays down for the rest: with 460 ms it
  // peaks at 207 and lands at 414.
  const hop = (height: number, ms: number) => ({
    y: keyed([0, 0, 'out'], [ms * 0.45, -height * unit, 'in'], [ms * 0.9, 0], [ms, 0]),
  });
  const all: Motions = {
    daiji: idle,
    daiji1: idle,
    daiji2: idle,
    shengli: motion(
      1300,
      {
        root: {
          y: keyed(
            [0, 0],
            [120, 0, 'out'],
            [330, -34 * unit, 'in'],
            [540, 0],
            [640, 0, 'out'],
            [850, -26 * unit, 'in'],
            [1060, 0],
            [1300, 0],
          ),
          scaleY: keyed(
            [0, 1, 'inOut'],
            [120, 0.9, 'out'],
            [260, 1.06],
            [540, 0.92, 'inOut'],
            [640, 0.92, 'out'],
            [780, 1.05],
            [1060, 0.93, 'inOut'],
            [1300, 1],
          ),
        },
        head: { rotation: [0, -8, 7, -8, 6, 0] },
        ears: { rotation: [0, 7, -7, 7, -5, 0] },
        tail: { rotation: [0, 20, -14, 20, -14, 20, -10, 0] },
        wingA: { rotation: [0, 34, -6, 34, -6, 30, 0] },
        wingB: { rotation: [0, -34, 6, -34, 6, -30, 0] },
        wings: { scaleX: [1, 1.16, 1, 1.16, 1] },
      },
      SHUT,
      1,
    ),
    paobu: motion(460, { root: hop(14, 460), tail: { rotation: [0, 14, 0] }, head: { rotation: [0, 4, 0] } }),
    gongji: motion(
      620,
      {
        root: { x: keyed([0, 0, 'inOut'], [220, -16 * unit, 'in'], [340, 34 * unit, 'out'], [620, 0]) },
        head: { rotation: keyed([0, 0], [220, -14, 'in'], [340, 12, 'inOut'], [620, 0]) },
      },
      {},
      1,
    ),
    shoushang: motion(
      420,
      {
        root: { x: keyed([0, 0, 'out'], [90, -14 * unit, 'inOut'], [420, 0]) },
        head: { rotation: [0, -10, 0] },
      },
      SHUT,
      1,
    ),
    siwang: motion(
      800,
      {
        root: { y: u(0, 4), scaleY: keyed([0, 1, 'inOut'], [500, 0.82]) },
        head: { rotation: keyed([0, 0, 'inOut'], [500, 14]) },
      },
      SHUT,
      1,
    ),
  };

  // Animations may only name bones that the pet has. Not every pet has wings or movable ears.
  const known = new Set(own.map(({ name }) => name));
  // Tracks outside `bones`, such as those of the eyes, pass through unchanged. `own` must include
  // `root`, or the hops and lunges are dropped.
  return Object.fromEntries(
    Object.entries(all).map(([name, { bones = {}, ...rest }]) => [
      name,
      {
        ...rest,
        bones: Object.fromEntries(Object.entries(bones).filter(([bone]) => known.has(bone))),
      },
    ]),
  );
}
