/*
 * Lets the player raise one captive's loyalty by repeated attempts. The popup remembers the
 * captive's id, and surrender checks and sends an attempt for it. The outcome comes back as
 * surrenderChange, upon which answer looks the captive up again and redraws the bar. Copper that
 * arrives meanwhile is told separately, as the difference from the amount last seen.
 */
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning } from '../../core/tables/ConfigDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { ease, type Parts, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { PRISON_RULES, showPrestige } from './prison';
import { LOYALTY, YqdxSurrenderPanelSkin } from './skins';
import { LOYAL, YqdxData, type YqdxSurrenderVo } from './YqdxData';
import { YqdxSurrenderEvent } from './YqdxEvents';

/** Tuning value: the prestige that the player needs to persuade a captive. */
const NEEDED = 374;
const TOO_LITTLE = 100306;
const ALREADY_LOYAL = 100307;
const COPPER = 1009178;
const SAYS = { first: 1006148, count: 3, chance: 0.3, ms: 2000 };

/** The shortest time between two attempts to persuade, in ms. */
const REST = 250;
/**
 * One jump takes 100 ms up and 100 ms down, so it ends within the 250 ms of REST.
 */
const JUMP = { height: 40, ms: 100 };
const TOLD_AFTER = 500;

export interface YqdxSurrenderPanel extends Parts<typeof YqdxSurrenderPanelSkin> {}

/** The player persuades a captive by tapping or swiping, until the captive is loyal. */
export class YqdxSurrenderPanel extends Popup {
  static override readonly skin = YqdxSurrenderPanelSkin;

  static get instance(): YqdxSurrenderPanel {
    return only(YqdxSurrenderPanel);
  }

  private id = 0;
  private rests = false;
  private copper = 0;
  /**
   * The figure's height from the skin, read before a jump can move it. Jumps start and end here.
   */
  private readonly rest = this.mc.y;

  constructor() {
    super();
    this.group.on('tap', this.surrender, this);
    this.trail.follow(this.group, () => this.surrender());
    this.ruleBtn.on('tap', () => RulePanel.instance.show(PRISON_RULES.text, PRISON_RULES.parts));
    hear(this, YqdxData.instance, 'surrenderChange', this.answer);
    hear(this, RoleData.instance, 'copper', this.tellCopper);
    watch(this, RoleData.instance, 'prestige', () => showPrestige(this.count));
  }

  show({ capturerId, heroId, zxVal }: YqdxSurrenderVo): void {
    const hero = UnitDefinition.instance.getHero(heroId);
    this.id = capturerId;
    this.rests = false;
    // Gains are counted from this opening on, not from the amount that an earlier captive left
    // behind.
    this.copper = RoleData.instance.copper;
    // A jump cut short by closing could otherwise leave the figure too high, or go on moving it
    // under the new captive.
    stopTweens(this.mc);
    this.mc.y = this.rest;
    this.mc.hush();
    this.mc.show(`${hero.pic}_l`);
    this.heading.show(hero);
    this.showLoyalty(zxVal);
    this.open();
  }

  /** Closes the popup if it still shows this captive, who is loyal now. */
  leave(captive: number): void {
    // A late result for one captive must not close the popup while it shows another.
    if (captive === this.id) this.close();
  }

  private showLoyalty(loyalty: number): void {
    this.bar.width = (LOYALTY * Math.min(loyalty, LOYAL)) / LOYAL;
    this.bar.visible = loyalty > 0;
    this.lb2.text = `${Math.floor(loyalty)}%`;
  }

  private surrender(): void {
    if (this.rests) return;
    // The pause starts before the checks, so refused attempts are held back too and a long swipe
    // does not pile up messages.
    this.rests = true;
    later(this, REST, () => {
      this.rests = false;
    });
    // A captive who is no longer in the data counts as loyal, so nothing is sent for them.
    const loyalty = YqdxData.instance.captive(this.id)?.zxVal ?? LOYAL;
    if (loyalty >= LOYAL) ErrorCode.addCode(ALREADY_LOYAL);
    else if (RoleData.instance.prestige < tuning(NEEDED)) ErrorCode.addCode(TOO_LITTLE);
    else {
      stopTweens(this.mc);
      this.mc.y = this.rest;
      tween(this.mc)
        .to({ y: this.rest - JUMP.height }, JUMP.ms, ease.bounceOut)
        .to({ y: this.rest }, JUMP.ms, ease.bounceOut);
      dispatch(new YqdxSurrenderEvent({ capturerId: this.id }));
    }
  }

  /** Shows how the captive has reacted. */
  private answer(): void {
    const captive = YqdxData.instance.captive(this.id);
    if (!captive) return;
    this.showLoyalty(captive.zxVal);
    // A random spot near the middle: x lies between 270 and 370, y between 480 and 540.
    const [x, y] = [320 + 50 - 100 * Math.random(), 480 + 60 * Math.random()];
    EffectUtil.playMc(`diaoluo0${Math.random() < 0.5 ? 1 : 2}`, x, y, this);
    if (Math.random() >= SAYS.chance) return;
    // Picks one of the three texts from 1006148 to 1006150.
    this.mc.say(lang(SAYS.first + Math.floor(Math.random() * SAYS.count)), SAYS.ms);
  }

  private tellCopper(copper: number): void {
    // Spending lowers the remembered amount without a message: from 500 to 480 nothing is told,
    // and from there to 530 the player reads +50.
    const gain = copper - this.copper;
    this.copper = copper;
    if (gain > 0) later(this, TOLD_AFTER, () => ErrorCode.addLanguage(`${lang(COPPER)} +${gain}`));
  }
}
