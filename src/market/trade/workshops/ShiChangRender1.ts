/*
 * Draws a recipe and moves it through its three states: ready to start, being made, and ready to
 * collect. `draw` fills in what depends on the recipe and ends with `showWork`, which derives the
 * state afresh from the market data and the server's time. The same `showWork` is called from
 * outside every second, so it must stay cheap and must cope with cells that are empty or locked.
 * Taps only send events; the new state shows once the market data has changed.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { LanguageManager } from '../../../core/text/LanguageManager';
import { lang } from '../../../core/text/lang';
import { serverNow } from '../../../core/time/serverNow';
import { TimeUtil } from '../../../core/time/TimeUtil';
import { SECOND } from '../../../core/time/units';
import type { Parts } from '../../../engine';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { firstOf, type Thing, thingsOf } from '../../../ui/cells/things';
import { wholeSeconds } from '../../../ui/countdown';
import { canPay, haveAndNeedOnDark, holdingOf } from '../../../ui/holdings';
import { fitText } from '../../../ui/placing';
import { showRewards } from '../../../ui/rewards';
import { isMade, ShiChangData } from '../../ShiChangData';
import type { ShiChangVo } from '../../ShiChangDefinition';
import { ShiChangRwEvent, ShiChangStartEvent } from '../../ShiChangEvents';
import { percent } from './gains';
import { craftOf } from './groups';
import { FULL_BAR, RecipePriceSkin, ShiChangRender1Skin } from './skins';

const [LOCKED, HELD] = [1008928, 1008978];
const SHORT = 100334;

export interface RecipePrice extends Parts<typeof RecipePriceSkin> {}

/** Something that a production takes. "60/1" says how much the player has and needs. */
export class RecipePrice extends ListRenderer<Thing> {
  static override readonly skin = RecipePriceSkin;

  protected override draw(thing: Thing): void {
    this.pic.source = `${thing.pic}_png`;
    this.count.runs = haveAndNeedOnDark(thing);
  }
}

export interface ShiChangRender1 extends Parts<typeof ShiChangRender1Skin> {}

/** A recipe of a workshop: the player starts it, sees the progress, and collects the product. */
export class ShiChangRender1 extends ListRenderer<ShiChangVo> {
  static override readonly skin = ShiChangRender1Skin;

  constructor() {
    super();
    this.btn.on('tap', this.make, this);
    this.btn1.on('tap', this.collect, this);
  }

  protected override draw(recipe: ShiChangVo): void {
    const { build, level, reward, intro, probability, name, produce_consume } = recipe;
    const product = firstOf(reward);
    const isOpen = ShiChangData.instance.levelOf(build) >= level;
    this.group.visible = isOpen;
    // The lock and its text take the place of `group`, whose visibility `showWork` later reads to
    // tell whether the recipe is open.
    this.img2.visible = this.lb.visible = !isOpen;
    this.lb.text = lang(LOCKED, name, level);
    this.nameLb.text = product?.name ?? '';
    fitText(this.nameLb, 26);
    this.taskTip.visible = this.taskTipLb.visible =
      isOpen && ShiChangData.instance.getTaskTipBol(product?.itemId ?? 0);
    // Nothing below is visible in a locked recipe, and without a product there is nothing to
    // describe.
    if (!isOpen || !product) return;
    this.product.data = product;
    this.num.text = `${lang(HELD)}${AutoUtil.getNumberStr1(holdingOf(product))}`;
    this.intro.text = LanguageManager.getInstance().getReplaceString(intro, percent(probability));
    this.time.text = TimeUtil.getLastTime(recipe.produce_time * SECOND);
    showRewards(this.price, produce_consume, RecipePrice);
    this.showWork();
  }

  /** Shows the progress while the product is being made, or a button once it is ready. Called every second. */
  showWork(): void {
    // The timer also reaches cells that have no record yet or are locked.
    if (!this.vo || !this.group.visible) return;
    const { build, id, produce_time } = this.vo;
    // No entry means that nothing was begun: the start button, the price and the duration show.
    // With an entry, `isMade` decides between progress and collecting.
    const made = ShiChangData.instance.getGongFangXX(build, id);
    const isReady = !!made && isMade(made);
    const isWorking = !!made && !isReady;
    this.btn.visible = this.price.visible = this.takes.visible = !made;
    this.btn1.visible = isReady;
    this.glow.show(isReady ? 'kelingfangxing' : '');
    this.work.show(isWorking ? craftOf(build).work : '');
    this.progress.visible = isWorking;
    if (!isWorking) return;
    // `endTime` is in seconds and is scaled to the unit of `serverNow` before the subtraction.
    const left = made.endTime * SECOND - serverNow();
    this.left.text = TimeUtil.format(wholeSeconds(left), 's');
    // With 150 of 600 seconds left, the bar is 256 * (1 - 0.25) = 192 wide. `Math.max` keeps the
    // width from going negative if more time is left than `produce_time`.
    this.hp.width = FULL_BAR * Math.max(0, 1 - left / (produce_time * SECOND));
  }

  private make(): void {
    const { id, produce_consume } = this.vo!;
    // Stops here if the player cannot pay, so neither the request nor the tutorial step goes out.
    if (!canPay(thingsOf(produce_consume), SHORT)) return;
    // The field `build` of this event carries the id of the recipe, not that of the workshop.
    // `collect` does the same.
    dispatch(new ShiChangStartEvent({ build: id }));
    tutorial.did('workshop.make');
  }

  private collect(): void {
    dispatch(new ShiChangRwEvent({ build: this.vo!.id }));
    tutorial.did('workshop.collect');
  }
}
