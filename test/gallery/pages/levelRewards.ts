import { Common } from '../../../src/core/Common';
import { WelfareData } from '../../../src/tasks/WelfareData';
import { LevelRewardPanel } from '../../../src/tasks/welfare/LevelRewardPanel';

/** A page that no window shows: what the lord's levels bring. */
export default () => {
  Object.assign(WelfareData.instance, { lv: 22, lingQuList: [1, 2] });
  Common.uiLayer.addChildAt(Object.assign(new LevelRewardPanel(), { y: 40 }), 0);
};
