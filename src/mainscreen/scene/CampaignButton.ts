import { ActivityData } from '../../activity/ActivityData';
import { BattleData } from '../../campaign/BattleData';
import { prepareStage } from '../../campaign/fightStage';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { later, watch } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { button, Component, cancel, type Parts, skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { MovieClip } from '../../ui/anim/MovieClip';
import { outlined } from '../../ui/kit';
import { whenBackOn } from '../../ui/popups/Popup';
import { openWindow } from '../../ui/window/openWindow';
import { GuideData } from '../guide/GuideData';
import { handTurn } from '../guide/handTurn';
import { tutorial } from '../guide/tutorial';
import { QuickFightPanel } from '../idle/QuickFightPanel';
import { currentStage, fightNext } from './stage';

/** Up to this stage a hand shows where to fight on. */
const HAND_UP_TO = 40;
const HAND_AFTER = 6000;
const NEXT_BATTLE = 360;

const CampaignButtonSkin = skin(150, 154, {
  fireBtn: button('main_json.campaign', { x: 22, width: 114, height: 114 }),
  fireNum: outlined({ y: 124, width: 150, height: 30, size: 22, align: 'center', touchEnabled: false }),
});

export interface CampaignButton extends Parts<typeof CampaignButtonSkin> {}

/**
 * Leads into the campaign, and shows the number of the stage to fight next. From here the campaign can also go on by
 * itself.
 */
export class CampaignButton extends Component {
  static override readonly skin = CampaignButtonSkin;

  private fightGuide: MovieClip | undefined;
  /** Ids of two timeouts: for the next battle (`tid`), and for the hand (`tid1`). */
  private tid = 0;
  private tid1 = 0;

  protected override childrenCreated(): void {
    this.fireBtn.on('tap', openCampaign);
    watch(this, RoleData.instance, 'dungeonId', this.dungeonId);
    // The new data may include a card that raises what idling brings.
    watch(this, ActivityData.instance, 'update', () => QuickFightPanel.setRate());
    watch(this, GuideData.instance, 'isTrueupdate', this.Chaangeupdate1);
  }

  /** Shows the stage to fight next. If the player has asked for one battle after another, its battle begins. */
  private dungeonId(): void {
    const stage = currentStage();
    if (!stage) return;
    this.fireNum.text = `${lang(1008709)} ${stage.number}`;
    if (RoleData.instance.autoFight) this.awaitBattle();
  }

  /** Begins the next battle in a moment, or when the player has closed what came up meanwhile. */
  private awaitBattle(): void {
    cancel(this.tid);
    const tid = later(this, NEXT_BATTLE, () => {
      // Another stage may have begun another wait by then. Only the last one counts.
      const ifLast = (then: () => void) => () => tid === this.tid && then();
      whenBackOn(Constants.SCENE_ID_MAIN, ifLast(fightNext), ifLast(stopFighting));
    });
    this.tid = tid;
  }

  /** Hides the hand, and shows it after a while. Runs again whenever a tutorial begins or ends. */
  private Chaangeupdate1(): void {
    cancel(this.tid1);
    AutoUtil.remove(this.fightGuide);
    this.tid1 = later(this, HAND_AFTER, this.Chaangeupdate);
  }

  /** Shows a hand that points at the button. */
  private Chaangeupdate(): void {
    const { nowBattleVo, dungeonId } = RoleData.instance;
    if (!nowBattleVo || GuideData.instance.isTrue || dungeonId > HAND_UP_TO) return;
    this.fightGuide ??= Object.assign(new MovieClip('yindaoshou'), { touchEnabled: false });
    const [x, y] = [this.fireBtn.x + 57, this.fireBtn.y + 56];
    Object.assign(this.fightGuide, handTurn(this.toStage(x, y)));
    AutoUtil.add(this.fightGuide, this, x, y);
  }
}

/** Ends the series of battles, because the player has turned to something else. */
function stopFighting(): void {
  RoleData.instance.autoFight = false;
}

function openCampaign(): void {
  tutorial.did('main.campaign');
  BattleData.instance.toId = RoleData.instance.nowChapterId;
  if (offered('windows')[Constants.UI_ID_BATTLE]) openWindow(Constants.UI_ID_BATTLE);
  else if (currentStage()) prepareStage();
}
