/*
 * Lays out the hall of a city, where six copies of one post part stand at the places listed in
 * SEATS. The index of a seat is also the number in its part's name, so reordering SEATS moves the
 * posts on the screen.
 */
import { button, image, part, rect, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { beneath, centred, outlined, still, tint } from '../../ui/kit';
import { YtTianxiaGzhRender } from './YtTianxiaGzhRender';

/** The places of a city's posts: the lord's, two beside it, and three below. */
const SEATS = [
  [236, 250],
  [60, 404],
  [412, 404],
  [36, 700],
  [236, 700],
  [436, 700],
] as const;
const seat = (i: number) => {
  // An index outside SEATS gives the corner 0, 0 instead of an error, so a seventh post needs a
  // seventh place first.
  const [x = 0, y = 0] = SEATS[i] ?? [];
  return part(YtTianxiaGzhRender, { x, y });
};

/**
 * The dark ground reaches y 1348, which is 212 below the 1136 of the layout, and lies under the
 * hall picture. The lowest seats end at 700 + 270 = 970, just above the plate at 1000.
 */
export const YtTianxiaGzhPanelSkin = skin(640, 1136, {
  dark: rect({ y: 160, width: 640, height: 1188, color: 0x2a1712 }),
  ground: image('215_hall_jpg', { y: 160, width: 640, height: 976 }),
  floor: beneath('215_hall_jpg'),
  silk: image('ui_json.ribbon', { x: 170, y: 168, width: 300, height: 58, ...still }),
  title: outlined({
    x: 170,
    y: 172,
    width: 300,
    height: 44,
    size: 28,
    color: tint.cream,
    ...centred,
    ...still,
  }),
  backBtn: button('btn_json.back', { x: 14, y: 168, width: 58, height: 58 }),
  post0: seat(0),
  post1: seat(1),
  post2: seat(2),
  post3: seat(3),
  post4: seat(4),
  post5: seat(5),
  plate: image('ui_json.label', { x: 100, y: 1000, width: 440, height: 110, alpha: 0.85, ...still }),
  triesLb: outlined({ x: 150, y: 1006, width: 290, height: 38, size: 20, ...centred, ...still }),
  buyBtn: button('btn_json.plus', { x: 446, y: 1003, width: 44, height: 44 }),
  note0: outlined({ lang: 1009315, x: 100, y: 1046, width: 440, height: 26, size: 17, ...centred, ...still }),
  note1: outlined({
    ...{ lang: 1009316, x: 100, y: 1074, width: 440, height: 26, size: 17, color: tint.gold },
    ...centred,
    ...still,
  }),
  eft: figure('', { x: 320, y: 480 }),
});
