import { type CommandNumber, RmList } from '../../core/net/RmList';

/** The differences between the events with golden eggs. */
interface EggEvent {
  see: CommandNumber;
  one: CommandNumber;
  /** Id of the item that smashes an egg. */
  hammer: number;
  /** Whether all remaining eggs can be smashed at once. */
  hasAll?: boolean;
  /** Whether the server sends the time of the last free smash. Otherwise it only sends whether it was used. */
  tellsMoment?: boolean;
  /** Whether the player can open a list of all prizes. */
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

/** Everything but the hub's event is the feast. Its activity id may change, so it is not compared. */
export const eggEvent = (activity: number): EggEvent => (activity === HUB_EGGS ? hubEggs : feastEggs);
