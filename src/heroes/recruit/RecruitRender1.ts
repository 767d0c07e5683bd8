import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { HeroVo } from '../HeroVo';
import { RecruitRender1Skin } from './parts';

export interface RecruitRender1 extends Parts<typeof RecruitRender1Skin> {}

/** The player's wished hero, or an empty place for one. */
export class RecruitRender1 extends ListRenderer<HeroVo> {
  static override readonly skin = RecruitRender1Skin;

  protected override clear(): void {
    this.bg.source = 'ui_json.rolexz';
    this.pic.source = '';
  }

  protected override draw({ pic, quality }: HeroVo): void {
    this.bg.source = `ui_json.ui_5${quality}`;
    this.pic.source = `${pic}_png`;
  }
}
