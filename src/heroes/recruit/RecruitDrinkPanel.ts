/*
 * Shows a row of heroes, the chosen one in large with a short remark, and the wine that the player
 * holds. A tap on a hero and a change of `drinkChange` both lead to `showHero`, which remembers
 * the hero for later taps on the picture. Counters in `RecruitData` and `BagData` keep the row and
 * the wine up to date. The buttons open other panels or dialogs and send no request themselves.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, later, watch } from '../../core/mvc/life';
import { panel, withPanel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { ItemDefinition } from '../../core/tables/ItemDefinition';
import { lang } from '../../core/text/lang';
import { Component, cancel, type Parts } from '../../engine';
import { chooseHowMany } from '../../shop/buying';
import { AutoUtil } from '../../ui/AutoUtil';
import { RolePic1 } from '../../ui/cells/RolePic1';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { showWaysTo } from '../../ui/holdings';
import { onRecordTap, showRecords } from '../../ui/records';
import type { HeroVo } from '../HeroVo';
import { RecruitDrinkPanelSkin } from './olderSkins';
import { RecruitData } from './RecruitData';
import { RecruitViewPanel } from './RecruitViewPanel';

const WINE = 106;
const WINE_GOODS = 110;
const PRICE = 78;
const NO_CHANCE = 100114;
/** The first of three text ids for what guests say. */
const WORDS = 1002938;
/**
 * How long a remark stays visible, in ms.
 */
const SAYS = 3000;
/** Each jar of wine raises the chance by this many percent. */
const PER_JAR = 10;

export interface RecruitDrinkPanel extends Parts<typeof RecruitDrinkPanelSkin> {}

/** An older tavern, in which the player drinks with heroes until they join. Dormant. */
export class RecruitDrinkPanel extends Component {
  static override readonly skin = RecruitDrinkPanelSkin;

  /** The chance that the hero joins, from 0 to 1. */
  rate = 0;
  /**
   * Undefined until a hero is first shown; until then, taps on the picture and the note do
   * nothing.
   */
  private hero: HeroVo | undefined;
  private saying = 0;

  constructor() {
    super();
    this.gold.text = tuning(PRICE);
    this.heros.cellClass = RolePic1;
    this.note.touchEnabled = true;
    onRecordTap(this.heros, this.showHero, this);
    this.backBtn.on('tap', () => AutoUtil.remove(this));
    this.viewBtn.on('tap', () => RecruitViewPanel.instance.show(1));
    this.wine.on('tap', () => showWaysTo(ItemDefinition.instance.getVo(WINE)));
    for (const part of [this.note, this.mc])
      part.on('tap', () => this.hero && withPanel('RoleTip', (tip) => tip.show(this.hero!)));
    this.drinkBtn.on('tap', this.drink, this);
    this.recruitBtn.on('tap', this.recruit, this);
    watch(this, RecruitData.instance, 'heroUpdate', this.showGuests);
    hear(this, RecruitData.instance, 'drinkChange', this.showDrink);
    watch(this, BagData.instance, 'update', this.showWine);
  }

  private get jars(): number {
    return BagData.instance.getCount(WINE);
  }

  private showGuests(): void {
    const { heros, list } = RecruitData.instance;
    showRecords(this.heros, heros);
    // Only the second entry of `list` matters here; without it the countdown gets 0.
    countdown(this.timeLb, list[1]?.time ?? 0, { before: 1002910 });
  }

  private showWine(): void {
    this.count.text = `x${this.jars}`;
    // Three jars, for example, put 30 into the text.
    this.noteLb.html = lang(1002914, this.jars * PER_JAR);
  }

  private showHero(hero: HeroVo): void {
    this.hero = hero;
    this.mc.show(`${hero.pic}_l`);
    this.showWine();
    this.talk.visible = true;
    // The random offset is 0, 1 or 2, which gives the text ids 1002938 to 1002940.
    this.talkLb.text = lang(WORDS + Math.floor(Math.random() * 3));
    // Without this, the timer of the previous hero would hide the new remark too early: after a
    // second tap 2 seconds later, it would vanish after 1 second instead of 3.
    cancel(this.saying);
    this.saying = later(this, SAYS, () => {
      this.talk.visible = false;
    });
  }

  private showDrink(): void {
    const { drinkVo } = RecruitData.instance;
    this.effect.flash('recruit_drink');
    // Without a `drinkVo`, the hero on display stays.
    if (drinkVo) this.showHero(drinkVo);
    this.heros.refresh();
  }

  private drink(): void {
    if (this.jars === 0) chooseHowMany(WINE_GOODS);
  }

  private recruit(): void {
    // The percentage is cut to two decimals, not rounded, so a chance below 1 does not read as
    // 100%: 0.99999 becomes 9999 and then 99.99%.
    if (this.rate <= 0) panel('ErrorCode')?.addCode(NO_CHANCE);
    else if (this.rate < 1) ask(lang(1002930, `${Math.floor(this.rate * 10000) / 100}%`));
  }
}
