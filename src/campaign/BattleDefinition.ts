import { powerOf } from '../core/tables/AttributeDefinition';
import { type Attribute, addAttribute, getAttributesArray } from '../core/tables/attributes';
import { table } from '../core/tables/Definition';
import { getXML } from '../core/tables/dataFiles';
import { MonsterGroupDefinition } from '../core/tables/MonsterGroupDefinition';
import { num, record, text } from '../core/tables/record';
import { UnitDefinition } from '../core/tables/UnitDefinition';
import type { UnitVo } from '../core/tables/UnitVo';
import { lang } from '../core/text/lang';

const STAGE = 1008709;
/** Monsters of this type and above are bosses. */
const BOSS = 3;

/** What a picture on the campaign's map shows. */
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
  /** Player level needed to attack the stronghold. */
  player_level: num(),
  /** Background of the battle. */
  map: num(),
  /** Reward for taking the stronghold. Only its last stage has one. */
  stronghold_reward: text(),
  /** Reward for getting this far in the campaign. Most stages have none. */
  chapter_reward: text(),
  /** Dialogues at the start of the battle and after a win; 0: none. */
  story: num(),
  story2: num(),
  /** Ids of monster groups separated by ";", one for each wave. */
  monster_group: text(),
  offline_reward: text(),
  exp_reward: text(),
  /** Id of the next stage; 0 on the last one. */
  follow_id: num(),
  pre_type: num(),
  show_type: num(),
  /** Player level needed to fight the stage from the main screen. */
  level: num(),
  /** Not 0: the map shows the reward for taking the stronghold. */
  show_reward: num(),
  client_reward: text(),
  /** Monster id of the boss with a health bar; 0: none. */
  boss_hp: num(),
  boss_pic: num(),
  /** How many wins at the stage's gate are needed before the stage can be attacked. */
  times: num(),
}) {
  get chapter_name(): string {
    return BattleDefinition.instance.chapterName(this.chapter_id);
  }

  /** The number that players see. The last row is a camp without a fight, and has the number of the stage before it. */
  get number(): number {
    return this.follow_id ? this.id : Math.max(0, this.id - 1);
  }

  /** "关卡12" */
  get level_name(): string {
    return lang(STAGE) + this.number;
  }

  /**
   * The monsters in groups separated by ";", each kind once. Bosses come first, and the last boss before the others.
   */
  static getMonsters(groups: string): UnitVo[] {
    const found: UnitVo[] = [];
    for (const id of groups.split(';')) {
      for (const monster of MonsterGroupDefinition.instance.row(id).getMonsters().values()) {
        if (!monster.heroId || found.some(({ heroId }) => heroId === monster.heroId)) continue;
        if (monster.monster_Type >= BOSS) found.unshift(monster);
        else found.push(monster);
      }
    }
    return found;
  }

  /** The monster whose health bar has several lines. */
  static getBoss(groups: string): UnitVo | undefined {
    return BattleVo.getMonsters(groups).find(({ boss_hp_line }) => boss_hp_line > 0);
  }

  /** The power of a monster at a level. */
  static getZdl(monsterId: number, level: number): number {
    const { bosseffect, bosseffect1, grow } = UnitDefinition.instance.getMonster(monsterId);
    const grown = getAttributesArray(grow).map(
      ([code, value]): Attribute => [code, Math.ceil(value * level)],
    );
    const sums: Attribute[] = [];
    for (const one of [...getAttributesArray(bosseffect), ...getAttributesArray(bosseffect1), ...grown])
      addAttribute(sums, one);
    return Math.floor(powerOf(sums.filter(([, value]) => value > 0)));
  }
}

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

  private rewarded: readonly Readonly<BattleVo>[] | undefined;

  /** The stages with a reward for getting that far. */
  get milestones(): readonly Readonly<BattleVo>[] {
    this.rewarded ??= this.rows.filter(({ chapter_reward }) => chapter_reward);
    return this.rewarded;
  }

  /** Ids of a stronghold's stages, in order. */
  getStrongHoldGks(strongholdId: number): number[] {
    return this.by('stronghold_id', strongholdId).map(({ id }) => id);
  }

  chapterName(chapterId: number): string {
    return this.list1[PlaceKind.chapter]?.[chapterId]?.name ?? '';
  }
}
