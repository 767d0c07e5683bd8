import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { tint } from '../../ui/kit';
import { type BuildSlot, isBusy } from '../BattleData';
import { BattleStrongHoldRenderSkin } from './skins';

const IDLE = '空闲';
/** From this number on, slots come with the growth fund. The others open as the player goes on in the game. */
export const BOUGHT = 3;
const WITH_FUND = 1008751;
const LATER = 1008752;

const GREEN = tint.gain;
const LOCKED = 0xc9bba6;

export interface BattleStrongHoldRender extends Parts<typeof BattleStrongHoldRenderSkin> {}

/** A build slot. It shows the time left, that it is free, or how to open it. */
export class BattleStrongHoldRender extends ListRenderer<[number: number, slot: BuildSlot]> {
  static override readonly skin = BattleStrongHoldRenderSkin;

  protected override draw([number, slot]: [number, BuildSlot]): void {
    const { isOpen, time } = slot;
    const builds = isBusy(slot);
    this.num.text = number;
    this.img0.visible = !isOpen;
    this.start.show(isOpen && builds ? 'hourglass2' : '');
    this.timeLb.color = !isOpen ? LOCKED : builds ? tint.gold : GREEN;
    countdown(this.timeLb, builds ? time * 1000 : 0);
    if (!isOpen) this.timeLb.text = lang(number >= BOUGHT ? WITH_FUND : LATER);
    else if (!builds) this.timeLb.text = lang(IDLE);
  }
}
