import { Data, watched } from '../../core/mvc/Data';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView, RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import type { EquipVo } from './EquipDefinition';

/** The places for equipment on a hero. */
export const SLOTS = [1, 2, 3, 4] as const;

/** The `mold` that fits all others, both for heroes and for pieces. */
const ANY = 4;

/** Whether heroes of this kind can wear the piece. */
const fits = ({ mold }: EquipVo, heroMold = 0): boolean =>
  mold === heroMold || mold === ANY || heroMold === ANY;

type Order = (a: EquipVo, b: EquipVo) => number;

/** Whether `a` is better than `b`. Never true both ways round, or "wear the best" would swap the two for ever. */
function outranks(a: EquipVo, b: EquipVo): boolean {
  const better =
    a.stage - b.stage ||
    a.quality - b.quality ||
    a.getZdl1() - b.getZdl1() ||
    Number(a.getIsuit()) - Number(b.getIsuit()) ||
    (a.itemId === b.itemId ? a.enhanceLv - b.enhanceLv : 0);
  return better > 0;
}

/** All equipment that the player owns, and which heroes wear it. */
export abstract class EquipListData extends Data {
  readonly equipList: EquipVo[] = [];
  /** The pieces in the bag, and the pieces that heroes wear. Raising `update` rebuilds both lists. */
  bagEquipList: EquipVo[] = [];
  onEquipList: EquipVo[] = [];
  /** The places that `getSuitCount` counted last. */
  readonly suitPos: number[] = [];

  /**
   * Rises when pieces were gained, lost or moved to another hero. The lists are already up to date when watchers run.
   */
  get update(): number {
    return this._update;
  }
  set update(value: number) {
    this.setEquipList();
    this.changeValue('update', '_update', value);
  }
  private _update = 0;

  /** Rises when a piece was improved. */
  @watched upChange = 0;
  /** Rises when a piece was fed. Screens celebrate it. */
  @watched effChange = 0;
  /** Rises when a piece was locked or unlocked. */
  @watched suoChange = 0;

  // Changes

  /** Adds a piece, or replaces the one with the same id. Raise `update` after adding new ones. */
  addEquip(piece: EquipVo): void {
    const known = this.indexOf(piece.id) >= 0;
    this.put(piece);
    if (known) this.update++;
  }

  /** Like `addEquip` for many pieces, and raises `update` itself. */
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

  /** Replaces a piece by its improved record. `bagEquipList` and `onEquipList` keep the old one until `update`. */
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
   * Gives a piece to a hero, or to the bag for 0. The piece that it replaces goes to the hero that the new one came from,
   * if that hero can wear it, and otherwise to the bag.
   */
  changeBelong(id: number, hero: number): void {
    const piece = this.getEquip(id);
    if (piece) {
      // A push may already have moved the piece before the reply arrives.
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

  /** The best piece in the bag by place and kind of heroes. Kept because red dots ask for all heroes at once. */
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

  // Queries

  getEquip(id: number): EquipVo | undefined {
    return this.equipList[this.indexOf(id)];
  }

  /** The number of pieces with this table id in the bag. */
  getEquipNum(itemId: number): number {
    return this.bagEquipList.filter((piece) => piece.itemId === Number(itemId)).length;
  }

  /**
   * The piece that a hero wears in a place. While the hero window shows another player's hero, it is that player's
   * piece.
   */
  getHeroEquip(hero: number, slot: number): EquipVo | undefined {
    if (RoleAllData.instance.displayType !== HeroView.foreign) return this.getEquipBuyTypeHid(hero, slot);
    return wornIn(SingleRoleData.instance.fristEVo, hero, slot);
  }

  /** The piece that one of the player's own heroes wears in a place. */
  getEquipBuyTypeHid(hero: number, slot: number): EquipVo | undefined {
    return wornIn(this.equipList, hero, slot);
  }

  getEquipByHeroId(hero: number): number[] {
    return this.equipList.filter((piece) => piece.belongPid === hero).map(({ id }) => id);
  }

  /** All pieces that a hero could wear in a place. The one that it wears now comes first. */
  getOnEquips(slot: number, hero: number): EquipVo[] {
    const mold = RoleData.instance.getHero(hero)?.e_mold;
    const current = this.getEquipBuyTypeHid(hero, slot);
    const others = this.equipList.filter(
      (piece) => piece !== current && piece.type === slot && (!mold || fits(piece, mold)),
    );
    others.sort(this.sort);
    return current ? [current, ...others] : others;
  }

  /** Ids of the pieces in the bag that are better than what a hero wears: the best one for each place. */
  getBetterEquips(heroId: number): number[] {
    return SLOTS.flatMap((slot) => this.betterFor(heroId, slot)?.id ?? []);
  }

  /** Whether the bag has a better piece for this place. */
  getTypeBetterEquip(heroId: number, slot: number): boolean {
    return !!this.betterFor(heroId, slot);
  }

  private betterFor(heroId: number, slot: number): EquipVo | undefined {
    const worn = this.getEquipBuyTypeHid(heroId, slot);
    const best = this.bestInBag(slot, RoleData.instance.getHero(heroId)?.e_mold);
    return best && (!worn || outranks(best, worn)) ? best : undefined;
  }

  // Sets

  /** The number of pieces that the hero wears of the same set as this worn piece. */
  getSuitCount(piece?: EquipVo): number {
    this.suitPos.length = 0;
    if (!piece?.isWorn) return 0;
    for (const slot of SLOTS)
      if (this.getHeroEquip(piece.belongPid, slot)?.suit_id === piece.suit_id) this.suitPos.push(slot);
    return this.suitPos.length;
  }

  /** For each set of which a hero wears two pieces or more: one of these pieces. */
  getEquipList({ id }: HeroVo): EquipVo[] {
    const worn = SLOTS.flatMap((slot) => this.getHeroEquip(id, slot) ?? []);
    const sets = new Map<number, EquipVo[]>();
    for (const piece of worn) {
      if (piece.getIsuit()) sets.set(piece.suit_id, [...(sets.get(piece.suit_id) ?? []), piece]);
    }
    return [...sets.values()].flatMap(([first, ...others]) => (first && others.length > 0 ? first : []));
  }

  // Sort orders

  /** For choosing a piece to wear: the best first. */
  readonly sort: Order = (a, b) =>
    b.stage - a.stage || b.quality - a.quality || b.getZdl() - a.getZdl() || a.itemId - b.itemId;
  /** For the bag. */
  readonly sort3: Order = (a, b) => b.quality - a.quality || a.itemId - b.itemId || b.num - a.num;
  /** For choosing pieces to feed: the worst first. */
  readonly sort4: Order = (a, b) => a.stage - b.stage || a.quality - b.quality || a.itemId - b.itemId;

  /** The server sends ids sometimes as numbers and sometimes as text. */
  private indexOf(id: number): number {
    return this.equipList.findIndex((piece) => piece.id === Number(id));
  }
}

const wornIn = (pieces: readonly EquipVo[], hero: number, slot: number): EquipVo | undefined =>
  pieces.find((piece) => piece.belongPid === hero && piece.type === slot);
