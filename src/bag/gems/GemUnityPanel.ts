import { Common } from '../../core/Common';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Setting, saveSetting } from '../../gear/jades/savedSettings';
import { stepWhileHeld } from '../../ui/hold';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import { GemController } from './GemController';
import { GemData, type MergePlan } from './GemData';
import { Gem1953Event, Gem1954Event } from './GemEvents';
import { GemUnityPanelSkin } from './mergeSkins';

const LEAST = 2;
const MOST = 8;

export interface GemUnityPanel extends Parts<typeof GemUnityPanelSkin> {}

/**
 * Merges many gems at once: all gems up to a level, or those needed for one gem. It first shows what is used and
 * made.
 */
export class GemUnityPanel extends Popup {
  static override readonly skin = GemUnityPanelSkin;

  static get instance(): GemUnityPanel {
    return only(GemUnityPanel);
  }

  /** The gem to make. Undefined when all gems are merged. */
  private wanted: EquipjewelVo | undefined;
  private plan: MergePlan = { spent: [], made: [] };

  constructor() {
    super();
    GemController.listen();
    this.render0.title.text = lang(1009741);
    this.render1.title.text = lang(1009742);
    stepWhileHeld(this.minusBtn, () => this.choose(GemData.instance.saveLv - 1));
    stepWhileHeld(this.plusBtn, () => this.choose(GemData.instance.saveLv + 1));
    this.btn.on('tap', this.merge, this);
    hear(this, GemData.instance, 'Chaangeupdate', this.refresh);
    hear(this, GemData.instance, 'effupdate', this.close);
  }

  /** Offers to merge all gems in the bag, up to a level that the player chooses. */
  showAll(): void {
    this.present(undefined);
  }

  showOne(gem: EquipjewelVo): void {
    this.present(gem);
  }

  private present(wanted: EquipjewelVo | undefined): void {
    this.wanted = wanted;
    this.lb.text = wanted ? lang(1009739, wanted.name) : lang(1009740);
    this.stepper.visible = !wanted;
    this.choose(GemData.instance.saveLv);
    this.open();
  }

  private choose(level: number): void {
    const gems = GemData.instance;
    gems.saveLv = Math.max(LEAST, Math.min(level, MOST));
    this.num.text = gems.saveLv;
    this.draw();
  }

  /** Redraws only after the reply to a merging request, because the pushes before it already change the gems. */
  private refresh(): void {
    if (!Common.service.isWaiting(RmList.GEM_1953, RmList.GEM_1954)) this.draw();
  }

  private draw(): void {
    const { wanted } = this;
    const gems = GemData.instance;
    const below = wanted && EquipjewelDefinition.instance.belowOf(wanted);
    const plan = wanted ? below && gems.getQuickMake(below.id) : gems.getUnityGems(gems.saveLv);
    this.plan = plan ?? { spent: [], made: [] };
    this.render0.data = this.plan.spent;
    this.render1.data = this.plan.made;
  }

  private merge(): void {
    const { plan, wanted } = this;
    if (plan.spent.length === 0) {
      ErrorCode.addLanguage(1009743);
      return;
    }
    const counts = plan.spent.map(({ id, num }) => [GemData.instance.getGemIdx(id), num]);
    const event = wanted
      ? new Gem1953Event({ jewelPidNumMAP: Object.fromEntries(counts), tjewelId: wanted.id })
      : new Gem1954Event({ targetLv: GemData.instance.saveLv });
    dispatch(event);
  }

  override close(): void {
    if (!this.isOpen) return;
    super.close();
    saveSetting(Setting.mergeLevel, GemData.instance.saveLv);
  }
}
