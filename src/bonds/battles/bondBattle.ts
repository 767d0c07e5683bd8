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

/** The hero whose battle it is. It is stored as the battle's mode, the bond as the line-up's `num`. */
const heroId = () => WarData.instance.warMode;
const gradeOf = (hero: number) => JiBanData.instance.mqlvList[hero] ?? 1;

const friends = () => JiBanDefinition.instance.getVo(FormationData.instance.num).heroIds;

/** The bond's heroes by the player's own ids, in order. 0 for heroes that the player does not have. */
const fighters = () => friends().map((id) => RoleData.instance.getHeroByHeroId(id)?.id ?? 0);

/** Only the heroes of the bond fight. */
export const bondTeam: TeamRules = {
  fixed: fighters,
  size: () => fighters().filter(Boolean).length,
  // The server stores line-ups by the number of heroes in the bond, including those that the player does not have.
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

  /** Returns to the page of the bond battles, which repeats the battle if the player has chosen that. */
  back(_won, way) {
    if (way !== 'next') JiBanData.instance.isZhdou = false;
    openWindow(Constants.UI_ID_JIBAN, BondPage.battles);
  },
};

/** Whether the hero can fight again today. With `showNote`, a message tells the player why not. */
export function mayFight({ heroId }: BondBattle, showNote = true): boolean {
  if ((JiBanData.instance.mqZhdNum[heroId] ?? 0) <= 0) {
    if (showNote) ErrorCode.addCode(TIRED);
    return false;
  }
  return showNote ? needTry(BATTLES, NONE_LEFT) : BossData.instance.getWanjNum(BATTLES) > 0;
}

/** Opens the line-up for a hero's bond battle. */
export function fightFor(battle: BondBattle): void {
  if (mayFight(battle)) startWar(WarType.TYPE27, battle.bond, battle.heroId);
}

/** Starts the next battle at once, with the same heroes. */
export function fightOn({ bond, heroId }: BondBattle): void {
  FormationData.instance.plan = { type: WarType.TYPE27, num: bond, curTeamIdx: 1 };
  WarData.instance.warMode = heroId;
  startBattle(WarType.TYPE27, { mode: heroId, ...bondBattle.preview?.() });
}
