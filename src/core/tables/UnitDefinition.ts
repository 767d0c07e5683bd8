import { JiBanSkillLvDefinition } from '../../bonds/JiBanSkillLvDefinition';
import { ShenBingDefinition } from '../../gear/weapons/ShenBingDefinition';
import { HeroVo } from '../../heroes/HeroVo';
import { StarDefinition } from '../../heroes/StarDefinition';
import { UpDefinition } from '../../heroes/UpDefinition';
import { getAttributesArray } from './attributes';
import type { Row } from './DataFile';
import { reader } from './Definition';
import { getXML } from './dataFiles';
import { type Columns, getXMLByName, initObject, readRow } from './record';
import { heroColumns, levelColumns, modelColumns, monsterColumns, UnitVo } from './UnitVo';

type Units = Record<number | string, UnitVo | undefined>;

const FRESH_HERO = {
  level: 1,
  star: 1,
  startMap: {},
  heroExp: 0,
  outfitLevel: 0,
  fetterSkillLevel: 0,
  stages: 0,
  atkLtCnt: 0,
  defLtCnt: 0,
  hpLtCnt: 0,
  mdefLtCnt: 0,
  atk: 0,
  def: 0,
  mdef: 0,
  m_def: 0,
  hp: 0,
  skillAddRate: 0,
  skillResRate: 0,
  awakenLv: 0,
  soarLv: 0,
};

/** The places of a hero's rates in its list of attributes, counted from 1. */
const RATES = {
  hitRate: 4,
  missRate: 5,
  crtRate: 6,
  crtDmgRate: 7,
  blockRate: 10,
  blockDrRate: 11,
  skillAddRate: 12,
  leechRate: 16,
  healRate: 17,
  drRate: 18,
  mdrRate: 19,
} as const;

/** Sorts the best heroes first. */
function byQuality(a: UnitVo, b: UnitVo): number {
  return b.quality - a.quality || a.heroId - b.heroId;
}

/** All heroes and monsters. */
export class UnitDefinition {
  static get instance() {
    return reader(UnitDefinition);
  }

  /** Heroes by id. */
  readonly list: Units = {};
  /** Monsters by id, then the models and levels from which they are put together. */
  readonly list1: Units = {};
  readonly monstermodellist: Units = {};
  readonly listLevel: Units = {};

  show(): void {
    each('hero_list', heroColumns, (hero) => {
      hero.type = 1;
      this.list[hero.heroId] = hero;
    });
    each('monster_model', modelColumns, (model) => {
      this.monstermodellist[model.id] = model;
    });
    each('monster_level', levelColumns, (level) => {
      this.listLevel[level.level_id] = level;
    });
    for (const row of getXML('monster_list') ?? []) {
      const monster = this.readMonster(row);
      this.list1[monster.heroId] = monster;
    }
  }

  private readMonster(row: Row): UnitVo {
    const monster = new UnitVo();
    initObject(monster, this.monstermodellist[Number(getXMLByName(row, 'model_id'))]);
    const level = this.listLevel[Number(getXMLByName(row, 'level_id'))];
    if (level) {
      monster.level_id = level.level_id;
      monster.bosseffect1 = level.bosseffect1;
      monster.grow = level.grow;
    }
    return readRow(row, monsterColumns, monster);
  }

  /** A new hero at level 1 and star 1. */
  getHero(heroId: number | string): HeroVo {
    const hero = new HeroVo();
    initObject(hero, FRESH_HERO);
    initObject(hero, this.list[heroId]);
    return hero;
  }

  /** The hero at its best. */
  getHeroMaxLv(heroId: number | string): HeroVo {
    const hero = this.getHero(heroId);
    hero.level = UpDefinition.instance.getMaxLevel(hero.quality) ?? hero.level;
    hero.star = StarDefinition.instance.getMaxStar(hero.quality) ?? hero.star;
    hero.outfitLevel = ShenBingDefinition.instance.getMaxLevel(hero.mq_type) ?? 0;
    hero.fetterSkillLevel = JiBanSkillLvDefinition.instance.maxLevel;
    const [atk, def, hp] = getAttributesArray(
      UpDefinition.instance.row(hero.level, hero.quality).level_effect,
    );
    if (atk) hero.atk = atk[1];
    if (def) hero.def = def[1];
    if (hp) hero.hp = hp[1];
    hero.fighting = 999;
    return hero;
  }

  /** The hero with its rates, such as the chance to hit. */
  getHeroEliteProp(heroId: number | string): HeroVo {
    const hero = new HeroVo();
    initObject(hero, this.list[heroId]);
    const attributes = getAttributesArray(hero.effect);
    for (const [rate, place] of Object.entries(RATES) as [keyof typeof RATES, number][]) {
      const attribute = attributes[place - 1];
      if (attribute) hero[rate] = attribute[1];
    }
    return hero;
  }

  /** All stored heroes, the best first. */
  getHeroList(): UnitVo[] {
    return (Object.values(this.list) as UnitVo[]).sort(byQuality);
  }

  /** The heroes of each recruit pool, the best first. These are the stored records. */
  get recruitHeros0(): UnitVo[] {
    return this.getHeroList().filter((hero) => hero.recruit_gold === 1);
  }
  get recruitHeros1(): UnitVo[] {
    return this.getHeroList().filter((hero) => hero.recruit_pub === 1);
  }
  get recruitHeros2(): UnitVo[] {
    return this.getHeroList().filter((hero) => hero.recruit_vip === 1);
  }

  /** A monster, at its own level unless another is given. */
  getMonster(monsterId: number | string, level = 0): UnitVo {
    const monster = new UnitVo();
    initObject(monster, this.list1[monsterId]);
    if (level) monster.level = level;
    return monster;
  }

  /** The stored model itself. */
  getMonsterModel(modelId: number | string): UnitVo | undefined {
    return this.monstermodellist[modelId];
  }
}

function each(table: string, columns: Columns, take: (unit: UnitVo) => void): void {
  for (const row of getXML(table) ?? []) take(readRow(row, columns, new UnitVo()));
}
