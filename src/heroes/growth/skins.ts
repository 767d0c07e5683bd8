/*
 * Lays out the main growth page of a hero: the figure with its heading, stars and skills on top,
 * and the attributes, level bar and controls in a box below. Some parts share one place, so the
 * page has to choose which of them to show. The signs pfBtn and btn2 both stand at 554, 632, the
 * buttons btn3 and btn1 both at 474, 922, and the texts max and max0 lie where the list of group
 * begins. That group lets touches through, because it is as large as the screen and would
 * otherwise block what lies under it.
 */
import { bitmapLabel, button, group, image, list, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { attributeSign } from '../../ui/cells/AttributeTile';
import {
  beyond,
  centred,
  mainButton,
  outlined,
  panelBox,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { HeroHeading } from '../cards/HeroHeading';
import { SkillCell } from './SkillCell';
import { StarSlots } from './StarSlots';

/** The x of attack, defence and health, which stand side by side. */
const stat = (i: number) => 28 + 156 * i;
/**
 * With stat the blocks start at 28, 184 and 340. The sign takes 34 to 62 of its block, and its
 * middle, 760 + 14 = 774, is also the middle of the name beside it, 762 + 12.
 */
const statSign = (i: number, code: string) =>
  image(attributeSign(code), { x: stat(i) + 34, y: 760, width: 28, height: 28, ...still });
/**
 * Starts 4 pixels after the sign and ends at 146 of the 156 from one block to the next, so a
 * longer name has little room before it reaches the neighbour.
 */
const statName = (i: number) =>
  text({ x: stat(i) + 66, y: 762, width: 80, height: 24, size: 18, color: tint.inkSoft, valign: 'middle' });
/**
 * Centred over a width of 150, which leaves 6 pixels before the next block. The third block ends
 * at 340 + 150 = 490, clear of the chip button, which starts at x 520 and reaches down over the
 * same rows. A fourth block would start at 496 and run into that button.
 */
const statValue = (i: number) =>
  text({ x: stat(i), y: 788, width: 150, height: 32, size: 26, bold: true, ...centred });

/** The hero stands on top, and below it everything that raises it, between y 80 and 1030. */
export const RoleUpPanelSkin = skin(640, 1136, {
  beyond: beyond(''),
  bg1: image('', { width: 640, height: 1136, ...still }),
  halo: image('203_json.halo', { x: 60, y: 190, width: 520, height: 520, alpha: 0.35, ...still }),
  // At this place and scale, even a long weapon ends before the buttons on the right.
  rolePic: figure('', { x: 300, y: 472, scale: 0.92 }),
  heading: part(HeroHeading, { x: 12, y: 92 }),
  glow: figure('', { x: 102, y: 130, scale: 0.7 }),
  stars: part(StarSlots, { x: 22, y: 168, size: 34 }),

  skill1: part(SkillCell, { x: 18, y: 478 }),
  skill2: part(SkillCell, { x: 18, y: 562 }),
  skill3: part(SkillCell, { x: 18, y: 646 }),

  tujianBtn: sign('203_json.doBook', { lang: 1004481, x: 554, y: 96 }),
  note: sign('203_json.doTell', { lang: 1001109, x: 554, y: 186 }),
  changeBtn: sign('203_json.doBonds', { lang: 1001107, x: 554, y: 464 }, { note: redDot(52, -2) }),
  pfBtn: sign('203_json.doSkins', { lang: 1001108, x: 554, y: 632 }),
  btn2: sign('203_json.doAwaken', { lang: 1001116, x: 554, y: 632 }, { note: redDot(52, -2) }),
  tj1: image('203_json.preview', { x: 470, y: 96, width: 72, height: 72, ...still }),

  ground: panelBox(6, 738, 628, 292),
  powerBg: image('ui_json.plate', { x: 170, y: 690, width: 300, height: 56, ...still }),
  power: image('ui_json.power', { x: 204, y: 700, width: 74, height: 34, ...still }),
  zdl: bitmapLabel({ x: 286, y: 699, width: 180, height: 36, font: 'font1_fnt', valign: 'middle', ...still }),

  attSign: statSign(0, 'att'),
  attName: statName(0),
  att: statValue(0),
  defSign: statSign(1, 'def'),
  defName: statName(1),
  def: statValue(1),
  hpSign: statSign(2, 'hp'),
  hpName: statName(2),
  hp: statValue(2),
  line: image('ui_json.line', { x: 36, y: 826, width: 456, height: 6, ...still }),

  shadow: image('203_json.halo', { x: 57, y: 866, width: 140, height: 140, alpha: 0.5, ...still }),
  pic: figure('', { x: 127, y: 939 }),
  lv: text({ x: 206, y: 836, width: 290, height: 28, size: 22, bold: true, ...centred }),
  barBg: image('ui_json.barBg', { x: 202, y: 864, width: 298, height: 24, ...still }),
  hp0: image('ui_json.barJade', { x: 206, y: 868, width: 290, height: 16, slice: [4, 4, 4, 4], ...still }),
  hp1: image('ui_json.barGold', { x: 203, y: 865, width: 296, height: 22, slice: [4, 4, 4, 4], ...still }),
  lb: outlined({ x: 206, y: 864, width: 290, height: 24, size: 17, ...centred, ...still }),
  max: text({
    lang: 1001131,
    x: 206,
    y: 926,
    width: 340,
    height: 50,
    size: 30,
    bold: true,
    color: tint.bad,
    ...centred,
  }),
  max0: text({ x: 206, y: 920, width: 380, height: 70, size: 22, valign: 'middle', align: 'center' }),

  group: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      lb0: text({
        lang: 1001184,
        x: 206,
        y: 892,
        width: 290,
        height: 24,
        size: 17,
        color: tint.inkSoft,
        ...centred,
      }),
      xuanzh: image('ui_json.select', { width: 80, height: 80, ...still }),
      list: list({ x: 206, y: 918, scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 2 } }),
      costs: list({ y: 906, layout: { type: 'horizontal', gap: 18 } }),
      btn3: mainButton({ x: 474, y: 922, width: 136 }, { note: redDot(116, -6) }),
      btn1: mainButton({ lang: 1001185, x: 474, y: 922, width: 136 }, { note: redDot(116, -6) }),
      chip: button(
        'ui_json.slot',
        { x: 520, y: 760, width: 80, height: 80 },
        {
          itemBg: image('ui_json.ui_51', { width: 80, height: 80 }),
          itemPic: image('', { width: 80, height: 80 }),
          chipSign: image('ui_json.chip', { x: 2, y: 2, width: 26, height: 26 }),
          count3: outlined({
            lang: 1001105,
            y: 81,
            width: 80,
            height: 26,
            size: 20,
            color: tint.gold,
            ...centred,
          }),
          count: outlined({ x: -15, y: 60, width: 110, height: 24, size: 17, ...centred }),
          note0: figure('', { x: 72, y: 14, scale: 0.5 }),
        },
      ),
    },
  ),
  eft: figure('', { x: 320 }),
});
