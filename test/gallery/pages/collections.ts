/*
 * Invents another player from the game's own tables and shows him in profile panels, one for each
 * button. The data is filled in before the buttons exist, so a panel finds it when it is created.
 * The panels share one spot on the UI layer, and opening one takes away the one before, which show
 * recognises by its name. A row of equipment cells below the panel gets its data directly and
 * doesn't depend on the buttons.
 */
import { EquipDefinition } from '../../../src/bag/equipment/EquipDefinition';
import { LifeStarDefinition } from '../../../src/bonds/stars/LifeStarDefinition';
import { Common } from '../../../src/core/Common';
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { Picture } from '../../../src/engine';
import { ShenChongDefinition } from '../../../src/gear/pets/ShenChongDefinition';
import { BaoWuDefinition } from '../../../src/gear/treasures/BaoWuDefinition';
import { ShenBingDefinition } from '../../../src/gear/weapons/ShenBingDefinition';
import { SingleEquipRender } from '../../../src/social/profile/collections/cells';
import { SingleBaoWuPanel } from '../../../src/social/profile/collections/SingleBaoWuPanel';
import { SingleMingXPanel } from '../../../src/social/profile/collections/SingleMingXPanel';
import { SingleShBPanel } from '../../../src/social/profile/collections/SingleShBPanel';
import { SingleShenChPanel } from '../../../src/social/profile/collections/SingleShenChPanel';
import type { SingleHero } from '../../../src/social/profile/SingleHero';
import { SingleRoleData } from '../../../src/social/profile/SingleRoleData';
import type { UIComponent } from '../../../src/ui/managers/UIComponent';
import { Flow, LACQUER } from '../flow';

const treasures = BaoWuDefinition.instance.rows;
/**
 * A Map keeps the last value set for a key, so each type is left with its last row.
 */
const stars = [...new Map(LifeStarDefinition.instance.rows.map((star) => [star.type, star])).values()];

/**
 * Everything varies with i, so that the heroes differ. For i = 5 the level is 55, the star 4, the
 * stage 2 and awakenLv 1. The slices then start at row 5 and take 4 - 2 = 2 treasures and 2 + 1 =
 * 3 stars, as long as the tables have that many rows.
 */
const hero = (heroid: number, i: number): SingleHero => ({
  heroInfo: { heroPid: 100 + i, heroid, level: 60 - i, star: 5 - (i % 4), stage: i % 3, awakenLv: i % 2 },
  treasures: treasures
    .slice(i, i + 4 - (i % 3))
    .map(({ baowuId }, at) => ({ id: baowuId, position: at + 1, castLv: at, enhanceLv: at * 23 })),
  stars: stars.slice(i, i + 2 + (i % 4)).map(({ id }, at) => ({ starId: id, starLv: 3 + at })),
});

/** Sets up another player, who has something of everything. */
function meet(): void {
  // Keys that are whole numbers come in ascending order, so these are the eight lowest. They are
  // strings, which is why Number follows.
  const heroes = Object.keys(UnitDefinition.instance.list).slice(0, 8).map(Number);
  const weapons = new Map(ShenBingDefinition.instance.rows.map((weapon) => [weapon.type, weapon.id]));
  SingleRoleData.instance.fristVo = {
    pid: 7,
    heroVos: heroes.map(hero),
    armsInfos: [...weapons.values()].map((armsid) => ({ armsid })),
    petInfos: ShenChongDefinition.instance.rows
      .slice(0, 7)
      .map(({ itemId }, i) => ({ petId: itemId, level: 10 + i, enhance: 1 + i, skillInfo: '' })),
  };
}

const show = (View: new () => UIComponent) => () => {
  const view = new View();
  Object.assign(view, { x: 40, y: 90 });
  // The loop runs over a copy, so that detaching a child can't make it skip the next one. The
  // background picture and the equipment cells don't have this name and stay.
  for (const child of [...Common.uiLayer.children]) if (child.name === 'view') child.detach();
  view.name = 'view';
  Common.uiLayer.addChild(view);
  // Called last, when the panel has its position and its parent.
  view.create();
};

export default () => {
  meet();
  const flow = new Flow(LACQUER);
  Common.uiLayer.addChild(
    Object.assign(new Picture('ui_json.panel'), { x: 20, y: 70, width: 600, height: 640 }),
  );
  flow.buttons({
    宝物: show(SingleBaoWuPanel),
    命星: show(SingleMingXPanel),
    名器: show(SingleShBPanel),
    灵宠: show(SingleShenChPanel),
  });
  const equips = EquipDefinition.instance.rows.slice(0, 3);
  // The null at the end makes one more cell with nothing in it. `row &&` passes that null on as
  // the cell's data instead of looking up an item. The third row, with i = 2, gets enhanceLv 24
  // and x = 300.
  for (const [i, row] of [...equips, null].entries()) {
    const cell = new SingleEquipRender();
    const own = { enhanceLv: 12 * i, startLv: i, refiningLv: i };
    cell.data = row && Object.assign(EquipDefinition.instance.getVo(row.itemId), own);
    Object.assign(cell, { x: 20 + i * 140, y: 720 });
    Common.uiLayer.addChild(cell);
  }
};
