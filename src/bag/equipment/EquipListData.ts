import { Data, watched } from '../../core/mvc/Data';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView, RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import type { EquipVo } from './EquipDefinition';

/** Places for equipment on a hero. */
export const SLOTS = [1, 2, 3, 4] as const;

/** Heroes and pieces of this kind go with all others. */
const ANY = 4;

/** Whether a kind of heroes can wear a piece. */
const fits = ({ mold }: EquipVo, heroMold = 0): boolean =>
  mold === heroMold || mold === ANY || heroMold === ANY;

type Order = (a: EquipVo, b: EquipVo) => number;

/** Whether one piece is better than another. Of two never both: they would take turns at every "best". */
function outranks(a: EquipVo, b: EquipVo): boolean {
  const better =
    a.stage - b.stage ||
    a.quality - b.quality ||
    a.getZdl1() - b.getZdl1() ||
    Number(a.getIsuit()) - Number(b.getIsuit()) ||
    (a.itemId === b.itemId ? a.enhanceLv - b.enhanceLv : 0);
  return better > 0;
}

/** All equipment that the player owns, and who wears it. */
export abstract class EquipListData extends Data {
  readonly equipList: EquipVo[] = [];
  /** What lies in the bag, and what heroes wear; both are made anew when `update` is raised. */
  bagEquipList: EquipVo[] = [];
  onEquipList: EquipVo[] = [];
  /** The places of the set that `getSuitCount` counted last. */
  readonly suitPos: number[] = [];

  /** Pieces came, went or changed hands; the lists are right by the time anybody hears of it. */
  get update(): number {
    return this._update;
  }
  set update(value: number) {
    this.setEquipList();
    this.changeValue('update', '_update', value);
  }
  private _update = 0;

  /** A piece was improved. */
  @watched upChange = 0;
  /** The same, for who celebrates it. */
  @watched effChange = 0;
  /** A piece was locked or unlocked. */
  @watched suoChange = 0;

  // What changes

  /** Takes a piece in, in place of the one with the same id. Raise `update` after new ones. */
  addEquip(piece: EquipVo): void {
    const known = this.indexOf(piece.id) >= 0;
    this.put(piece);
    if (known) this.update++;
  }

  /** Takes many in at once. */
  takeIn(pieces: readonly EquipVo[]): void {
    for (const piece of pieces) this.put(piece);
    this.update++;
  }

  private put(piece: EquipVo): void {
    const at = this.indexOf(piece.id);
    if (at < 0) this.equipList.push(piece);
    else this.equipList[at] = piece;
  }

  delEquip(id: number): void {
    const at = this.indexOf(id);
    if (at < 0) return;
    this.equipList.splice(at, 1);
    this.update++;
  }

  /** Puts the improved piece in place of the old one. The partial lists have the old one until `update`. */
  upEquip(piece: EquipVo): void {
    const at = this.indexOf(piece.id);
    if (at >= 0) this.equipList[at] = piece;
    this.upChange++;
  }

  starEquip(id: number, level: number): void {
    const piece = this.getEquip(id);
    if (piece) piece.startLv = level;
    this.upChange++;
  }

  getEquipSuo(id: number, lockState = 1): void {
    const piece = this.getEquip(id);
    if (piece) piece.lockState = lockState;
  }

  /**
   * A hero puts a piece on, or for 0 it goes to the bag. What he wore in its place goes to the hero from whom he
   * got it, if it fits that one.
   */
  changeBelong(id: number, hero: number): void {
    const piece = this.getEquip(id);
    if (piece) {
      // A push may have told of it before the answer.
      const before = piece.belongPid === hero ? 0 : piece.belongPid;
      if (hero) this.setEquipByHero(hero, piece.type, before);
      piece.belongPid = hero;
    }
    this.update++;
  }

  setEquipByHero(hero: number, slot: number, next: number): void {
    const mold = RoleData.instance.getHero(next)?.e_mold;
    for (const piece of this.equipList) {
      if (piece.belongPid === hero && piece.type === slot) piece.belongPid = fits(piece, mold) ? next : 0;
    }
  }

  setEquipList(): void {
    this.equipList.sort(this.sort3);
    this.bagEquipList = this.equipList.filter((piece) => !piece.isWorn);
    this.onEquipList = this.equipList.filter((piece) => piece.isWorn);
    this.best.clear();
  }

  /** The best piece in the bag for a place, by the kind of heroes. Red dots ask it for all heroes at once. */
  private readonly best = new Map<string, EquipVo | undefined>();

