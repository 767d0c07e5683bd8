import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';
import { serverNow } from '../core/time/serverNow';

/** What there is to do for a caravan. */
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

/** What somebody on the market's roads asks of the player, and how far that is. */
export class ShiChangTaskVo extends record({
  id: num(),
  type: num(),
  /** 1 to 3. It picks an escort's cart and road. */
  difficulty: num(),
  /** The waves of a fight, separated by ";". */
  monster_group: text(),
  map: text(),
  /** How many heroes may fight. */
  pre_type: num(),
  reward: text(),
  intro: text(),
  /** What he says who asks, with a place for `txt_colour`; "[br]" begins a new line. */
  talk: text(),
  txt_colour: text(),
  /** Who asks, as his pictures are called. */
  NPC_PIC: text(),
  /** What it costs to have it done at once: a thing, or money when that is missing. */
  item: text(),
  gold: text(),
  /** How long an escort takes, in s. */
  time: num(),
  /** What a delivery takes. */
  consume: text(),
}) {
  /** Its number among the tasks of the player. */
  taskIndex = -1;
  /** Not 0: the server says that it is done. */
  taskStatus = 0;
  /** When an escort arrives, in ms of the server's clock. */
  taskEndTime = 0;
  /** Its place on the map, 0 to 5. */
  taskSite = 0;
  taskProcNum = Progress.open;

  /** The reward waits. A cart has arrived when its time is over. */
  get isDone(): boolean {
    return this.taskStatus !== 0 || (this.isEscorted && this.taskEndTime <= serverNow());
  }

  /** A cart that drives just now. */
  get isOnRoad(): boolean {
    return this.isEscorted && !this.isDone;
  }

  private get isEscorted(): boolean {
    return this.type === Caravan.escort && this.taskProcNum === Progress.accepted;
  }
}

export class ShiChangTaskDefinition extends table('market_task', ShiChangTaskVo, 'id') {}
