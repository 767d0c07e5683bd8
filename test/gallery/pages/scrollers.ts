/*
 * Builds a page that tries scrolling in three forms: a map that moves both ways, a vertical list
 * whose rows scroll sideways themselves, and a row of cards moved by arrows. The list creates
 * Strip rows and hands each a count, and the strip turns that count into a collection of names for
 * its Thing cells. The map and the cards are plain groups set as the viewport of a scroller.
 */
import {
  Button,
  Collection,
  Component,
  type DisplayObject,
  ease,
  Group,
  image,
  Label,
  List,
  list,
  type Parts,
  Picture,
  Rect,
  Scroller,
  scroller,
  skin,
  stopTweens,
  tween,
} from '../../../src/engine';
import { Flow, LACQUER } from '../flow';

const THINGS = [
  'gold',
  'copper',
  'hero_exp',
  'dragon_coin',
  'caocao',
  'liubei',
  'sunquan',
  'guanyu',
  'zhaoyun',
];

export class Thing extends Picture {
  itemIndex = 0;

  constructor() {
    super();
    this.width = this.height = 80;
  }

  /**
   * Receives one name from the collection and turns it into a picture key, so gold becomes
   * gold_png.
   */
  set data(name: string) {
    this.source = `${name}_png`;
  }
}

const StripSkin = skin(290, 100, {
  bg: image('ui_json.slip', { width: 290, height: 96, slice: [20, 20, 20, 20] }),
  strip: scroller(
    { x: 12, y: 8, width: 266, height: 80, canV: false },
    { things: list({ layout: { type: 'horizontal', gap: 4 } }) },
  ),
});
export interface Strip extends Parts<typeof StripSkin> {}
/** A row with a strip of its own that scrolls. If the strip is short, the finger scrolls the list instead. */
export class Strip extends Component {
  static override readonly skin = StripSkin;

  itemIndex = 0;

  constructor() {
    super();
    // The cell class is set in the constructor, so it is known before the first data arrive.
    this.things.cellClass = Thing;
  }

  /**
   * Takes the first names up to the count and replaces the whole collection. With cells of 80 and
   * gaps of 4, three things need 248 and fit into the 266 wide strip, while five need 416 and must
   * scroll.
   */
  set data(count: number) {
    this.things.collection = new Collection(THINGS.slice(0, count));
  }
}

/**
 * The extra settings are spread last, so they win over the size and the viewport.
 */
const scrollerOf = (viewport: DisplayObject, width: number, height: number, more: Partial<Scroller> = {}) =>
  Object.assign(new Scroller(), { width, height, viewport, ...more });

/** A map larger than the screen, with houses that can be tapped. */
function land(said: Label): Group {
  const map = new Group();
  for (let i = 0; i < 6; i++)
    map.addChild(
      Object.assign(new Picture(`map${i + 1}_2_jpg`), {
        x: (i % 3) * 640,
        y: Math.floor(i / 3) * 700,
        width: 640,
        height: 700,
      }),
    );
  // Six houses stand in a row. The eighth, with i at 7, is at 370 by 420. The last ends at 1730 by
  // 1150, within the map of 1920 by 1400.
  for (let i = 0; i < 24; i++) {
    const house = map.addChild(new Button());
    Object.assign(house, {
      icon: 'btn_json.bronze',
      x: 60 + (i % 6) * 310,
      y: 80 + Math.floor(i / 6) * 340,
      width: 120,
      height: 50,
      label: `${i + 1} 号城`,
    });
    house.on('tap', () => {
      said.text = `进入${house.label}`;
    });
  }
  return map;
}

/** Ten cards, of which one shows. The arrows lead to the next one. */
function pages(): Group {
  const box = new Group();
  const cards = new Group();
  for (let i = 0; i < 10; i++) {
    const card = cards.addChild(new Rect(180, 120, i % 2 ? 0x7a2f20 : 0x2f5d4c));
    card.x = i * 180;
    // The number is a sibling of the card and not its child, so it needs the same x.
    const text = Object.assign(new Label(i + 1), { size: 50, width: 180, height: 120, x: card.x });
    cards.addChild(Object.assign(text, { align: 'center', valign: 'middle' }));
  }
  // Dragging is off in both directions, so the position changes only through the arrows.
  const view = box.addChild(scrollerOf(cards, 180, 120, { x: 50, canH: false, canV: false }));
  for (const way of [-1, 1]) {
    const arrow = box.addChild(new Button());
    arrow.icon = way < 0 ? 'btn_json.left' : 'btn_json.right';
    Object.assign(arrow, { x: way < 0 ? 0 : 236, y: 38, width: 44, height: 44 });
    arrow.on('tap', () => {
      // Rounding picks the neighbour in the chosen direction even while the view is between cards.
      // At 450, which is 2.5 cards, left leads to 2 and right to 3. At rest on card 2 they lead to
      // 1 and 3.
      const next = way < 0 ? Math.ceil(view.scrollH / 180) - 1 : Math.floor(view.scrollH / 180) + 1;
      // Ends a move that is still running, or two tweens would set scrollH against each other.
      stopTweens(view);
      tween(view).to({ scrollH: next * 180 }, 240, ease.quartOut);
    });
  }
  return box;
}

export default () => {
  const flow = new Flow(LACQUER);
  // Created before the map, because the taps on the houses write into it.
  const said = Object.assign(new Label('点一座城'), { size: 18, color: 0xfff1d0 });
  flow.heading('双向地图');
  flow.add(said);
  flow.line();
  flow.add(scrollerOf(land(said), 600, 420));

  flow.heading('条中有条，可拉过头');
  const rows = Object.assign(new List<number>(), { cellClass: Strip, layout: { type: 'vertical', gap: 4 } });
  // The counts mix short and long strips, so both kinds of sideways drag can be tried in one list.
  rows.collection = new Collection([9, 3, 7, 2, 8, 5, 9, 1]);
  flow.add(scrollerOf(rows, 290, 460, { canH: false, bounce: true }));
  flow.add(pages());
};
