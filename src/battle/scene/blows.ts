import type { SkillVo } from '../../core/tables/SkillDefinition';

/** Kinds of skills, by `type` of their row. */
export enum SkillType {
  spell = 0,
  attack = 1,
  great = 2,
}

/** Where a skill's picture shows, by `pic_type` of its row; elsewhere in the middle of the screen. */
export enum PictureAt {
  caster = 1,
  target = 2,
}

/** `eff_type` of a skill whose picture is a clip over the whole screen. */
export const FULL_SCREEN = 2;

/** From a picture to the wound that it makes. */
const TO_HIT = 300;
/** From the cast until somebody near, or somebody afar, is reached. */
const [TO_NEAR, TO_AFAR] = [200, 300];
export const toReach = (ranged: boolean): number => (ranged ? TO_AFAR : TO_NEAR);
/** The great skill's caster draws breath. */
export const TO_GREAT = 240;

/** How a skill reaches one of those whom it is for, in ms since the cast. */
export interface Blow {
  /** Its picture flies to him, or plays on him or once more on the caster; nothing if it plays once for all. */
  picture: 'flies' | 'target' | 'caster' | undefined;
  pictureAt: number;
  hitAt: number;
}

/**
 * @param index his place among those whom it reaches: one after the other, if the skill has an interval.
 * @param how `isOwn`: it is the caster who reaches him, nobody else on his behalf. `isPlain`: the skill's picture does
 * not play on him.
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
  // Without a picture it takes its time all the same.
  const picture = pic ? (onTarget ? 'target' : 'caster') : undefined;
  return { picture, pictureAt, hitAt: pictureAt + TO_HIT };
}
