import type { Hall } from '../CountryData';

/** The name and the picture of each hall. */
export const HALL_LOOKS: Record<Hall, { name: number; scene: string }> = {
  1: { name: 1006456, scene: '250_bg3_jpg' },
  2: { name: 1006457, scene: '250_bg2_jpg' },
  3: { name: 1006458, scene: '250_bg1_jpg' },
};
