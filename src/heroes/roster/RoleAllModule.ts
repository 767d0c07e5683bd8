import { BagUseController } from '../../bag/inventory/BagUseController';
import { hear, later, watch } from '../../core/mvc/life';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuideDefinition } from '../../mainscreen/guide/GuideDefinition';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { addOrnament } from '../../ui/anim/ornament';
import { Module } from '../../ui/window/Module';
import { openHero } from '../../ui/window/openHero';
import { HeroGrid } from '../cards/HeroGrid';
import type { HeroVo } from '../HeroVo';
import { canDress, canStudy } from '../learners';
import { RoleAllData } from '../RoleAllData';
import { RoleData } from '../RoleData';
import { RoleAllRender1 } from './RoleAllRender1';
import { RoleAllModuleSkin } from './skins';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Lets the player choose which heroes get red dots. */
    RoleTip2: { show(): void };
  }
}

/** The tutorial group that leads to a newly won hero, and the table id of that hero. */
const GROUP = 123;
const POINTED_AT = 1017;
/**
 * For each lesson after a defeat: whether a hero can make use of it. The strongest hero may already have everything.
 */
const LEARNERS: Partial<Record<number, (hero: HeroVo) => boolean>> = { 106: canStudy, 107: canDress };
const COLUMNS = 4;
const ROW = 214;

export interface RoleAllModule extends Parts<typeof RoleAllModuleSkin> {}

/** The roster: all of the player's heroes. A tap opens the window of a hero. */
export class RoleAllModule extends Module {
  static override readonly skin = RoleAllModuleSkin;

  protected override background = 'room_tent_jpg';
  protected override readonly hasTabs = false;
  private readonly grid = new HeroGrid(this, { cell: RoleAllRender1, tap: (hero) => openHero(hero) });

  constructor() {
    super();
    BagUseController.listen();
    this.topUi.title.source = 'wz_json.03';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    addOrnament(this);
    this.filter.on('tap', () => withPanel('RoleTip2', (panel) => panel.show()));
    watch(this, RoleData.instance, 'update', this.show);
    hear(this, RoleData.instance, 'awakenupdate', this.show);
    whenDotsMayChange(this, () => {
      for (const cell of this.list0.cellsOf(RoleAllRender1)) cell.showNote();
    });
  }

  /** Starts with the heroes of all countries, the strongest first. */
  override showPanel(): void {
    this.grid.open();
    this.showCount();
    tutorial.did('roster.open');
    later(this, 240, this.pointOut);
  }

  private show(): void {
    this.grid.show();
    this.showCount();
  }

  private showCount(): void {
    this.num.text = lang(1001181, RoleData.instance.heroList.length, RoleAllData.instance.getNum());
  }

  /** Scrolls to the hero that the tutorial points at, and stores where it lies. */
  private pointOut(): void {
    const hero = this.findLearner();
    const at = hero ? (this.list0.collection?.indexOf(hero) ?? -1) : -1;
    RoleAllData.instance.posList = [];
    if (at < 0) return;
    this.bar.scrollV = (Math.floor(at / COLUMNS) - COLUMNS + 1) * ROW;
    const cell = this.list0.cellAt(at);
    const { x, y } = cell?.toStage(cell.width / 2, cell.height / 2) ?? { x: 0, y: 0 };
    RoleAllData.instance.posList = [x, y];
    later(this, 60, () => tutorial.did('roster.pointsAtHero'));
  }

  private findLearner(): HeroVo | null | undefined {
    const steps = GuideDefinition.instance;
    if (steps.isGuideStepComplete(GROUP, 4) && !steps.isGuideStepComplete(GROUP, 5))
      return RoleData.instance.getHeroByHeroId(POINTED_AT);
    const { isTrue, shown } = GuideData.instance;
    const learns = isTrue && shown ? LEARNERS[shown.group] : undefined;
    const { countryId, order } = RoleAllData.instance;
    return learns && RoleAllData.instance.getHeros(countryId).sort(order).find(learns);
  }
}
