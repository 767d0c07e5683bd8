import type { Container } from 'pixi.js';
import type { Stage } from '../../src/engine';

/** Changes the scene before each frame. */
export type Step = (frame: number) => void;

export interface Case {
  name: string;
  limit: number;
  /** Returns a promise if something must be loaded first. */
  ours(stage: Stage): Step | Promise<Step>;
  bare?(root: Container): Step | Promise<Step>;
  /** Whether to judge the slowest frame instead of the usual one. The steps repeat after `frames`. */
  worst?: boolean;
  /** How many frames to measure in each round, for work that takes long. */
  frames?: number;
}

export interface Result {
  name: string;
  value: number;
  unit: string;
  limit: number;
  detail: string;
}
