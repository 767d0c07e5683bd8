/*
 * Shows another player's mine and sends the request to plunder it. The mine given to show is kept
 * for the button, which checks it again at the moment of the tap. Whether the request goes out or
 * an error is shown, the popup closes.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { showCentredRewards } from '../../ui/rewards';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { YewaiRewardPanelSkin } from './popupSkins';
import { YewaiData, type YewaiDiggingsInfo } from './YewaiData';
import { YewaiDefinition } from './YewaiDefinition';
import { YewaiLueduoEvent } from './YewaiEvents';

export interface YewaiRewardPanel extends Parts<typeof YewaiRewardPanelSkin> {}

/** Another player's mine, with its owner and what a plunder brings. */
export class YewaiRewardPanel extends Popup {
  static override readonly skin = YewaiRewardPanelSkin;

  static get instance(): YewaiRewardPanel {
    return only(YewaiRewardPanel);
  }

  /**
   * Set by show and read by plunder. It stays undefined until the first show, and plunder does
   * nothing in that case.
   */
  private mine: YewaiDiggingsInfo | undefined;

  constructor() {
    super();
    this.btn.on('tap', this.plunder, this);
  }

  show(mine: YewaiDiggingsInfo): void {
    this.mine = mine;
    const { pid, nickname = '', level, fightingScore = 0 } = mine.roleBaseInfoDto;
    const { name, plunder_reward } = YewaiDefinition.instance.row(mine.type);
    this.head.showFace({ pid, level });
    this.nameLb.text = nickname;
    this.mineLb.text = name;
    this.powerLb.text = lang(1001713) + AutoUtil.getNumberStr(fightingScore);
    showCentredRewards(this.list, plunder_reward, this.bar.width);
    this.open();
  }

  private plunder(): void {
    const { mine } = this;
    if (!mine) return;
    // The mine may have ended since the popup opened, so the check belongs here and not in show.
    // The result is an error code, and 0 lets the request go out.
    const error = YewaiData.instance.whyNotPlunder(mine);
    if (error) ErrorCode.addCode(error);
    else dispatch(new YewaiLueduoEvent({ pid: mine.roleBaseInfoDto.pid }));
    this.close();
  }
}
