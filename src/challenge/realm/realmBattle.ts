import type { BattleKind, Preview } from '../../battle/BattleKindVo';
import { enemiesOf } from '../../battle/lineup/enemies';
import { startWar } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { after, cancel } from '../../engine';
import { thingsOf } from '../../ui/cells/things';
import { openWindow } from '../../ui/window/openWindow';
import { MiJingData, RunEnd, Side } from './MiJingData';
import { MiJingDefinition } from './MiJingDefinition';
import { MiJingRoleHpEvent } from './MiJingEvents';
import { MiJingWfDefinition, type MiJingWfVo, PointKind, REWARDS } from './MiJingWfDefinition';
import { tellEnd } from './runEnd';

const FIGHT = 1007761;
const WON_TOGETHER = 1007762;
/** ms from the battle's result to the news that the run has ended. */
const TO_END = 1200;

/** Opens the line-up against the enemy where the player has arrived. */
export function fightHere(): void {
  const realm = MiJingData.instance;
  startWar(WarType.TYPE24, realm.getShJian(realm.posID)?.pre_type ?? 0, realm.posID, () => {
    realm.type = Side.own;
  });
}

/** Opens the line-up against the boss that a friend has summoned. */
export function helpFriend(pid: number, stage: number, hard: number): void {
  dispatch(new MiJingRoleHpEvent());
  startWar(WarType.TYPE24, MiJingWfDefinition.instance.row(PointKind.summons).pre_type, pid, () => {
    Object.assign(MiJingData.instance, { type: Side.friend, startNum1: stage, type2: hard });
  });
}

/** The title, with the number of this fight and how many there are. */
const headingOf = (title: string, fight = 1, fights: number) => `${title} ${lang(FIGHT)}${fight}/${fights}`;

function friendPreview(): Preview {
  const { startNum1, type2 } = MiJingData.instance;
  const { title, show_type } = MiJingWfDefinition.instance.row(PointKind.summons);
  const { battle_map, summon_monster, summon_reward1 } = MiJingDefinition.instance.getVo1(startNum1, type2);
  return {
    title,
    heading: headingOf(title, 1, 1),
    map: battle_map,
    enemy: enemiesOf(String(summon_monster), show_type === 1),
    rewards: thingsOf(summon_reward1),
  };
}

function ownPreview(): Preview {
  const realm = MiJingData.instance;
  const { chapter } = realm;
  const point: Partial<MiJingWfVo> = realm.getShJian(realm.posID) ?? {};
  const { id = 0, title = '', monsterId, curLo, maxLo } = point;
  const column = REWARDS[id];
  return {
    title,
    ...(maxLo && { heading: headingOf(title, curLo, maxLo), waves: maxLo }),
    map: chapter.battle_map,
    enemy: enemiesOf(String(monsterId || realm.eventID), point.show_type === 1),
    rewards: thingsOf(column && chapter[column]),
    ...(id === PointKind.summons && { rewardsTitle: lang(WON_TOGETHER) }),
  };
}

let telling = 0;

/**
 * A fight in the realm, in the player's own run or against a friend's boss. In their own run, heroes keep their
 * wounds.
 */
export const realmBattle: BattleKind = {
  start() {
    const { warMode } = WarData.instance;
    return MiJingData.instance.type === Side.friend
      ? [RmList.WAR_MIJINGFRIENDZHAND, { id: warMode, type: 1 }]
      : [RmList.WAR_MIJINGSHIJIANCHF, { endPoint: warMode }];
  },
  preview: () => (MiJingData.instance.type === Side.friend ? friendPreview() : ownPreview()),
  team: {
    // Heroes who help a friend are unhurt.
    health({ id }) {
      const realm = MiJingData.instance;
      return realm.type === Side.own ? realm.getRoleHp(id) : [1, 1];
    },
  },
  shown() {
    if (MiJingData.instance.endBol === RunEnd.inBattle) telling = after(TO_END, tellEnd);
  },
  left: () => cancel(telling),
  back() {
    if (MiJingData.instance.type === Side.own) openWindow(Constants.UI_ID_COPY);
  },
};
