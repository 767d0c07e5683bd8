/*
 * Sends the requests for treasures and writes the replies to `BaoWuData`. Each `done` stores its
 * values first and raises a watched counter last, so views that react to the counter find the new
 * state. The server sends records keyed by id, which `listOf` turns into sorted lists. The reply
 * to a restoration brings the tiers, one tier's treasures and the treasure itself, so no further
 * query is needed after it.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { BaoWuData, type TierState, type TreasureBonus, type TreasureState } from './BaoWuData';
import { BaoWuDefinition } from './BaoWuDefinition';
import {
  BaoWuChaxEvent,
  BaoWuChaxEvent1,
  BaoWuChaxEvent2,
  BaoWuFuyEvent,
  BaoWuShxEvent,
} from './BaoWuEvents';

/** A record from the server whose keys are ids of tiers, treasures or lines. */
type ById<T> = Readonly<Record<string, T>>;

/**
 * Moves each key into its entry as a number and sorts by it: `{ 10: a, 2: b }` with 'type' gives b
 * with type 2, then a with type 10. The key is written last, so it wins over a field of the same
 * name. An undefined map gives an empty list.
 */
function listOf<T, K extends string>(map: ById<T> = {}, key: K): (T & Record<K, number>)[] {
  return Object.entries(map)
    .map(([id, state]) => ({ ...state, [key]: Number(id) }) as T & Record<K, number>)
    .sort((a, b) => a[key] - b[key]);
}

interface Overview {
  treasureNum: number;
  treasureSunNum: number;
  type: number;
  typeTreasureInfoMap?: ById<Omit<TierState, 'type'>>;
}

interface Tier {
  typeInfoMap?: ById<Omit<TreasureState, 'treasureId'>>;
}

/**
 * Raises no counter, because its two callers raise different ones after it.
 */
function takeOverview(overview: Overview): void {
  const { treasureNum = 0, treasureSunNum = 0, type, typeTreasureInfoMap } = overview;
  const treasures = BaoWuData.instance;
  // The names cross here: `baowuNum1` is the number restored, and `baowuNum` is the total.
  Object.assign(treasures, { baowuNum1: treasureNum, baowuNum: treasureSunNum, type });
  // Leaves out tiers that have no treasures in the tables.
  treasures.allList = listOf(typeTreasureInfoMap, 'type').filter(
    (tier) => BaoWuDefinition.instance.getType(tier.type).length > 0,
  );
}

class BaoWuChaxCommand extends ServerQuery<BaoWuChaxEvent, Overview> {
  command = RmList.WAR_BAOWUZHUCHAX;

  done(overview: Overview): void {
    takeOverview(overview);
    BaoWuData.instance.update++;
  }
}

class BaoWuChaxCommand1 extends ServerQuery<BaoWuChaxEvent1, TreasureState | undefined> {
  command = RmList.WAR_BAOWUCHAXONE;

  done(treasure: TreasureState | undefined): void {
    // A reply without an id clears the treasure, so the one asked for before does not linger.
    BaoWuData.instance.baowVo = treasure?.treasureId ? treasure : undefined;
    BaoWuData.instance.update++;
  }
}

class BaoWuChaxCommand2 extends ServerQuery<BaoWuChaxEvent2, Tier> {
  command = RmList.WAR_BAOWUCHAXTYPE;

  done({ typeInfoMap }: Tier): void {
    // Replaces the whole list, so `stateOf` knows the treasures of one tier at a time.
    BaoWuData.instance.typeList = listOf(typeInfoMap, 'treasureId');
    BaoWuData.instance.update++;
  }
}

/**
 * Here `typeTreasureInfoMap` is a whole overview, which in turn holds a map of the same name.
 */
interface Restored {
  random: number;
  typeTreasureInfoMap?: Overview;
  typeTreasureInfo?: Tier;
  treasureInfo?: TreasureState;
}

class BaoWuFuyCommand extends ServerCommand<BaoWuFuyEvent, Restored> {
  command = RmList.WAR_BAOWUZHUFUYUAN;
  override readonly goesOut = 'alone';

  done({ random, typeTreasureInfoMap, typeTreasureInfo, treasureInfo }: Restored): void {
    const treasures = BaoWuData.instance;
    // Without an overview the known tiers stay, while the treasures below are replaced in any
    // case.
    if (typeTreasureInfoMap) takeOverview(typeTreasureInfoMap);
    treasures.typeList = listOf(typeTreasureInfo?.typeInfoMap, 'treasureId');
    treasures.baowVo = treasureInfo?.treasureId ? treasureInfo : undefined;
    treasures.suiNum = random;
    // `update` does not rise here, so views that show progress must watch both counters.
    treasures.fyupdate++;
  }
}

class BaoWuShxCommand extends ServerQuery<BaoWuShxEvent, ById<Omit<TreasureBonus, 'id'>>> {
  command = RmList.WAR_BAOWUCHAXSHX;

  done(lines: ById<Omit<TreasureBonus, 'id'>>): void {
    BaoWuData.instance.shuxlist = listOf(lines, 'id');
    // A counter of its own, so views that watch just tiers and treasures are not redrawn for
    // bonuses.
    BaoWuData.instance.shxupdate++;
  }
}

/** Sends the requests for treasures. */
export class BaoWuController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BAOWU);
    this.addCommand(BaoWuChaxEvent, BaoWuChaxCommand);
    this.addCommand(BaoWuChaxEvent1, BaoWuChaxCommand1);
    this.addCommand(BaoWuChaxEvent2, BaoWuChaxCommand2);
    this.addCommand(BaoWuFuyEvent, BaoWuFuyCommand);
    this.addCommand(BaoWuShxEvent, BaoWuShxCommand);
  }
}
