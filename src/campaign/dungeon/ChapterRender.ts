import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { CopyData } from './CopyData';
import type { CopyGloryVo } from './CopyGloryDefinition';
import { ChapterRenderSkin } from './skins';

export interface ChapterRender extends Parts<typeof ChapterRenderSkin> {}

/** A chapter in the strip of the glory dungeon. Its record is the chapter's first stage. */
export class ChapterRender extends ListRenderer<CopyGloryVo> {
  static override readonly skin = ChapterRenderSkin;

  protected override draw({ stage, stageName }: CopyGloryVo): void {
    this.btn.label = stageName;
    this.btn.grey = stage > CopyData.instance.chapter;
  }

  /** Marks the chapter that is on the screen. */
  choose(shows: boolean): void {
    this.btn.selected = shows;
  }
}
