/*
 * Lays out four popups on a screen of 640 by 1136: the results of a breakthrough and of a new
 * star, and the windows where an awakening and a star are bought. Small builders make the parts of
 * one attribute row, and the skins spread those parts under flat names. Where old and new values
 * stand together, the new one has the old one's name with a 0 added, such as att and att0.
 * Backgrounds are listed ahead of the parts that lie on them.
 */
import { group, image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  heading,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  shade,
  still,
  text,
  tint,
} from '../../ui/kit';
import { CostRender } from './CostRender';
import { StarSlots } from './StarSlots';

const closes = heading({ lang: 1002027, y: 980, size: 22, color: tint.cream });
/**
 * Callers add half of the spare height to y to centre the arrow in its row: (60 - 34) / 2 = 13 in
 * the bands of gain, and (40 - 28) / 2 = 6 in the rows of compared.
 */
const arrow = (x: number, y: number, size = 34) =>
  image('ui_json.becomes', { x, y, width: size, height: size, ...still });

/** An attribute before and after, in a band over the dimmed screen. */
const gain = (y: number, code: 'att' | 'def' | 'hp') =>
  ({
    ground: image('ui_json.plate', { x: 70, y, width: 500, height: 60, ...still }),
    before: outlined({ x: 100, y, width: 210, height: 60, size: 26, align: 'right', valign: 'middle' }),
    arrow: arrow(326, y + 13),
    after: outlined({ x: 378, y, width: 170, height: 60, size: 30, color: tint.gain, valign: 'middle' }),
    code,
  }) as const;
/**
 * The bands are 60 high and start 70 apart, which leaves gaps of 10. The last one ends at 846,
 * above the line at 876.
 */
const [attGain, defGain, hpGain] = [gain(646, 'att'), gain(716, 'def'), gain(786, 'hp')];

/**
 * Each band sits in a group of its own, so it can be shown or faded as one part. The groups have
 * no offset, so the places given in gain are places on the screen.
 */
export const RoleJinJPanelSkin = skin(640, 1136, {
  bg1: shade(0.84),
  // The space below is for the banner with the gained power.
  eft: figure('', { x: 320, y: 460 }),
  hero: figure('', { x: 320, y: 304, scale: 1.5 }),
  group0: group(
    { ...still },
    { ground0: attGain.ground, att: attGain.before, arrow0: attGain.arrow, att0: attGain.after },
  ),
  group1: group(
    { ...still },
    { ground1: defGain.ground, def: defGain.before, arrow1: defGain.arrow, def0: defGain.after },
  ),
  group2: group(
    { ...still },
    { ground2: hpGain.ground, hp: hpGain.before, arrow2: hpGain.arrow, hp0: hpGain.after },
  ),
  img: image('ui_json.line', { x: 120, y: 876, width: 400, height: 8, ...still }),
  title: closes,
});

/** An attribute with the new star: its name, and the value that counts up beside it. */
const strip = (y: number) => ({
  ground: image('ui_json.plate', { x: 70, y, width: 500, height: 60 }),
  name: outlined({ x: 100, y, width: 210, height: 60, size: 24, align: 'right', valign: 'middle' }),
  value: outlined({ x: 340, y, width: 210, height: 60, size: 30, color: tint.gain, valign: 'middle' }),
});
/**
 * These y values lie inside group0, which is itself moved down by 98. On the screen the strips
 * therefore start at 628, 694 and 760, and the last one ends at 820.
 */
const [attStrip, defStrip, hpStrip] = [strip(530), strip(596), strip(662)];

/**
 * Six stars of 62 with gaps of 2 span 382, from x 131 to 513, close to the middle. They end at y
 * 502, and the strips start at 628, which leaves the space for the banner. In group1, moved down
 * by 82, the skill box runs from 830 to 988. The name of the skill lands at 764 + 82 = 846, the y
 * of img1 and lv outside the group. Those two get no real x here, so whoever shows them must place
 * them along that row.
 */
