/*
 * Draws the hero chooser and edits the line-up held in FormationData. A tap on a hero goes through
 * choose, which changes that shared data, and each update of the data runs showTeam to refresh the
 * count and the cards. The edit stays local until confirm takes out the fallen, checks the team
 * and saves it, while back replaces it with the server's line-up. The rules of the current battle
 * decide which cells are used and whether the revival strip appears.
 */
import { BagData } from '../../bag/inventory/BagData';
import { BossData } from '../../campaign/BossData';
import { watch } from '../../core/mvc/life';
import { panel } from '../../core/panels';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HeroGrid } from '../../heroes/cards/HeroGrid';
import { drawHeroCard } from '../../heroes/cards/heroCard';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { openHero } from '../../ui/window/openHero';
import { FormationData } from '../FormationData';
import { FormationChooseRender2 } from './FormationChooseRender2';
import { readLineUp, saveLineUp } from './FormationEvents';
import { isShort } from './quota';
import { FormationChooseRenderSkin, FormationSetPanelSkin, GRID } from './skins';

const WOUNDED = 100245;
const NO_REVIVAL = 1009230;

export interface FormationChooseRender extends Parts<typeof FormationChooseRenderSkin> {}

/** A hero in the chooser, marked if they are in the line-up or have fought already. */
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
    // A used hero who is also in this team gets only the fight mark, so the two marks never show
    // together. The card is dimmed in both cases.
    this.used.visible = isUsed && !this.fight.visible;
    this.dim.visible = isUsed || this.fight.visible;
  }
}

export interface FormationSetPanel extends Parts<typeof FormationSetPanelSkin> {}

/** Lets the player choose who fights. Nothing is saved before the player confirms. */
export class FormationSetPanel extends Popup {
  static override readonly skin = FormationSetPanelSkin;
  static get instance(): FormationSetPanel {
    return only(FormationSetPanel);
  }

  /** The class that draws a hero in the chooser. */
  protected get cell(): typeof FormationChooseRender {
    return FormationChooseRender;
  }

  /**
   * Has to stay above grid, because makeGrid reads these options while the fields are still being
   * set.
   */
  protected readonly gridOptions = {
    cell: this.cell,
    tap: (hero: HeroVo) => this.choose(hero),
    hold: (hero: HeroVo) => {
      // Going back first also drops choices that were not confirmed, so holding a card ends the
      // edit.
      this.back();
      openHero(hero);
    },
    last: (hero: HeroVo) => FormationData.instance.isSpent(hero),
  };
  protected readonly grid = this.makeGrid();

  /**
   * The full height from the skin. show subtracts from this and not from the current height, or
   * the grid would shrink further at every opening with revival.
   */
  private readonly gridHeight = this.gridBg.height;

  protected makeGrid(): HeroGrid {
    return new HeroGrid(this, this.gridOptions);
  }

  constructor() {
    super();
    this.backBtn.on('tap', this.confirm, this);
    this.backBtn0.on('tap', this.back, this);
    watch(this, RoleData.instance, 'update', () => this.grid.show());
    watch(this, FormationData.instance, 'update', this.showTeam);
    watch(this, BossData.instance, 'numChange', this.showRevival);
    watch(this, BagData.instance, 'update', this.showRevival);
    this.rebornItem.on('tap', () => panel('ShowRewardPanel')?.show(this.rebornItem.vo));
  }

  show(): void {
    if (this.isOpen) return;
    const { health, revival } = FormationData.instance.rules;
    // Set at every opening, because the same panel serves battles with different rules.
    this.list0.cellClass = health ? FormationChooseRender2 : this.gridOptions.cell;
    this.seGrp0.visible = !!revival;
    this.gridBg.height = this.gridHeight - (revival ? GRID.strip : 0);
    this.bar.height = this.gridBg.height - 16;
    this.grid.open();
    this.open();
    tutorial.did('chooser.open');
  }

  protected showTeam(): void {
    const { curCnt, size } = FormationData.instance;
    this.num.text = lang(1001202, curCnt, size);
    this.grid.refresh();
  }

  /** Shows what it costs to bring a fallen hero back, and how many more times that is possible. */
  private showRevival(): void {
    const { revival } = FormationData.instance.rules;
    if (!revival) return;
    this.rebornItem.data = ItemDefinition.instance.getVo(revival.item);
    this.rebornItem.count.text = `x${BagData.instance.getCount(revival.item)}`;
    this.rebornItem.count.visible = true;
    this.tips0.text = lang(1009218, revival.left());
  }

  protected choose(hero: HeroVo): void {
    const data = FormationData.instance;
    const isFallen = data.isFallen(hero);
    // A fallen hero never reaches addTeam. A spent one does only while in the team, so that a tap
    // still works on a hero who was already placed.
    if (isFallen || (data.isSpent(hero) && !data.isInTeam(hero.id))) {
      const { revival } = data.rules;
      // Revival is offered only for the fallen. With 2 revivals left the offer opens, with 0 the
      // player reads that none remain, and a hero who is spent but not fallen gets the plain
      // refusal.
      if (!revival || !isFallen) panel('ErrorCode')?.addCode(WOUNDED);
      else if (revival.left() > 0) revival.offer(hero);
      else panel('ErrorCode')?.addLanguage(NO_REVIVAL);
      return;
    }
    tutorial.did('chooser.hero');
    data.addTeam(hero.id);
  }

  protected confirm(): void {
    tutorial.did('chooser.confirm');
    // Comes before the check, so that the team is judged and saved without its fallen heroes. If
    // the team is short, the panel stays open and nothing is sent, but the fallen are already out
    // of the local line-up.
    FormationData.instance.dropFallen();
    if (isShort()) return;
    saveLineUp();
    this.close();
  }

  /** Discards the changes by reading the line-up from the server again. */
  override back(): void {
    this.close();
    readLineUp();
  }
}
