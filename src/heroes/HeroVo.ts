import { HeroPfDefinition } from '../core/tables/HeroPfDefinition';
import { UnitVo } from '../core/tables/UnitVo';
import { serverNow } from '../core/time/serverNow';

const NOT_OWNED = -2;

/** A hero as a player owns it: what the table says of it, and how far it has come. */
export class HeroVo extends UnitVo {
  /** Which of the player's heroes; 0 and -1 mark empty places of a line-up. */
  declare id: number;
  star = 0;
  starExp = 0;
  /** Break-throughs done, and the levels at which they were. */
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
  /** 0: not awakened. */
  awakenLv = 0;
  soarLv = 0;
  /** 0: not in the team; 1 to 7 in front, 8 to 10 substitutes. */
  teamPos = 0;
  /** The city where the hero is stationed; 0: none. */
  defCity = 0;
  /** The lord level that opens an empty place. */
  openLv = 0;
  /** By hole of the famed weapon: its lines, which of them are locked, and what the last reroll brought. */
  outfitEffect: Record<string, number[] | undefined> = {};
  outfitLockList: Record<string, number[] | undefined> = {};
  changeOutfitEffect: Record<string, number[] | undefined> = {};
  /** The ten life stars over the hero, by their place from 0 on: 1 for a lit one, its level, its break-throughs. */
  startMap: Record<number, number | undefined> = {};
  startGradeMap: Record<number, number | undefined> = {};
  stepMap: Record<number, number[] | undefined> = {};
  /** The level that all ten share. */
  resonance = 0;
  /** Skins owned: when each runs out, in seconds, or below 0 for those that never do. */
  skinTimeMap: Record<string, number | undefined> = {};

  /** The skin worn, or the one that the hero comes with. */
  override get pictureId(): number | undefined {
    if (this.model || !this.heroId) return super.pictureId;
    return HeroPfDefinition.instance.getVo1(this.heroId)?.id;
  }

  /** Seconds that a skin is still the hero's; -1 without end, -2 when it is not, or no longer. */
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

  /** Nothing has been spent on the hero: it may serve as material. */
  get isNew(): boolean {
    const spent = [this.awakenLv, this.soarLv, this.atkLtCnt, this.defCity, this.hpLtCnt, this.mdefLtCnt];
    return this.level === 1 && this.star === 1 && spent.every((n) => !n);
  }
}
