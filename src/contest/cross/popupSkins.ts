/*
 * Lays out the popups of the contest: the choice of a zone, the three teams, a match with its two
 * players, and the size of a bet. Classes reach the parts by name through Parts, so a part renamed
 * here has to be renamed there too. Small builders give the three teams, and likewise the two
 * players, the same layout.
 */
import { button, group, image, list, part, rect, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  hollow,
  mainButton,
  plainButton,
  popupFrame,
  stepper,
  still,
  text,
  tint,
} from '../../ui/kit';
import { HeadPic } from './HeadPic';

/**
 * Two tiles of 208, the width of CrossZoneRenderSkin, and the gap of 12 make 428, which fits the
 * 432 of the scroller. Wider tiles need a wider scroller, as it does not move sideways.
 */
export const CrossZonePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 80, y: 280, width: 480, height: 560 }, { lang: 1005279 }),
  bar: scroller(
    { x: 104, y: 334, width: 432, height: 400, canH: false },
    { list: list({ layout: { type: 'tile', columns: 2, gapX: 12, gapY: 10 } }) },
  ),
  btn: mainButton({ lang: 1001203, x: 220, y: 756, width: 200 }),
});

export const CrossZoneRenderSkin = skin(208, 72, {
  bg: image('ui_json.slip', { width: 208, height: 72 }),
  lb: text({ width: 208, height: 72, size: 24, bold: true, ...centred }),
  pic: image('ui_json.check', { x: 162, y: 18, width: 36, height: 36, ...still }),
});

const team = (y: number) =>
  text({ x: 44, y, width: 300, height: 30, size: 22, bold: true, valign: 'middle' });
const heroes = (y: number) =>
  list({ x: 44, y, scaleX: 0.78, scaleY: 0.78, layout: { type: 'horizontal', gap: 2 } });

/**
 * CrossTeamPanel fills list0 to list2 in the order of the armies. Each team stands 204 below the
 * one before, with its list 34 below its label.
 */
export const CrossTeamPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 220, width: 600, height: 690 }, { lang: 1005282 }),
  lb0: team(270),
  list0: heroes(304),
  lb1: team(474),
  list1: heroes(508),
  lb2: team(678),
  list2: heroes(712),
});

/** One of the two players. */
const side = <K extends '0' | '1'>(n: K, x: number) => {
  // x is the left edge of a column 260 wide. The columns at 44 and 336 leave 32 between them and
  // stay inside the rim, which runs from 36 to 604.
  const line = { x, width: 260, height: 28, ...centred } as const;
  // Keys built from n lose their exact names in the type, and the cast gives them back. A part
  // added here needs its name in the cast as well, or the panel does not see it by type.
  return {
    [`role${n}`]: figure('', { x: x + 130, y: 412, scale: 1.1, mirrored: n === '1' }),
    [`head${n}`]: part(HeadPic, { x: x + 6, y: 476, scaleX: 0.66, scaleY: 0.66 }),
    [`name${n}`]: text({ x: x + 90, y: 484, width: 172, height: 30, size: 21, bold: true, valign: 'middle' }),
    [`zdl${n}`]: text({ x: x + 90, y: 516, width: 172, height: 28, color: tint.inkSoft, valign: 'middle' }),
    [`won${n}`]: image('240_json.won', { x: x + 8, y: 262, width: 72, height: 72, ...still }),
    [`hit${n}`]: image('240_json.hit', { x: x + 176, y: 268, width: 82, height: 60, ...still }),
    [`all${n}`]: text({ ...line, y: 566, size: 20 }),
    [`own${n}`]: text({ ...line, y: 596, size: 20, bold: true, color: tint.good }),
    [`btn${n}`]: mainButton({ lang: 1005212, x: x + 50, y: 634, width: 160 }),
  } as Record<`role${K}`, ReturnType<typeof figure>> &
    Record<`head${K}`, ReturnType<typeof part<HeadPic>>> &
    Record<`${'name' | 'zdl' | 'all' | 'own'}${K}`, ReturnType<typeof text>> &
    Record<`${'won' | 'hit'}${K}`, ReturnType<typeof image>> &
    Record<`btn${K}`, ReturnType<typeof mainButton>>;
};

/**
 * The hall is 640 wide, at 0.875 that is 560, just the width of the opening that masks it. With
 * the offset of -44, the opening from y 256 to 468 shows the picture from about 343 to 585. The
 * rim runs 4 outside the opening on each side.
 */
export const CrossGuessPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 170, width: 600, height: 720 }, { lang: 1005220 }),
  rim: hollow({ x: 36, y: 252, width: 568, height: 220 }),
  // The hall of the finals, behind the two players.
  court: group(
    { x: 40, y: -44, scaleX: 0.875, scaleY: 0.875, mask: 'opening', touchEnabled: false },
    { land: image('240bg1_jpg', { width: 640, height: 1136, ...still }) },
  ),
  opening: rect({ x: 40, y: 256, width: 560, height: 212 }),
  ...side('0', 44),
  ...side('1', 336),
  // Drawn over the players, so that long weapons stay behind the text.
  stageLb: text({ x: 60, y: 218, width: 260, height: 30, size: 21, bold: true, valign: 'middle' }),
  time: text({ x: 320, y: 218, width: 260, height: 30, size: 20, align: 'right', valign: 'middle' }),
  vs: image('240_json.fight', { x: 288, y: 330, width: 64, height: 64, ...still }),
  line: image('ui_json.line', { x: 50, y: 706, width: 540, height: 6 }),
  tokens: text({ x: 60, y: 728, width: 240, height: 40, size: 21, bold: true, valign: 'middle' }),
  addBtn: button('btn_json.plus', { x: 246, y: 728, width: 40, height: 40 }),
  watchBtn: plainButton({ lang: '观看战斗', x: 220, y: 796, width: 200 }),
});

/**
 * frame and pic share one square of 90 by 90, with pic drawn on top, and the group places them
 * together.
 */
export const CrossGuessPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 350, width: 500, height: 400 }, { lang: 1005212 }),
  thing: group(
    { x: 104, y: 410, touchEnabled: false },
    {
      frame: image('', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
    },
  ),
  nameLb: text({ x: 212, y: 412, width: 320, height: 32, size: 24, bold: true }),
  intro: text({ x: 212, y: 450, width: 320, height: 60, size: 19, color: tint.inkSoft }),
  counter: stepper(528),
  note: text({
    lang: 1005238,
    x: 90,
    y: 592,
    width: 460,
    height: 40,
    size: 19,
    color: tint.inkSoft,
    ...centred,
  }),
  btn: mainButton({ lang: 1005212, x: 220, y: 652, width: 200 }),
});
