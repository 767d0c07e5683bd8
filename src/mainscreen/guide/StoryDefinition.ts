import { reader, Table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** One line of a dialogue. */
export class StoryVo extends record({
  id: num(),
  /** Id of the dialogue (`story_id`), and number of the line in it (`group`). */
  story_id: num(),
  group: num(),
  npc_name: text(),
  npc_pic: text(),
  /** 1 if the speaker stands on the left. */
  type: num(),
  content: text(),
  /** Words to stress in the line, separated by ";". */
  txt_colour: text(),
  /** Position of a box of its own for the line, "x;y". If it is empty, the line stands at the foot of the screen. */
  npc_xy: text(),
}) {}

/** The dialogues of the tutorial and the campaign. */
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
