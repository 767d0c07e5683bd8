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
  /** For taking the stronghold; stands in its last stage. */
  stronghold_reward: text(),
  /** For getting so far in the campaign; most stages have none. */
  chapter_reward: text(),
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
  /** Not 0: the map shows what taking the stronghold brings. */
  show_reward: num(),
  client_reward: text(),
  /** Monster id of the boss with a health bar; 0: none. */
  boss_hp: num(),
  boss_pic: num(),
  /** Wins at the gate that count before the stage can be attacked. */
  times: num(),
}) {
  get chapter_name(): string {
    return BattleDefinition.instance.chapterName(this.chapter_id);
  }

  /** Behind the last stage waits a camp without a fight, which counts as that stage. */
  get number(): number {
    return this.follow_id ? this.id : Math.max(0, this.id - 1);
  }

  /** "关卡12" */
  get level_name(): string {
    return lang(STAGE) + this.number;
  }

  /** Who fights in monster groups separated by ";", each once: bosses first, the last of them at the front. */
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

  /** The one whose health bar has lines. */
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

  /** The stages that bring a reward for having got so far. */
  get milestones(): readonly Readonly<BattleVo>[] {
    this.rewarded ??= this.rows.filter(({ chapter_reward }) => chapter_reward);
    return this.rewarded;
  }

  /** The stages of a stronghold, in their order. */
  getStrongHoldGks(strongholdId: number): number[] {
    return this.by('stronghold_id', strongholdId).map(({ id }) => id);
  }

  chapterName(chapterId: number): string {
    return this.list1[PlaceKind.chapter]?.[chapterId]?.name ?? '';
  }
}
