import type { SkillVo } from '../../core/tables/SkillDefinition';

/** Kinds of skills, by `type` of their row. */
export enum SkillType {
  spell = 0,
  attack = 1,
  great = 2,
}

/** Where a skill's picture shows, by `pic_type` of its row. Any other number is the middle of the screen. */
export enum PictureAt {
  caster = 1,
  target = 2,
}

/** `eff_type` of a skill whose picture is a clip over the whole screen. */
export const FULL_SCREEN = 2;

/** ms from a skill's picture until it hits. */
const TO_HIT = 300;
/** ms from the cast until the skill reaches its target, at close range and from afar. */
const [TO_NEAR, TO_AFAR] = [200, 300];
export const toReach = (ranged: boolean): number => (ranged ? TO_AFAR : TO_NEAR);
/** ms by which a great skill is slower, because its caster draws breath. */
export const TO_GREAT = 240;

/** How a skill reaches one of its targets. Times are in ms since the cast. */
export interface Blow {
  /**
   * The picture flies to the target, plays on the target, or plays once more on the caster. Undefined if it plays
   * only once for all targets.
   */
  picture: 'flies' | 'target' | 'caster' | undefined;
  pictureAt: number;
  hitAt: number;
}

/**
 * @param index the target's number among all targets. A skill with an `interval` reaches one after the other.
 * @param how `isOwn`: the hit comes from the caster, not from another fighter on the caster's behalf. `isPlain`: the
 * skill's picture does not play on this target.
 */
export function blowOf(
  skill: Pick<SkillVo, 'type' | 'pic' | 'pic_type' | 'interval' | 'delay' | 'isFly'>,
  index: number,
  how: { ranged: boolean; isEnemy: boolean; isOwn: boolean; isPlain?: boolean },
): Blow {
  const { type, pic, pic_type, isFly } = skill;
  const interval = Math.max(0, skill.interval);
  const delay = Math.max(0, skill.delay);
  const isShot = type === SkillType.attack || (type === SkillType.great && isFly !== 0);
  if (pic && how.isOwn && how.isEnemy && how.ranged && isShot) {
    const pictureAt = delay + interval * index;
    return { picture: 'flies', pictureAt, hitAt: pictureAt + TO_HIT };
  }
  const onTarget = pic_type === PictureAt.target;
  if (!how.isOwn || how.isPlain || !(onTarget || (pic_type === PictureAt.caster && interval > 0)))
    return { picture: undefined, pictureAt: 0, hitAt: TO_HIT };
  const breath = type === SkillType.great ? TO_GREAT : 0;
  const pictureAt = interval * index + toReach(how.ranged) + delay + breath;
  // A skill without a picture takes the same time.
  const picture = pic ? (onTarget ? 'target' : 'caster') : undefined;
  return { picture, pictureAt, hitAt: pictureAt + TO_HIT };
}
