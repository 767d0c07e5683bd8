import { Button, closest, type DisplayObject } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { Offer } from './Offer';

/** Base for the cells that show an offer. */
export class OfferCell<O extends Offer = Offer> extends ListRenderer<O> {
  /** The colour of the event, see `colourOf`. */
  colour = 0;

  /** The action for a tap on this part of the cell. */
  actAt(target: DisplayObject): (() => void) | undefined {
    return closest(target, Button) ? this.vo?.act : undefined;
  }
}
