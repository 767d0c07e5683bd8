import { startBattle } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import type { ICommand } from '../../core/mvc/ICommand';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { FriendData } from '../../social/friends/FriendData';
import { GetGameTishiPanel1 } from '../../ui/prompts/GetGameTishiPanel1';
import { BossData, type HallReply, ROOM_FIGHTS } from '../BossData';
import {
  BossChaxEvent,
  BossChFjEvent,
  BossCxZhdEvent,
  type BossFjChangeEvent,
  type BossFjChangeEvent1,
  BossFjChaxEvent,
  BossFjEndEvent,
  BossFjJrEvent,
  type BossFriendChangeEvent,
  BossFriendEvent,
  BossFriendEvent1,
  BossPeopleZhdEvent1,
  BossPeopleZhdEvent2,
  type BossZhdChangeEvent,
  BossZuDEvent,
} from '../BossEvents';
import { type Players, type RoomTold, RoomType, roomOf } from './bossRooms';
import { roomSetup } from './roomBattle';

const INVITED = 100255;
const REMINDED = 100269;
/** Messages for the reasons why the server takes a player out of a room. */
const REASONS: Partial<Record<number, number>> = { 1: 100272, 2: 100273, 3: 100276 };

const inBattle = () => Common.scene.nowSceneId === Constants.SCENE_ID_WAR;

class BossChaxCommand extends ServerQuery<BossChaxEvent, HallReply | undefined> {
  command = RmList.WAR_QUANMBOSSCHAX;
  override payload = ({ data }: BossChaxEvent) => ({ bossType: data });

  done(reply: HallReply | undefined): void {
    if (!reply) return;
    const bosses = BossData.instance;
    bosses.setHall(reply);
    bosses.reqNum([ROOM_FIGHTS]);
    const { isBack, isZhdou, zhdouId } = bosses;
    bosses.isBack = false;
    if (isBack && isZhdou && zhdouId) dispatch(new BossPeopleZhdEvent1({ roomId: zhdouId }));
  }
}

/** The server sends the room itself as a push, as after every change in it. */
class BossChFjCommand extends ServerCommand<BossChFjEvent> {
  command = RmList.WAR_BOSSFANGJIANSTART;

  done(_reply: unknown, { data }: BossChFjEvent): void {
    BossData.instance.inside = data.roomType;
  }
}

class BossFjChaxCommand extends ServerQuery<BossFjChaxEvent, RoomTold[] | undefined> {
  command = RmList.WAR_BOSSFANGJIANCHAX;

  done(rooms: RoomTold[] | undefined): void {
    const byAge = (a: Players, b: Players) => (a.creatTime ?? 0) - (b.creatTime ?? 0);
    BossData.instance.fangjList = Array.isArray(rooms) ? rooms.map(roomOf).sort(byAge) : [];
  }
}

class BossFjJrCommand extends ServerCommand<BossFjJrEvent> {
  command = RmList.WAR_BOSSFANGJIANJIAR;

  /** A player who follows an invitation leaves their old room. */
  done(_reply: unknown, { data }: BossFjJrEvent): void {
    const bosses = BossData.instance;
    if (bosses.room?.roomId !== data.roomId) bosses.leaveRoom();
    bosses.inside = RoomType.open;
  }

  /** The room is full by now, or gone. */
  override refused({ data }: BossFjJrEvent, why?: object): void {
    const bosses = BossData.instance;
    if (why) bosses.fangjList = bosses.fangjList.filter(({ roomId }) => roomId !== data.roomId);
  }
}

class BossFjEndCommand extends ServerCommand<BossFjEndEvent> {
  command = RmList.WAR_BOSSFANGJEND;
  override payload = () => ({});

  done(): void {
    BossData.instance.leaving = 0;
  }

  /** The screen has already let the player leave, so the server must say where they are. */
  override refused({ data }: BossFjEndEvent): void {
    Object.assign(BossData.instance, { kept: data, leaving: 0 });
    dispatch(new BossChaxEvent(BossData.instance.anNiu));
  }
}

class BossZuDCommand extends ServerCommand<BossZuDEvent> {
  command = RmList.WAR_BOSSZUIDUI;

  done(_reply: unknown, { data }: BossZuDEvent): void {
    // A partner may be found before this answer comes.
    BossData.instance.zuduiBol = !!data && data.bossId > 0 && !BossData.instance.room;
  }

