/*
 * Builds the share window from a fixed table of four tabs. Visibility, dots and labels are
 * functions, so they read the channel settings and `ShareData` when called and follow later
 * changes. Opening the window also requests fresh progress, which the controller registered in the
 * constructor takes in.
 */
import { Channel } from '../../core/boot/Channel';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { HubModule, type HubTab } from '../../ui/window/HubModule';
import { FucusPanel } from './FucusPanel';
import { MicroPanel } from './MicroPanel';
import { RealNamePanel } from './RealNamePanel';
import { ShareController } from './ShareController';
import { ShareData } from './ShareData';
import { ShareEvent } from './ShareEvents';
import { SharePanel } from './SharePanel';

const FIRST_NAME = 1005401;
const offers = () => Channel.gameSettingData;
const sharing = () => ShareData.instance;

/**
 * Label and icon follow from the id: tab 3 gets text 1005404 and picture `242_btn4`. `rest` is
 * spread last, so its entries win over the defaults.
 */
const tab = (
  id: number,
  { label, ...rest }: Omit<HubTab, 'id' | 'icon' | 'label'> & Partial<HubTab>,
): HubTab => ({
  id,
  label: label ?? (() => lang(FIRST_NAME + id)),
  icon: () => `242_json.242_btn${id + 1}`,
  background: '242bg_jpg',
  ...rest,
});

const TABS: readonly HubTab[] = [
  tab(0, { page: () => SharePanel, listed: () => offers().is_share === 1, dot: () => sharing().canNote1 }),
  tab(1, {
    page: () => FucusPanel,
    // Both 1 and 2 list the tab, so it stays when `ShareData` raises the setting to 2.
    listed: () => offers().is_focus !== 0,
    dot: () => sharing().canNote2,
    label: () => (Channel.VERSION(Channel.PF_VESK) ? '订阅' : lang(FIRST_NAME + 1)),
  }),
  tab(2, {
    page: () => MicroPanel,
    listed: () => offers().has_micro_client !== 0,
    dot: () => sharing().canNote3,
  }),
  tab(3, {
    page: () => RealNamePanel,
    listed: () => offers().is_realverify !== 0,
    dot: () => sharing().canNote4,
  }),
];

/** The window with rewards for using the phone app. Each thing that the channel offers has a tab. */
export class ShareModule extends HubModule {
  protected override isOutside = true;

  constructor() {
    super();
    ShareController.listen();
    this.tabs = TABS;
    this.topUi.title.source = 'wz_json.11';
  }

  override create(): void {
    super.create();
    dispatch(new ShareEvent());
  }
}
