/*
 * Fills the shared data objects with heroes, equipment, items, stars and pets, then offers buttons
 * that open the forge's panels. The stock comes first, since the button for a successful merge
 * looks up a piece that it adds. Each panel replaces what the UI layer holds, while the merge
 * result is shown through its panel's own instance.
 */
import { EquipData } from '../../../src/bag/equipment/EquipData';
import { pieceOf } from '../../../src/bag/equipment/pushCommands';
import { LianLuData } from '../../../src/bag/forge/LianLuData';
import { LianLuCHSPanel } from '../../../src/bag/forge/workshop/LianLuCHSPanel';
import { LianLuFJPanel } from '../../../src/bag/forge/workshop/LianLuFJPanel';
import { LianLuHCh1Panel } from '../../../src/bag/forge/workshop/LianLuHCh1Panel';
import { LianLuHChPanel } from '../../../src/bag/forge/workshop/LianLuHChPanel';
import { LianLuZHHPanel } from '../../../src/bag/forge/workshop/LianLuZHHPanel';
import { BagData } from '../../../src/bag/inventory/BagData';
import { LifeStarData } from '../../../src/bonds/stars/LifeStarData';
import { LifeStarDefinition } from '../../../src/bonds/stars/LifeStarDefinition';
import { Common } from '../../../src/core/Common';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { ShenChongData } from '../../../src/gear/pets/ShenChongData';
import { ShenChongDefinition } from '../../../src/gear/pets/ShenChongDefinition';
import { RoleData } from '../../../src/heroes/RoleData';
import { ShopData } from '../../../src/shop/ShopData';
import { ShopDefinition } from '../../../src/shop/ShopDefinition';
import type { UIComponent } from '../../../src/ui/managers/UIComponent';
import { Flow } from '../flow';

const SHOP = 9;

/** Gives the player heroes, equipment and blueprints to work on. */
function stock(): void {
  const role = RoleData.instance;
  [101, 110, 203, 209, 210, 301, 308, 402].forEach((heroId, i) => {
    const hero = UnitDefinition.instance.getHero(heroId);
    // The ids run from 1 to 8. Places 0, 3 and 6 get level 12, the rest level 1. The first five
    // get team positions 1 to 5, the others 0.
    role.addHero(
      Object.assign(hero, { id: i + 1, level: i % 3 ? 1 : 12, star: 1, teamPos: i < 5 ? i + 1 : 0 }),
    );
  });
  // Id 20 keeps clear of the ids given out in the loop above.
  role.addHero(
    Object.assign(UnitDefinition.instance.getHero(202), {
      id: 20,
      level: 1,
      star: 1,
      quality: 6,
      exchange_awaken_item: '[item:154:3]',
    }),
  );
  role.update++;
  // Ids 1 to 3 get belongPid 1, and id 4 gets 2. The loose pieces start at id 10, so the two lists
  // share none.
  const worn = [1511, 1521, 1531, 1611].map((itemId, i) => ({ id: i + 1, itemId, belongPid: i < 3 ? 1 : 2 }));
  const loose = [1111, 1121, 1131, 1141, 1211, 1221, 1231, 1241, 1311].map((itemId, i) => ({
    id: i + 10,
    itemId,
  }));
  // The place counts across both lists, so enhanceLv runs 1, 6, 11, 16 and starts again: the first
  // loose piece, at place 4, gets 1.
  EquipData.instance.takeIn(
    [...worn, ...loose].map((one, i) => pieceOf({ enhanceLv: (i % 4) * 5 + 1, ...one })),
  );
  for (const [itemId, number] of [
    [231, 4],
    [242, 2],
    [253, 9],
    [117, 5],
  ] as const)
    BagData.instance.changeBag({ type: 'item', itemId, pid: itemId, number });
  BagData.instance.update++;
  const stars = LifeStarDefinition.instance.rows.filter(({ level }) => level === 1);
  // The count starts at 0, so ids 1 to 3 use places 0, 3 and 6 of the filtered rows, which must
  // number at least seven. The level is set here and not taken from the row.
  for (const [id, level] of [1, 5, 12].entries())
    LifeStarData.instance.take({ id: id + 1, itemId: stars[id * 3]!.id, level });
  LifeStarData.instance.update++;
  for (const [i, { itemId }] of ShenChongDefinition.instance.rows.slice(0, 5).entries())
    ShenChongData.instance.changeCount({ itemId, number: i + 1 });
  // Must follow the addHero calls above, which bring in the hero with id 1.
  Object.assign(LianLuData.instance, { numAll: [1, 2], roleVo: role.getHero(1) });
  ShopData.instance.setShop({ shopId: SHOP }, ShopDefinition.instance.getShopBuyType(SHOP));
}

function open(Page: new () => UIComponent): void {
  Common.uiLayer.removeChildren();
  Common.uiLayer.addChild(new Page()).create();
}

function improved(): void {
  // Id 1 is the first worn piece, item 1511. Without it, or without a next piece for it, nothing
  // is shown.
  const piece = EquipData.instance.getEquip(1);
  const next = piece && LianLuData.instance.getNext(piece);
  if (next) LianLuHCh1Panel.instance.show(piece, next);
}

export default () => {
  stock();
  new Flow().buttons({
    分解: () => open(LianLuFJPanel),
    重生: () => open(LianLuCHSPanel),
    合成: () => open(LianLuHChPanel),
    合成成功: improved,
    转换: () => open(LianLuZHHPanel),
  });
};
