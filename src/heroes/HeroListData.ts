import { Data } from '../core/mvc/Data';
import { initObject } from '../core/tables/record';
import type { HeroVo } from './HeroVo';

/** Ids that mark empty places in `onHeroList`. */
export const EMPTY_FRONT = 0;
export const EMPTY_REAR = -1;

const FRONT = [1, 2, 3, 4, 5, 6, 7];
const REAR = [8, 9, 10];
/** `onHeroList` has at least this many heroes and empty front places. */
const SHOWN_FRONT = 5;

/** Puts the strongest hero first. */
function byPower(a: HeroVo, b: HeroVo): number {
  return b.fighting - a.fighting || b.quality - a.quality || a.heroId - b.heroId || b.level - a.level;
}

/** Sorts heroes without a place behind the team. */
const NO_PLACE = 99;
const byPlace = (a: HeroVo, b: HeroVo) => (a.teamPos || NO_PLACE) - (b.teamPos || NO_PLACE);

/** The heroes that the player owns, and the views of them that screens show. */
export abstract class HeroListData extends Data {
  readonly heroList: HeroVo[] = [];
  /** All heroes, the strongest first. */
  readonly bagHeroList: HeroVo[] = [];
  /** All heroes: first the team, by place, then the others, the strongest first. */
  readonly onRearHeroList: HeroVo[] = [];
  /** `onRearHeroList`, then empty front places, the substitutes once more, and empty rear places. */
  readonly onHeroList: HeroVo[] = [];
  /** The table ids of the heroes in `onHeroList`. */
  readonly onHeroIds: number[] = [];
  /** The order in which the arrows of the hero window turn from hero to hero. */
  heroList1: HeroVo[] = [];

  /** The power of all heroes together. */
  abstract power: number;

  /** Creates a `HeroVo`. `RoleData` does it, so that this widely imported class need not import the record. */
  protected abstract makeHero(fields: Partial<HeroVo>): HeroVo;

  /** Rises when heroes changed. The views are already up to date when watchers run. */
  get update(): number {
    return this._update;
  }
  set update(value: number) {
    this.setFightList();
    this.changeValue('update', '_update', value);
  }
  private _update = 0;

  /** Adds a hero, or replaces the one with the same id. Raise `update` after the last one. */
  addHero(hero: HeroVo): void {
    const at = this.heroList.findIndex(({ id }) => id === hero.id);
    if (at < 0) {
      this.heroList.push(hero);
      return;
    }
    for (const other of this.heroList) if (other.teamPos === hero.teamPos) other.teamPos = 0;
    this.heroList[at] = hero;
  }

  delHero(id: number): void {
    const at = this.heroList.findIndex((hero) => hero.id === id);
    if (at >= 0) this.heroList.splice(at, 1);
    this.update++;
  }

  /** Copies the changes from a server reply to the hero. */
  updateHero(change: Partial<HeroVo> & { id: number }): void {
    const id = Number(change.id);
    initObject(this.getHero(id) ?? undefined, { ...change, id });
    this.update++;
  }

  updateHero1(id: number, exp: number): void {
    const hero = this.getHero(id);
    if (hero) hero.heroExp += exp;
  }

  getHero(id: number): HeroVo | null {
    return this.heroList.find((hero) => hero.id === id) ?? null;
  }

  /**
   * The current record of a hero: the server replaces records. Returns the old one while the list is empty after a
   * lost connection.
   */
  asNow(hero: HeroVo): HeroVo {
    return this.getHero(hero.id) ?? hero;
  }

  getHeroByHeroId(heroId: number): HeroVo | null {
    return this.heroList.find((hero) => hero.heroId === heroId) ?? null;
  }

  /** Sets the campaign team, from the first place to the last. An empty list leaves the team as it was. */
  setTeam(ids: readonly number[]): void {
    if (ids.length === 0) return;
    const changed = this.heroList.filter((hero) => hero.teamPos !== ids.indexOf(hero.id) + 1);
    for (const hero of changed) hero.teamPos = ids.indexOf(hero.id) + 1;
    if (changed.length > 0) this.update++;
  }

  getHeroByPos(teamPos: number): HeroVo | null {
    return this.heroList.find((hero) => hero.teamPos === teamPos) ?? null;
  }

  getFightUnit(teamPos: number): HeroVo | null {
    return this.onRearHeroList.find((hero) => hero.teamPos === teamPos) ?? null;
  }

  /** The team member that is a variant of this hero, if there is one. */
  isRealHeroOnTeam(realHero: number): HeroVo | null {
    return this.onRearHeroList.find((hero) => hero.teamPos > 0 && hero.real_hero === realHero) ?? null;
  }

  /** Heroes that can take a place in the team, including the one that already stands there. */
  getChooseHeros(_pos = -1, heroId = 0): HeroVo[] {
    return this.bagHeroList.filter(
      (hero) => !hero.defCity && (hero.heroId === heroId || !this.onHeroIds.includes(hero.heroId)),
    );
  }

  /** Heroes of this quality that can be used up as material. */
  getQualityHeros(quality: number): HeroVo[] {
    return this.bagHeroList.filter((hero) => hero.isNew && !hero.defCity && hero.quality === quality);
  }

  getNotStationHeros(): HeroVo[] {
    return [...this.bagHeroList.filter((h) => !h.defCity), ...this.bagHeroList.filter((h) => h.defCity)];
  }

  getNullPos(rear: boolean): number | undefined {
    const taken = this.onHeroList.map((hero) => hero.teamPos);
    return (rear ? REAR : FRONT).find((pos) => !taken.includes(pos));
  }

  private emptyPlace(id: number): HeroVo {
    return this.makeHero({ id, openLv: 0, teamPos: this.getNullPos(id === EMPTY_REAR) ?? 0 });
  }

  /** Rebuilds the views and the total power. */
  setFightList(): void {
    const { heroList, onHeroList, onHeroIds } = this;
    heroList.sort(byPower);
    fill(this.bagHeroList, heroList);
    fill(this.onRearHeroList, [...heroList].sort(byPlace));
    fill(onHeroList, this.onRearHeroList);
    fill(
      onHeroIds,
      heroList.map((hero) => hero.heroId),
    );
    this.power = heroList.reduce((sum, hero) => sum + (Number(hero.fighting) || 0), 0);

    while (onHeroList.length < SHOWN_FRONT) onHeroList.push(this.emptyPlace(EMPTY_FRONT));
    const substitutes = heroList.filter((hero) => REAR.includes(hero.teamPos));
    for (const hero of substitutes) onHeroList.push(this.makeHero(hero));
    for (let i = substitutes.length; i < REAR.length; i++) onHeroList.push(this.emptyPlace(EMPTY_REAR));
  }
}

/** Replaces the contents of a list but keeps the array, because open screens hold on to it. */
function fill<T>(list: T[], content: readonly T[]): void {
  list.splice(0, list.length, ...content);
}
