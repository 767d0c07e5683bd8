import { tuningList } from '../../core/tables/ConfigDefinition';

/** Clips of the idle chest: empty, partly full and full. */
export const CHESTS = ['guajimacha_kong', 'guajimacha_wei', 'guajimacha_man'] as const;
/** Ids of two tuning values: the minutes of idling for the last two chests, "from;to". */
const BANDS = [353, 354];

/** Index of the chest to show after some seconds of idling. If no other fits, it is the empty one. */
export function chestKind(seconds: number): number {
  const minutes = Math.floor(seconds / 60);
  const fits = BANDS.map((id) => {
    const [from = 0, to = -1] = tuningList(id);
    return from <= minutes && minutes <= to;
  });
  return fits.indexOf(true) + 1;
}
