/*
 * Draws one of the best players from a rank record, turning the stage, which is counted through
 * all chapters, into its place within the chapter and the time in ms into text.
 */
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { CopyGloryRankVo } from './CopyData';
import { CopyGloryRankRenderSkin } from './skins';

const STAGE = 1001604;
const STAGES = 10;

export interface CopyGloryRankRender extends Parts<typeof CopyGloryRankRenderSkin> {}

/** One of the three best players of a chapter. */
export class CopyGloryRankRender extends ListRenderer<CopyGloryRankVo> {
  static override readonly skin = CopyGloryRankRenderSkin;

  protected override draw({ rank, name, stageId, runTime, picId }: CopyGloryRankVo): void {
    // The rank is part of the picture's name, so rank 1 loads `ui_81`.
    this.rank.source = `ui_json.ui_8${rank}`;
    this.nameLb.text = name;
    // Stage 23 reads as 3. Stage 20 leaves 0, which `||` turns into 10, the last of its chapter.
    this.stageLb.text = lang(STAGE, stageId % STAGES || STAGES);
    this.time.text = TimeUtil.getLastTime(runTime);
    this.role.show(AutoUtil.getMovieClipStr(picId));
  }
}
