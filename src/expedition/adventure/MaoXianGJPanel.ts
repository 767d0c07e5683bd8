/*
 * Shows who guards a square and what beating them brings, and offers to fight or to step back.
 * `show` keeps the square, and both buttons work on the one shown last. Weak guards are settled by
 * a request to the server, while the others lead into a battle through `fightOn`.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { showCentredRewards } from '../../ui/rewards';
import { type Grid, Kind } from './MaoXianData';
import { MaoXianChongZhEvent, MaoXianChuFEvent } from './MaoXianEvents';
import { MaoXianRender3 } from './MaoXianRender3';
import { GAP, MaoXianGJPanelSkin, ROOM } from './popupSkins';
import { fightOn, prizeOf } from './squareBattle';

/**
 * The width of one enemy's cell, as used for centring the row.
 */
const ENEMY = 92;
/** With more than four enemies, the gap between them is narrower. */
const [WIDE, NARROW_GAP] = [4, 3];

export interface MaoXianGJPanel extends Parts<typeof MaoXianGJPanelSkin> {}

/** The guards of a square, and the reward for beating them. Weak guards are beaten without a fight. */
export class MaoXianGJPanel extends Popup {
  static override readonly skin = MaoXianGJPanelSkin;

  static get instance(): MaoXianGJPanel {
    return only(MaoXianGJPanel);
  }

  private grid: Grid | undefined;

  constructor() {
    super();
    this.list.cellClass = MaoXianRender3;
    this.btn1.on('tap', this.fight, this);
    this.btn.on('tap', this.retreat, this);
  }

  show(grid: Grid): void {
    this.grid = grid;
    const { eventType, eventId } = grid;
    this.title.text = lang(eventType === Kind.boss ? 1005621 : 1005622);
    this.btn1.label = lang(eventType === Kind.weak ? 1005652 : 1005605);
    const enemies = [...MonsterGroupDefinition.instance.row(eventId).getMonsters().values()];
    showRecords(this.list, enemies);
    // Four enemies still get the usual gap; the narrow one starts at five.
    const gap = enemies.length > WIDE ? NARROW_GAP : GAP;
    this.list.layout = { type: 'horizontal', gap };
    // Centres the row. The last enemy has no gap behind it, so one gap is taken off: five enemies
    // need 5 * (92 + 3) - 3 = 472. A row wider than `ROOM` starts at 0 instead of running out on
    // the left.
    this.list.x = Math.max(0, (ROOM - enemies.length * (ENEMY + gap) + gap) / 2);
    showCentredRewards(this.list0, prizeOf(grid), ROOM);
    this.open();
  }

  private fight(): void {
    const { grid } = this;
    this.close();
    // No bait is involved here, so `param` is 0.
    if (grid?.eventType === Kind.weak) dispatch(new MaoXianChuFEvent({ gridId: grid.id, param: 0 }));
    else if (grid) fightOn(grid);
  }

  private retreat(): void {
    this.close();
    // The square's state is not touched here; the board is loaded anew once the server has
    // answered.
    if (this.grid) dispatch(new MaoXianChongZhEvent({ gridId: this.grid.id }));
  }
}