  private bestInBag(slot: number, mold = 0): EquipVo | undefined {
    const key = `${slot} ${mold}`;
    if (!this.best.has(key)) {
      let best: EquipVo | undefined;
      for (const piece of this.bagEquipList) {
        if (piece.type === slot && fits(piece, mold) && (!best || outranks(piece, best))) best = piece;
      }
      this.best.set(key, best);
    }
    return this.best.get(key);
  }

  // What there is

  getEquip(id: number): EquipVo | undefined {
    return this.equipList[this.indexOf(id)];
  }

  /** How many of a kind lie in the bag. */
  getEquipNum(itemId: number): number {
    return this.bagEquipList.filter((piece) => piece.itemId === Number(itemId)).length;
  }

  /** What a hero wears in a place. It may be another player's, while the hero screens show him. */
  getHeroEquip(hero: number, slot: number): EquipVo | undefined {
    if (RoleAllData.instance.displayType !== HeroView.foreign) return this.getEquipBuyTypeHid(hero, slot);
    return wornIn(SingleRoleData.instance.fristEVo, hero, slot);
  }

  /** What one of the player's own heroes wears in a place. */
  getEquipBuyTypeHid(hero: number, slot: number): EquipVo | undefined {
    return wornIn(this.equipList, hero, slot);
  }

  getEquipByHeroId(hero: number): number[] {
    return this.equipList.filter((piece) => piece.belongPid === hero).map(({ id }) => id);
  }

  /** What a hero could wear in a place, the piece that he wears there first. */
  getOnEquips(slot: number, hero: number): EquipVo[] {
    const mold = RoleData.instance.getHero(hero)?.e_mold;
    const current = this.getEquipBuyTypeHid(hero, slot);
    const others = this.equipList.filter(
      (piece) => piece !== current && piece.type === slot && (!mold || fits(piece, mold)),
    );
    others.sort(this.sort);
    return current ? [current, ...others] : others;
  }

  /** The pieces in the bag that are better than what a hero wears: the best one for each place. */
  getBetterEquips(heroId: number): number[] {
    return SLOTS.flatMap((slot) => this.betterFor(heroId, slot)?.id ?? []);
  }

  /** Whether there is a better piece for one place. */
  getTypeBetterEquip(heroId: number, slot: number): boolean {
    return !!this.betterFor(heroId, slot);
  }

  private betterFor(heroId: number, slot: number): EquipVo | undefined {
    const worn = this.getEquipBuyTypeHid(heroId, slot);
    const best = this.bestInBag(slot, RoleData.instance.getHero(heroId)?.e_mold);
    return best && (!worn || outranks(best, worn)) ? best : undefined;
  }

  // Sets

  /** How many pieces of a worn piece's set its hero wears. */
  getSuitCount(piece?: EquipVo): number {
    this.suitPos.length = 0;
    if (!piece?.isWorn) return 0;
    for (const slot of SLOTS)
      if (this.getHeroEquip(piece.belongPid, slot)?.suit_id === piece.suit_id) this.suitPos.push(slot);
    return this.suitPos.length;
  }

  /** One piece of each set of which a hero wears two or more. */
  getEquipList({ id }: HeroVo): EquipVo[] {
    const worn = SLOTS.flatMap((slot) => this.getHeroEquip(id, slot) ?? []);
    const sets = new Map<number, EquipVo[]>();
    for (const piece of worn) {
      if (piece.getIsuit()) sets.set(piece.suit_id, [...(sets.get(piece.suit_id) ?? []), piece]);
    }
    return [...sets.values()].flatMap(([first, ...others]) => (first && others.length > 0 ? first : []));
  }

  // Orders

  /** For who chooses one to wear: the best first. */
  readonly sort: Order = (a, b) =>
    b.stage - a.stage || b.quality - a.quality || b.getZdl() - a.getZdl() || a.itemId - b.itemId;
  /** For the bag. */
  readonly sort3: Order = (a, b) => b.quality - a.quality || a.itemId - b.itemId || b.num - a.num;
  /** For who chooses some to use up: the worst first. */
  readonly sort4: Order = (a, b) => a.stage - b.stage || a.quality - b.quality || a.itemId - b.itemId;

  /** The server writes ids now as numbers and now as texts. */
  private indexOf(id: number): number {
    return this.equipList.findIndex((piece) => piece.id === Number(id));
  }
}

const wornIn = (pieces: readonly EquipVo[], hero: number, slot: number): EquipVo | undefined =>
  pieces.find((piece) => piece.belongPid === hero && piece.type === slot);
