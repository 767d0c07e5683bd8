import { apart, type Pen } from '../draw/pen';
import { arms } from './arms';
import { currencies } from './currencies';
import { feast } from './feast';
import { gifts } from './gifts';
import { goods } from './goods';
import { marketWares } from './marketWares';
import { rawGoods } from './rawGoods';
import { relics } from './relics';
import { seaside } from './seaside';

/** Draws an item around 0, 0, about 80 wide and high, in its own colours. */
export type Picture = (g: Pen) => void;

/**
 * The items with pictures of their own, by the name of the picture in the tables. All others get a motif from their
 * name.
 */
export const things: Readonly<Record<string, Picture>> = {
  ...arms,
  ...relics,
  ...goods,
  ...feast,
  ...gifts,
  ...currencies,
  ...rawGoods,
  ...marketWares,
  ...seaside,
};

/** Draws an item around x, y, `size` points wide. Returns whether it has a picture of its own. */
export function drawThing(g: Pen, pic: string, x: number, y: number, size: number): boolean {
  const picture = things[pic];
  if (!picture) return false;
  apart(g, () => {
    g.translate(x, y);
    g.scale(size / 92, size / 92);
    g.lineJoin = 'round';
    picture(g);
  });
  return true;
}
