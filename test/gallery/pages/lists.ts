/*
 * Shows lists in several layouts, first with plain portraits and then in two scrollers. Each list
 * joins a cell class, a layout and a collection of records, and a cell draws itself when its
 * `data` is set. As cells are used again, a setter has to write every part, and whatever should
 * last belongs in the record. The long list has rows of equal height and reports how few cells it
 * needs, while the mails change their height when tapped.
 */
import {
  Collection,
  Component,
  type DisplayObject,
  image,
  Label,
  List,
  type ListLayout,
  label,
  type Parts,
  Picture,
  Scroller,
  skin,
} from '../../../src/engine';
import { Flow, LACQUER } from '../flow';

const HEROES = ['caocao', 'liubei', 'sunquan', 'guanyu', 'zhangfei', 'zhaoyun', 'zhouyu', 'machao', 'simayi'];

/** A portrait. A tap brings it to the top. */
export class Face extends Picture {
  itemIndex = 0;

  constructor() {
    super();
    this.width = this.height = 80;
    this.on('tap', () => this.parent?.addChild(this));
  }

  set data(hero: string) {
    this.source = `${hero}_png`;
  }
}

const RankSkin = skin(290, 70, {
  bg: image('ui_json.slip', { width: 290, height: 66, slice: [20, 20, 20, 20] }),
  face: image('', { x: 56, y: 5, width: 56, height: 56 }),
  rank: label({ width: 56, height: 66, align: 'center', valign: 'middle', size: 20, color: 0x4a2e1c }),
  power: label({ x: 124, y: 22, size: 20, color: 0x4a2e1c }),
});
export interface Rank extends Parts<typeof RankSkin> {}
/** A row of a list with a thousand. The list uses a few cells again and again for all its records. */
export class Rank extends Component {
  static override readonly skin = RankSkin;

  itemIndex = 0;

  /**
   * `place` counts from 0. Place 10 shows rank 11, the face at 10 % 9 = 1 and a power of 990 *
   * 3711 = 3,673,890.
   */
  set data(place: number) {
    this.rank.text = place + 1;
    this.face.source = `${HEROES[place % HEROES.length]}_png`;
    this.power.text = `战力 ${(1000 - place) * 3711}`;
  }
}

interface Mail {
  title: string;
  text: string;
  /**
   * Kept in the record and not in the cell, so a mail stays open when its cell is given to another
   * one and back.
   */
  open?: boolean;
}

/**
 * The height is 0 here because the data setter works it out for each mail.
 */
const MailSkin = skin(290, 0, {
  bg: image('ui_json.slip', { width: 290, slice: [20, 20, 20, 20] }),
  title: label({ x: 16, y: 14, size: 22, bold: true, color: 0x4a2e1c }),
  text: label({ x: 16, y: 46, width: 258, size: 18, color: 0x8d664b }),
});
export interface Row extends Parts<typeof MailSkin> {}
/** A mail that a tap opens. The mails below it make room. */
export class Row extends Component {
  static override readonly skin = MailSkin;

  itemIndex = 0;
  private mail: Mail | undefined;

  constructor() {
    super();
    // The tap then belongs to the row itself, whichever part the finger hits.
    this.touchChildren = false;
    this.on('tap', () => {
      if (this.mail) this.mail.open = !this.mail.open;
      // Setting the same mail again runs the setter, which redraws the row in its new state. A row
      // without a mail just stays closed.
      this.data = this.mail;
    });
  }

  set data(mail: Mail | undefined) {
    this.mail = mail;
    this.title.text = mail?.title;
    this.text.text = mail?.open ? mail.text : '';
    // The text must be set before this, as its height is measured here. An open mail needs the 46
    // above the text and 14 below it, so a text 40 high gives 100; a closed one is 52.
    this.bg.height = this.height = mail?.open ? 60 + this.text.textHeight : 52;
  }
}

function listOf<T>(records: T[], cellClass: List['cellClass'], layout: ListLayout): List<T> {
  // Object.assign sets these in order, so the list knows its cells and layout before the records
  // arrive.
  return Object.assign(new List<T>(), { cellClass, layout, collection: new Collection(records) });
}

function scrolled(viewport: DisplayObject, width: number, height: number): Scroller {
  return Object.assign(new Scroller(), { width, height, viewport });
}

export default () => {
  const flow = new Flow(LACQUER);
  const six = HEROES.slice(0, 6);
  flow.heading('横排重叠，点一下到最前');
  // Faces are 80 wide, so each one starts 56 after the one before.
  flow.add(listOf(HEROES, Face, { type: 'horizontal', gap: -24 }));
  flow.heading('格子');
  flow.add(listOf(HEROES, Face, { type: 'tile', columns: 3, gapX: 10, gapY: 4 }));
  flow.add(listOf(six, Face, { type: 'tile', rows: 3, gap: 4 }));
  const small = listOf(HEROES, Face, { type: 'tile', columns: 3, gap: 4 });
  // Three faces and two gaps make 3 * 80 + 2 * 4 = 248, which is 124 at half size and fits the 126
  // below.
  small.scaleX = small.scaleY = 0.5;
  flow.place(small, 126, 126);

  flow.heading('一千行');
  const ranks = Array.from({ length: 1000 }, (_, place) => place);
  const count = flow.add(Object.assign(new Label('　'), { size: 18, color: 0xfff1d0 }));
  flow.line();
  const long = flow.add(scrolled(listOf(ranks, Rank, { type: 'vertical', gap: 2 }), 290, 500));
  const tell = () => {
    // A row takes 70 and the gap 2, hence 72. A scrollV of 720 gives row 11, and rounding moves on
    // to the next row halfway.
    count.text = `第 ${Math.round(long.scrollV / 72) + 1} 行起，共 ${(long.viewport as List).numChildren} 个单元`;
  };
  long.on('scroll', tell);

  // The texts repeat one to three times, so open mails differ in height. The second one starts
  // open.
  const mails = [
    '军情急报',
    '联盟来信',
    '丰收之喜',
    '城池告急',
    '粮草已到',
    '将军归来',
    '元宵佳节',
    '论功行赏',
  ].map(
    (title, i): Mail => ({
      title,
      open: i === 1,
      text: '将军亲启：前线大捷，特送来薄礼一份，望笑纳。'.repeat(1 + (i % 3)),
    }),
  );
  flow.add(scrolled(listOf(mails, Row, { type: 'vertical', gap: 4 }), 290, 500));
};
