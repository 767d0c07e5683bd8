/*
 * Lays a hero's present stats beside those it would have after awakening, and sends the request
 * when the player agrees. `show` draws what is known locally, then asks the server for the
 * outcome, which is read from `RoleData.effect` when `awakenupdate1` fires. Changes to heroes or
 * the bag redraw the open popup, so stars and cost stay current. The hero given to `show` is kept
 * as a handle, and `vo` looks up its present state.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { canPay } from '../../ui/holdings';
import { tint } from '../../ui/kit';
import { Popup } from '../../ui/popups/Popup';
import { RulePanel } from '../../ui/popups/RulePanel';
import { RoleAwakeEvent, RoleAwakeEvent1 } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import { awakeningOf } from '../levelDots';
import { RoleData } from '../RoleData';
import { RoleAwakePanelSkin } from './popupSkins';
import { nameStats, statsOf, writeStats } from './stats';

const NO_MATERIAL = 100132;
const FEW_STARS = 100302;
const RULES = 1005068;

export interface RoleAwakePanel extends Parts<typeof RoleAwakePanelSkin> {}

/** Offers to awaken a hero to the next quality: the cost, and the attributes before and after. */
export class RoleAwakePanel extends Popup {
  static override readonly skin = RoleAwakePanelSkin;

  static get instance(): RoleAwakePanel {
    return only(RoleAwakePanel);
  }

  private shown!: HeroVo;

  constructor() {
    super();
    nameStats(this);
    this.btn1.on('tap', this.awaken, this);
    this.note.on('tap', () => RulePanel.instance.show(RULES, 6));
    hear(this, RoleData.instance, 'awakenupdate1', this.showOutcome);
    // An earlier request may awaken the hero while this popup is open.
    hear(this, RoleData.instance, ['update', 'awakenupdate'], this.refresh);
    hear(this, BagData.instance, 'update', this.refresh);
  }

  private get vo(): HeroVo {
    return RoleData.instance.asNow(this.shown);
  }

  show(hero: HeroVo): void {
    if (!awakeningOf(hero)) return;
    this.shown = hero;
    // Clears the values of the last hero until the server has answered.
    RoleData.instance.effect = [];
    this.draw();
    this.showOutcome();
    this.open();
    dispatch(new RoleAwakeEvent1({ heroPid: hero.id }));
  }

  /**
   * Closes instead of redrawing when no awakening rule is left. The `isOpen` test keeps hero and
   * bag events from drawing a closed popup.
   */
  private refresh(): void {
    // The hero may just have reached the last quality.
    if (!awakeningOf(this.vo)) this.close();
    else if (this.isOpen) this.draw();
  }

  private draw(): void {
    const { vo } = this;
    const rule = awakeningOf(vo);
    if (!rule) return;
    this.lb.text = vo.name;
    this.pic.show(vo.pic);
    this.quality.source = `ui_json.ui_q${vo.quality}`;
    // The target is one quality higher: a hero of quality 3 shows `ui_q3` and `ui_q4`.
    this.quality0.source = `ui_json.ui_q${vo.quality + 1}`;
    this.lb1.runs = [
      { text: lang(1001118) },
      { text: String(vo.star), color: vo.star < rule.stars ? tint.bad : tint.good },
      { text: `/${rule.stars}` },
    ];
    this.cost.data = rule.cost;
    writeStats(this, statsOf(vo));
  }

  private showOutcome(): void {
    // `writeStats` fills labels called `att`, `def` and `hp`, so the labels of the outcome are
    // passed under those names.
    writeStats({ att: this.att0, def: this.def0, hp: this.hp0 }, RoleData.instance.effect);
  }

  private awaken(): void {
    const { vo } = this;
    const rule = awakeningOf(vo);
    // Material is tested before stars, so a player short of both is not told about the stars. A
    // rule without a cost is tested as an empty list.
    if (!rule || !canPay(rule.cost ? [rule.cost] : [], NO_MATERIAL)) return;
    if (vo.star < rule.stars) {
      panel('ErrorCode')?.addCode(FEW_STARS);
      return;
    }
    dispatch(new RoleAwakeEvent({ heroPid: vo.id }));
    this.close();
  }
}
