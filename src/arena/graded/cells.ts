/*
 * Draws the cells whose layouts are in `cellSkins`, for opponents, ranked players and rewards.
 * Each `draw` sets its parts anew from the record it is given, so a cell can be used again for
 * another record. Grades are shown through the badge or by their name in `ArenaStepDefinition`,
 * and the figure of an opponent comes from the profiles in `SingleRoleData`.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRewards } from '../../ui/rewards';
import type { GradedVo } from '../ArenaData';
import { ArenaStepDefinition, type ArenaStepVo } from '../ArenaStepDefinition';
import type { ArenaKingVo } from './ArenaKingDefinition';
import { TOP } from './ArenaStepPic';
import { ArenaStepRankRenderSkin, ArenaStepRenderSkin, ArenaStepRewardRenderSkin } from './cellSkins';

/** `status` of an opponent whom the player has beaten. */
const BEATEN = 1;
const STARS = 1001160;

export interface ArenaStepRender extends Parts<typeof ArenaStepRenderSkin> {}

/** An opponent in the graded arena. */
export class ArenaStepRender extends ListRenderer<GradedVo> {
  static override readonly skin = ArenaStepRenderSkin;

  constructor() {
    super();
    // Taps on the figure or the texts count for the cell itself, where the panel listens.
    this.touchChildren = false;
  }

  protected override clear(): void {
    this.visible = false;
  }

  protected override draw({ pid, name, fighting, gradingId, star, status = 0 }: GradedVo): void {
    // Undoes `clear`, which hid the cell while it had no opponent.
    this.visible = true;
    this.state.visible = status !== 0;
    // Status 1 shows picture 11 and any other picture 10. For status 0 the line above hides it,
    // and `atk` shows instead.
    this.state.source = `211_json.211_${status === BEATEN ? 11 : 10}`;
    this.atk.visible = status === 0;
    this.zdl.text = AutoUtil.getNumberStr(fighting);
    this.nameLb.text = name;
    this.stepPic.setData(gradingId, star);
    // The picture is looked up by `pid` in the profiles, not in this record, so the cell has to be
    // drawn again once the profile arrives.
    this.eft.show(AutoUtil.getMovieClipStr(SingleRoleData.instance.getsingle(pid).pictureId));
  }
}

export interface ArenaStepRankRender extends Parts<typeof ArenaStepRankRenderSkin> {}

/** One of the three best players. */
export class ArenaStepRankRender extends ListRenderer<GradedVo> {
  static override readonly skin = ArenaStepRankRenderSkin;

  protected override draw({ rank, name, fighting, gradingId, star }: GradedVo): void {
    // Rank 1 gives "ui_json.ui_81", so the rank must have a picture of its own.
    this.rankPic.source = `ui_json.ui_8${rank}`;
    this.lv.text = `${ArenaStepDefinition.instance.row(gradingId).name} ${lang(STARS, star)}`;
    this.nameLb.text = name;
    this.zdl.text = AutoUtil.getNumberStr(fighting);
  }
}

export interface ArenaStepRewardRender extends Parts<typeof ArenaStepRewardRenderSkin> {}

/** The reward of a grade, or of a place in the highest grade. */
export class ArenaStepRewardRender extends ListRenderer<ArenaStepVo | ArenaKingVo> {
  static override readonly skin = ArenaStepRewardRenderSkin;

  protected override draw(row: ArenaStepVo | ArenaKingVo): void {
    // Rows of `ArenaKingVo` have no `star` field, which tells the two kinds apart.
    const isGrade = 'star' in row;
    // The `id` of a king row is not a grade, so such a row borrows the badge of `TOP` with one
    // star.
    this.rankPic.setData(isGrade ? row.id : TOP, isGrade ? row.star : 1);
    // Has to follow `setData`, which ends by showing everything around the badge again.
    this.rankPic.setOtherVisible(isGrade);
    this.rankLb.text = row.name;
    showRewards(this.list, row.reward);
  }
}
