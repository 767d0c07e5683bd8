/*
 * Fills the data objects of the player with sample progress and then offers one button for each
 * page. All data is in place before the buttons are made, and a page is constructed only when its
 * button is tapped, so it can read the data from its constructor on. At most one page is open,
 * which open ensures through a variable of the module.
 */
import { Common } from '../../../src/core/Common';
import { TitleDefinition } from '../../../src/core/tables/TitleDefinition';
import { RoleData } from '../../../src/heroes/RoleData';
import { AchieveData } from '../../../src/tasks/honours/AchieveData';
import { TargetAchievePanel } from '../../../src/tasks/honours/TargetAchievePanel';
import { TargetOfficePanel } from '../../../src/tasks/honours/TargetOfficePanel';
import { TargetPanel } from '../../../src/tasks/honours/TargetPanel';
import { TargetTitlePanel } from '../../../src/tasks/honours/TargetTitlePanel';
import { TargetData } from '../../../src/tasks/TargetData';
import { TitleData } from '../../../src/tasks/TitleData';
import { WelfareData } from '../../../src/tasks/WelfareData';
import { LevelRewardPanel } from '../../../src/tasks/welfare/LevelRewardPanel';
import type { UIComponent } from '../../../src/ui/managers/UIComponent';
import { Flow } from '../flow';

/**
 * Kept outside the functions, so that the next tap still knows which page to take away. It is
 * undefined until the first page opens.
 */
let shown: UIComponent | undefined;

/** Below the buttons, where a window has its header. */
function open(Page: new () => UIComponent): void {
  if (shown) Common.uiLayer.removeChild(shown);
  // Index 0 puts the page behind everything else on the layer, so it can't cover what is already
  // there.
  shown = Common.uiLayer.addChildAt(Object.assign(new Page(), { y: 40 }), 0);
}

/** Pages that no window shows yet: what the player has achieved, his titles, his office, and what levels bring. */
export default () => {
  Object.assign(RoleData.instance, { dungeonId: 58, officialId: 2, gongxun: 320, titleId: 3 });
  Object.assign(TargetData.instance, { achieveLv: 2 });
  Object.assign(AchieveData.instance, { achieve: 60, totalAchieve: 160, achieveLvs: [] });
  AchieveData.instance.merge([
    { taskId: 2, judge: 50, taskState: 2 },
    { taskId: 4, judge: 1, taskState: 3 },
  ]);
  // Gives the player the first four titles of the table. The 3 is the same number as titleId in
  // RoleData above.
  TitleData.instance.take(
    TitleDefinition.instance.rows.slice(0, 4).map(({ id }) => id),
    3,
  );
  Object.assign(WelfareData.instance, { lv: 22, lingQuList: [1, 2] });
  new Flow().buttons({
    成就: () => open(TargetAchievePanel),
    称号: () => open(TargetTitlePanel),
    官职: () => open(TargetOfficePanel),
    章节: () => open(TargetPanel),
    等级奖励: () => open(LevelRewardPanel),
  });
};
