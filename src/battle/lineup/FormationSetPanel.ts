import { watch } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HeroGrid } from '../../heroes/cards/HeroGrid';
import { drawHeroCard } from '../../heroes/cards/heroCard';
import { RoleAllRender2 } from '../../heroes/cards/RoleAllRender';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { openHero } from '../../ui/window/openHero';
import { FormationData } from '../FormationData';
import { readLineUp, saveLineUp } from './FormationEvents';
import { isShort } from './quota';
import { FormationChooseRenderSkin, FormationSetPanelSkin } from './skins';

const WOUNDED = 100245;

export interface FormationChooseRender extends Parts<typeof FormationChooseRenderSkin> {}

/** A hero to choose from: whether he is in the line-up, or has fought already. */
export class FormationChooseRender extends ListRenderer<HeroVo> {
  static override readonly skin = FormationChooseRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    const data = FormationData.instance;
    const isUsed = data.useHeroIds.includes(hero.heroId);
    drawHeroCard(this, hero);
    this.fight.visible = data.isInTeam(hero.id);
    this.used.visible = isUsed && !this.fight.visible;
    this.dim.visible = isUsed || this.fight.visible;
  }
}

export interface FormationSetPanel extends Parts<typeof FormationSetPanelSkin> {}

/** Chooses who fights. Nothing is saved before the player confirms it. */
export class FormationSetPanel extends Popup {
  static override readonly skin = FormationSetPanelSkin;
  static get instance(): FormationSetPanel {
    return only(FormationSetPanel);
  }

  private readonly grid = new HeroGrid(this, {
    cell: FormationChooseRender,
    tap: (hero) => this.choose(hero),
    hold: (hero) => {
      this.back();
      openHero(hero);
    },
    last: (hero) => FormationData.instance.isSpent(hero),
  });

  constructor() {
    super();
    this.backBtn.on('tap', this.confirm, this);
    this.backBtn0.on('tap', this.back, this);
    watch(this, RoleData.instance, 'update', () => this.grid.show());
    watch(this, FormationData.instance, 'update', this.showTeam);
  }

  show(): void {
    if (this.isOpen) return;
    const { rules } = FormationData.instance;
    this.list0.cellClass = rules.health ? RoleAllRender2 : FormationChooseRender;
    this.grid.open();
    this.open();
    tutorial.did('chooser.open');
  }

  private showTeam(): void {
    const { curCnt, size } = FormationData.instance;
    this.num.text = lang(1001202, curCnt, size);
    this.grid.refresh();
  }

  private choose(hero: HeroVo): void {
    const data = FormationData.instance;
    if (!data.isInTeam(hero.id) && data.isSpent(hero)) {
      panel('ErrorCode')?.addCode(WOUNDED);
      return;
    }
    tutorial.did('chooser.hero');
    data.addTeam(hero.id);
  }

  private confirm(): void {
    tutorial.did('chooser.confirm');
    if (isShort()) return;
    saveLineUp();
    this.close();
  }

  /** The line-up is again what the server knows. */
  override back(): void {
    this.close();
    readLineUp();
  }
}
