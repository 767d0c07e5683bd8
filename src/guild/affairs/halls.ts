import type { Hall } from '../CountryData';

/** How each hall is called, and how it looks. */
export const HALL_LOOKS: Record<Hall, { name: number; scene: string }> = {
  1: { name: 1006456, scene: '250_bg3_jpg' },
  2: { name: 1006457, scene: '250_bg2_jpg' },
  3: { name: 1006458, scene: '250_bg1_jpg' },
};
