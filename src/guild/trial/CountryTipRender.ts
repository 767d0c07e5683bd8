/*
 * Draws one difficulty from the plain values that it is given, and keeps no state of its own.
 */
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { CountryTipRenderSkin } from './cellSkins';

export interface Ordeal {
  name: string;
  fire: string;
  isOpen: boolean;
  isChosen: boolean;
}

export interface CountryTipRender extends Parts<typeof CountryTipRenderSkin> {}

/** A difficulty, shown as a fire. */
export class CountryTipRender extends ListRenderer<Ordeal> {
  static override readonly skin = CountryTipRenderSkin;

  constructor() {
    super();
    // Taps then land on the cell itself and not on its parts.
    this.touchChildren = false;
  }

  protected override draw({ name, fire, isOpen, isChosen }: Ordeal): void {
    this.lb.text = name;
    this.fire.show(fire);
    // A closed difficulty is grey and shows the lock, so both take the same value.
    this.fire.grey = this.lock.visible = !isOpen;
    this.select.visible = isChosen;
  }
}
