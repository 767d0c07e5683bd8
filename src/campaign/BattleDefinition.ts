import { table } from '../core/tables/Definition';
import { getXML } from '../core/tables/dataFiles';
import { num, record, text } from '../core/tables/record';

/** What the pictures of the campaign's map belong to. */
export enum PlaceKind {
  chapter = 1,
  stronghold = 2,
  building = 3,
}

interface Place {
  name: string;
  pic: string;
  name1: string;
  pic1: string;
}

/** A stage of the campaign. */
export class BattleVo extends record({
  id: num(),
  chapter_id: num(),
  stronghold_id: num(),
  /** Lord level needed to attack the stronghold. */
  player_level: num(),
  /** Background of the battle. */
  map: num(),
  stronghold_reward: text(),
  /** Dialogues at the start of the battle and after a win; 0: none. */
  story: num(),
  story2: num(),
  /** Ids of monster groups separated by ";", one a wave. */
  monster_group: text(),
  offline_reward: text(),
  exp_reward: text(),
  /** 0 on the last stage. */
  follow_id: num(),
  pre_type: num(),
  show_type: num(),
  /** Lord level needed to fight the stage from the main screen. */
  level: num(),
  show_reward: num(),
  client_reward: text(),
  /** Monster id of the boss with a health bar; 0: none. */
  boss_hp: num(),
  boss_pic: num(),
  /** Wins at the gate that count before the stage can be attacked. */
  times: num(),
}) {}

/** The campaign's stages, and the names and pictures of its chapters and strongholds. */
export class BattleDefinition extends table('battle', BattleVo, 'id') {
  declare static readonly instance: BattleDefinition;

  readonly list1: Partial<Record<number, Partial<Record<number, Place>>>> = {};

  override show(): void {
    for (const row of getXML('battle_pic') ?? []) {
      const { name = '', pic = '', name1 = '', pic1 = '' } = row;
      const places = this.list1[Number(row.type)] ?? {};
      places[Number(row.id)] = { name, pic, name1, pic1 };
      this.list1[Number(row.type)] = places;
    }
    super.show();
  }

  chapterName(chapterId: number): string {
    return this.list1[PlaceKind.chapter]?.[chapterId]?.name ?? '';
  }
}
