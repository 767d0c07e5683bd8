import type { Button } from '../../engine';
import { sellTries } from '../../ui/tries/tries';
import type { Hall } from '../CountryData';

interface JobLook {
  name: number;
  /** The name of the workplace. */
  place: number;
  /** The button's label while the job is running. */
  running: number;
  /** The text for the number of workers: "{1} at work". */
  workers: number;
  /** The name of the work in the title of a running job. */
  progress: number;
  figure: string;
  /** Where the workers stand. `mirrored` ones look the other way. */
  places: readonly (readonly [x: number, y: number, mirrored?: boolean])[];
  /** ms between the starts of two workers. */
  apart: number;
}

/** The texts for the work in each hall, and its workers. */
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

/** Makes a button sell energy for guild work. */
export const sellEnergy = (button: Button) =>
  sellTries(button, { vip: 22 }, { title: 1006473, line: 1006474 });
