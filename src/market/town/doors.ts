import { BagData, ItemPage } from '../../bag/inventory/BagData';
import { BossData } from '../../campaign/BossData';
import { withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { RoleData } from '../../heroes/RoleData';
import { gameTries, MarketGame } from '../MarketGame';
import { openStall } from '../openStall';
import { ShiChangData } from '../ShiChangData';
import { exchange, type Place, stall, supplies, warehouse } from './places';

/**
 * What opens behind a building's door, and the hints that call the player to it. Everything except `open` is asked
 * again and again.
 */
export interface Door {
  open(): void;
  /** Clip of the hint above the building; empty for none. */
  calls?(): string;
  level?(): number;
  /** Whether the player could raise it now. */
  canRaise?(): boolean;
  dot?(): boolean;
  /** Number of the text that somebody in the door says; 0 for none. */
  says?(): number;
}

const FULL = 1008975;
/**
 * Tuning values: with how many tickets the exchange shop calls the player, and with how many kinds of goods the
 * warehouse does.
 */
const [MANY_TICKETS, MANY_GOODS] = [509, 524];

/** The hints above the games that the player has attempts at. */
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
