import type { BattleKind, TeamRules } from '../../battle/BattleKindVo';
import { FormationData } from '../../battle/FormationData';
import { enemiesOf } from '../../battle/lineup/enemies';
import { editTeam, startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { BattleVo } from '../../campaign/BattleDefinition';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { withPanel } from '../../core/panels';
import { tuning, tuningList } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { cityRow, isLord, type Post, YtTianxiaData } from './YtTianxiaData';
import { askPosts } from './YtTianxiaEvents';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The popup that chooses heroes and hired troops for a post. */
    YtTianxiaSetPanel: { show(): void };
    /** The popup with the posts of a city. */
    YtTianxiaGzhPanel: { show(city: number): void };
  }
}

/** The counter of attacks on cities and posts. */
export const ATTACKS = 112;
const SIEGE_TEAM = 550;
/** Tuning values, such as "5;5": the most heroes, and the most hired troops. */
const [ATTACKERS, DEFENDERS] = [551, 552];
const DEFENCE = 1002344;

const target = () => YtTianxiaData.instance.officialVo;

/** The city of the post that is attacked or defended. */
export const cityOfPost = () => cityRow(target()?.row.city_id ?? 0);

function rules(limits: number): TeamRules {
  const limit = (kind: 0 | 1) => tuningList(limits)[kind] || 0;
  return {
    size: () => limit(0),
    key: () => target()?.row.id ?? 0,
    troops: { most: () => limit(1), power: (id) => BattleVo.getZdl(id, cityOfPost().npc_level) },
    choose: () => withPanel('YtTianxiaSetPanel', (chooser) => chooser.show()),
  };
}

/** The fight against a city's garrison, after which the city has fallen. */
const siege: BattleKind = {
  start: () => [RmList.WAR_YTTXJHUOCHCH, { cityId: WarData.instance.warMode }],
  back: () => openWindow(Constants.UI_ID_YITONGTIANX),
  preview() {
    const { title, map_pic, monster_group, monster_reward } = cityRow(WarData.instance.warMode);
    return {
      title,
      map: map_pic,
      waves: monster_group.split(';').length,
      enemy: enemiesOf(monster_group, true),
      rewards: thingsOf(monster_reward),
    };
  },
};

/** The fight against the team that defends a post. */
const attack: BattleKind = {
  start: () => [RmList.WAR_YTTXZHLINGGZH, { officialId: WarData.instance.warMode }],
  /** Returns to the posts of the city. */
  back: () => openWindow(Constants.UI_ID_YITONGTIANX, 0, cityOfPost().id),
  ended(won) {
    const post = target();
    YtTianxiaData.instance.isZhLChengZh = won && !!post && isLord(post);
  },
  preview() {
    const { row, officer } = target() ?? {};
    const {
      roleName: name = '',
      roleLevel: level = 0,
      rolePic = 0,
      titleId = 0,
      fighting = 0,
    } = officer ?? {};
    return {
      title: cityOfPost().title,
      map: row?.map_pic,
      enemy: {
        rival: { name, level, pictureId: rolePic, titleId, fighting },
        heroes: [...FormationData.instance.defInfo],
      },
    };
  },
  team: rules(ATTACKERS),
};

/** The team that defends the player's own post. */
const defence: BattleKind = {
  preview: () => ({ title: lang(DEFENCE), map: target()?.row.map_pic }),
  team: { ...rules(DEFENDERS), saved: () => askPosts(cityOfPost().id) },
};

export const realmBattles = {
  [WarType.TYPE8]: siege,
  [WarType.TYPE9]: attack,
  [WarType.TYPE10]: defence,
};

export function besiege(city: number): void {
  startWar(WarType.TYPE8, tuning(SIEGE_TEAM), city);
}

export function storm(post: Post): void {
  startWar(WarType.TYPE9, 0, post.row.id, () => fightFor(post));
}

/** Opens the line-up of the team that defends the player's own post. */
export function defend(post: Post): void {
  editTeam(WarType.TYPE10, () => fightFor(post));
}

function fightFor(post: Post): void {
  YtTianxiaData.instance.officialVo = post;
}
