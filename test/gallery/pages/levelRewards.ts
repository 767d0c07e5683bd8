import { Common } from '../../../src/core/Common';
import { LevelRewardPanel } from '../../../src/tasks/welfare/LevelRewardPanel';
import { WelfareData } from '../../../src/tasks/welfare/WelfareData';

/** A page that no window shows: the rewards for player levels. */
export default () => {
  Object.assign(WelfareData.instance, { lv: 22, lingQuList: [1, 2] });
  Common.uiLayer.addChildAt(Object.assign(new LevelRewardPanel(), { y: 40 }), 0);
};
