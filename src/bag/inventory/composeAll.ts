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
/** The player sees what each stack gave. */
const PAUSE = 180;

/**
 * Composes all complete fragments of a kind, a stack at a time, as long as the player looks at the window
 * where he asked for it. What that shows stays as it is meanwhile.
 */
export function composeAll(kind: ChipKind, window: string = Constants.UI_ID_BACKPACK): void {
  tutorial.did('bag.compose');
  only(Composing).start(kind, window);
}

/** The same with a single request: the player reads only that it was done. */
export function composeAtOnce(kind: ChipKind): void {
  const chips = BagData.instance.getdebris(kind).filter(isComplete);
  const [first] = chips;
  if (first) {
    const useMap = Object.fromEntries(chips.map((chip) => [chip.id, timesOf(chip)]));
    dispatch(new BagUseAllEvent(useMap, first.bagType));
  } else ErrorCode.addCode(NOTHING_COMPLETE);
}

/** How many times there are enough. */
const timesOf = ({ num, requirement }: HeldChip): number => Math.floor(num / requirement);

class Composing {
  private kind = ChipKind.pet;
  private window = '';
  /** What has had its turn. Its new count may come later than the answer. */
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

  /** False when the run is over. */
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
