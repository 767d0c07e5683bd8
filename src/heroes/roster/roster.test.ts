/*
 * Checks that the roster finds the hero a lesson should point at and stores the middle of that
 * hero's card. Three heroes of falling strength differ in level and in the equipment on offer, so
 * each lesson has a different right answer.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { EquipData } from '../../bag/equipment/EquipData';
import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { GuideDefinition } from '../../mainscreen/guide/GuideDefinition';
import { RoleAllData } from '../RoleAllData';
import { RoleData } from '../RoleData';
import { RoleAllModule } from './RoleAllModule';

beforeEach(() => {
  forgetAll();
  setFeatures([]);
  useTables({
    hero_list: [1, 2, 3].map((id) => ({ id, country: 1, quality: 4 })),
    guide_main: [106, 107].map((group) => ({ id: group, group, step: 2, xy: '87;196', xy_size: '144;200' })),
  });
  Common.stage = new Stage();
  // The index gives the id and the strength: heroes 1, 2 and 3 have strength 100, 99 and 98, so
  // the columns follow the ids. Only hero 3, at level 5, is below the player's level of 9.
  for (const [id, level] of [9, 9, 5].entries())
    RoleData.instance.addHero(
      Object.assign(UnitDefinition.instance.getHero(id + 1), { id: id + 1, level, fighting: 100 - id }),
    );
  RoleData.instance.level = 9;
});

test.each([
  [106, 2, 'can gain a level'],
  [107, 1, 'can wear better equipment'],
])('lesson %i leads to the strongest hero that can use it: in column %i, one that %s', (group, column) => {
  // Heroes 2 and 3 are both offered something better, and hero 2 in column 1 must win as the
  // stronger.
  vi.spyOn(EquipData.instance, 'getBetterEquips').mockImplementation((id) => (id > 1 ? [7] : []));
  vi.spyOn(BagData.instance, 'getCount').mockReturnValue(1);
  const shown = GuideDefinition.instance.getGuide(group, 2)!;
  Object.assign(GuideData.instance, { shown, isTrue: true });
  const roster = Common.stage.addChild(new RoleAllModule());
  roster.showPanel();
  // The roster looks for the hero 240 after showPanel, so the clock has to pass that before
  // posList is read.
  clock.run(300);
  const cell = roster.list0.cellAt(column)!;
  const { x, y } = cell.toStage(cell.width / 2, cell.height / 2);
  expect(RoleAllData.instance.posList).toEqual([x, y]);
});
