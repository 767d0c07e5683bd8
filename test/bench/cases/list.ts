/*
 * Scrolls through a long list whose rows take new content as they come into view. The list holds
 * plain numbers, and a row derives all its texts from its number. Each frame sets a scroll
 * position and finishes the layout at once, so the cost of filling rows falls into that frame.
 */
import {
  button,
  Collection,
  Component,
  finishLayout,
  List,
  label,
  type Parts,
  rect,
  Scroller,
  type Stage,
  skin,
} from '../../../src/engine';
import type { Case } from '../case';

const RowSkin = skin(600, 100, {
  bg: rect({ width: 600, height: 96, color: 0xe8d8b0 }),
  rank: label({ x: 14, y: 30, size: 28, stroke: 2 }),
  title: label({ x: 110, y: 16, size: 24, stroke: 2 }),
  text: label({ x: 110, y: 52, size: 20, color: 0x5a2a10 }),
  btn: button(
    '',
    { x: 456, y: 22, width: 120, height: 50 },
    { note: rect({ x: 100, width: 20, height: 20 }) },
  ),
});

/**
 * Merges with the class below, which so gets the types of the skin's parts without declaring them
 * as fields.
 */
export interface Row extends Parts<typeof RowSkin> {}

export class Row extends Component {
  static override readonly skin = RowSkin;

  itemIndex = 0;

  set data(place: unknown) {
    const number = Number(place);
    this.rank.text = number + 1;
    this.title.text = `第${number + 1}名的玩家`;
    this.text.text = `战力 ${(1000 - number) * 3711}`;
    this.btn.label = number % 3 ? '挑战' : '查看';
    this.btn.note.visible = number % 5 === 0;
  }
}

const FRAMES = 40;

export default {
  name: 'a list of 1,000 rows that scrolls',
  limit: 8,
  worst: true,
  frames: FRAMES,

  ours(stage: Stage) {
    const list = new List<number>();
    list.cellClass = Row;
    list.layout = { type: 'vertical', gap: 2 };
    list.collection = new Collection(Array.from({ length: 1000 }, (_, i) => i));
    const scroller = new Scroller();
    scroller.width = 600;
    scroller.height = 900;
    scroller.viewport = list;
    stage.addChild(scroller);
    return (frame) => {
      // Scrolls as fast as after a strong throw, down and up again.
      const way = frame % FRAMES;
      // Goes from 50,000 up to 51,600 at frame 20 and back. One cycle is as long as a round, so a
      // given place in each round shows the same position.
      scroller.scrollV = 50_000 + 80 * Math.min(way, FRAMES - way);
      finishLayout();
    };
  },
} satisfies Case;
