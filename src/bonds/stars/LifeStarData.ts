import { Data, watched } from '../../core/mvc/Data';
import { initObject } from '../../core/tables/record';
import { only } from '../../core/util/only';
import { LifeStarDefinition, type LifeStarVo } from './LifeStarDefinition';
import type { StarEntry } from './LifeStarEvents';

/** As many are melted at once. */
export const MOST_MELTED = 12;
/** Better ones, and those that were raised, are chosen by the player alone. */
const BEST_BY_ITSELF = 4;

/**
 * The life stars that the player holds as things: drawn from the sky, worn by heroes in six places, or melted. The ten
 * stars over each hero are part of the hero, see `starSlots.ts`.
 */
export class LifeStarData extends Data {
  static get instance(): LifeStarData {
    return only(LifeStarData);
  }

  /** All of them, in the order in which they came. */
  readonly list: LifeStarVo[] = [];
  /** Those that no hero wears, the best first, and those that are worn. */
  readonly bagList: LifeStarVo[] = [];
  readonly onList: LifeStarVo[] = [];
  /** The full list of this login has come. */
  isInit = false;

  /** What is to be melted, by its place on the page. A place that was emptied waits for the next star. */
  readonly breakList: (LifeStarVo | undefined)[] = [];

  /** The place over the hero that is chosen, from 0 on. */
  anNiu = 0;
  /** The hero and the place whose star was raised last. */
  changed = { heroId: 0, index: 0 };
  /** The hero whose worn stars show. */
  selectPid = 0;

  /** What the sky has brought and the player has not seen yet. */
  readonly unseen: LifeStarVo[] = [];
  /** What the last look at the sky brought, as rows, and how it was made. */
  astrologyType = 0;
  @watched astrologystars: readonly number[] = [];

  /** Stars came, went, or are worn by others. */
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
  /** A worn star has been raised, this one. */
  @watched upChange = 0;
  raised: LifeStarVo | undefined;
  /** A star over a hero has been raised, or has broken through. */
  @watched effChange = 0;
  @watched effChange1 = 0;
  /** A star over a hero stays as it is: the server said no. */
  @watched refused = 0;
  /** Others are to be melted. */
  @watched selectChange = 0;

  // What the server tells

  /** Takes in a star that is new or has changed; nothing for one that no table knows. */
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

  /** A hero wears it now. What he had there goes back into the bag. */
  changePos(id: number, hero: number, position: number): void {
    const star = this.getVo(id);
    if (!star) return;
    const before = hero && this.wornAt(hero, position);
    if (before) Object.assign(before, { belongPid: 0, position: 0 });
    Object.assign(star, { belongPid: hero, position });
  }

  // What there is

  getVo(id: number): LifeStarVo | undefined {
    return this.list.find((star) => star.id === id);
  }

  /** How many of a kind lie in the bag. */
  getCount(itemId: number): number {
    return this.bagList.filter((star) => star.itemId === itemId).length;
  }

  getLifeByHeroId(hero: number): LifeStarVo[] {
    return this.onList.filter((star) => star.belongPid === hero);
  }

  wornAt(hero: number, position: number): LifeStarVo | undefined {
    return this.onList.find((star) => star.belongPid === hero && star.position === position);
  }

  /** Of each star of the sky a hero wears only one. */
  hasSameType(hero: number, type: number): boolean {
    return this.getLifeByHeroId(hero).some((star) => star.type === type);
  }

  /** The bag has one that he could wear in an empty place. */
  hasNotOn(hero: number): boolean {
    return this.bagList.some(({ type }) => !this.hasSameType(hero, type));
  }

  /** The bag has a better one of the same star. */
  hasBebetter({ type, quality, level }: LifeStarVo): boolean {
    return this.bagList.some(
      (star) =>
        star.type === type && (star.quality > quality || (star.quality === quality && star.level > level)),
    );
  }

  // What is to be melted

  /** Chooses plain ones that were never raised, the least first. */
  setBreakStars(): void {
    this.choose(this.bagList.filter(({ level, quality }) => level <= 1 && quality <= BEST_BY_ITSELF));
  }

  /** Chooses the least ones, whatever they are. */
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

  /** The stardust that they melt to. */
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
