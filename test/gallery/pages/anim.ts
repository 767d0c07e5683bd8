/*
 * Builds a page for trying out animations by hand: figures that talk, walk and attack, a list
 * whose rows appear one after another, and a star that lights up. One `Flow` lays everything out
 * from the top down. The buttons keep hold of the objects made beside them, so a press acts on
 * what is already on the stage.
 */
import { Collection, Group, image, List, label, type Parts, Picture, skin } from '../../../src/engine';
import { Figure, figure } from '../../../src/ui/anim/Figure';
import { lightStar } from '../../../src/ui/anim/lightStar';
import { revealRows } from '../../../src/ui/anim/revealRows';
import { ListRenderer } from '../../../src/ui/cells/ListRenderer';
import { Flow, LACQUER } from '../flow';

/**
 * One line for each walker, matched by index. Their lengths differ, so short and long speech can
 * be compared.
 */
const LINES = ['好！', '主公，今日练兵颇有成效，士卒皆可一战。', '某去去就回。'];

const RowSkin = skin(300, 70, {
  bg: image('ui_json.slip', { width: 300, height: 64 }),
  hero: figure('', { x: 40, y: 40, scale: 0.4 }),
  lb: label({ x: 90, y: 20, size: 20, color: 0x4a2e1c }),
});
/**
 * Merges with the class of the same name, which gives `hero` and `lb` their types without
 * declaring fields.
 */
export interface Row extends Parts<typeof RowSkin> {}

export class Row extends ListRenderer<string> {
  static override readonly skin = RowSkin;

  protected override draw(hero: string): void {
    this.hero.show(hero);
    this.lb.text = hero;
  }
}

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('人物：说话、行走、攻击');
  // The group has a fixed size because `Flow` reads width and height to place what follows.
  const garden = flow.add(Object.assign(new Group(), { width: 600, height: 300 }));
  const walkers = ['guanyu', 'zhouyu', 'diaochan'].map((name, i) =>
    garden.addChild(Object.assign(new Figure(name), { x: 90 + 200 * i, y: 170 + 40 * i })),
  );
  flow.buttons({
    说话: () => {
      for (const [i, walker] of walkers.entries()) walker.say(LINES[i]!);
    },
    行走: () => {
      // Each figure walks to its mirrored place, 40 higher, and back. The one at x 90 goes to 510.
      for (const walker of walkers)
        walker.walk(
          [
            { x: 600 - walker.x, y: walker.y - 40 },
            { x: walker.x, y: walker.y },
          ],
          2400,
        );
    },
    攻击: () => {
      for (const walker of walkers) walker.play('gongji', () => walker.say('承让。', 1000));
    },
  });

  flow.heading('依次出现');
  const list = new List<string>();
  list.cellClass = Row;
  list.layout = { type: 'vertical', gap: 2 };
  list.collection = new Collection(['caocao', 'liubei', 'sunquan', 'lvbu', 'simayi']);
  flow.place(list, 300, 350);
  flow.buttons({
    淡入: () => revealRows(list),
    滑入: () => revealRows(list, { slide: 300, ms: 300, apart: 100 }),
  });

  flow.heading('升星');
  const stars = Array.from({ length: 6 }, (_, i) => {
    // Stars 0 to 2 take the picture ending in 5, the others the one ending in 6. So `stars[3]`,
    // which the button lights, is the first of the second kind.
    const source = `203_json.203_6${i < 3 ? 5 : 6}`;
    return Object.assign(new Picture(source), { x: 48 * i, width: 46, height: 46 });
  });
  const row = Object.assign(new Group(), { width: 300, height: 60 });
  for (const star of stars) row.addChild(star);
  flow.add(row);
  flow.buttons({ 点亮: () => lightStar(stars[3]!) });
};
