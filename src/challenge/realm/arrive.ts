import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { RoleData } from '../../heroes/RoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { MiJingData } from './MiJingData';
import { MiJingDefinition } from './MiJingDefinition';
import { MiJingChFEvent, MiJingEvent2, MiJingEvent3 } from './MiJingEvents';
import { type MiJingWfVo, PointKind } from './MiJingWfDefinition';
import { fightHere } from './realmBattle';

declare module '../../core/panels' {
  interface LazyPanels {
    /** A meeting: shows what it costs and brings, and asks whether the player agrees. */
    MiJingTshPanel1: { show(point: MiJingWfVo): void };
    /** A summoned boss: the player can fight it, or call friends. */
    MiJingTshPanel: { show(point: MiJingWfVo): void };
    /** The choice between several buffs. */
    MiJingTshPanel3: { show(point: MiJingWfVo): void };
    MiJingShopPanel: { show(): void };
  }
}

const TOO_LOW = 1003278;

/** Asks first, unless the player has already paid for the point. */
const meet = (point: MiJingWfVo, go: () => void) =>
  point.sign ? go() : withPanel('MiJingTshPanel1', (popup) => popup.show(point));

/** Starts the event where the player has arrived, without a fight. */
export const setOff = () => dispatch(new MiJingChFEvent({ endPoint: MiJingData.instance.posID }));

/** When a higher difficulty of the chapter is open, monsters are beaten without a fight. */
function fightMonster(): void {
  const { type1, startNum, posID } = MiJingData.instance;
  if (type1 < MiJingData.instance.getNum(startNum)) dispatch(new MiJingEvent3({ endPoint: posID }));
  else fightHere();
}

/** Fights the boss, or goes through the gate that the beaten boss has left. */
function fightBoss(): void {
  const { isNext } = MiJingData.instance;
  if (!isNext) {
    fightHere();
    return;
  }
  const { lord_level } = MiJingDefinition.instance.getVo1(...isNext);
  if (RoleData.instance.level >= lord_level) dispatch(new MiJingEvent2());
  else ErrorCode.addLanguage(lang(TOO_LOW, lord_level));
}

const ACTIONS: Partial<Record<number, (point: MiJingWfVo) => void>> = {
  [PointKind.general]: (point) => meet(point, fightHere),
  [PointKind.city]: (point) => meet(point, fightHere),
  [PointKind.cave]: (point) => meet(point, setOff),
  [PointKind.village]: (point) => meet(point, setOff),
  [PointKind.chest]: setOff,
  [PointKind.spring]: setOff,
  [PointKind.monster]: fightMonster,
  [PointKind.traveller]: (point) => withPanel('MiJingTshPanel1', (popup) => popup.show(point)),
  [PointKind.hermit]: (point) => withPanel('MiJingTshPanel1', (popup) => popup.show(point)),
  [PointKind.search]: setOff,
  [PointKind.shop]: () => withPanel('MiJingShopPanel', (shop) => shop.show()),
  [PointKind.boss]: fightBoss,
  [PointKind.summons](point) {
    withPanel(point.showBoss ? 'MiJingTshPanel' : 'MiJingTshPanel1', (popup) => popup.show(point));
  },
  [PointKind.buffs]: (point) => withPanel('MiJingTshPanel3', (popup) => popup.show(point)),
};

/** The player has arrived: starts a fight, opens a popup, or lets the event happen. */
export function arrive(): void {
  const realm = MiJingData.instance;
  const point = realm.getShJian(realm.posID);
  if (point) ACTIONS[realm.posTypeID]?.(point);
}
