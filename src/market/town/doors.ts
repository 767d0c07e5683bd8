import { BagData, ItemPage } from '../../bag/inventory/BagData';
import { BossData } from '../../campaign/BossData';
import { withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { RoleData } from '../../heroes/RoleData';
import { gameTries, MarketGame } from '../MarketGame';
import { openStall } from '../openStall';
import { ShiChangData } from '../ShiChangData';
import { exchange, type Place, stall, supplies, warehouse } from './places';

/** What is behind a building's door, and what calls the player to it. All but `open` is asked again and again. */
export interface Door {
  open(): void;
  /** The clip of a hint above it, or nothing. */
  calls?(): string;
  level?(): number;
  /** The player could raise it just now. */
  canRaise?(): boolean;
  dot?(): boolean;
  /** The text of what is said in it. */
  says?(): number;
}

const FULL = 1008975;
/** Tuning: from so many tickets on there is something to exchange, and from so many kinds of goods on to sell. */
const [MANY_TICKETS, MANY_GOODS] = [509, 524];

/** The clips that tell of attempts at the games. */
const HINTS: Readonly<Record<MarketGame, string>> = {
  [MarketGame.woodcutting]: 'famutishi',
  [MarketGame.lasso]: 'taoniutishi',
  [MarketGame.mining]: 'wakuangtishi',
};

const market = () => ShiChangData.instance;

const workshop = (build: number): Door => ({
  open: () => withPanel('ShiChangPanel', (panel) => panel.show(build)),
  calls: () => (market().getGongFangReard(build) || market().canStart(build) ? 'hongdiantishi' : ''),
  level: () => market().levelOf(build),
  canRaise: () => market().canRaise(build),
});

const game = (kind: MarketGame): Door => ({
  open: () => withPanel('ShiChangGameRankP', (lobby) => lobby.show(kind)),
  calls: () => (BossData.instance.getWanjNum(gameTries[kind]) > 0 ? HINTS[kind] : ''),
});

const others = new Map<Place, Door>([
  [
    warehouse,
    {
      open: () => withPanel('ShiChangBagPanel', (panel) => panel.show()),
      says: () => (BagData.instance.getitem1(ItemPage.marketWares).length >= tuning(MANY_GOODS) ? FULL : 0),
    },
  ],
  [
    stall,
    {
      open: () => openStall(market().myShopId),
      dot: () => market().stallNote,
    },
  ],
  [supplies, { open: () => withPanel('ShiChangShopPanel', (panel) => panel.show()) }],
  [
    exchange,
    {
      open: () => withPanel('ShiChangShopPanel2', (panel) => panel.show()),
      calls: () => (RoleData.instance.market_ticket >= tuning(MANY_TICKETS) ? 'duihuantishi' : ''),
    },
  ],
]);

export function doorOf(place: Place): Door {
  if (place.build) return workshop(place.build);
  if (place.game !== undefined) return game(place.game);
  return others.get(place)!;
}
