import type { BattleKind, TeamRules } from '../../battle/BattleKindVo';
import { FormationData } from '../../battle/FormationData';
import { isShort, quotaText } from '../../battle/lineup/quota';
import { startBattle, startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { tuning } from '../../core/tables/ConfigDefinition';
import { leaderOf, MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { kingdomName } from '../../core/text/kingdomName';
import { lang } from '../../core/text/lang';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { TowerData, type TowerOccupyInfo } from './TowerData';
import { TOWERS, TowerDefinition, type TowerVo } from './TowerDefinition';
import { TowerBaZHEvent } from './TowerEvents';

/** The tabs of the window. */
export enum TowerTab {
  overview = 0,
  floors = 1,
  seats = 2,
}

/** Each kind of battle has a war type for every tower: one of these plus the tower's number. */
const [FLOOR, CHALLENGE, DEFENCE] = [WarType.TYPE101 - 1, WarType.TYPE105 - 1, WarType.TYPE109 - 1];
const SIZE_OF_LORDS = 412;
const QUOTA_OF_LORDS = 411;

/** The titles of the defences are the texts after this one. */
const DEFENCES = 1003339;
const THE_FLOOR = 1003335;
const TOWER = 1003300;

export const towerName = (tower: number) => kingdomName(tower) + lang(TOWER);

const titleOf = (tower: number, floor: number) => kingdomName(tower) + lang(THE_FLOOR, floor);

/** The floor of the fight, or of the seat that it is for. */
const floor = () => WarData.instance.warMode;

function openTower(tower: number, tab: TowerTab): void {
  TowerData.instance.anNiu = tower;
  openWindow(Constants.UI_ID_TONGQUETAI, tab);
}

const floorBattle = (tower: number): BattleKind => ({
  start: () => [RmList.WAR_STAGESTART, { bossType: tower, level: floor() }],

  preview() {
    const { monster_group, show_type, map_pic, reward } = TowerDefinition.instance.row(floor(), tower);
    const monsters = () => [...MonsterGroupDefinition.instance.row(monster_group).getMonsters().values()];
    return {
      title: titleOf(tower, floor()),
      map: map_pic,
      enemy: show_type === 1 ? { monsters: monsters() } : { boss: leaderOf(monster_group) },
      rewards: thingsOf(reward),
      note: quotaText(),
    };
  },

  team: {
    quota: () => ({ country: tower, need: TowerDefinition.instance.row(floor(), tower).country_num }),
  },

  repeat: {
    get on() {
      return TowerData.instance.chxuZhd;
    },
    set on(on) {
      TowerData.instance.chxuZhd = on;
    },
  },

  ended(won) {
    const towers = TowerData.instance;
    if (won) towers.reach(tower, floor());
    if (!towers.nextFloor(tower).level) towers.chxuZhd = false;
  },

  back(won) {
    const towers = TowerData.instance;
    towers.isBack = won;
    // Without a result the fight was refused or left early. The next line-up would only lead to the same fight.
    towers.isEager = !!WarData.instance.resultData;
    openTower(tower, TowerTab.floors);
  },
});

/** Opens the line-up for a floor. */
export function lineUp({ type, level, pre_type }: TowerVo): void {
  startWar(FLOOR + type, pre_type, level);
}

/**
 * Starts the fight on the next floor with the same heroes. If that is not possible, a message says why, and the
 * result is false.
 */
export function fightOn(next: TowerVo): boolean {
  const { type, level, pre_type } = next;
  const kind = FLOOR + type;
  FormationData.instance.plan = { type: kind, num: pre_type, curTeamIdx: 1 };
  WarData.instance.warMode = level;
  if (isShort() || !TowerData.instance.getLimitState(next)) return false;
  startBattle(kind, { mode: level, ...floorBattle(type).preview?.() });
  return true;
}

const lordsTeam = (tower: number): TeamRules => ({
  size: () => tuning(SIZE_OF_LORDS),
  quota: () => ({ country: tower, need: tuning(QUOTA_OF_LORDS) }),
});

/** The heroes who defend a seat, by their places. */
const defendersOf = ({ posHeroIdMap = {} }: TowerOccupyInfo): (UnitVo | undefined)[] =>
  Array.from({ length: 10 }, (_, i) => {
    const { heroId, modelId = 0 } = posHeroIdMap[i + 1] ?? {};
    return heroId ? Object.assign(UnitDefinition.instance.getHero(heroId), { model: modelId }) : undefined;
  });

const challenge = (tower: number): BattleKind => ({
  start: () => [
    RmList.WAR_STAGEBAZHUSTART,
    { bossType: tower, level: floor(), targetPid: WarData.instance.warPid },
  ],

  preview() {
    const title = titleOf(tower, floor());
    const lord = TowerData.instance.getBzhxx(tower, floor());
    if (!lord) return { title };
    const { pictureId, titleId } = SingleRoleData.instance.getsingle(lord.pid);
    const { roleName: name, grade: level, fighting } = lord;
    const rival = { name, level, fighting, pictureId, titleId };
    return { title, note: quotaText(), enemy: { rival, heroes: defendersOf(lord) } };
  },

  team: lordsTeam(tower),
  back: () => openTower(tower, TowerTab.seats),
});

/** Opens the line-up against the lord of a seat. */
export function challengeLord(tower: number, { level, pid }: TowerOccupyInfo): void {
  startWar(CHALLENGE + tower, tuning(SIZE_OF_LORDS), level, () => {
    WarData.instance.warPid = pid;
  });
}

/** The battle type of the team that defends the player's seat. */
export const defenceOf = (tower: number): WarType => DEFENCE + tower;

const defence = (tower: number): BattleKind => ({
  preview: () => ({ title: lang(DEFENCES + tower) }),
  team: {
    ...lordsTeam(tower),
    saved: () => dispatch(new TowerBaZHEvent({ bossType: tower })),
  },
});

/** The battles for floors and seats, and the teams that defend the player's seats. */
export const towerBattles = Object.fromEntries(
  TOWERS.flatMap((tower) => [
    [FLOOR + tower, floorBattle(tower)],
    [CHALLENGE + tower, challenge(tower)],
    [DEFENCE + tower, defence(tower)],
  ]),
);