export const RoleStarPanelSkin = skin(640, 1136, {
  bg1: shade(0.84),
  eft: figure('', { x: 320, y: 330 }),
  group: group({ ...still }, { stars: part(StarSlots, { x: 131, y: 440, size: 62 }) }),
  // The space between the stars and this group is for the banner with the gained power.
  group0: group(
    { y: 98, ...still },
    {
      ground0: attStrip.ground,
      attName: attStrip.name,
      att: attStrip.value,
      ground1: defStrip.ground,
      defName: defStrip.name,
      def: defStrip.value,
      ground2: hpStrip.ground,
      hpName: hpStrip.name,
      hp: hpStrip.value,
    },
  ),
  group1: group(
    { y: 82, ...still },
    {
      skillBg: hollow({ x: 70, y: 748, width: 500, height: 158 }),
      skillFrame: image('ui_json.ui_54', { x: 90, y: 766, width: 84, height: 84 }),
      skillPic: image('', { x: 94, y: 770, width: 76, height: 76 }),
      skillLb: outlined({ x: 194, y: 764, height: 34, size: 22, valign: 'middle', color: tint.gold }),
      intro: outlined({
        x: 194,
        y: 802,
        width: 360,
        size: 18,
        bold: false,
        lineSpacing: 6,
        color: tint.cream,
      }),
    },
  ),
  img1: arrow(0, 846),
  lv: outlined({ y: 846, height: 34, size: 26, color: tint.gain, valign: 'middle', ...still }),
  img: image('ui_json.line', { x: 120, y: 1002, width: 400, height: 8, ...still }),
  title: heading({ lang: 1002027, y: 1014, size: 22, color: tint.cream }),
});

/** An attribute before and after, side by side. */
const compared = (y: number, code: 'att' | 'def' | 'hp') => ({
  name: text({ x: 96, y, width: 90, height: 40, size: 20, color: tint.inkSoft, valign: 'middle' }),
  before: text({ x: 186, y, width: 130, height: 40, size: 24, bold: true, ...centred }),
  arrow: arrow(322, y + 6, 28),
  after: text({ x: 366, y, width: 170, height: 40, size: 26, bold: true, color: tint.good, ...centred }),
  code,
});
/**
 * Three rows of 40 start 44 apart. Called with 418, they end at 546, inside the hollow ground that
 * runs from 410 to 558. Moving the rows means moving that ground too.
 */
const rows = (y: number) => {
  const [att, def, hp] = [compared(y, 'att'), compared(y + 44, 'def'), compared(y + 88, 'hp')];
  return {
    attName: att.name,
    att: att.before,
    arrow0: att.arrow,
    att0: att.after,
    defName: def.name,
    def: def.before,
    arrow1: def.arrow,
    def0: def.after,
    hpName: hp.name,
    hp: hp.before,
    arrow2: hp.arrow,
    hp0: hp.after,
  };
};

/**
 * The frame's close button is named btn, so the button that asks for the awakening is btn1. The
 * price cell is 72 wide and starts at 284, and btn1 is 180 wide and starts at 230, so both are
 * centred on x 320. The two quality signs stand equally far from that middle.
 */
export const RoleAwakePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 106, width: 540, height: 814 }, { shade: 'bg1', close: 'btn', lang: 1001115 }),
  halo: image('203_json.halo', { x: 190, y: 160, width: 260, height: 260, alpha: 0.8, ...still }),
  pic: figure('', { x: 320, y: 279, scale: 1.2 }),
  quality: image('ui_json.ui_q2', { x: 122, y: 238, width: 60, height: 60, ...still }),
  quality0: image('ui_json.ui_q3', { x: 458, y: 238, width: 60, height: 60, ...still }),
  note: plainButton({ lang: 1001119, x: 80, y: 168, width: 88, height: 44, labelStyle: { size: 20 } }),
  lb: text({ x: 160, y: 356, width: 320, height: 36, size: 28, bold: true, ...centred }),
  ground: hollow({ x: 84, y: 410, width: 472, height: 148, alpha: 0.14 }),
  ...rows(418),
  lb2: text({
    lang: 1001117,
    x: 84,
    y: 580,
    width: 472,
    size: 22,
    bold: true,
    color: tint.inkSoft,
    align: 'center',
  }),
  line: image('ui_json.line', { x: 100, y: 612, width: 440, height: 6, ...still }),
  lb1: text({ x: 84, y: 632, width: 472, size: 24, bold: true, align: 'center' }),
  cost: part(CostRender, { x: 284, y: 682 }),
  btn1: mainButton({ lang: 1001116, x: 230, y: 812, width: 180 }),
});

