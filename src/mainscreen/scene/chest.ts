import { tuningList } from '../../core/tables/ConfigDefinition';

/** The idle chest's clips: empty, partly full and full. */
export const CHESTS = ['guajimacha_kong', 'guajimacha_wei', 'guajimacha_man'] as const;
/** The idle minutes of the last two: "from;to". */
const BANDS = [353, 354];

/** Which chest stands for so much idle time. Where no other fits it is the empty one. */
export function chestKind(seconds: number): number {
  const minutes = Math.floor(seconds / 60);
  const fits = BANDS.map((id) => {
    const [from = 0, to = -1] = tuningList(id);
    return from <= minutes && minutes <= to;
  });
  return fits.indexOf(true) + 1;
}
