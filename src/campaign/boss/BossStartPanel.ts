import { FormationData } from '../../battle/FormationData';
import { FormationController } from '../../battle/lineup/FormationController';
import { readLineUp, saveLineUp } from '../../battle/lineup/FormationEvents';
import { FormationSetPanel } from '../../battle/lineup/FormationSetPanel';
import { PositionGrid } from '../../battle/lineup/PositionGrid';
import { Common } from '../../core/Common';
import { hear, later, watch, whenBack, whileOnStage } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { panel, withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { Channel, openChat } from '../../social/chat/openChat';
import { InvitePanel } from '../../social/friends/InvitePanel';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { onRecordTap, showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { BossData, ROOM_FIGHTS } from '../BossData';
import {
  BossCxZhdEvent,
  BossFriendEvent,
  BossFriendEvent1,
  BossPeopleZhdEvent1,
  BossPeopleZhdEvent2,
} from '../BossEvents';
import { showSeat } from './BossDaTPanel';
import { ownPlaces, type Players, RoomType, type Seat } from './bossRooms';
import { PeopleBossDefinition } from './PeopleBossDefinition';
import { lineUpRoom, titleOf } from './roomBattle';
import { BossStartPanelSkin, BossWanjRenderSkin } from './skins';

/**
 * ms until the line-up is read. The player may have come here because the page has just read it, see `find` of
 * `BossRoomsPage`, and the server does not answer twice in a row.
 */
const SINCE_LAST = 200;
const MAP = 13;
const SEATS = 314;
/** Places in the order of the cells. Each row has the one at the back, then the one in front. */
const ORDER = [7, 1, 8, 2, 9, 3, 10, 4, 11, 5, 12, 6];
const SECOND_SEAT = [4, 5, 6, 10, 11, 12];

const ALONE = 1001851;
const START = 1001860;
const READY = 1001861;
const PLACES_LEFT = 1001873;
const LEAVE_READY = 1001877;
const TRIES = 1001890;
const POWER = 1003234;

const NOBODY = 100270;
const PARTNERS_PLACE = 100275;
const NEEDS_PARTNER = 100322;
const NOT_YOURS = 100323;
const OWNER_ONLY = 100354;
const IS_READY = 100355;

const tell = (code: number) => panel('ErrorCode')?.addCode(code);

export interface BossStartPanel extends Parts<typeof BossStartPanelSkin> {}

/**
 * The room, with its players and their heroes against the boss. It shows only what the server has sent about the
 * room. The player's own changes come back that way as well.
 */
export class BossStartPanel extends Component {
  static override readonly skin = BossStartPanelSkin;

  private readonly bosses = BossData.instance;
  private isNew = false;
  /** Whether the player has come back from a fight to go into the next one. */
  private fightsOn = false;
  private roomId: number | undefined;
  private readonly grid = new PositionGrid(this.list, {
    order: ORDER,
    mayMove: ({ place }) => !this.bosses.isReady && this.own.includes(place),
    moved: (from, to) => this.move(from, to),
    tapped: (place) => this.choose(place),
  });

  constructor() {
    super();
    FormationController.listen();
    this.land.show(MAP);
    this.list0.cellClass = BossWanjRender;
    onRecordTap(this.list0, this.invite, this);
    this.btn.on('tap', this.start, this);
    this.btn0.on('tap', () => this.setReady(0));
    this.goesOn.on('tap', this.switchRepeat, this);
    this.fireBtn0.on('tap', () => {
      if (this.mayChange() && FormationData.instance.getRoleShangZh()) saveLineUp();
    });
    this.fireBtn1.on('tap', () => {
      if (!this.mayChange()) return;
      FormationData.instance.getRoleXiaZh();
      saveLineUp();
    });
    this.countryBtn.on('tap', () => withPanel('RoleCountryPanel', (popup) => popup.show()));
    this.btn1.on('tap', () => {
      if (FunVo.checkCondition(Fun.chat)) openChat(Channel.world);
    });
    sellTries(this.addBtn, ROOM_FIGHTS);
    whileOnStage(this, () => this.enter());
    whenBack(this, () => {
      lineUpRoom();
      readLineUp();
    });
    watch(this, this.bosses, 'room', this.update);
    watchTries(this, ROOM_FIGHTS, this.showTries);
    watch(this, this.bosses, 'isZhdou', (goesOn) => {
      this.goesOn.selected = goesOn;
    });
    hear(this, this.bosses, 'room', (room) => {
      if (room && room.roomId !== this.roomId) this.enter();
    });
    // The partner may have left during the battle, when pushes are ignored.
    hear(this, this.bosses, 'isZhdou', (goesOn) => {
      if (!goesOn && this.fightsOn) this.enter();
    });
    watch(this, FormationData.instance, 'update', this.showFill);
    hear(this, FormationData.instance, 'update1', this.bringTeam);
    hear(this, FormationData.instance, 'update2', () => later(this, 100, () => this.grid.flash()));
  }

  private get room(): Players | undefined {
    return this.bosses.room;
  }

  private get isAlone(): boolean {
    return this.room?.roomType === RoomType.alone;
  }

  /** The player's places. */
  private get own(): readonly number[] {
    return this.room ? ownPlaces(this.room) : [];
  }

  /**
   * Lines up the player's last team, as soon as the server has sent it. In a series of battles the team stays as it
   * is, because a player who is ready may not change it.
   */
  private enter(): void {
    lineUpRoom();
    this.fightsOn = this.bosses.isZhdou && this.bosses.zhdouId > 0;
    this.isNew = !this.fightsOn;
    this.roomId = this.room?.roomId;
    later(this, SINCE_LAST, readLineUp);
  }

  private bringTeam(): void {
    this.grid.settle();
    if (this.isNew && FormationData.instance.curCnt > 0) saveLineUp();
    this.isNew = false;
  }

  private update(): void {
    const { room } = this;
    if (!room) return;
    const boss = PeopleBossDefinition.instance.row(room.bossId);
    this.lb1.text = titleOf(boss);
    this.lb2.text = boss.effect_intro;
    this.bossMc.show(leaderOf(boss.monster_group).pic);
    // The rewards show without amounts here. The hall has those.
    showRewards(
      this.list1,
      thingsOf(boss.reward_show).map((thing) => Object.assign(thing, { num: 0 })),
    );
    this.list0.visible = this.btn1.visible = !this.isAlone;
    const seats = Array.from({ length: tuning(SEATS) }, (_, i) => ({
      seat: room.players.find(({ index }) => index === i + 1),
      room,
    }));
    showRecords(this.list0, seats);
    this.goesOn.visible = this.isAlone;
    this.btn.visible = !this.bosses.isReady;
    this.btn0.visible = this.bosses.isReady;
    this.btn.label = lang(this.isAlone ? ALONE : this.bosses.isOwner ? START : READY);
    this.showHero(room);
  }

  private showHero({ ackFighters }: Players): void {
    this.grid.show((place) => {
      const placed = ackFighters.find(({ teamPos }) => teamPos === place);
      const seat = this.isAlone ? undefined : SECOND_SEAT.includes(place) ? 2 : 1;
      return { unit: placed && Object.assign(UnitDefinition.instance.getHero(placed.heroId), placed), seat };
    });
    this.lb3.text = lang(1001202, ackFighters.length, ORDER.length);
    const power = ackFighters.reduce((sum, { fighting = 0 }) => sum + fighting, 0);
    this.zdl.text = `${lang(POWER)} ${AutoUtil.getNumberStr(power)}`;
  }

  private showFill(): void {
    const { hasRoom } = FormationData.instance;
    this.fireBtn0.visible = hasRoom;
    this.fireBtn1.visible = !hasRoom;
  }

  private showTries(): void {
    this.num.text = lang(TRIES) + triesLeft(ROOM_FIGHTS);
  }

  // The player's heroes

  private mayChange(): boolean {
    if (this.bosses.isReady) tell(IS_READY);
    else if (!FormationData.instance.isKnown) readLineUp();
    else return true;
    return false;
  }

  private choose(place: number): void {
    if (!this.own.includes(place)) tell(NOT_YOURS);
    else if (this.mayChange()) FormationSetPanel.instance.show();
  }

  private move(from: number, to: number | undefined): void {
    if (to && !this.own.includes(to)) {
      tell(PARTNERS_PLACE);
      return;
    }
    if (!this.mayChange()) return;
    FormationData.instance.changePos(from, to);
    saveLineUp();
  }

  // The fight

  private start(): void {
    const { room } = this;
    if (!room) return;
    // The server fights with the team that it has saved, so the start waits for the last save.
    if (Common.service.isWaiting(RmList.FORMATION_ON)) {
      later(this, 100, this.start);
      return;
    }
    const partner = room.players.find((seat) => seat !== this.bosses.ownSeat);
    const { isOwner } = this.bosses;
    if (isOwner && !this.isAlone && !partner) tell(NEEDS_PARTNER);
    else if (isOwner && partner && !partner.status) dispatch(new BossFriendEvent1());
    else this.begin(room);
  }

  private begin({ roomId, ackFighters }: Players): void {
    const placed = ackFighters.filter(({ teamPos }) => this.own.includes(teamPos));
    if (placed.length === 0) {
      tell(NOBODY);
      return;
    }
    const isPlaced = ({ heroId }: HeroVo) => placed.some((one) => one.heroId === heroId);
    const hasRoom = placed.length < this.own.length && !RoleData.instance.heroList.every(isPlaced);
    const go = () => {
      const { anNiu = 0, anNiu1, anNiu1a, isOwner } = this.bosses;
      this.bosses.zhdouId = roomId;
      anNiu1a[anNiu] = anNiu1;
      if (isOwner) dispatch(new BossPeopleZhdEvent1({ roomId }));
      else this.setReady(1);
    };
    if (hasRoom) ask(lang(PLACES_LEFT), { ok: go });
    else go();
  }

  private setReady(status: 0 | 1): void {
    if (this.room) dispatch(new BossPeopleZhdEvent2({ roomId: this.room.roomId, status }));
  }

  private switchRepeat(): void {
    this.goesOn.selected = this.bosses.isZhdou;
    if (!this.bosses.isOwner) tell(OWNER_ONLY);
    else dispatch(new BossCxZhdEvent({ battleStatus: this.bosses.isZhdou ? 0 : 1 }));
  }

  // Invitations

  private invite({ seat }: SeatVo): void {
    if (seat) return;
    InvitePanel.instance.show((friends) =>
      dispatch(new BossFriendEvent(Object.fromEntries(friends.map(({ pid, sid = 0 }) => [pid, sid])))),
    );
  }
}

/** Leaves the room, and returns whether the player has left. A player who is ready is asked first. */
export function leaveRoom(): boolean {
  const { isReady } = BossData.instance;
  const leave = () => BossData.instance.quitRoom();
  if (isReady) ask(lang(LEAVE_READY), { ok: leave });
  else leave();
  return !isReady;
}

interface SeatVo {
  seat: Seat | undefined;
  room: Players;
}

export interface BossWanjRender extends Parts<typeof BossWanjRenderSkin> {}

/** A seat in the room. It shows its player, or that a friend can be invited. */
export class BossWanjRender extends ListRenderer<SeatVo> {
  static override readonly skin = BossWanjRenderSkin;

  protected override draw({ seat, room }: SeatVo): void {
    const isOwner = seat?.id === room.pid;
    showSeat(this.head, seat);
    this.nameLb.text = seat?.name ?? lang(1001898);
    this.nameLb0.visible = !seat;
    this.note0.visible = isOwner;
    this.note.visible = !isOwner && seat?.status === 1;
  }
}
