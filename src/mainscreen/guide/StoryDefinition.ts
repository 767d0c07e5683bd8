import { reader, Table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** One line of a dialogue. */
export class StoryVo extends record({
  id: num(),
  /** The dialogue, and the line's number in it. */
  story_id: num(),
  group: num(),
  npc_name: text(),
  npc_pic: text(),
  /** 1: the speaker stands on the left. */
  type: num(),
  content: text(),
  /** Words that the line stresses, separated by ";". */
  txt_colour: text(),
  /** "x;y" of a box of its own; empty: at the foot of the screen. */
  npc_xy: text(),
}) {}

/** The dialogues of tutorial and campaign. */
export class StoryDefinition extends Table<StoryVo> {
  static get instance(): StoryDefinition {
    return reader(StoryDefinition);
  }

  constructor() {
    super('story', StoryVo, ['id']);
  }

  getVo(storyId: number, line: number): StoryVo | undefined {
    return this.by('story_id', storyId).find((vo) => vo.group === line);
  }

  getType(storyId: number): StoryVo[] {
    return [...this.by('story_id', storyId)].sort((a, b) => a.group - b.group);
  }
}
