import { ItemType } from '../../core/tables/ItemDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { stepWhileHeld } from '../../ui/hold';
import { ThingPopup } from '../../ui/popups/ThingPopup';
import type { HeldItem } from './BagData';
import { PromptPanlSkin } from './skins';

/** Types of items that the player can use several of at once. */
const COUNTED: number[] = [ItemType.gift, ItemType.supply, ItemType.choiceBox];
const MOST = 99;

type Use = (item: HeldItem, count: number) => void;

/** Height of the description's ground, and of the area below it for the count. */
const [WORDS, COUNT] = [108, 70];

export interface PromptPanel extends Parts<typeof PromptPanlSkin> {}

/** Shows an item of the player, and lets them use one or several. */
export class PromptPanel extends ThingPopup {
  static override readonly skin = PromptPanlSkin;

  static get instance(): PromptPanel {
    return only(PromptPanel);
  }

  declare protected vo: HeldItem | undefined;
  private use: Use | undefined;
  private max = MOST;
  private usenum = 1;

  constructor() {
    super();
    this.btn1.on('tap', this.useAll, this);
    stepWhileHeld(this.minusBtn, () => this.choose(Math.max(1, this.usenum - 1)));
    stepWhileHeld(this.plusBtn, () => this.choose(this.usenum + 1));
  }

  /** Without `use` there is no button. `counted` lets the player choose a count even for types outside `COUNTED`. */
  show(item: HeldItem, use?: Use, self?: unknown, max = MOST, counted = false): void {
    this.use = use?.bind(self);
    this.btn1.visible = !!use;
    this.max = max;
    this.describe(item);
    this.counter.visible = counted || COUNTED.includes(item.lbtype);
    // Without a count to choose, the description fills its area as well.
    this.words.height = this.counter.visible ? WORDS : WORDS + COUNT;
    this.choose(item.num);
    this.open();
  }

  private choose(count: number): void {
    this.usenum = Math.min(count, this.vo?.num ?? 1, this.max);
    this.num.text = this.usenum;
  }

  private useAll(): void {
    this.close();
    if (this.vo) this.use?.(this.vo, this.usenum);
  }
}
