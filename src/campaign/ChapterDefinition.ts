import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';
import { RoleData } from '../heroes/RoleData';

/** A reward for the development of a chapter. */
export class ChapterVo extends record({
  id: num(),
  chapter: num('chapter_id'),
  /** Development points that earn it. */
  level: num(),
  reward: text(),
}) {}

/** The rewards of all chapters. Their order is also the order of the chapters. */
export class ChapterDefinition extends table('battle_chapter_reward', ChapterVo, 'id') {
  declare static readonly instance: ChapterDefinition;

  /** Ids of the chapters, in order. */
  list1: readonly number[] = [];

  override show(): void {
    this.list1 = [];
    super.show();
  }

  protected override add(vo: ChapterVo): void {
    super.add(vo);
    if (!this.list1.includes(vo.chapter)) this.list1 = [...this.list1, vo.chapter];
  }

  getVos(chapterId: number): readonly ChapterVo[] {
    return this.by('chapter', chapterId);
  }

  /** The chapter before this one; −1 before the first. */
  lastId(chapterId: number): number {
    return this.list1[this.list1.indexOf(chapterId) - 1] ?? -1;
  }

  /** The chapter after this one, or −1 when the player cannot look at it yet. They see one chapter beyond their own. */
  nextId(chapterId: number): number {
    const next = this.list1[this.list1.indexOf(chapterId) + 1] ?? -1;
    return next <= RoleData.instance.nowChapterId + 1 ? next : -1;
  }
}
