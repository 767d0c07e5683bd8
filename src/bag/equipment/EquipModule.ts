/*
 * Keeps one hero chosen and hands that hero to the EquipPanel below the portraits. Data events
 * lead to update, which looks the chosen hero up again, refills the strip and passes the hero to
 * choose; a tap on a portrait goes to choose directly. From there the choice reaches
 * RoleData.selectPid, the portrait highlights, the panel and the tab dots. The tabs do not swap
 * pages, so their cells serve here for red dots alone.
 */
import { hear, later } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { type Parts, tween } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { RolePic4 } from '../../ui/cells/RolePic';
import { onRecordTap, showRecords } from '../../ui/records';
import { Module } from '../../ui/window/Module';
import { TabRender } from '../../ui/window/TabRender';
import { EquipData } from './EquipData';
import { EquipPanel } from './EquipPanel';
import { EquipModuleSkin } from './skins';

const IN_VIEW = 5;
/** Distance from one portrait to the next. */
const STEP = 100;

export interface EquipModule extends Parts<typeof EquipModuleSkin> {}

/** The equipment of all heroes: a strip of portraits, and below it the equipment page of the chosen hero. */
export class EquipModule extends Module {
  static override readonly skin = EquipModuleSkin;

  protected override background = 'room_armoury_jpg';

  private readonly panel = new EquipPanel();
  private chosen: HeroVo | undefined;

  constructor() {
    super();
    this.dataList = [
      { idx: 0, txt: 1001701, fun: Fun.equipment },
      { idx: 1, txt: 1001702, fun: Fun.refining },
      { idx: 2, txt: 1001703, fun: Fun.gems },
      { idx: 3, txt: 1001704, fun: Fun.equipmentStars },
    ];
    // The page has a heading of its own.
    this.topUi.img.visible = false;
    this.topUi.img.width = 136;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.pageGroup.addChild(this.panel);
    this.heros.cellClass = RolePic4;
    onRecordTap(this.heros, this.choose, this);
    this.leftBtn.on('tap', () => this.scroll(-1));
    this.rightBtn.on('tap', () => this.scroll(1));
    hear(this, EquipData.instance, 'update', this.update);
    hear(this, RoleData.instance, 'update', this.update);
    hear(this, EquipData.instance, 'noteChange', this.noteChange);
  }

  /** All tabs show the same page. */
  override showPanel(): void {
    this.update();
    // The update above has set the dots once through choose; this sets them again after the delay.
    later(this, 100, this.showBtnNote);
  }

  override hide(): void {
    // With no hero remembered, the next update starts from the first hero in onHeroList with an id
    // above 0.
    this.chosen = undefined;
    super.hide();
  }

  private update(): void {
    const role = RoleData.instance;
    // Looks the hero up by id, so a replaced object is picked up and a hero who is gone gives
    // undefined, which leads to the fallback below.
    const same = this.chosen && role.getHero(this.chosen.id);
    this.chosen = same ?? role.onHeroList.find(({ id }) => id > 0);
    showRecords(this.heros, role.onRearHeroList);
    if (this.chosen) this.choose(this.chosen);
  }

  private choose(hero: HeroVo): void {
    if (hero.id <= 0) return;
    this.chosen = hero;
    RoleData.instance.selectPid = hero.id;
    for (const cell of this.heros.cellsOf(RolePic4)) cell.select.visible = cell.vo?.id === hero.id;
    this.panel.showRole(hero);
    this.showBtnNote();
  }

  private noteChange(): void {
    for (const cell of this.heros.cellsOf(RolePic4)) cell.setNote();
    this.showBtnNote();
  }

  private showBtnNote(): void {
    const waits = this.chosen && EquipData.instance.canupList[this.chosen.id];
    if (!waits) return;
    // The order must match the idx values in dataList, because a tab finds its dot by cell.idx.
    const dots = [waits.canUp, waits.canReining, waits.canJewel, waits.canStar];
    for (const cell of this.tabList.cellsOf(TabRender)) cell.show(!!dots[cell.idx]);
  }

  private scroll(step: 1 | -1): void {
    const last = Math.max(0, RoleData.instance.onRearHeroList.length - IN_VIEW);
    // Positions are whole portraits. At scrollH 230 the ceiling is 3, so a step left goes to 200
    // and a step right to 400; with 8 heroes the last position is 8 - 5 = 3, which limits the step
    // right to 300.
    const at = Math.ceil(this.bar.scrollH / STEP) + step;
    tween(this.bar).to({ scrollH: STEP * Math.min(last, Math.max(0, at)) }, 240);
  }
}
