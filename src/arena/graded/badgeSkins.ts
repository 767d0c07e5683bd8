/*
 * Lays out the badge of a grade, with its picture apart from the name and the stars.
 */
import { group, image, skin } from '../../engine';
import { centred, outlined, tint } from '../../ui/kit';

/**
 * Slots are 28 wide but 26 apart, so neighbours overlap by 2: they start at 24, 50, 76, 102 and
 * 128.
 */
const star = (i: number) => image('ui_json.starOff', { x: 24 + i * 26, y: 152, width: 28, height: 28 });

/**
 * `lv` stays outside `rest`, so hiding that group leaves the bare picture.
 */
export const ArenaStepPicSkin = skin(170, 186, {
  lv: image('', { x: 15, y: 0, width: 140, height: 132 }),
  rest: group(
    { touchThrough: true },
    {
      plate: image('ui_json.label', { x: 27, y: 118, width: 116, height: 32 }),
      lvTxt: outlined({ x: 27, y: 118, width: 116, height: 32, color: tint.gold, ...centred }),
      star0: star(0),
      star1: star(1),
      star2: star(2),
      star3: star(3),
      star4: star(4),
      wzStar: image('ui_json.star', { x: 54, y: 151, width: 32, height: 32 }),
      wzLb: outlined({ x: 90, y: 151, width: 60, height: 32, size: 24, valign: 'middle' }),
    },
  ),
});
