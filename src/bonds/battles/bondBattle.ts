import type { BattleKind, TeamRules } from '../../battle/BattleKindVo';
import { FormationData } from '../../battle/FormationData';
import { enemiesOf } from '../../battle/lineup/enemies';
import { startBattle, startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { RoleData } from '../../heroes/RoleData';
import { thingsOf } from '../../ui/cells/things';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { needTry } from '../../ui/tries/tries';
import { openWindow } from '../../ui/window/openWindow';
import { BATTLES, type BondBattle, JiBanData } from '../JiBanData';
import { JiBanDefinition } from '../JiBanDefinition';
import { JiBanGqDefinition } from '../JiBanGqDefinition';
import { BondPage } from '../pages';

const TIRED = 100357;
const NONE_LEFT = 100003;

/** The hero for whom it is fought is the battle's mode, and his bond the line-up's number. */
const heroId = () => WarData.instance.warMode;
const gradeOf = (hero: number) => JiBanData.instance.mqlvList[hero] ?? 1;

const friends = () => JiBanDefinition.instance.getVo(FormationData.instance.num).heroIds;

/** The heroes of the bond in their order; 0 for one whom the player does not have. */
const fighters = () => friends().map((id) => RoleData.instance.getHeroByHeroId(id)?.id ?? 0);

/** Nobody fights for a bond but those who have it. */
export const bondTeam: TeamRules = {
  fixed: fighters,
  size: () => fighters().filter(Boolean).length,
  // The server tells bonds apart by how many belong to them, whether the player has them or not.
  key: () => friends().length,
};

export const bondBattle: BattleKind = {
  start() {
    const hero = heroId();
    JiBanData.instance.isZhdouXX = { bond: FormationData.instance.num, heroId: hero };
    return [RmList.WAR_JIBANMQIZHD, { heroId: hero, level: gradeOf(hero) }];
  },

  preview() {
    const { title, groups, reward, everybody } = JiBanGqDefinition.instance
      .getVo(heroId())
      .stageOf(gradeOf(heroId()));
    return {
      title,
      waves: groups.split(';').length,
      enemy: enemiesOf(groups, everybody),
      rewards: thingsOf(reward),
      attempts: BATTLES,
    };
  },

  team: bondTeam,

  repeat: {
    get on() {
      return JiBanData.instance.isZhdou;
    },
    set on(on) {
      JiBanData.instance.isZhdou = on;
    },
  },

  /** To the bonds, which go on by themselves while the player wants it. */
  back(_won, way) {
    if (way !== 'next') JiBanData.instance.isZhdou = false;
    openWindow(Constants.UI_ID_JIBAN, BondPage.battles);
  },
};

/** Whether the hero can fight once more today; the player reads why not, unless he has not asked. */
export function mayFight({ heroId }: BondBattle, showNote = true): boolean {
  if ((JiBanData.instance.mqZhdNum[heroId] ?? 0) <= 0) {
    if (showNote) ErrorCode.addCode(TIRED);
    return false;
  }
  return showNote ? needTry(BATTLES, NONE_LEFT) : BossData.instance.getWanjNum(BATTLES) > 0;
}

/** Lines up the heroes of a bond for the battle of one of them. */
export function fightFor(battle: BondBattle): void {
  if (mayFight(battle)) startWar(WarType.TYPE27, battle.bond, battle.heroId);
}

/** Straight into the next battle, with the same heroes. */
export function fightOn({ bond, heroId }: BondBattle): void {
  FormationData.instance.plan = { type: WarType.TYPE27, num: bond, curTeamIdx: 1 };
  WarData.instance.warMode = heroId;
  startBattle(WarType.TYPE27, { mode: heroId, ...bondBattle.preview?.() });
}
