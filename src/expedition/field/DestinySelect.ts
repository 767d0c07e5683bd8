/*
 * Lets the player pick a die by its number and spend it. The position in `dice` and `counts` gives
 * both the item in the bag, `FIRST_DIE + i`, and the number sent, `i + 1`. The counts follow the
 * bag's updates.
 */
import { BagData } from '../../bag/inventory/BagData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { DestinySelectSkin } from './boardSkins';
import { DestinyData } from './DestinyData';
import { DestinySelectEvent } from './DestinyEvents';
import { FIRST_DIE } from './destinyCommands';

/**
 * The message for a die that the player does not have.
 */
const NONE = 1358;

export interface DestinySelect extends Parts<typeof DestinySelectSkin> {}

/** The dice with chosen numbers. Each moves the player by its number. */
export class DestinySelect extends Popup {
  static override readonly skin = DestinySelectSkin;

  static get instance(): DestinySelect {
    return only(DestinySelect);
  }

  /**
   * The order matters: `disc0` is the die with a 1, and `counts` must run in step with it.
   */
  private readonly dice = [this.disc0, this.disc1, this.disc2, this.disc3, this.disc4, this.disc5];
  private readonly counts = [
    ...[this.count0, this.count1, this.count2],
    ...[this.count3, this.count4, this.count5],
  ];

  constructor() {
    super();
    this.btn1.on('tap', this.close, this);
    this.dice.forEach((die, i) => {
      die.on('tap', () => this.use(i));
    });
    watch(this, BagData.instance, 'update', this.showCounts);
    // The normal die was thrown just before this popup opened.
    hear(this, DestinyData.instance, 'stepChange', this.close);
  }

  show(): void {
    this.open();
  }

  private showCounts(): void {
    this.counts.forEach((label, i) => {
      const count = BagData.instance.getCount(FIRST_DIE + i);
      label.text = `x${count}`;
      this.dice[i]!.grey = count === 0;
    });
  }

  private use(i: number): void {
    // Grey only changes the look and a tap still arrives here, so the count is checked again.
    if (BagData.instance.getCount(FIRST_DIE + i) === 0) {
      ErrorCode.addCode(NONE);
      return;
    }
    // Position 2 is the item `FIRST_DIE + 2` and sends `idx` 3.
    dispatch(new DestinySelectEvent({ idx: i + 1 }));
    this.close();
  }
}
