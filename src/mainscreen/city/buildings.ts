/** Where a building of the home city leads: to a window, or into a scene. */
export interface Building {
  /** The function that must be open. */
  gate: number;
  window?: string;
  scene?: string;
  /** Whether the tutorial may be waiting for the player to go there. */
  guided?: boolean;
  /** Runs before the place opens, and chooses what it shows first. */
  before?(): void;
}

/**
 * Names of the buildings. Their parts are named after them: `heroBtn` is a sign, `heroImg` a picture, `petMc` a clip.
 */
export const BUILDINGS = [
  'baowu',
  'jiban',
  'mijing',
  'shop',
  'arena',
  'hero',
  'haiyu',
  'daozao',
  'siege',
  'pet',
  'shchang',
] as const;
export type BuildingName = (typeof BUILDINGS)[number];

declare module '../../core/features' {
  interface Feature {
    /** The buildings of the home city that lead into the feature. */
    buildings?: { [name in BuildingName]?: Building };
  }
}
