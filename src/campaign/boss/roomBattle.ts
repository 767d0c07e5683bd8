import type { BattleKind } from '../../battle/BattleKindVo';
import { FormationData } from '../../battle/FormationData';
import { startBattle } from '../../battle/startBattle';
import { type BattleSetup, WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { openWindow } from '../../ui/window/openWindow';
import { BossData } from '../BossData';
import { BossCxZhdEvent } from '../BossEvents';
import { ownPlaces, RoomType, sizeOf } from './bossRooms';
import { PeopleBossDefinition, type PeopleBossVo } from './PeopleBossDefinition';

const MAP = 13;
const HALL = 1;
const NEXT_IN = 1001831;
const WAITS_FOR_OWNER = 1001832;
const LEAVE_ROOM = 1001833;

/** The player's places in the room. Undefined until the server has sent the room. */
function places(): readonly number[] | undefined {
  const { room } = BossData.instance;
  return room && ownPlaces(room);
}

export const titleOf = ({ name, boss_level }: PeopleBossVo) => `【${name}】   Lv.${boss_level}`;

/** Makes the room's team the current line-up. The server has yet to send who is in it. */
export function lineUpRoom(): void {
  const plan = { type: WarType.TYPE28, num: 0, curTeamIdx: 1 };
  Object.assign(FormationData.instance, { plan, ids: [], isKnown: false });
}

export function roomSetup(report: unknown): BattleSetup {
  const boss = PeopleBossDefinition.instance.row(BossData.instance.room?.bossId ?? 0);
  return { mode: boss.id, map: MAP, title: titleOf(boss), report };
}

/** The series of battles in a room. The owner ends it, or it ends with the attempts. */
const repeat = {
  get on() {
    return BossData.instance.isZhdou;
  },
  set on(on) {
    const bosses = BossData.instance;
    if (on === bosses.isZhdou || !bosses.isOwner) return;
    bosses.isZhdou = on;
    dispatch(new BossCxZhdEvent({ battleStatus: on ? 1 : 0 }));
  },
};

/** The battle of a boss room. The server sends the report unasked. */
export const roomBattle: BattleKind = {
  team: {
    size: () => places()?.length ?? sizeOf(BossData.instance.inside),
    order: places,
  },

  get repeat() {
    const { isOwner, room } = BossData.instance;
    return isOwner && room?.battleStatus ? repeat : undefined;
  },

  room() {
    const { isZhdou, isOwner, room } = BossData.instance;
    if (!isZhdou || !room || room.roomType === RoomType.alone) return undefined;
    return {
      exit: LEAVE_ROOM,
      leave: () => BossData.instance.quitRoom(),
      next: (seconds) => (isOwner ? `${lang(NEXT_IN)} ${seconds}` : lang(WAITS_FOR_OWNER)),
    };
  },

  // The boss comes from the battle, because the room may be gone by now.
  experience: () => PeopleBossDefinition.instance.row(WarData.instance.warMode).exp_reward,

  /** Leads to the hall, where the room waits, or into the battle that the room has fought meanwhile. */
  back(_won, way) {
    const bosses = BossData.instance;
    const { nextReport } = bosses;
    bosses.nextReport = undefined;
    if (!way && bosses.room) bosses.quitRoom();
    if (way === 'exit') repeat.on = false;
    if (nextReport && bosses.room) {
      startBattle(WarType.TYPE28, roomSetup(nextReport));
      return;
    }
    bosses.isBack = way === 'next';
    openWindow(Constants.UI_ID_BOSS, HALL);
  },
};
