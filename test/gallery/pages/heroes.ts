/*
 * Draws the same few heroes with different cell classes, one under the other, so that the cells
 * can be compared. The records are made once per visit and shared by the rows, so a change to one
 * record affects several rows. The selected hero is set before the first cell is made.
 */
import { UnitDefinition } from '../../../src/core/tables/UnitDefinition';
import { TuJianSkillRender } from '../../../src/heroes/compendium/TuJianSkillPanel';
import { FitRolePic } from '../../../src/heroes/growth/FitRolePic';
import { HeroVo } from '../../../src/heroes/HeroVo';
import { RoleData } from '../../../src/heroes/RoleData';
import { GoodRender3 } from '../../../src/ui/cells/GoodRender3';
import { RolePic, RolePic3 } from '../../../src/ui/cells/RolePic';
import { RolePic1, RolePic2, SmallRolePic } from '../../../src/ui/cells/RolePic1';
import { Flow } from '../flow';

const hero = (id: number, more: Partial<HeroVo> = {}) =>
  Object.assign(UnitDefinition.instance.getHero(id), more);
/**
 * A record with no hero from the table behind it, for places that are empty or not open.
 */
const place = (more: Partial<HeroVo>) => Object.assign(new HeroVo(), more);

export default () => {
  // The three heroes must stay in front of the three places, because later rows pick them out with
  // slice(0, 3).
  const team = [
    hero(101, { id: 1, level: 85, star: 5, stages: 3, awakenLv: 12 }),
    hero(204, { id: 2, level: 60, star: 0, stages: 0 }),
    hero(105, { id: 3, level: 1, star: 1, teamPos: 8 }),
    place({ id: 0 }),
    place({ id: 0, openLv: 80 }),
    place({ id: -1 }),
  ];
  // Quality and awakening rise together: 6 and 0, then 7 and 5, then 8 and 10.
  const great = [101, 204, 203].map((id, i) => hero(id, { id: i + 1, quality: 6 + i, awakenLv: i * 5 }));
  // Matches the id of the second hero in `team`, so one cell in the row can show as selected.
  RoleData.instance.selectPid = 2;
  const flow = new Flow();
  flow.heading('RolePic');
  flow.cells(RolePic, team);
  flow.heading('RolePic3');
  flow.cells(RolePic3, team);
  flow.heading('RolePic1');
  flow.cells(RolePic1, [...team.slice(0, 3), ...great]);
  flow.heading('RolePic2');
  flow.cells(RolePic2, [...team.slice(0, 3), ...great]);
  flow.heading('SmallRolePic, GoodRender3');
  flow.cells(SmallRolePic, team.slice(0, 3));
  flow.cells(GoodRender3, [hero(101, { show_country: 1 }), hero(204)]);
  flow.heading('FitRolePic');
  flow.cells(FitRolePic, team.slice(0, 3));
  flow.heading('TuJianSkillRender');
  flow.cells(TuJianSkillRender, [{ skill: 1011, heroes: [hero(101), hero(104), hero(107)] }]);
};
