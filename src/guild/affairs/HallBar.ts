/*
 * Shows a hall's progress as a bar with a label, and flashes a second bar over it after a gift.
 * Both bars get the same width from showHall, so the flash covers just the filled part.
 */
import { later } from '../../core/mvc/life';
import { Component, image, type Parts, skin, stopTweens, tween } from '../../engine';
import { fillBar } from '../../ui/anim/fillBar';
import { centred, outlined, still } from '../../ui/kit';
import type { Hall } from '../CountryData';
import { hallProgress } from './CountryJxData';

const FULL = 260;
const FLASH = 500;

const filling = (source: string) => image(source, { x: 3, y: 3, width: FULL, height: 18, ...still });

const HallBarSkin = skin(FULL + 6, 24, {
  track: image('ui_json.barBg', { width: FULL + 6, height: 24, ...still }),
  hp: filling('ui_json.barJade'),
  hp1: filling('ui_json.barGold'),
  lb: outlined({ width: FULL + 6, height: 24, size: 16, ...centred, ...still }),
});

export interface HallBar extends Parts<typeof HallBarSkin> {}

/** The progress of a hall towards the next chest. */
export class HallBar extends Component {
  static override readonly skin = HallBarSkin;

  protected override childrenCreated(): void {
    this.hp1.visible = false;
  }

  showHall(hall: Hall): void {
    const { have, need, full } = hallProgress(hall);
    this.lb.text = full ? 'Max' : `${have}/${need}`;
    // 345 of 1000 gives 260 * 0.345 = 89.7, so 89 pixels. hallProgress reports a need of 0 as
    // full, which keeps it out of the division.
    this.hp1.width = full ? FULL : Math.floor(FULL * Math.min(1, have / need));
    fillBar(this.hp, this.hp1.width);
  }

  /** Flashes when the hall has got a gift. */
  flash(): void {
    // Ends a fade still running from an earlier gift, which would otherwise go on lowering alpha
    // after the reset to 1.
    stopTweens(this.hp1);
    Object.assign(this.hp1, { visible: true, alpha: 1 });
    tween(this.hp1).to({ alpha: 0 }, FLASH);
    later(this, FLASH, () => {
      this.hp1.visible = false;
    });
  }
}
