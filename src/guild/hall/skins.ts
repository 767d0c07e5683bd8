/*
 * Lays out the guild's home and the notice panel on a screen of 640 by 1136. Small helpers build
 * the shapes that repeat: buildings, signs, lines of text and counters. The keys are the names
 * under which `CountryPanel` and `CountryGgaoPanel` reach their parts, so renaming one here means
 * renaming it there. Texts and visibility that depend on the guild are set by those classes.
 */
import { button, group, image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  beyond,
  centred,
  entry,
  hollow,
  mainButton,
  outlined,
  popupFrame,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { CountryList } from '../joining/CountryList';

/**
 * The name is looked up in the hall's own picture sheet, and the size is also the area to tap.
 */
const building = (name: string, x: number, y: number, width: number, height: number) =>
  image(`6_json.${name}`, { x, y, width, height });

/** A building's sign, with its name, a padlock while the building is closed, and a red dot. */
const nameOf = (name: string, x: number, y: number) =>
  button(
    `6_json.sign_${name}`,
    { x, y, width: 122, height: 38 },
    { bg1: image('ui_json.lock', { x: -10, y: 6, width: 24, height: 28 }), note: redDot(108, -10) },
  );

/**
 * The lines under the guild's name differ in their height on the screen alone.
 */
const line = (y: number) => outlined({ x: 26, y, width: 250, height: 26, size: 18, valign: 'middle' });

/**
 * Places a plate, an icon and an amount from one x. For 308 the icon runs from 294 to 340 and the
 * amount from 338 to 422, which leaves room for the plus button at 424.
 */
const counter = (x: number) => ({
  plate: image('ui_json.label', { x, y: 14, width: 146, height: 36, ...still }),
  icon: { x: x - 14, y: 9, width: 46, height: 46 },
  amount: outlined({ x: x + 30, y: 14, width: 84, height: 36, size: 18, ...centred }),
});
/**
 * The two are 176 apart. The second plate ends at 484 + 146 = 630, just inside the screen.
 */
const [energy, contribution] = [counter(308), counter(484)];

/**
 * Most figures are decoration, but `mc` has touch switched on because the daily sign-in hangs on
 * it. `groupAll` starts hidden, so the guilds to join do not flash up before the client knows
 * whether the player has a guild. The buttons outside `group` serve both views.
 */
export const CountryPanelSkin = skin(640, 1136, {
  beyond: beyond('6_bg_jpg', 3),
  bg: image('6_bg_jpg', { width: 640, height: 1136, ...still }),
  group: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      countryGZhBtn1: building('affairs', 145, 150, 350, 290),
      bamboo: figure('zhuzi1', { x: 618, y: 600 }),
      countryTestBtn1: building('trial', 4, 440, 216, 200),
      shopBtn1: building('shop', 428, 432, 210, 206),
      wishes: figure('gonggaoshu', { x: 226, y: 716, scale: 0.78 }),
      gonggBtn: building('notice', 256, 560, 128, 116),
      mc5: figure('gonggaotishi', { x: 384, y: 566 }),
      river: figure('heliu', { x: 320, y: 770 }),
      koi: figure('liyuqi', { x: 124, y: 776 }),
      workBtn1: building('work', 0, 806, 250, 176),
      worker: figure('shanshen', { x: 196, y: 1016 }),
      countryPVPBtn1: building('war', 404, 786, 236, 168),
      guard0: figure('zhangfei', { x: 462, y: 944, scale: 0.62 }),
      guard1: figure('guanyu', { x: 522, y: 962, scale: 0.62 }),
      guard2: figure('zhaoyun', { x: 584, y: 946, scale: 0.62, mirrored: true }),
      grass: figure('caocong1', { x: 420, y: 1060 }),
      countryGZhBtn: nameOf('affairs', 259, 402),
      countryTestBtn: nameOf('trial', 51, 610),
      shopBtn: nameOf('shop', 472, 606),
      workBtn: nameOf('work', 42, 954),
      countryPVPBtn: nameOf('war', 461, 968),
      mc: figure('chuanjiangli', { x: 320, y: 906, touchEnabled: true }),
      note: redDot(346, 856),
      leaves: figure('shuye', { x: 320, y: 420 }),
      plate: image('ui_json.label', { x: 10, y: 12, width: 272, height: 92, ...still }),
      lb: outlined({ x: 26, y: 18, width: 246, height: 30, size: 22, valign: 'middle', color: tint.gold }),
      lb0: line(48),
      lb1: line(74),
      plate0: energy.plate,
      img0: image('work_png', energy.icon),
      work: energy.amount,
      addBtn: button('btn_json.plus', { x: 424, y: 13, width: 38, height: 38 }),
      plate1: contribution.plate,
      img: image('devote_png', contribution.icon),
      devote: contribution.amount,
      gmPic: sign('6_json.applications', { x: 466, y: 64, lang: 1008420 }, { note: redDot(56, -4) }),
    },
  ),
  groupAll: part(CountryList, { width: 640, height: 1136, visible: false }),
  ruleBtn: sign('btn_json.help', { x: 554, y: 64, lang: 1002202 }),
  mainBtn: button('btn_json.home', { x: 14, y: 1044, width: 74, height: 74 }),
  backBtn: button('btn_json.back', { x: 552, y: 1044, width: 74, height: 74 }),
});

/**
 * The frame's title is named `tetle`, the name the panel writes to. The field lies inside the
 * hollow with 20 to spare at the sides and 16 above and below. The button has no label here,
 * because its text depends on whether the player leads.
 */
export const CountryGgaoPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 40, y: 300, width: 560, height: 500 },
    { title: 'tetle', close: 'cancelBtn', shade: 'bg1' },
  ),
  lb: text({ lang: 1008449, x: 80, y: 356, width: 480, size: 20, align: 'center', color: tint.inkSoft }),
  ground: hollow({ x: 76, y: 396, width: 488, height: 290 }),
  txt: entry({
    x: 96,
    y: 412,
    width: 448,
    height: 258,
    multiline: true,
    valign: 'top',
    size: 24,
    lineSpacing: 10,
  }),
  btn: mainButton({ x: 230, y: 708, width: 180 }),
});
