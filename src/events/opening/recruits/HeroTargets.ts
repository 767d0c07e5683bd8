/*
 * Shows a card for each hero in the list, with the task's progress, a button or a mark that it is
 * done. The place in the list picks both the task and its hero, because the task ids follow one
 * another. Each task update rebuilds the records, and a tap on the list is handed to the card it
 * hit, which decides what happens.
 */
import { Can, type Offer, taskOffer } from '../../../activity/offers/Offer';
import { OfferCell } from '../../../activity/offers/OfferCell';
import { hear } from '../../../core/mvc/life';
import { UnitDefinition } from '../../../core/tables/UnitDefinition';
import type { DisplayObject, Parts } from '../../../engine';
import { drawHeroCard } from '../../../heroes/cards/heroCard';
import { HeroVo } from '../../../heroes/HeroVo';
import { TargetData } from '../../../tasks/TargetData';
import { thingsOf } from '../../../ui/cells/things';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { showRecords } from '../../../ui/records';
import { HeroTargetsSkin, KaifuHd3nRender1Skin } from './skins';

/** Id of the first task. The others follow it. */
const FIRST = 6001;
/** The hero shown beside each task. If the table does not have them, the hero from the reward is shown. */
const HEROES = [1018, 1017, 1021, 1010, 1025, 1006];
/**
 * Width of the full gold bar. It equals the width of `fill` in the skin, so the two must change
 * together.
 */
const BAR = 138;

/**
 * An id that the unit table lacks falls back to the first thing in the reward. The result is
 * undefined if that is not a hero.
 */
function heroOf(place: number, reward: string): HeroVo | undefined {
  const id = HEROES[place] ?? 0;
  if (UnitDefinition.instance.list[id]) return UnitDefinition.instance.getHero(id);
  const [thing] = thingsOf(reward);
  return thing instanceof HeroVo ? thing : undefined;
}

export interface KaifuHd3nRender1 extends Parts<typeof KaifuHd3nRender1Skin> {}

/** A task that is rewarded with a hero. */
export class KaifuHd3nRender1 extends OfferCell {
  static override readonly skin = KaifuHd3nRender1Skin;

  override actAt(target: DisplayObject): (() => void) | undefined {
    const [thing] = thingsOf(this.vo?.reward);
    // Only a tap on one of these three parts shows the reward. The base class answers for the rest
    // of the cell.
    const isCard = [this.bg0, this.bg1, this.bg2].some((part) => part === target);
    return isCard && thing ? () => ShowRewardPanel.instance.show(thing) : super.actAt(target);
  }

  protected override draw({
    name,
    reward,
    can,
    label = '',
    count = '',
    reached = 0,
    needed = 0,
  }: Offer): void {
    const hero = heroOf(this.itemIndex, reward);
    if (hero) drawHeroCard(this, hero);
    this.lv.visible = false;
    this.lb.text = name;
    this.num.text = count;
    this.track.visible = needed > 0;
    this.fill.visible = reached > 0;
    // With 3 of 5 the bar is 138 * 0.6 = 82.8 wide, and progress past the goal stops at 138. The
    // check of `needed` avoids a division by zero.
    this.fill.width = needed ? BAR * Math.min(1, reached / needed) : 0;
    this.btn.visible = can === Can.go;
    this.btn.label = label;
    this.btn0.visible = can === Can.claim;
    this.done.visible = can === Can.nothing;
  }
}

export interface HeroTargets extends Parts<typeof HeroTargetsSkin> {}

/** Six tasks that are each rewarded with a hero. */
export class HeroTargets extends UIComponent {
  static override readonly skin = HeroTargetsSkin;

  constructor() {
    super();
    this.list.cellClass = KaifuHd3nRender1;
    this.list.on('tap', ({ target }) => {
      const cell = this.list.cellsOf(KaifuHd3nRender1).find((one) => one.contains(target));
      cell?.actAt(target)?.();
    });
  }

  protected override childrenCreated(): void {
    hear(this, TargetData.instance, 'taskUpdate', this.show);
  }

  override create(): void {
    this.show();
  }

  private show(): void {
    // Place 0 is task 6001 and place 5 is task 6006, so the order of the heroes must match the
    // order of the task ids.
    showRecords(
      this.list,
      HEROES.map((_, place) => taskOffer(TargetData.instance.getTask(FIRST + place))),
    );
  }
}
