/*
 * Shows the announcement held by `GongGaoData` and sends the claim for its reward. `show` opens
 * the popup and asks for an announcement if none is held. The data's `update` counter then leads
 * to `showNews`, which redraws text and button, while `missing` closes the popup. A tap on the
 * button only dispatches the claim.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LanguageManager } from '../../core/text/LanguageManager';
import { greenOnDark } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { pointBelow } from '../../ui/moreBelow';
import { Popup } from '../../ui/popups/Popup';
import { GongGaoController } from './GongGaoController';
import { GongGaoData } from './GongGaoData';
import { GongGaoEvent, GongGaoReqEvent } from './GongGaoEvents';
import { GongGaoPanelSkin, HEIGHTS } from './skins';

/**
 * Only shown as the size of the reward. The claim itself sends the announcement's id and no
 * amount.
 */
const GOLD = 50;
/**
 * The default covers an announcement without `time` or `zone`, whose gap then gets an empty text.
 */
const marked = (text = '') => greenOnDark(text);

/**
 * Merges with the class below, so that the skin's parts, such as `btn` and `txt`, are typed as its
 * members.
 */
export interface GongGaoPanel extends Parts<typeof GongGaoPanelSkin> {}

/** The latest announcement, with a reward that can be claimed once. */
export class GongGaoPanel extends Popup {
  static override readonly skin = GongGaoPanelSkin;

  static get instance(): GongGaoPanel {
    return only(GongGaoPanel);
  }

  override readonly above = true;

  constructor() {
    super();
    GongGaoController.listen();
    this.cost.text = GOLD;
    pointBelow(this.bar);
    this.btn.on('tap', () => {
      const id = GongGaoData.instance.myVo?.id;
      if (id) dispatch(new GongGaoEvent({ id }));
    });
    watch(this, GongGaoData.instance, 'update', this.showNews);
    hear(this, GongGaoData.instance, 'missing', this.close);
  }

  show(): void {
    this.open();
    // The popup is already open while the request runs, so it can stay empty until `update` or
    // `missing` rises.
    if (!GongGaoData.instance.myVo) dispatch(new GongGaoReqEvent());
  }

  private showNews(): void {
    const { myVo: news, rewardbol, waits } = GongGaoData.instance;
    // A claimed reward stays visible. Only `rewardbol` or a lack of news hides it, while `waits`
    // merely decides whether the button is enabled.
    const hasReward = !!news && !rewardbol;
    this.reward.visible = hasReward;
    this.box.height = hasReward ? HEIGHTS.withReward : HEIGHTS.plain;
    AutoUtil.setBtnEabled(this.btn, waits);
    this.titleLb.text = news?.title ?? '';
    this.txt.html = LanguageManager.getInstance().getReplaceString(
      news?.content ?? '',
      marked(news?.time),
      marked(news?.zone),
    );
  }
}
