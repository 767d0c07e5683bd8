/*
 * Lays out the small cells for items and rewards, a row or two for each class. Most rows take
 * slices of the same samples; only the shop prizes and the outputs are put together here, in the
 * form their cells expect.
 */
import { ShopVo } from '../../../src/shop/ShopDefinition';
import { BossRWRender, BossRWRender2, showRwRender } from '../../../src/ui/cells/BossRWRender';
import { GoodRender2 } from '../../../src/ui/cells/GoodRender2';
import { ItemRender } from '../../../src/ui/cells/ItemRender';
import { type Output, SmallGoodRender, SmallGoodRender2 } from '../../../src/ui/cells/SmallGoodRender';
import { Flow } from '../flow';
import { all, things } from '../samples';

export default () => {
  const flow = new Flow();
  // The first prize alone gets group 1, so both cases appear in one row.
  const prizes = ['[item:101:5]', '[chip:20101:10]', '[gold:0:1000]'].map((reward, i) =>
    Object.assign(new ShopVo(), { reward, group: i === 0 ? 1 : 0 }),
  );
  flow.heading('ItemRender');
  flow.cells(ItemRender, all().slice(0, 12), 12);
  flow.heading('BossRWRender');
  flow.cells(BossRWRender, all().slice(4));
  flow.heading('BossRWRender2, GoodRender2');
  flow.cells(BossRWRender2, things().slice(0, 3));
  flow.cells(GoodRender2, prizes);
  flow.line(20);
  flow.heading('showRwRender');
  flow.cells(showRwRender, all().slice(4, 8));
  flow.heading('SmallGoodRender, SmallGoodRender2');
  flow.cells(SmallGoodRender, all().slice(0, 4));
  // The return type makes each pair a tuple and not a mixed array. The first thing is paired with
  // 120, the second with 90.
  const outputs = all()
    .slice(0, 2)
    .map((thing, i): Output => [i ? 90 : 120, thing]);
  flow.line();
  flow.cells(SmallGoodRender2, outputs);
};
