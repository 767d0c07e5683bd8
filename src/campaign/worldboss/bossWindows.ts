import { tuning, tuningText } from '../../core/tables/ConfigDefinition';

const BEGINNINGS = 194;
const MINUTES = 195;

const clockTime = (hour: number, minute: number) => `${hour}:${String(minute).padStart(2, '0')}`;

/** When the world boss is there, every day: ["12:00", "12:30"], … */
export function bossWindows(): [from: string, to: string][] {
  const beginnings = tuningText(BEGINNINGS);
  return beginnings
    .split(';')
    .filter(Boolean)
    .map((time) => {
      const [hour = 0, minute = 0] = time.split(':').map(Number);
      const end = minute + tuning(MINUTES);
      return [clockTime(hour, minute), clockTime(hour + Math.floor(end / 60), end % 60)];
    });
}
