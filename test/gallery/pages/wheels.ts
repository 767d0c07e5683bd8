/*
 * Offers a button for each wheel page. A tap writes sample activity data, then opens that page in
 * the UI layer.
 */
import { ActivityData } from '../../../src/activity/ActivityData';
import { Common } from '../../../src/core/Common';
import { Constants } from '../../../src/core/Constants';
import { serverNow } from '../../../src/core/time/serverNow';
import { pagesOf } from '../../../src/ui/window/HubPageVo';
import { Flow } from '../flow';

/** The first tab and the first activity of an edition's wheels. No screen leads to them. */
const [FIRST, ACTIVITY] = [7, 2064];

export default () => {
  const wheels = pagesOf(Constants.UI_ID_JIERIHD).filter(({ tab }) => tab >= FIRST);
  const show = async (place: number) => {
    const wheel = wheels[place]!;
    // The place in the filtered list also picks the activity: place 2 gets 2066. The end lies
    // three days ahead.
    ActivityData.instance.actList[ACTIVITY + place] = {
      endTime: serverNow() + 3 * 24 * 3600_000,
      useCnt: 45,
    };
    // Awaited before the layer is emptied, so the old screen stays until the page has loaded.
    const Page = await wheel.page();
    Common.uiLayer.removeChildren();
    Common.uiLayer.addChild(new Page(wheel)).create();
  };
  const flow = new Flow();
  flow.heading('转盘');
  flow.buttons(Object.fromEntries(wheels.map((_, i) => [`转盘${i + 1}`, () => show(i)])));
};
