import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../../core/panels';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { HeroGrid } from '../../../heroes/cards/HeroGrid';
import { drawHeroCard } from '../../../heroes/cards/heroCard';
import type { HeroVo } from '../../../heroes/HeroVo';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { Popup } from '../../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { HaiYuData } from '../HaiYuData';
import { HaiYuHeroEvent } from '../HaiYuEvents';
import type { Island } from '../IslandVo';
import { HaiYuTshRender, type HeroPlace, placesOf } from './HaiYuTshRender';
import { progressOf } from './progress';
import { HaiYuRolePanelSkin, HaiYuTshRender1Skin, PLACES } from './skins';

const [BY_POWER, BY_STARS] = [1008116, 1008117];
/** The orders in which heroes can be sorted. */
const [POWER, QUALITY] = [0, 1];

export interface HaiYuTshRender1 extends Parts<typeof HaiYuTshRender1Skin> {}

/** A hero to choose, marked when the hero is chosen or on another island. */
export class HaiYuTshRender1 extends ListRenderer<HeroVo> {
  static override readonly skin = HaiYuTshRender1Skin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: HeroVo): void {
    const panel = HaiYuRolePanel.instance;
    drawHeroCard(this, hero);
    this.pic0.visible = panel.isChosen(hero);
    this.pic1.visible = !this.pic0.visible && panel.isBusy(hero);
    this.dim.visible = this.pic0.visible || this.pic1.visible;
  }
}

/** The text that says what counts on an island: power, or stars. */
export const whatCounts = ({ hero_fighting }: Island): string => lang(hero_fighting ? BY_POWER : BY_STARS);

export interface HaiYuRolePanel extends Parts<typeof HaiYuRolePanelSkin> {}

/** Chooses the heroes for an island, one by one. */
export class HaiYuRolePanel extends Popup {
  static override readonly skin = HaiYuRolePanelSkin;

  static get instance(): HaiYuRolePanel {
    return only(HaiYuRolePanel);
  }

  private readonly sea = HaiYuData.instance;
  private point = 0;
  /** The chosen heroes, by `HeroVo.id`. Each change is sent to the server. */
  private chosen: number[] = [];
  /** The `heroId`s of heroes on other islands. */
  private elsewhere = new Set<number>();
  private readonly grid = new HeroGrid(this, {
    cell: HaiYuTshRender1,
    tap: (hero) => this.choose(hero),
    hold: (hero) => withPanel('RoleTip', (tip) => tip.show(hero)),
    last: ({ heroId }) => this.elsewhere.has(heroId),
  });

  constructor() {
    super();
    this.slotList.cellClass = HaiYuTshRender;
    onRecordTap(this.slotList, ({ hero }: HeroPlace) => hero && this.choose(hero));
    this.btnOk.on('tap', this.back, this);
    hear(this, this.sea, 'update', this.showTeam);
    hear(this, this.sea, 'roleUpdate', this.takeBack);
  }

  private get island(): Island | undefined {
    return this.sea.at(this.point);
  }

  show(island: Island): void {
    this.point = island.posID;
    this.chosen = island.heroPids.filter(Boolean);
    this.elsewhere = this.sea.busyHeroes(island.posID);
    this.grid.open(island.sort_type === 1 ? POWER : QUALITY);
    this.showTeam();
    this.open();
  }

  isChosen({ id }: HeroVo): boolean {
    return this.chosen.includes(id);
  }

  /** Whether the hero, or a copy of the same hero, is chosen already or on another island. */
  isBusy({ heroId }: HeroVo): boolean {
    const { chosen } = this;
    return (
      this.elsewhere.has(heroId) ||
      placesOf(chosen.length, chosen).some(({ hero }) => hero?.heroId === heroId)
    );
  }

  private choose(hero: HeroVo): void {
    const { island, chosen, point } = this;
    if (!island) return;
    if (this.isChosen(hero)) this.chosen = chosen.filter((id) => id !== hero.id);
    else if (chosen.length < island.hero_num && !this.isBusy(hero)) this.chosen = [...chosen, hero.id];
    else return;
    this.showTeam();
    dispatch(new HaiYuHeroEvent({ pointId: point, heroPids: this.chosen }));
  }

  /** The server has refused the heroes, so the island's old ones are shown again. */
  private takeBack(): void {
    this.chosen = this.island?.heroPids.filter(Boolean) ?? [];
    this.showTeam();
  }

  private showTeam(): void {
    const { island, chosen } = this;
    if (!island) return;
    this.lb0.text = whatCounts(island);
    this.lb4.text = progressOf(island).filter(Boolean).join('  →  ');
    this.num.text = `${chosen.length}/${island.hero_num}`;
    showRecords(this.slotList, placesOf(island.hero_num, chosen));
    this.slots.x = (640 - island.hero_num * (PLACES.place + PLACES.gap) + PLACES.gap) / 2;
    this.grid.refresh();
  }
}
