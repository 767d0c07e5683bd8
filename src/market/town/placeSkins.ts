import { group, image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { SpeechBubble } from '../../ui/anim/SpeechBubble';
import { centred, outlined, redDot, still, tint } from '../../ui/kit';

/** The sign of a building, counted from the middle of its foot. */
const SIGN = { x: -66, y: -2, width: 132, height: 36 };

/** A building of the town. The middle of its foot is at 0, 0. */
export const TownPlaceSkin = skin(0, 0, {
  pic: image(''),
  sign: group(
    { touchThrough: true },
    {
      plate: image('273_json.sign', { ...SIGN }),
      nameLb: outlined({ ...SIGN, size: 20, color: tint.cream, ...centred, ...still }),
      lvBg: image('273_json.level', { x: -84, y: -4, width: 40, height: 40, visible: false, ...still }),
      lv: outlined({
        x: -84,
        y: -4,
        width: 40,
        height: 40,
        size: 19,
        color: tint.gold,
        ...centred,
        ...still,
      }),
      suo: image('ui_json.lock', { x: -78, y: -2, width: 30, height: 36, visible: false, ...still }),
      better: figure('', { x: 70, y: 14, scale: 0.8 }),
      pic1: redDot(54, -14),
    },
  ),
  call: figure('', { touchEnabled: true, scale: 0.9 }),
  works: figure(''),
  bubble: part(SpeechBubble, {}),
});