/** The sign of an attribute that a star adds to. */
const starSign = (x: number, y: number) => image('', { x, y: y + 3, width: 30, height: 30, ...still });
/**
 * Takes the same x and y as starSign. The sign is 30 wide, so the text at x + 40 leaves a gap of
 * 10, and the sign's extra 3 in y centres it in the height of 36.
 */
const starGain = (x: number, y: number, color = tint.ink) =>
  text({ x: x + 40, y, width: 150, height: 36, size: 22, bold: true, valign: 'middle', color });

/**
 * The left column shows the hero as it is, and group holds the same parts for the next star, 276
 * farther right for most of them, such as 90 and 366. The group lets touches through instead of
 * being still, because its skill picture and skill name must take touches themselves. The part max
 * covers the same area as the right column, so the two would overlap if they were shown together.
 */
export const RoleStarPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 82, width: 560, height: 908 }, { shade: 'bg1', close: 'btn', lang: 1001121 }),
  halo: image('203_json.halo', { x: 190, y: 126, width: 260, height: 260, alpha: 0.8, ...still }),
  pic: figure('', { x: 320, y: 250, scale: 1.2 }),
  note: plainButton({ lang: 1001119, x: 70, y: 140, width: 88, height: 44, labelStyle: { size: 20 } }),
  nameLb: text({ x: 160, y: 324, width: 320, height: 36, size: 28, bold: true, ...centred }),
  ground0: hollow({ x: 66, y: 372, width: 508, height: 400, alpha: 0.14 }),

  stars: part(StarSlots, { x: 82, y: 388, size: 32 }),
  skillPic: image('', { x: 144, y: 438, width: 72, height: 72, touchEnabled: true }),
  skillLb: text({
    x: 72,
    y: 516,
    width: 216,
    height: 30,
    size: 19,
    bold: true,
    touchEnabled: true,
    ...centred,
  }),
  lb0: text({ lang: 1001112, x: 72, y: 560, width: 216, size: 20, color: tint.inkSoft, align: 'center' }),
  attSign: starSign(90, 596),
  att: starGain(90, 596),
  defSign: starSign(90, 642),
  def: starGain(90, 642),
  hpSign: starSign(90, 688),
  hp: starGain(90, 688),

  group: group(
    { touchThrough: true },
    {
      arrow0: arrow(302, 456, 40),
      arrow1: arrow(302, 640, 40),
      stars0: part(StarSlots, { x: 354, y: 388, size: 32 }),
      skillPic0: image('', { x: 420, y: 438, width: 72, height: 72, touchEnabled: true }),
      skillLb0: text({
        x: 348,
        y: 516,
        width: 216,
        height: 30,
        size: 19,
        bold: true,
        touchEnabled: true,
        ...centred,
      }),
      lb3: text({
        lang: 1001112,
        x: 348,
        y: 560,
        width: 216,
        size: 20,
        color: tint.inkSoft,
        align: 'center',
      }),
      attSign0: starSign(366, 596),
      att0: starGain(366, 596, tint.good),
      defSign0: starSign(366, 642),
      def0: starGain(366, 642, tint.good),
      hpSign0: starSign(366, 688),
      hp0: starGain(366, 688, tint.good),
    },
  ),
  max: group(
    { x: 336, y: 430, width: 240, height: 300, ...still },
    {
      shine: image('ui_json.halo', { x: -20, y: -40, width: 280, height: 280 }),
      best: image('ui_json.star', { x: 50, y: 30, width: 140, height: 140 }),
      silk: image('ui_json.ribbon', { x: 10, y: 176, width: 220, height: 58 }),
      word: heading({ lang: 1001128, x: 10, y: 184, width: 220 }),
    },
  ),
  chipCell: part(CostRender, { x: 150, y: 822 }),
  btn1: mainButton({ lang: 1001105, x: 300, y: 840, width: 200 }, { note: redDot(180, -6) }),
});
