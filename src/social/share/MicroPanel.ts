import { Channel } from '../../core/boot/Channel';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { showRewards } from '../../ui/rewards';
import { DeedPage } from './DeedPage';
import { Done, ShareData } from './ShareData';
import { ShareKind } from './ShareEvents';
import { MicroPanelSkin } from './skins';

const COLUMNS = 3;
/** Width of a reward with the gap beside it, and of the gap alone. */
const [CELL, GAP] = [100, 10];

/** The page about starting the game from the channel's own small client. */
export class MicroPanel extends DeedPage {
  static override readonly skin = MicroPanelSkin;

  protected override readonly kind = ShareKind.microClient;
  protected override readonly call = lang(1005403);

  override childrenCreated(): void {
    super.childrenCreated();
    this.lb.visible = !Channel.VERSION(Channel.PF_VESK, Channel.PF_SORREL);
  }

  protected override showReward(reward: string): void {
    showRewards(this.list, reward);
    const count = this.list.collection?.length ?? 0;
    const columns = Math.min(COLUMNS, count);
    this.list.x = (this.width - columns * CELL + GAP) / 2;
    this.ground.height = Math.ceil(count / COLUMNS) * CELL + 24;
    this.btn.y = this.ground.y + this.ground.height + 34;
    this.panel.height = this.btn.y + 96 - this.panel.y;
  }

  /** In the browser, the player can only start the client. The reward is claimed in the client. */
  protected override get state(): Done {
    return Channel.gameSettingData.has_micro_client === 1 ? Done.no : ShareData.instance.microEndState;
  }

  protected override begin(): void {
    if (Channel.gameSettingData.has_micro_client !== 1) return;
    Channel.startFun('micro');
    if (Channel.VERSION(Channel.PF_TARN)) panel('Alert')?.show(lang(1005410));
  }
}
