/*
 * Draws one day ranking in the strip, with a shade and a line about its state unless it is
 * running. The selection is not part of the record, so it is set from outside through `mark`.
 */
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { tint } from '../../../ui/kit';
import { fitText } from '../../../ui/placing';
import { HDRankMainRenderSkin } from './cellSkins';
import { type HDRankingVo, Phase } from './HDRankingDefinition';
import { dayText, FIRST } from './texts';

const OPENS = 1004327;
const ENDED = 1004325;
const COLOURS = 7;

export interface HDRankMainRender extends Parts<typeof HDRankMainRenderSkin> {}

/** A day ranking in the strip, with its name and whether it runs. */
export class HDRankMainRender extends ListRenderer<HDRankingVo> {
  static override readonly skin = HDRankMainRenderSkin;

  protected override draw({ id, name, phase, first }: HDRankingVo): void {
    const place = id - FIRST;
    // The seven grounds repeat: id 108 has place 7 and gets `ground0`, but its own picture
    // `230_7`.
    this.ground.source = `247_json.ground${place % COLOURS}`;
    this.pic.source = `230_json.230_${place}`;
    this.nameLb.text = name;
    fitText(this.nameLb, 18, 13);
    this.bg0.visible = this.lb.visible = phase !== Phase.running;
    this.lb.text = phase === Phase.ended ? lang(ENDED) : lang(OPENS, dayText(first));
  }

  /**
   * `draw` does not call this, so whoever changes the selection must update the cells.
   */
  mark(selected: boolean): void {
    this.bg.visible = selected;
    this.nameLb.color = selected ? tint.gold : 0xffffff;
  }
}
