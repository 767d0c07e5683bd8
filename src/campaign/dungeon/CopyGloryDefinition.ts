import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

const STAGES = 10;

/** A stage of the glory dungeon. Ten make a chapter. */
export class CopyGloryVo extends record({
  /** Number of the stage, counted through all chapters from 1. */
  id: num(),
  /** Number of the chapter. */
  stage: num(),
  stageName: text('stage_name'),
  /** Player level needed. */
  open_level: num(),
  /** Number of the chapter's background. */
  map: num(),
  reward: text(),
}) {}

export class CopyGloryDefinition extends table('stage_expedition', CopyGloryVo, 'id') {
  declare static readonly instance: CopyGloryDefinition;

  /** The first stage of each chapter. */
  get chapterList(): readonly CopyGloryVo[] {
    return this.rows.filter(({ stage }, i) => stage !== this.rows[i - 1]?.stage);
  }

  /** The stages of a chapter, in their order. */
  stagesOf(chapter: number): readonly CopyGloryVo[] {
    return this.by('stage', chapter);
  }

  /** The chapter of the next stage, for a player who has cleared this many stages. */
  chapterAfter(cleared: number): number {
    return Math.min(Math.ceil((cleared + 1) / STAGES), this.chapterList.length);
  }

  /** Player level that a chapter needs. */
  getLimit(chapter: number): number {
    return this.stagesOf(chapter)[0]?.open_level ?? 0;
  }
}
