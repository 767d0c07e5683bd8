import type { Button } from '../../engine';
import { sellTries } from '../../ui/tries/tries';
import type { Hall } from '../CountryData';

interface JobLook {
  name: number;
  /** Where it is done. */
  place: number;
  /** On the button while it goes on. */
  running: number;
  /** "{1} at work" */
  workers: number;
  /** What is worked with, in titles. */
  progress: number;
  figure: string;
  /** Where they stand; one can look the other way. */
  places: readonly (readonly [x: number, y: number, mirrored?: boolean])[];
  /** So long after one another they begin, in ms. */
  apart: number;
}

/** How the work in each hall is called, and who does it. */
export const JOBS: Record<Hall, JobLook> = {
  1: {
    name: 1006406,
    place: 1008469,
    running: 1006415,
    workers: 1006418,
    progress: 1006483,
    figure: 'caiyao',
    places: [
      [119, 138, true],
      [56, 170, true],
      [186, 168],
    ],
    apart: 400,
  },
  2: {
    name: 1006404,
    place: 1008470,
    running: 1006414,
    workers: 1006417,
    progress: 1006481,
    figure: 'diaoyu',
    places: [
      [62, 140],
      [122, 156],
      [184, 170],
    ],
    apart: 166,
  },
  3: {
    name: 1006405,
    place: 1008471,
    running: 1006413,
    workers: 1006416,
    progress: 1006482,
    figure: 'famu',
    places: [
      [76, 136],
      [150, 170, true],
      [206, 142],
    ],
    apart: 360,
  },
};

/** Sells strength for guild work. */
export const sellStrength = (button: Button) =>
  sellTries(button, { vip: 22 }, { title: 1006473, line: 1006474 });
