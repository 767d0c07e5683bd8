/*
 * Lays out the valley on a canvas of 640 by 1136. Buildings, signs and labels all take their
 * position from the same points in `PLACES`, so moving a point moves all that belongs to it. The
 * panel reaches the parts by their names here, and reveals the group of signs itself after a
 * delay.
 */
import { button, group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { beyond, centred, outlined, redDot, still, tint } from '../../ui/kit';
import { PLACES } from './places';

type Place = keyof typeof PLACES;

/**
 * The clip may be left empty: the panel picks the one for `boss` at each visit.
 */
const building = (place: Place, clip = '') => {
  const [x, y] = PLACES[place];
  return figure(clip, { x, y, touchEnabled: true });
};

const [WIDTH, BELOW] = [132, 22];

/** The sign at the foot of a building, with its name, a red dot, and a padlock while the building is closed. */
const sign = (place: Place) => {
  // For `boss` at 486, 690 the sign starts at x 486 - 66 = 420 and y 690 + 22 = 712.
  const [x, y] = PLACES[place];
  return button(
    `7_json.sign_${place}`,
    { x: x - WIDTH / 2, y: y + BELOW, width: WIDTH, height: 42 },
    {
      bg1: image('ui_json.lock', { x: -10, y: 8, width: 26, height: 30, ...still }),
      note: redDot(WIDTH - 16, -10),
    },
  );
};

/** A label below a sign: the attempts left there, or the times when the boss comes. */
const below = (place: Place, width: number) => {
  const [x, y] = PLACES[place];
  // The extra 44 clears the sign, which is 42 high: for `boss` the sign ends at y 754 and the
  // label starts at 756.
  const box = { x: x - width / 2, y: y + BELOW + 44, width, height: 28 };
  return {
    plate: image('ui_json.label', { ...box, alpha: 0.9, ...still }),
    text: outlined({ ...box, size: 17, ...centred, ...still, color: tint.cream }),
  };
};

const tries = below('boss', 110);
const worldTries = below('worldBoss', 110);
/**
 * Overlaps `worldTries`, as both are centred on the same point at the same height. The panel shows
 * one at a time.
 */
const hours = below('worldBoss', 324);

export const MeiRmijingPanelSkin = skin(640, 1136, {
  beyond: beyond('7_bg_jpg'),
  ground: image('7_bg_jpg', { width: 640, height: 1136, ...still }),
  group2: group(
    { touchThrough: true },
    {
      qiao: figure('qiao', { x: 511, y: 786 }),
      jianzhu1: building('tower', 'jianzhu1'),
      jianzhu4: building('realm', 'jianzhu4'),
      boss: building('boss'),
      jianzhu2: building('duels', 'jianzhu2'),
      jianzhu3: building('destiny', 'jianzhu3'),
      boss1: building('worldBoss', 'boss1'),
      hua: figure('hua', { x: 320, y: 568 }),
    },
  ),
  group: group(
    { touchThrough: true, visible: false },
    {
      towerBtn: sign('tower'),
      mijingBtn: sign('realm'),
      bossBtn: sign('boss'),
      yqdxBtn: sign('duels'),
      btn1: sign('destiny'),
      worldBossBtn: sign('worldBoss'),
      img2: tries.plate,
      num: tries.text,
      img1: worldTries.plate,
      num0: worldTries.text,
      img: hours.plate,
      time: hours.text,
    },
  ),
  group1: group({ touchThrough: true }, {}),
  backBtn: button('btn_json.back', { x: 548, y: 1036, width: 78, height: 78 }),
});
