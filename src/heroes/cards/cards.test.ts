/*
 * Checks the hero grid by touching its parts on a stage and reading back the cells that it drew.
 * Each test starts with a new stage and picker, then adds heroes with `own` before it opens a
 * grid, because the grid lists the heroes at that moment. Time passes only where a test runs the
 * engine's clock.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { Component, clock, type DisplayObject, type Parts, Stage, skin } from '../../engine';
import { RoleData } from '../RoleData';
import { HeroGrid } from './HeroGrid';
import { heroGridParts } from './parts';
import { RoleAllRender } from './RoleAllRender';

const places = { y: 80, height: 860, tabsY: 1030, order: { x: 450, y: 960 }, arrow: { x: 300, y: 960 } };
const GridSkin = skin(640, 1136, heroGridParts(places));
class Picker extends Component {
  static override readonly skin = GridSkin;
}

let stage: Stage;
let picker: Picker & Parts<typeof GridSkin>;
beforeEach(() => {
  forgetAll();
  setFeatures([]);
  useTables({
    hero_list: Array.from({ length: 20 }, (_, i) => ({
      id: i + 1,
      country: 1 + (i % 3),
      quality: 1 + (i % 4),
    })),
  });
  stage = new Stage();
  Common.stage = stage;
  picker = stage.addChild(new Picker() as typeof picker);
});

/**
 * Power grows with the id, while stars are `id % 5`, so hero 5 has none and the orders differ. The
 * table has 20 heroes, so `count` must not exceed 20.
 */
function own(count: number) {
  for (let id = 1; id <= count; id++) {
    const more = { id, fighting: id * 10, star: id % 5 };
    RoleData.instance.addHero(Object.assign(UnitDefinition.instance.getHero(id), more));
  }
}

const listed = () => picker.list0.cellsOf(RoleAllRender).map((cell) => cell.vo?.heroId);

function press(part: DisplayObject, ms = 0) {
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  stage.touchBegin(1, x, y);
  // Running the clock between the two touches lets the holding timer fire before the finger lifts.
  clock.run(ms);
  stage.touchEnd(1, x, y);
}

test('a grid filters heroes by country, sorts them in three orders and puts used ones last', () => {
  own(6);
  const grid = new HeroGrid(picker, { cell: RoleAllRender, last: (hero) => hero.heroId === 6 });
  grid.open();
  expect(listed()).toEqual([5, 4, 3, 2, 1, 6]);
  press(picker.lb1);
  // Heroes 5 and 1 share quality 1, so power decides between them. Hero 6 has quality 2 but stays
  // behind both, as `last` outranks the order.
  expect(listed()).toEqual([4, 3, 2, 5, 1, 6]);
  press(picker.img2);
  expect(listed()).toEqual([4, 3, 2, 1, 5, 6]);
  press(picker.img3);
  expect(listed()).toEqual([5, 4, 3, 2, 1, 6]);
  press(picker.list.cellAt(1)!);
  expect(listed()).toEqual([4, 1]);
  expect([picker.img1.visible, picker.none.visible]).toEqual([false, false]);
  // Countries in the table are `1 + (i % 3)`, so 1 to 3: tab 4 has no heroes.
  press(picker.list.cellAt(4)!);
  expect([listed(), picker.none.visible]).toEqual([[], true]);
});

test('a reused card shows the stars of its new hero', () => {
  own(6);
  new HeroGrid(picker, { cell: RoleAllRender }).open();
  const stars = () => picker.list0.cellsOf(RoleAllRender).map((card) => card.stars.numChildren);
  expect(stars()).toEqual([1, 0, 4, 3, 2, 1]);
  press(picker.lb1);
  press(picker.img2);
  expect(stars()).toEqual([4, 3, 2, 1, 1, 0]);
});

test('the arrow scrolls down to the heroes that do not fit', () => {
  // One more than the 16 that fit, the smallest number that shows the arrow.
  own(17);
  new HeroGrid(picker, { cell: RoleAllRender }).open();
  expect(picker.img1.visible).toBe(true);
  for (let i = 0; i < 9; i++) {
    press(picker.img1);
    clock.run(300);
  }
  expect([picker.img1.visible, picker.bar.scrollV]).toEqual([false, picker.bar.maxV]);
});

test('a touch counts as a tap or as holding, never as both', () => {
  own(2);
  const [tap, hold] = [vi.fn(), vi.fn()];
  new HeroGrid(picker, { cell: RoleAllRender, tap, hold }).open();
  press(picker.list0.cellAt(0)!, 200);
  expect([tap.mock.calls.length, hold.mock.calls.length]).toEqual([1, 0]);
  // The strongest comes first, so the second cell holds hero 1. Its 1200 ms exceed the 1000 ms for
  // holding, and the tap count stays at 1.
  press(picker.list0.cellAt(1)!, 1200);
  expect([tap.mock.calls.length, hold.mock.calls.length]).toEqual([1, 1]);
  expect(hold.mock.calls[0]?.[0]).toMatchObject({ heroId: 1 });
});
