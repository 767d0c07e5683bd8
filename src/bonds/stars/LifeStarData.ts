import { Data, watched } from '../../core/mvc/Data';
import { initObject } from '../../core/tables/record';
import { only } from '../../core/util/only';
import { LifeStarDefinition, type LifeStarVo } from './LifeStarDefinition';
import type { StarEntry } from './LifeStarEvents';

/** The most stars that can be melted at once. */
export const MOST_MELTED = 12;
/** Highest quality that is selected for melting automatically. */
const BEST_BY_ITSELF = 4;

/**
 * The life stars that the player owns as items. They are found by reading the sky, worn by heroes in six places, or
 * melted. The ten stars over each hero are part of the hero, see `starSlots.ts`.
 */
export class LifeStarData extends Data {
  static get instance(): LifeStarData {
    return only(LifeStarData);
  }

  /** All stars, oldest first. */
  readonly list: LifeStarVo[] = [];
  /** The stars in the bag, best first, and the stars that heroes wear. */
  readonly bagList: LifeStarVo[] = [];
  readonly onList: LifeStarVo[] = [];
  /** Whether the full list was received in this login. */
  isInit = false;

  /** The stars selected for melting, by place. A place that was emptied is filled again first. */
  readonly breakList: (LifeStarVo | undefined)[] = [];

  /** Index of the selected star over the hero. */
  anNiu = 0;
  /** The hero, and the index of the star over them that was raised last. */
  changed = { heroId: 0, index: 0 };
  /** The hero whose worn stars are shown. */
  selectPid = 0;

  /** Stars that were found in the sky but not shown yet. */
  readonly unseen: LifeStarVo[] = [];
  /** The kind of the last reading, and the row ids of the stars that it found. */
  astrologyType = 0;
  @watched astrologystars: readonly number[] = [];

  /** Rises when stars were gained, lost, put on or taken off. */
  get update(): number {
    return this._update;
  }
  set update(value: number) {
    const worn = (star: LifeStarVo) => star.belongPid > 0;
    this.onList.splice(0, Infinity, ...this.list.filter(worn));
    this.bagList.splice(0, Infinity, ...this.list.filter((star) => !worn(star)).sort(byQuality));
    this.changeValue('update', '_update', value);
  }
  private _update = 0;
  /** Rises when a worn star was raised. `raised` is that star. */
  @watched upChange = 0;
  raised: LifeStarVo | undefined;
  /** Rise when a star over a hero was raised, and when one had a breakthrough. */
  @watched effChange = 0;
  @watched effChange1 = 0;
  /** Rises when the server has refused to raise a star over a hero. */
  @watched refused = 0;
  /** Rises when the selection for melting has changed. */
  @watched selectChange = 0;

  // Updates from the server

  /** Stores a star that is new or has changed. Returns undefined if the table does not have it. */
  take(entry: StarEntry): LifeStarVo | undefined {
    const star = LifeStarDefinition.instance.getVo(entry.itemId);
    if (!star) return undefined;
    initObject(star, { ...entry, id: Number(entry.id), num: 1 });
    const at = this.list.findIndex(({ id }) => id === star.id);
    if (at < 0) this.list.push(star);
    else this.list[at] = star;
    return star;
  }

  remove(id: number): void {
    const at = this.list.findIndex((star) => star.id === id);
    if (at >= 0) this.list.splice(at, 1);
  }

  changeLv(id: number, level: number): void {
    const star = this.getVo(id);
    if (star) star.level = level;
    this.raised = star;
    this.upChange++;
  }

  /**
   * Moves a star to a place of a hero, or to the bag for hero 0. The star that was there before goes back into the
   * bag.
   */
  changePos(id: number, hero: number, position: number): void {
    const star = this.getVo(id);
    if (!star) return;
    const before = hero && this.wornAt(hero, position);
    if (before) Object.assign(before, { belongPid: 0, position: 0 });
    Object.assign(star, { belongPid: hero, position });
  }

  // Stars in the bag and on heroes

  getVo(id: number): LifeStarVo | undefined {
    return this.list.find((star) => star.id === id);
  }

  /** How many stars of a kind are in the bag. */
  getCount(itemId: number): number {
    return this.bagList.filter((star) => star.itemId === itemId).length;
  }

  getLifeByHeroId(hero: number): LifeStarVo[] {
    return this.onList.filter((star) => star.belongPid === hero);
  }

  wornAt(hero: number, position: number): LifeStarVo | undefined {
    return this.onList.find((star) => star.belongPid === hero && star.position === position);
  }

  /** Whether the hero already wears a star of this type. Each type can be worn only once. */
  hasSameType(hero: number, type: number): boolean {
    return this.getLifeByHeroId(hero).some((star) => star.type === type);
  }

  /** Whether the bag has a star that the hero could wear in an empty place. */
  hasNotOn(hero: number): boolean {
    return this.bagList.some(({ type }) => !this.hasSameType(hero, type));
  }

  /** Whether the bag has a better star of the same type. */
  hasBebetter({ type, quality, level }: LifeStarVo): boolean {
    return this.bagList.some(
      (star) =>
        star.type === type && (star.quality > quality || (star.quality === quality && star.level > level)),
    );
  }

  // Selection for melting

  /** Selects ordinary stars that were never raised, the worst first. */
  setBreakStars(): void {
    this.choose(this.bagList.filter(({ level, quality }) => level <= 1 && quality <= BEST_BY_ITSELF));
  }

  /** Selects the worst stars, even good or raised ones. */
  quickChoose(): void {
    this.choose(this.bagList);
  }

  private choose(stars: readonly LifeStarVo[]): void {
    this.breakList.splice(0, Infinity, ...stars.slice(-MOST_MELTED).reverse());
  }

  isInBreak(id: number): boolean {
    return this.getBreakIds().includes(id);
  }

  getBreakIds(): number[] {
    return this.breakList.flatMap((star) => star?.id ?? []);
  }

  /** The stardust that the selected stars give. */
  getDustCount(): number {
    return this.breakList.reduce((sum, star) => sum + (star?.getDustCount() ?? 0), 0);
  }

  breakListFull(): boolean {
    return this.getBreakIds().length >= MOST_MELTED;
  }

  addBreakList(star: LifeStarVo): void {
    const gap = this.breakList.indexOf(undefined);
    if (gap >= 0) this.breakList[gap] = star;
    else if (!this.breakListFull()) this.breakList.push(star);
  }

  delBreakList({ id }: LifeStarVo): void {
    const at = this.breakList.findIndex((star) => star?.id === id);
    if (at >= 0) this.breakList[at] = undefined;
  }
}

const byQuality = (a: LifeStarVo, b: LifeStarVo) =>
  b.quality - a.quality || b.level - a.level || a.itemId - b.itemId;
