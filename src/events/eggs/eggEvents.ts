import { type CommandNumber, RmList } from '../../core/net/RmList';

/** How the events with golden eggs differ, by activity. */
interface EggEvent {
  see: CommandNumber;
  one: CommandNumber;
  /** The item that smashes one. */
  hammer: number;
  /** All that are left can be smashed at once. */
  hasAll?: boolean;
  /** It tells the moment of the last free smash, and not just whether it is used. */
  tellsMoment?: boolean;
  /** The player can look at all that its eggs may hold. */
  hasPool?: boolean;
}

export const HUB_EGGS = 20;
export const FEAST_EGGS = 55;

const hubEggs: EggEvent = {
  see: RmList.WAR_HUODONGWUCHUXUN,
  one: RmList.WAR_HUODONGWUFRIST,
  hammer: 108,
  hasAll: true,
  tellsMoment: true,
};
const feastEggs: EggEvent = {
  see: RmList.WAR_ZAJINDANCHUXUN,
  one: RmList.WAR_ZAJINDANFRIST,
  hammer: 106,
  hasPool: true,
};

/** Only the feast goes by its kind, and may be another activity one day. */
export const eggEvent = (activity: number): EggEvent => (activity === HUB_EGGS ? hubEggs : feastEggs);
