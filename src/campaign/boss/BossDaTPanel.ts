/*
 * Lets the player browse rooms for one kind of boss at a time and ask to join one. Choosing a kind
 * stores it, empties the room list and dispatches a query; the rooms arrive later through
 * `fangjList` of `BossData`, which fills the list. The cells of the kinds read the choice back
 * from the panel's single instance while they draw, so it must be stored before they are shown.
 * Tapping a room dispatches a join request once the checks pass, and the panel closes when
 * `BossData` reports `room`.
 */
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { RoleHead1 } from '../../ui/cells/RoleHead1';
import { countdown } from '../../ui/countdown';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { BossData } from '../BossData';
import { BossFjChaxEvent, BossFjJrEvent } from '../BossEvents';
import type { Players, Seat } from './bossRooms';
import { PeopleBossDefinition } from './PeopleBossDefinition';
import { BossDaTPanelSkin, BossDaTRenderSkin, BossNumRender1Skin } from './skins';

const KINDS = [1, 2, 3, 4];
const FIRST_NAME = 1001845;
const PAUSE = 5000;
const TOO_LOW = 1001882;
const FULL = 100272;
/**
 * Key for `tuning`, not a number of seats.
 */
const SEATS = 314;

export interface BossDaTPanel extends Parts<typeof BossDaTPanelSkin> {}

/** Rooms that look for a partner, by the kind of their boss. */
export class BossDaTPanel extends Popup {
  static override readonly skin = BossDaTPanelSkin;

  static get instance(): BossDaTPanel {
    return only(BossDaTPanel);
  }

  kind = 1;

  constructor() {
    super();
    this.list0.cellClass = BossNumRender1;
    this.list.cellClass = BossDaTRender;
    onRecordTap(this.list0, this.choose, this);
    this.btn.on('tap', this.refresh, this);
    hear(this, BossData.instance, 'fangjList', this.showRooms);
    // The player has joined a room.
    hear(this, BossData.instance, 'room', () => this.close());
  }

  show(): void {
    this.lb.visible = this.time.visible = false;
    this.btn.enabled = true;
    this.choose(BossData.instance.anNiu ?? 1);
    this.open();
  }

  private choose(kind: number): void {
    // Stored before the kinds are shown again, because each cell compares itself with this field
    // to mark the selected one.
    this.kind = kind;
    showRecords(this.list0, KINDS);
    // Rooms of the former kind go at once, so none of them can be tapped while the answer is on
    // its way.
    showRecords(this.list, []);
    dispatch(new BossFjChaxEvent({ bossType: kind }));
  }

  private showRooms(rooms: readonly Players[]): void {
    showRecords(this.list, rooms, this.lb);
  }

  private refresh(): void {
    dispatch(new BossFjChaxEvent({ bossType: this.kind }));
    this.btn.enabled = false;
    this.time.visible = true;
    // Rounding up keeps a started second on display: 4200 ms left reads 5S.
    countdown(this.time, serverNow() + PAUSE, { write: (ms) => `${Math.ceil(ms / 1000)}S` });
    later(this, PAUSE, () => {
      this.btn.enabled = true;
      this.time.visible = false;
    });
  }
}

export interface BossNumRender1 extends Parts<typeof BossNumRender1Skin> {}

/** A kind of boss whose rooms can be listed. */
export class BossNumRender1 extends ListRenderer<number> {
  static override readonly skin = BossNumRender1Skin;

  protected override draw(kind: number): void {
    // The names have consecutive text ids from kind 1 on, so kind 3 takes 1001845 + 3 - 1 =
    // 1001847.
    this.btn.label = lang(FIRST_NAME + kind - 1);
    this.btn.selected = kind === BossDaTPanel.instance.kind;
  }
}

export interface BossDaTRender extends Parts<typeof BossDaTRenderSkin> {}

/** A room that can be joined. */
export class BossDaTRender extends ListRenderer<Players> {
  static override readonly skin = BossDaTRenderSkin;

  constructor() {
    super();
    this.btn.on('tap', this.join, this);
  }

  protected override draw({ bossId, players }: Players): void {
    const boss = PeopleBossDefinition.instance.row(bossId);
    const { pic, quality } = leaderOf(boss.monster_group);
    this.lv.text = `Lv.${boss.boss_level}`;
    this.bg.source = `ui_json.ui_5${quality}`;
    this.img.source = `${pic}_png`;
    // Seats are taken by position in the array; with one player the second is undefined and its
    // head is hidden.
    showSeat(this.seat0, players[0]);
    showSeat(this.seat1, players[1]);
  }

  private join(): void {
    const { vo } = this;
    if (!vo || !BossData.instance.mayFight()) return;
    const { open_level } = PeopleBossDefinition.instance.row(vo.bossId);
    // A level equal to `open_level` is enough: 30 passes for 30, while 29 gets the message with
    // the required level.
    if (open_level > RoleData.instance.level) panel('ErrorCode')?.addLanguage(TOO_LOW, open_level);
    else if (vo.players.length >= tuning(SEATS)) panel('ErrorCode')?.addCode(FULL);
    else dispatch(new BossFjJrEvent({ roomId: vo.roomId }));
  }
}

/** Shows the player on a seat, or nothing if it is free. */
export function showSeat(head: RoleHead1, seat: Seat | undefined): void {
  // Hiding leaves the old values on the head until another player is shown on it.
  head.visible = !!seat;
  if (seat) Object.assign(head, { sex: seat.pictureId, lv: seat.lv, titleId: seat.titleId });
}
