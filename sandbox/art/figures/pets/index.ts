import type { Body } from '../rig';
import { sittingPets } from './sitting';
import { standingPets } from './steeds';
import { wingedPets } from './winged';

/** All pets, by the names of their pictures. They are about 220 units high, and their feet are at 0, 0. */
export const pets: Record<string, ((pen: number) => Body) | undefined> = {
  ...sittingPets,
  ...standingPets,
  ...wingedPets,
};
