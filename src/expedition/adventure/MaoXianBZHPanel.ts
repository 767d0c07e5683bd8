import { Common } from '../../core/Common';
import { later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { thingsOf } from '../../ui/cells/things';
import { haveAndNeed } from '../../ui/holdings';
import { Popup } from '../../ui/popups/Popup';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { showCentredRewards } from '../../ui/rewards';
import { MaoXianData, SquareState } from './MaoXianData';
import { MaoXianChuFEvent } from './MaoXianEvents';
import { MaoXianRwPanel } from './MaoXianRwPanel';
import { MaoXianBZHPanelSkin } from './popupSkins';

/** ms until the cage has closed. */
const CATCHING = 1500;
const ROOM = 440;
const CAGE = { x: 320, y: 440 };

export interface MaoXianBZHPanel extends Parts<typeof MaoXianBZHPanelSkin> {}

/** A pet that the player can try to catch, once. Bait doubles the chance. */
export class MaoXianBZHPanel extends Popup {
  static override readonly skin = MaoXianBZHPanelSkin;

  static get instance(): MaoXianBZHPanel {
    return only(MaoXianBZHPanel);
  }

  private gridId = 0;
  /** The rewards of the capture, while the cage still hides them. */
  private unseen = '';

  constructor() {
    super();
    this.btn.on('tap', () => this.capture(0));
    this.btn0.on('tap', () => this.capture(1));
    this.btn1.on('tap', () => this.close());
    this.on('removed', () => this.tell(this.unseen));
    this.recordBtn.on('tap', () => MaoXianRwPanel.instance.show(this.pet.itemId));
  }

  private get pet() {
    return ShenChongDefinition.instance.row(MaoXianData.instance.mapInfo[this.gridId]?.eventId ?? 0);
  }

  show(gridId: number): void {
    this.gridId = gridId;
    const { pet } = this;
    const [bait] = thingsOf(pet.cost);
    this.group1.visible = this.role.visible = true;
    this.group.visible = this.trail.visible = false;
    this.nameLb.text = pet.name;
    this.nameLb.color = Common.config.getColor(pet.quality);
    this.role.show(pet.pic);
    this.lb1.text = lang(1005619, pet.pro);
    this.lb2.text = lang(1005619, Math.min(100, 2 * pet.pro));
    this.bait.data = bait;
    // The amount stands beside the bait instead.
    this.bait.count.visible = false;
    if (bait) this.count.text = haveAndNeed(bait);
    this.open();
  }

  private capture(param: 0 | 1): void {
    const { gridId } = this;
    // After the one attempt, the square is no longer `entered`.
    if (MaoXianData.instance.stateOf(gridId) === SquareState.entered)
      dispatch(new MaoXianChuFEvent({ gridId, param }));
  }

  /**
   * Lets the cage fall, and then shows the result. If the player has closed the popup, the rewards are shown on their
   * own.
   */
  end(isCaught: boolean, rewards: string): void {
    if (!this.isOpen) {
      this.tell(rewards);
      return;
    }
    this.unseen = rewards;
    EffectUtil.playMc('buhuodz', CAGE.x, CAGE.y, this.group1);
    later(this, CATCHING, () => {
      this.unseen = '';
      this.group1.visible = false;
      this.group.visible = true;
      this.role.visible = isCaught;
      this.trail.visible = !isCaught;
      this.result.show(isCaught ? 'buzhuocg' : 'buzhuosb');
      showCentredRewards(this.list, rewards, ROOM);
    });
  }

  private tell(rewards: string): void {
    this.unseen = '';
    if (rewards) ShowRwPanel.instance.show(rewards);
  }
}
