import { pushEvent } from '../../core/net/pushes';

/** New counts of gems, in the bag or on heroes. */
export class BagGemInfoEvent extends pushEvent<Record<string, GemEntry | string>>('core.BagGemInfoEvent') {}
export interface GemEntry {
  /** By what the server knows the gem, and its number in the table. */
  id: number;
  itemId: number;
  bagType: number;
  /** The hero who wears it; 0 or less in the bag. */
  heroPid: number;
  hole: number;
  num: number;
}
