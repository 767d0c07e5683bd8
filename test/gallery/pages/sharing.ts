/*
 * Opens the sharing window on a chosen tab with a chosen server state, and the two guides on their
 * own. Each case names only the values that differ from a common base state.
 */
import { Channel } from '../../../src/core/boot/Channel';
import { Common } from '../../../src/core/Common';
import { ShareData } from '../../../src/social/share/ShareData';
import { ShareKind } from '../../../src/social/share/ShareEvents';
import { ShareGuide } from '../../../src/social/share/ShareGuide';
import { ShareModule } from '../../../src/social/share/ShareModule';
import type { UIComponent } from '../../../src/ui/managers/UIComponent';
import { Flow } from '../flow';

const state = {
  ...{ shareNum: 2, shareCd: 0, shareCanTakeNum: 0, shareExtTakeNum: 0 },
  ...{ attentionState: 0, microEndState: 0, verifyRealNameState: 0 },
};

/** Opens the window as on a channel that offers all of it. */
function open(page: number, changes: Partial<typeof state> = {}): void {
  // The channel switches are turned on before the window is created, so it finds all of its offers
  // enabled.
  Object.assign(Channel.gameSettingData, { is_share: 1, is_focus: 1, has_micro_client: 1, is_realverify: 1 });
  const window: UIComponent = new ShareModule();
  window.openFor({ tab: page, page: 0 });
  // Empties the layer first, so windows from earlier taps don't stack up.
  Common.uiLayer.removeChildren();
  Common.uiLayer.addChild(window);
  window.create();
  // The state arrives last, when the window exists. The changes are spread over a copy, so the
  // base keeps its values for the next case.
  ShareData.instance.takeIn({ ...state, ...changes });
}

const pages: Record<string, () => void> = {
  分享: () => open(0),
  分享之后: () => open(0, { shareNum: 3, shareCd: 580, shareCanTakeNum: 1 }),
  分享五次: () => open(0, { shareNum: 5, shareExtTakeNum: 1 }),
  关注: () => open(1),
  已关注: () => open(1, { attentionState: 1 }),
  微端: () => open(2),
  实名: () => open(3),
  已实名: () => open(3, { verifyRealNameState: 2 }),
  分享指引: () => ShareGuide.instance.show(),
  关注指引: () => ShareGuide.instance.show(ShareKind.follow),
};

export default () => new Flow().buttons(pages);
