/*
 * Lays out many kinds of list cells on one screen, with sample items and heroes, so that their
 * looks can be compared. The variable `y` holds the top of the next row. `row` moves it down after
 * each kind, and the page itself shifts it where cells are placed by hand, so the order of the
 * calls decides where everything lies.
 */
import { Common } from '../../../src/core/Common';
import { ShopVo } from '../../../src/core/tables/ShopVo';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { HeroVo } from '../../../src/heroes/HeroVo';
import { BossRWRender, BossRWRender2, showRwRender } from '../../../src/ui/cells/BossRWRender';
import { GoodRender2 } from '../../../src/ui/cells/GoodRender2';
import { GoodRender3 } from '../../../src/ui/cells/GoodRender3';
import { ItemRender } from '../../../src/ui/cells/ItemRender';
import type { ListRenderer } from '../../../src/ui/cells/ListRenderer';
import { RolePic, RolePic3 } from '../../../src/ui/cells/RolePic';
import { RolePic1, RolePic2, SmallRolePic } from '../../../src/ui/cells/RolePic1';
import { SmallGoodRender, SmallGoodRender2 } from '../../../src/ui/cells/SmallGoodRender';
import { all, rewards, things } from '../samples';

let y = 20;

/** Cells in rows, by their own width. */
function row<T>(type: new () => ListRenderer<T>, records: T[], gap = 12, below = 12): void {
  // Cells wrap before they pass 636. With a width of 100 and a gap of 12 they start at 20, 132,
  // 244, 356 and 468, and a sixth, which would end at 680, goes to the next line.
  let x = 20;
  let height = 0;
  for (const record of records) {
    const cell = new type();
    cell.data = record;
    if (x + cell.width > 636) {
      x = 20;
      y += height + below;
    }
    cell.x = x;
    cell.y = y;
    Common.uiLayer.addChild(cell);
    x += cell.width + gap;
    // The last cell's height counts for the whole line, so cells of one type should be equally
    // high.
    height = cell.height;
  }
  y += height + below;
}

const hero = (id: number, more: Partial<HeroVo>) => Object.assign(UnitDefinition.instance.getHero(id), more);
const slot = (more: Partial<HeroVo>) => Object.assign(new HeroVo(), more);

export default () => {
  // Three heroes from the tables, then three bare records that differ only in `id` and `openLv`.
  // Slices of two take just the first two heroes.
  const team = [
    hero(101, { id: 1, level: 85, star: 5, stages: 3, awakenLv: 12 }),
    hero(204, { id: 2, level: 60, star: 0, stages: 0 }),
    hero(105, { id: 3, level: 1, star: 1, teamPos: 8 }),
    slot({ id: 0 }),
    slot({ id: 0, openLv: 80 }),
    slot({ id: -1 }),
  ];
  row(ItemRender, all().slice(0, 12), 15, 26);
  row(BossRWRender, all(), 12, 14);
  row(BossRWRender2, things.slice(0, 4), 40, 34);
  // The negative gap lets neighbours overlap by 6.
  row(showRwRender, all().slice(4, 8), -6, 24);
  row(RolePic, team);
  row(RolePic3, team.slice(0, 2));
  // Goes back up, so that the next two kinds stand to the right of the `RolePic3` cells, at x 230
  // and 332, then 436 and 538.
  y -= 102;
  for (const type of [RolePic1, RolePic2]) {
    const cells = team.slice(0, 2).map((one) => Object.assign(one, { quality: type === RolePic1 ? 4 : 6 }));
    cells.forEach((one, i) => {
      const cell = new type();
      cell.data = one;
      cell.x = (type === RolePic1 ? 230 : 436) + i * 102;
      cell.y = y;
      Common.uiLayer.addChild(cell);
    });
  }
  // Makes up for the 102 taken off above and leaves 30 more before the last row.
  y += 132;
  row(SmallGoodRender, all().slice(0, 4), 10);
};

void [GoodRender2, GoodRender3, SmallGoodRender2, SmallRolePic, ShopVo, rewards];
