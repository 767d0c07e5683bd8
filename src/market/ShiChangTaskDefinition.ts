import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';
import { serverNow } from '../core/time/serverNow';

/** The kinds of a caravan's task. */
export enum Caravan {
  fight = 1,
  delivery,
  escort,
}

/** How a caravan's task was taken on. */
export enum Progress {
  open,
  accepted,
  /** Finished at once, for a price. */
  paid,
}

/** A task from somebody on the market's roads, and how far the player has got with it. */
export class ShiChangTaskVo extends record({
  id: num(),
  type: num(),
  /** 1 to 3. Picks the cart and the road of an escort. */
  difficulty: num(),
  /** The waves of a fight, separated by ";". */
  monster_group: text(),
  map: text(),
  /** How many heroes may fight. */
  pre_type: num(),
  reward: text(),
  intro: text(),
  /** What the person says, with a placeholder for `txt_colour`; "[br]" begins a new line. */
  talk: text(),
  txt_colour: text(),
  /** The person's name in the keys of their pictures. */
  NPC_PIC: text(),
  /** Price of having it done at once: a thing, or `gold` if the player lacks that. */
  item: text(),
  gold: text(),
  /** How long an escort takes, in seconds. */
  time: num(),
  /** The goods that a delivery takes. */
  consume: text(),
}) {
  /** Its index among the player's tasks. */
  taskIndex = -1;
  /** Not 0 when the server says that it is done. */
  taskStatus = 0;
  /** When an escort arrives, in ms of the server's clock. */
  taskEndTime = 0;
  /** Its place on the map, 0 to 5. */
  taskSite = 0;
  taskProcNum = Progress.open;

  /** Whether the reward can be claimed. A cart has arrived when its time is over. */
  get isDone(): boolean {
    return this.taskStatus !== 0 || (this.isEscorted && this.taskEndTime <= serverNow());
  }

  /** Whether its cart is on the road now. */
  get isOnRoad(): boolean {
    return this.isEscorted && !this.isDone;
  }

  private get isEscorted(): boolean {
    return this.type === Caravan.escort && this.taskProcNum === Progress.accepted;
  }
}

export class ShiChangTaskDefinition extends table('market_task', ShiChangTaskVo, 'id') {}
