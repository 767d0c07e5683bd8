/** Where a building of the home city leads: to a window, or into a scene. */
export interface Building {
  /** The function that must be open. */
  gate: number;
  window?: string;
  scene?: string;
  /** The tutorial may be waiting for the player to go there. */
  guided?: boolean;
  /** Chooses what the place shows first. */
  before?(): void;
}

/** What belongs to a building is named after it: heroBtn its sign, heroImg its picture, petMc its clip. */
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
    /** The buildings of the home city that lead here. */
    buildings?: { [name in BuildingName]?: Building };
  }
}
