import type { BattleKind, Preview } from '../../battle/BattleKindVo';
import { startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { BattleVo } from '../../campaign/BattleDefinition';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import type { HeroVo } from '../../heroes/HeroVo';
import { thingsOf } from '../../ui/cells/things';
import { needTry } from '../../ui/tries/tries';
import { openWindow } from '../../ui/window/openWindow';
import { BOSS_FIGHTS, CountryTrialData } from './CountryTrialData';
import { BossKind, CountryTrialDefinition, type CountryTrialVo } from './CountryTrialDefinition';
import { checkTime } from './pause';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Asks whether to revive a fallen hero. */
    CountryRebornAlert: { show(hero: HeroVo): void };
  }
}

/** The item that revives a hero without gold. */
export const REVIVER = 12123;
const HEROES = { [BossKind.own]: 5, [BossKind.guild]: 10 };
const MAP = 14;
const NO_TRY = 4701;
const [OWN_TITLE, GUILD_TITLE] = [1009214, 1009215];
/** The title of the rewards. Even a lost fight against the guild's boss has them. */
export const FIGHT_REWARD = '挑战奖励';

/** Opens the line-up against a boss. */
export function fightBoss({ id, type }: CountryTrialVo): void {
  const isOwn = type === BossKind.own;
  if (isOwn || needTry(BOSS_FIGHTS, NO_TRY))
    startWar(isOwn ? WarType.TYPE114 : WarType.TYPE115, HEROES[isOwn ? BossKind.own : BossKind.guild], id);
}

/** The battle's mode is the boss's id in the table. */
const rowNow = () => CountryTrialDefinition.instance.row(WarData.instance.warMode);

function preview(title: number, reward: 'reward' | 'reward_box', enemy: Preview['enemy']): Preview {
  const row = rowNow();
  return { title: lang(title, row.stage), map: row.map || MAP, rewards: thingsOf(row[reward]), enemy };
}

function back(): void {
  if (checkTime()) openWindow(Constants.UI_ID_COUNTRY_TRIAL);
}

/** Battles against the player's own bosses. Heroes keep their wounds, and the fallen can be revived. */
const own: BattleKind = {
  start: () => [RmList.WAR_5530, { id: WarData.instance.warMode }],
  preview() {
    const { monster_group } = rowNow();
    return {
      ...preview(OWN_TITLE, 'reward_box', { monsters: BattleVo.getMonsters(monster_group) }),
      waves: monster_group.split(';').length,
    };
  },
  team: {
    health({ id }) {
      const { hp, maxHp } = CountryTrialData.instance.getRoleHp(id);
      return [hp, maxHp];
    },
    revival: {
      item: REVIVER,
      left: () => CountryTrialData.instance.revivalsLeft,
      offer: (hero) => withPanel('CountryRebornAlert', (popup) => popup.show(hero)),
    },
  },
  back,
};

/** Battles against the guild's boss. All heroes begin unhurt. */
const guild: BattleKind = {
  start: () => [RmList.WAR_5532, { id: WarData.instance.warMode }],
  preview() {
    const boss = BattleVo.getBoss(rowNow().monster_group);
    return {
      ...preview(GUILD_TITLE, 'reward', boss && { boss }),
      rewardsTitle: FIGHT_REWARD,
    };
  },
  back,
};

export const trialBattles = { [WarType.TYPE114]: own, [WarType.TYPE115]: guild };
