/*
 * Lists what the stages of one dungeon chapter pay. `show` looks up the chapter's stages, puts the
 * first one's name in the heading and hands the records to the list, whose cells draw themselves
 * as `CopyRewardRender`. Each cell numbers itself by its place in the list, so the order from
 * `stagesOf` decides which number stands beside which reward.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { CopyGloryDefinition, type CopyGloryVo } from './CopyGloryDefinition';
import { CopyRewardPanelSkin, CopyRewardRenderSkin } from './skins';

const STAGE = 1001604;

export interface CopyRewardRender extends Parts<typeof CopyRewardRenderSkin> {}

/** The reward of one stage. */
export class CopyRewardRender extends ListRenderer<CopyGloryVo> {
  static override readonly skin = CopyRewardRenderSkin;

  protected override draw({ reward }: CopyGloryVo): void {
    this.rankLb.text = lang(STAGE, this.itemIndex + 1);
    showRewards(this.list, reward);
  }
}

export interface CopyRewardPanel extends Parts<typeof CopyRewardPanelSkin> {}

/** The rewards of a chapter of the glory dungeon, stage by stage. */
export class CopyRewardPanel extends Popup {
  static override readonly skin = CopyRewardPanelSkin;

  static get instance(): CopyRewardPanel {
    return only(CopyRewardPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CopyRewardRender;
    this.btn.on('tap', this.close, this);
  }

  show(chapter: number): void {
    const stages = CopyGloryDefinition.instance.stagesOf(chapter);
    // A chapter without stages gives an empty heading and an empty list, not an error.
    this.title0.text = stages[0]?.stageName ?? '';
    showRecords(this.list, stages);
    // Starts at the top, wherever an earlier chapter was left scrolled.
    this.bar.scrollV = 0;
    this.open();
  }
}
