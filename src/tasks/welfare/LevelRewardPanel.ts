/*
 * Lists the rewards for reaching levels and lets the player claim them. Opening the page
 * dispatches a request, a change of `lingQupdate` fills the list again, and a tap on a row's
 * button dispatches the claim. Rows keep no state of their own: they compare their level with
 * `WelfareData`.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import type { LevelRewardVo } from './EveryDayDefinition';
import { LevelRewardPanelSkin, WelfareRenderSkin } from './skins';
import { WelfareData } from './WelfareData';
import { LevelRewardEvent, LevelRewardLQEvent } from './WelfareEvents';

const REACHED = 1004706;

export interface LevelRewardPanel extends Parts<typeof LevelRewardPanelSkin> {}

/** The page with the rewards for levels. Dormant: no tab opens it at present. */
export class LevelRewardPanel extends UIComponent {
  static override readonly skin = LevelRewardPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = WelfareRender;
    watch(this, WelfareData.instance, 'lingQupdate', () =>
      showRecords(this.list, WelfareData.instance.levelRewards),
    );
  }

  override create(): void {
    dispatch(new LevelRewardEvent());
  }
}

export interface WelfareRender extends Parts<typeof WelfareRenderSkin> {}

/** The reward of a level. */
export class WelfareRender extends ListRenderer<LevelRewardVo> {
  static override readonly skin = WelfareRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // Uses the `vo` the row holds at the time of the tap, so a row that is filled again claims its
    // current reward.
    this.btn.on('tap', () => dispatch(new LevelRewardLQEvent({ id: this.vo!.id })));
  }

  protected override draw({ id, level, reward }: LevelRewardVo): void {
    const { lv, lingQuList } = WelfareData.instance;
    // Taken rewards are recorded by row id, not by level.
    const taken = lingQuList.includes(id);
    this.lb.text = lang(REACHED, level);
    showRewards(this.list, reward);
    // At most one of button, mark and progress shows. For level 10, a player at 12 sees the
    // button, or the mark once it is taken, and a player at 8 sees 8/10.
    this.btn.visible = lv >= level && !taken;
    this.done.visible = lv >= level && taken;
    this.lb0.text = lv < level ? `${lv}/${level}` : '';
  }
}
