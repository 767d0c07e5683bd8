import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { CopyData } from './CopyData';
import type { CopyGloryVo } from './CopyGloryDefinition';
import { ChapterRenderSkin } from './skins';

export interface ChapterRender extends Parts<typeof ChapterRenderSkin> {}

/** A chapter in the strip of the glory dungeon, by its first stage. */
export class ChapterRender extends ListRenderer<CopyGloryVo> {
  static override readonly skin = ChapterRenderSkin;

  protected override draw({ stage, stageName }: CopyGloryVo): void {
    this.btn.label = stageName;
    this.btn.grey = stage > CopyData.instance.chapter;
  }

  /** Whether it is the chapter that shows. */
  choose(shows: boolean): void {
    this.btn.selected = shows;
  }
}
