/*
 * Draws a difficulty from the plain record that `MiJingXzTip` builds anew for each redraw, and
 * leaves taps to that popup.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { MiJingNanduRenderSkin } from './mapSkins';

export interface Nandu {
  name: string;
  gate: string;
  isOpen: boolean;
  isChosen: boolean;
}

export interface MiJingNanduRender extends Parts<typeof MiJingNanduRenderSkin> {}

/** A difficulty, shown as a gate. */
export class MiJingNanduRender extends ListRenderer<Nandu> {
  static override readonly skin = MiJingNanduRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw({ name, gate, isOpen, isChosen }: Nandu): void {
    this.lb.text = name;
    this.gate.show(gate);
    // Grey and locked is only a look: a closed gate can still be tapped, and `MiJingXzTip` then
    // refuses the choice.
    this.gate.grey = !isOpen;
    this.lock.visible = !isOpen;
    this.gate.scale = isChosen ? 1.08 : 0.94;
    this.ring.visible = this.silk.visible = isChosen;
  }
}
