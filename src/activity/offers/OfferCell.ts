import { Button, closest, type DisplayObject } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { Offer } from './Offer';

/** A cell about something that an event offers. */
export class OfferCell<O extends Offer = Offer> extends ListRenderer<O> {
  /** The colour of its event, see `colourOf`. */
  colour = 0;

  /** What a tap on a part of it does. */
  actAt(target: DisplayObject): (() => void) | undefined {
    return closest(target, Button) ? this.vo?.act : undefined;
  }
}
