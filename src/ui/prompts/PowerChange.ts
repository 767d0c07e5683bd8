import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { later } from '../../core/mvc/life';
import { openPanel } from '../../core/panels';
import { only } from '../../core/util/only';
import { BitmapLabel, Container, cancel, Picture, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';

const COUNT = 800;
const STAY = 1000;
const FADE = 600;
/** Panels that show in the middle of the screen what was won or raised. The banner stands below them. */
const IN_THE_MIDDLE = ['ShowRwPanel', 'RoleStarPanel', 'RoleJinJPanel', 'JadeStarUpPanel', 'JiBanPanel4Pop'];
const BELOW_THEM = 300;
/** Pages show the new power below their middle, so the banner stands above that. */
const ABOVE_NUMBERS = -110;

/** A banner in the middle of the screen that counts a gain of power up from 0. The next gain replaces it. */
class GainBanner extends Container {
  static get instance(): GainBanner {
    return only(GainBanner);
  }

  private readonly number = new BitmapLabel();
  private readonly counter = { gain: 0 };
  private tid = 0;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    const ground = this.addChild(new Picture('ui_json.zdlts'));
    Object.assign(ground, { x: 46, y: -3, width: 372, height: 62 });
    const sign = this.addChild(new Picture('btn_json.btn_42'));
    Object.assign(sign, { x: 118, y: 5, width: 38, height: 38, scaleX: 1.2, scaleY: 1.2 });
    this.addChild(Object.assign(this.number, { font: 'font8_fnt', x: 173, y: 1 }));
    this.scaleX = this.scaleY = 1.3;
  }

  show(gain: number): void {
    cancel(this.tid);
    stopTweens(this);
    stopTweens(this.counter);
    this.alpha = 1;
    this.x = Common.stageWidth / 2 - 249;
    this.counter.gain = 0;
    this.write();
    Common.stage.addChild(this);
    tween(this.counter).onStep(this.write, this).to({ gain }, COUNT).call(this.linger, this);
  }

  private write(): void {
    this.number.text = `+${Math.floor(this.counter.gain)}`;
    // The panel that celebrates the gain may open a moment later.
    this.y = Common.stageHeight / 2 + (IN_THE_MIDDLE.some(openPanel) ? BELOW_THEM : ABOVE_NUMBERS);
  }

  private linger(): void {
    this.tid = later(this, STAY, () => {
      tween(this)
        .to({ alpha: 0 }, FADE)
        .call(() => this.detach());
    });
  }
}

/** Shows the banner whenever the player's heroes have become stronger. */
export class PowerChange {
  static get instance(): PowerChange {
    return only(PowerChange);
  }

  private lastPower: number | undefined;
  private started = false;

  /** Runs at each login. The heroes that come with it are no gain. */
  start(): void {
    this.lastPower = undefined;
    if (this.started) return;
    this.started = true;
    BindUtil.bindSetter(this.changed, RoleData.instance, 'power', this);
  }

  private changed(power: number): void {
    const before = this.lastPower;
    this.lastPower = power;
    const quiet = Common.scene.nowSceneId === Constants.SCENE_ID_WAR || RoleData.instance.powerChangeBol;
    if (before === undefined || power <= before || quiet) return;
    GainBanner.instance.show(Math.floor(power - before));
  }
}

/** Shows a gain that the caller has worked out, such as that of a pet or a title. */
export class PowerChange1 {
  static get instance(): PowerChange1 {
    return only(PowerChange1);
  }

  powerChange(gain: number): void {
    GainBanner.instance.show(gain);
  }
}
