import { Channel } from '../../core/boot/Channel';
import { LoadingComponent, LoadingState } from '../../core/boot/LoadingComponent';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { BindUtil } from '../../core/mvc/BindUtil';
import { hear, later } from '../../core/mvc/life';
import { keepAsking } from '../../core/net/askAgain';
import { LoginData } from '../../core/net/LoginData';
import { after, group, image, make, resources } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { TargetData } from '../../tasks/TargetData';
import { ceiling } from '../../ui/kit';
import { fetchScreens } from '../../ui/managers/fetchScreens';
import { Scene } from '../../ui/managers/Scene';
import { whenBackOn } from '../../ui/popups/Popup';
import { cover, isCovered, showOut } from '../../ui/window/cover';
import { GuideData } from '../guide/GuideData';
import { tutorial } from '../guide/tutorial';
import { postSystemLine, showBroadcast } from './chatLines';
import { MainScenePanel } from './MainScenePanel';
import { askAll } from './queries';
import { announceFunctions, offerTutorials, stageWon } from './stage';

/** ms until the main screen has settled, so that other screens can load ahead. */
const SETTLED = 1500;
/** ms until the screen shows after all, if the next battle of the campaign has not begun by then. */
const KEPT_HERE = 600;

/**
 * The screen on which the player enters the game, and to which every way home leads. It sends the requests with which
 * the features learn their state, and starts what runs on every screen, such as the marquee.
 */
export class MainScene extends Scene {
  override readonly panel = new MainScenePanel();

  constructor() {
    super();
    this.touchEnabled = false;
    resources.keep('ui');
    this.followWorld();
    begin();
    if (Channel.VERSION(Channel.PF_TARN)) Channel.startFun('arriveFirstSceneLog');
    const { stageWidth: width, stageHeight: height } = Common;
    const backdrop = make(
      group({ visible: false }, { room: image('bg2_jpg', { width, height }), roof: ceiling() }),
    );
    Common.scene.backdrop?.detach();
    Common.scene.backdrop = Common.stage.addChildAt(backdrop, 0);
  }

  private followWorld(): void {
    const { bindSetter } = BindUtil;
    bindSetter(showBroadcast, LiaoTianData.instance, 'chuanwenUpdate');
    bindSetter(postSystemLine, LiaoTianData.instance, 'timeChange');
    bindSetter(announceFunctions, GuideData.instance, 'update');
    bindSetter(begin, LoginData.instance, 'entered');
    bindSetter(askAll, LoginData.instance, 'updateInfo');
    hear(this, GuideData.instance, 'update1', showGuide);
  }

  /** Runs at each visit. What the features do then are the `arrivals` in their `feature.ts`. */
  override create(): void {
    super.create();
    // The button to the main screen may have removed the panel.
    this.addChild(this.panel);
    noticeProgress();
    if (TargetData.instance.areaChange) {
      // The campaign's window shows the new chapter, and goes on from there.
      RoleData.instance.autoFight = false;
    } else {
      stageWon();
      showGuide();
    }
    askQuietly(offered('arrivals'));
    keepAsking(this);
    LoadingComponent.instance.state = LoadingState.screen;
    later(this, SETTLED, fetchScreens);
    if (RoleData.instance.autoFight) this.hideBetweenBattles();
  }

  /**
   * Hides the screen while the next battle of the campaign is about to begin. Otherwise it would flash up between the
   * two.
   */
  private hideBetweenBattles(): void {
    cover();
    later(this, KEPT_HERE, () => {
      if (isCovered()) showOut();
    });
  }
}

/** Runs when a player has entered the game. */
function begin(): void {
  askQuietly(offered('beginnings'));
  after(850, askAll);
}

/** Sends requests without a message if the server refuses one. The player has done nothing but come here. */
function askQuietly(all: readonly (() => void)[]): void {
  Common.service.quietly(() => {
    for (const ask of all) ask();
  });
}

function showGuide(): void {
  tutorial.did('main.open');
  // After a won stage the campaign may go on, and there a tutorial would point at nothing.
  after(0, () => whenBackOn(Constants.SCENE_ID_MAIN, offerTutorials));
}

/** Looks for new functions in a moment, if the player has reached a new level or stage since the last time. */
function noticeProgress(): void {
  const guide = GuideData.instance;
  const { level, dungeonId } = RoleData.instance;
  if (guide.level >= level && guide.dungeonId >= dungeonId) return;
  after(100, () => guide.update++);
}
