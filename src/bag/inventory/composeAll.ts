import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { BindUtil } from '../../core/mvc/BindUtil';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { after } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { BagData, ChipKind, type HeldChip, isComplete } from './BagData';
import { BagUseAllEvent } from './BagEvents';
import { BagUseData } from './BagUseData';

const NOTHING_COMPLETE = 100183;
/** Pause after each stack, so that the player sees what it gave. */
const PAUSE = 180;

/**
 * Composes all complete fragments of a kind, one stack after another. It stops when the player leaves `window`, which
 * does not react to taps meanwhile.
 */
export function composeAll(kind: ChipKind, window: string = Constants.UI_ID_BACKPACK): void {
  tutorial.did('bag.compose');
  only(Composing).start(kind, window);
}

/** Like `composeAll`, but with a single request. The player only sees a message that it is done. */
export function composeAtOnce(kind: ChipKind): void {
  const chips = BagData.instance.getdebris(kind).filter(isComplete);
  const [first] = chips;
  if (first) {
    const useMap = Object.fromEntries(chips.map((chip) => [chip.id, timesOf(chip)]));
    dispatch(new BagUseAllEvent(useMap, first.bagType));
  } else ErrorCode.addCode(NOTHING_COMPLETE);
}

/** How many times the stack can be composed. */
const timesOf = ({ num, requirement }: HeldChip): number => Math.floor(num / requirement);

class Composing {
  private kind = ChipKind.pet;
  private window = '';
  /** Stacks that were already composed. Their new counts may arrive after the reply. */
  private readonly composed = new Set<number>();

  constructor() {
    BindUtil.bindSetter(this.oneDone, BagUseData.instance, 'update', this);
  }

  start(kind: ChipKind, window: string): void {
    this.kind = kind;
    this.window = window;
    this.composed.clear();
    BagData.instance.chipBol = true;
    if (!this.next()) ErrorCode.addCode(NOTHING_COMPLETE);
  }

  private oneDone(): void {
    if (BagData.instance.chipBol) after(PAUSE, this.next, this);
  }

  /** Composes the next stack. Returns false when there is none, or the player has left the window. */
  private next(): boolean {
    const bag = BagData.instance;
    const goesOn = bag.chipBol && Common.ui.shows(this.window);
    const left = bag.getdebris(this.kind).filter((one) => isComplete(one) && !this.composed.has(one.itemId));
    const chip = goesOn ? left[0] : undefined;
    bag.chipBol = !!chip;
    if (!chip) return false;
    this.composed.add(chip.itemId);
    BagUseData.instance.use(chip, timesOf(chip));
    return true;
  }
}
