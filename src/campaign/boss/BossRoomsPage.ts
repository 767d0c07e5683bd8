import { watch, whileOnStage } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { closePanels } from '../../core/panels';
import type { DisplayObject } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { UIComponent } from '../../ui/managers/UIComponent';
import { BossData } from '../BossData';
import { BossChaxEvent, BossZuDEvent } from '../BossEvents';
import { BossPanel2 } from './BossPanel2';
import { BossStartPanel } from './BossStartPanel';

/** The hall where the player chooses a boss, or the room that he is in. */
export class BossRoomsPage extends UIComponent {
  private readonly hall = new BossPanel2();
  private readonly room = new BossStartPanel();

  constructor() {
    super();
    watch(this, BossData.instance, 'room', (room) => this.turnTo(room ? this.room : this.hall));
    // Nobody finds a partner for a player who has gone elsewhere.
    whileOnStage(
      this,
      () => {},
      () => {
        if (BossData.instance.zuduiBol) dispatch(new BossZuDEvent({ bossId: -1 }));
      },
    );
  }

  override create(): void {
    dispatch(new BossChaxEvent(BossData.instance.anNiu));
    tutorial.did('boss.open');
  }

  private turnTo(shown: DisplayObject): void {
    // What was chosen for a room that is gone.
    if (shown === this.hall) closePanels(['FormationSetPanel', 'InvitePanel']);
    for (const part of [this.hall, this.room]) if (part !== shown && part.parent) this.removeChild(part);
    if (!shown.parent) this.addChild(shown);
  }
}