  /** The player has closed the search. It must count as ended, or the next one would not show. */
  override refused({ data }: BossZuDEvent): void {
    if (data?.bossId === -1) BossData.instance.zuduiBol = false;
  }
}

class BossFriendCommand extends ServerCommand<BossFriendEvent> {
  command = RmList.WAR_BOSSYAOQFRIEND;

  done(_reply: unknown, { data }: BossFriendEvent): void {
    FriendData.instance.noteInvited(Object.keys(data).map(Number));
    panel('ErrorCode')?.addCode(INVITED);
  }
}

class BossFriendCommand1 extends ServerCommand<BossFriendEvent1> {
  command = RmList.WAR_BOSSTSHFRIEND;

  done(): void {
    panel('ErrorCode')?.addCode(REMINDED);
  }
}

class BossCxZhdCommand extends ServerCommand<BossCxZhdEvent> {
  command = RmList.WAR_BOSSZHDCHIX;

  done(_reply: unknown, { data }: BossCxZhdEvent): void {
    BossData.instance.isZhdou = !!data?.battleStatus;
  }
}

class BossPeopleZhdCommand1 extends ServerCommand<BossPeopleZhdEvent1> {
  command = RmList.WAR_QUANMBOSSSTARTZHD;
  /** The partner may have left the room. */
  override recheck = () => new BossChaxEvent(BossData.instance.anNiu);

  done(): void {}

  /** Ends the series of battles, so that nothing is tried again by itself. */
  override refused(): void {
    Object.assign(BossData.instance, { isZhdou: false, zhdouId: 0 });
  }
}

class BossPeopleZhdCommand2 extends ServerCommand<BossPeopleZhdEvent2> {
  command = RmList.WAR_BOSSZHDONE;
  done(): void {}
}

/** Sends the requests of the boss rooms. */
export class BossController extends FrontController {
  constructor() {
    super(Constants.UI_ID_BOSS);
    this.addCommand(BossChaxEvent, BossChaxCommand);
    this.addCommand(BossChFjEvent, BossChFjCommand);
    this.addCommand(BossFjChaxEvent, BossFjChaxCommand);
    this.addCommand(BossFjJrEvent, BossFjJrCommand);
    this.addCommand(BossFjEndEvent, BossFjEndCommand);
    this.addCommand(BossZuDEvent, BossZuDCommand);
    this.addCommand(BossFriendEvent, BossFriendCommand);
    this.addCommand(BossFriendEvent1, BossFriendCommand1);
    this.addCommand(BossCxZhdEvent, BossCxZhdCommand);
    this.addCommand(BossPeopleZhdEvent1, BossPeopleZhdCommand1);
    this.addCommand(BossPeopleZhdEvent2, BossPeopleZhdCommand2);
  }
}

/**
 * The player's room has changed, or quick matching has found one. During a battle this is ignored, and the hall asks
 * for the room afterwards.
 */
export class BossFjChangeCommand implements ICommand<BossFjChangeEvent> {
  execute({ data }: BossFjChangeEvent): void {
    if (!data || inBattle()) return;
    const bosses = BossData.instance;
    if (data.teamStatus === 1 || data.pid) bosses.zuduiBol = false;
    // Quick matching has found nobody.
    if (!data.pid || data.roomId === bosses.leaving) return;
    bosses.isZhdou = !!data.battleStatus;
    bosses.room = roomOf(data);
  }
}

/** The player is out of the room. */
export class BossFjChangeCommand1 implements ICommand<BossFjChangeEvent1> {
  execute({ data }: BossFjChangeEvent1): void {
    if (!data) return;
    const reason = REASONS[data.errorCode ?? 0];
    if (reason) panel('ErrorCode')?.addCode(reason);
    BossData.instance.leaveRoom();
  }
}

/** A friend invites the player into a room. */
export class BossFriendChangeCommand implements ICommand<BossFriendChangeEvent> {
  execute({ data }: BossFriendChangeEvent): void {
    if (data) GetGameTishiPanel1.instance.show(data.bossId, 0, data.roomId, data.name);
  }
}

/**
 * The player's room has fought. This is ignored during a battle of another kind, and while the player is leaving the
 * room.
 */
export class BossZhdChangeCommand implements ICommand<BossZhdChangeEvent> {
  execute({ data }: BossZhdChangeEvent): void {
    if (!data || BossData.instance.leaving) return;
    if (!inBattle()) startBattle(WarType.TYPE28, roomSetup(data));
    else if (WarData.instance.warType === WarType.TYPE28) BossData.instance.nextReport = data;
  }
}
