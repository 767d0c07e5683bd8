import { FormationData } from '../../battle/FormationData';
import { readLineUp, saveLineUp } from '../../battle/lineup/FormationEvents';
import { WarType } from '../../battle/WarType';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { closePanels } from '../../core/panels';
import type { DisplayObject } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { UIComponent } from '../../ui/managers/UIComponent';
import { BossData } from '../BossData';
import { BossChaxEvent, BossZuDEvent } from '../BossEvents';
import { BossPanel2 } from './BossPanel2';
import { BossStartPanel } from './BossStartPanel';
import { lineUpRoom } from './roomBattle';

/** ms in which the server normally sends a new room by itself. */
const TO_ROOM = 200;

/** The hall where the player chooses a boss, or the room that they are in. */
export class BossRoomsPage extends UIComponent {
  private readonly hall = new BossPanel2();
  private readonly room = new BossStartPanel();
  /** Whether the player is in a room that the server has not sent. */
  private isLost = false;

  constructor() {
    super();
    watch(this, BossData.instance, 'room', (room) => this.turnTo(room ? this.room : this.hall));
    watch(this, BossData.instance, 'inside', () => later(this, TO_ROOM, this.find));
    hear(this, FormationData.instance, 'update1', () => {
      if (this.isLost && FormationData.instance.type === WarType.TYPE28) saveLineUp();
      this.isLost = false;
    });
    // A player who leaves the page no longer looks for a partner.
    this.on('removed', () => {
      if (BossData.instance.zuduiBol) dispatch(new BossZuDEvent({ bossId: -1 }));
    });
  }

  override create(): void {
    dispatch(new BossChaxEvent(BossData.instance.anNiu));
    tutorial.did('boss.open');
  }

  /**
   * Gets a missing room by saving the player's team in it, because the server sends the room then. A push during a
   * battle is lost.
   */
  private find(): void {
    const { inside, room } = BossData.instance;
    if (!inside || room) return;
    lineUpRoom();
    this.isLost = true;
    readLineUp();
  }

  private turnTo(shown: DisplayObject): void {
    // These belong to the room that is gone.
    if (shown === this.hall) closePanels(['FormationSetPanel', 'InvitePanel']);
    for (const part of [this.hall, this.room]) if (part !== shown && part.parent) this.removeChild(part);
    if (!shown.parent) this.addChild(shown);
  }
}
