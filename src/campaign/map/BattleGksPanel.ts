/*
 * Shows a stronghold's stages in a row, marks the one the player has reached and lists the reward
 * for the whole stronghold. `show` fills the row first and then places the marker, the road and
 * the scroll position from it. Both the button and the marker start `attack`, which hands over to
 * the line-up screen.
 */
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { thingsOf } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { BattleDefinition } from '../BattleDefinition';
import { prepareStage } from '../fightStage';
import { StrongholdDefinition } from '../StrongholdDefinition';
import { needsHand } from '../stronghold/StrongHoldRender';
import { StageRender } from './StageRender';
import { BattleGksPanelSkin } from './skins';

/** Distance between two stages. */
const STEP = 102;

export interface BattleGksPanel extends Parts<typeof BattleGksPanelSkin> {}

/** The stages of the stronghold that the player attacks, and the reward for taking it. */
export class BattleGksPanel extends Popup {
  static override readonly skin = BattleGksPanelSkin;

  static get instance(): BattleGksPanel {
    return only(BattleGksPanel);
  }

  constructor() {
    super();
    this.stages.cellClass = StageRender;
    this.btn.on('tap', this.attack, this);
    this.fight.on('tap', this.attack, this);
  }

  /** Without an id it shows the stronghold that the player attacks now. */
  show(strongholdId = RoleData.instance.nowStrongHold ?? 0): void {
    const stages = BattleDefinition.instance.by('stronghold_id', strongholdId);
    this.title.text = StrongholdDefinition.instance.row(strongholdId, 0).name1;
    showRecords(this.stages, stages);
    // Gives -1 if the player's stage is not in this stronghold, and the marker then shows no clip.
    const now = stages.findIndex(({ id }) => id === RoleData.instance.dungeonId);
    this.fight.show(now < 0 ? '' : 'zhandouzhong');
    // The middle of the stage's cell: for the third stage, 102 * 2 + 51 = 255 from the row's left
    // edge.
    this.fight.x = this.stages.x + STEP * now + STEP / 2;
    this.fight.y = this.stages.y + 4;
    // Extends the road past the last stage by the same margin as before the first.
    this.way.width = this.stages.width + 2 * this.stages.x;
    // Brings the marker to the middle of the view.
    this.bar.scrollH = this.fight.x - this.bar.width / 2;
    // The reward for the stronghold is read from its last stage.
    const rewards = thingsOf(stages.slice(-1)[0]?.stronghold_reward);
    showRewards(this.list, rewards);
    this.title1.visible = rewards.length > 0;
    // Keeps the rewards centred on x 330, at 110 pixels each: two of them start at 220 and end at
    // 440.
    this.list.x = 330 - 55 * rewards.length;
    this.open();
    this.hand.show(needsHand() ? 'yindaoshou' : '');
    tutorial.did('campaign.stages');
  }

  /**
   * Fights the player's next stage, whichever stronghold is on show, because `prepareStage` picks
   * the stage itself.
   */
  private attack(): void {
    this.close();
    prepareStage();
  }
}
