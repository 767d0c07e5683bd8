import { HeroPfDefinition } from '../core/tables/HeroPfDefinition';
import { UnitVo } from '../core/tables/UnitVo';
import { serverNow } from '../core/time/serverNow';

const NOT_OWNED = -2;

/** A hero as a player owns it: its row of the table, and what it has gained since. */
export class HeroVo extends UnitVo {
  /** The player's id for this hero. 0 and -1 mark empty places of a line-up. */
  declare id: number;
  star = 0;
  starExp = 0;
  /** Number of breakthroughs, and the levels at which the hero had them. */
  stages = 0;
  stageList: number[] = [];
  heroExp = 0;
  /** Levels of the famed weapon and of the bond skill. */
  outfitLevel = 0;
  fetterSkillLevel = 0;
  /** How often each attribute was trained. */
  atkLtCnt = 0;
  defLtCnt = 0;
  hpLtCnt = 0;
  mdefLtCnt = 0;
  atk = 0;
  mdef = 0;
  /** 0: not awakened yet. */
  awakenLv = 0;
  soarLv = 0;
  /** 0: not in the team; 1 to 7 in front, 8 to 10 substitutes. */
  teamPos = 0;
  /** The city where the hero is stationed; 0: none. */
  defCity = 0;
  /** The player level that opens this place, if it is an empty one. */
  openLv = 0;
  /** For each hole of the famed weapon: its lines, the locked ones, and the lines of the last reroll. */
  outfitEffect: Record<string, number[] | undefined> = {};
  outfitLockList: Record<string, number[] | undefined> = {};
  changeOutfitEffect: Record<string, number[] | undefined> = {};
  /**
   * The hero's ten life stars, counted from 0: whether each is lit (1), its level, and the levels at which it had a
   * breakthrough.
   */
  startMap: Record<number, number | undefined> = {};
  startGradeMap: Record<number, number | undefined> = {};
  stepMap: Record<number, number[] | undefined> = {};
  /** The level that all ten life stars have reached. */
  resonance = 0;
  /** When each owned skin runs out, in seconds. Below 0: never. */
  skinTimeMap: Record<string, number | undefined> = {};

  /** The skin that the hero wears, or its first one. */
  override get pictureId(): number | undefined {
    if (this.model || !this.heroId) return super.pictureId;
    return HeroPfDefinition.instance.getVo1(this.heroId)?.id;
  }

  /** Seconds until a skin runs out. -1: it never does; -2: the player does not own it, or no longer. */
  isHeroPf(skinId: number): number {
    const until = this.skinTimeMap[skinId];
    if (!until) return NOT_OWNED;
    if (until < 0) return until;
    const left = until - serverNow() / 1000;
    return left > 0 ? left : NOT_OWNED;
  }

  hasSkin(skinId: number): boolean {
    return this.isHeroPf(skinId) !== NOT_OWNED;
  }

  /** Whether nothing has been spent on the hero, so that it can be used up as material. */
  get isNew(): boolean {
    const spent = [this.awakenLv, this.soarLv, this.atkLtCnt, this.defCity, this.hpLtCnt, this.mdefLtCnt];
    return this.level === 1 && this.star === 1 && spent.every((n) => !n);
  }
}
