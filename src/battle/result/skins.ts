/*
 * Lays out the screens that end a battle, the hero cells on them and the loading gate, as plain
 * data without behaviour. Small builders place the parts that recur, such as bar frames, the two
 * facing players and the rows of a team, so that pages with the same pieces stay aligned. The keys
 * become the fields of the class that uses a skin, so renaming one means changing that class too.
 * Figures and images with an empty name get their content from code. `BAR` is shared with the code
 * that scales the fills, and a full bar must have exactly that width.
 */
import { group, image, label, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  hollow,
  mainButton,
  outlined,
  plainButton,
  redDot,
  shade,
  tickBoxOnDark,
  tint,
  wayButton,
} from '../../ui/kit';

/** Widths of full bars: the player's experience, a hero's experience, and points in the peak contest. */
export const BAR = { lord: 410, hero: 68, points: 300 };

/**
 * The frame behind a bar, given the position and size of the fill. It sticks out by 3 px on each
 * side: a hero's fill of 68 by 8 at (26, 208) gets a frame of 74 by 14 at (23, 205). Pass the same
 * numbers here as to the fill, or the two drift apart.
 */
const bar = (x: number, y: number, width: number, height: number) =>
  image('ui_json.barBg', { x: x - 3, y: y - 3, width: width + 6, height: height + 6 });

/** A button to a window where the player gets stronger, with a picture above the text. */
const advice = (x: number, lang: number, picture: string) =>
  wayButton(
    { x, width: 148, height: 60, lang },
    {
      sign: image(picture, { x: 29, y: -92, width: 90, height: 90 }),
      note: redDot(132, -8),
    },
  );

/**
 * Shared by `exitBtn`, `nextBtn` and `nextBtn0`. Inside `btnGroup`, which starts at 180, the exit
 * button at 70 has its middle at 180 + 70 + 70 = 320, the centre of the 640 px screen.
 */
const BUTTON = { width: 140, height: 62 };

/**
 * Several parts occupy the same place and rely on code to show the right one. `nextBtn` and
 * `nextBtn0` both stand at x 172, and the countdown texts `cdLb` and `cdLb0` are both centred on
 * 140 within `btnGroup`. `rewardGroup` begins at y 701, level with the line `note1bg`.
 * `groupType1` wraps the whole experience area, so a battle with its own result page can hide it
 * in one step. `expBar` is drawn at full width, and `switchGroup` stays invisible until code turns
 * it on.
 */
export const WarResultSkin = skin(640, 1136, {
  bg: shade(0.74),
  mc: figure('', { x: 320, y: 568 }),
  titleBg: image('ui_json.plate', { x: 100, y: 340, width: 440, height: 46, touchEnabled: false }),
  title: outlined({ x: 70, y: 349, width: 500, height: 30, size: 25, color: tint.gold, ...centred }),
  groupType1: group(
    { touchThrough: true },
    {
      expGroup: group(
        { touchThrough: true },
        {
          expBg: hollow({ x: 46, y: 396, width: 548, height: 288 }),
          bar2: scroller({ x: 50, y: 430, width: 540, height: 250, canV: false }, { expList: list({}) }),
          lelevGroup: group(
            { touchEnabled: false, touchChildren: false },
            {
              expLb: outlined({ x: 66, y: 416, width: 90, height: 28, size: 22, valign: 'middle' }),
              expBarBg: bar(164, 422, BAR.lord, 14),
              expBar: image('ui_json.barJade', { x: 164, y: 422, width: BAR.lord, height: 14 }),
              expLb0: outlined({
                x: 164,
                y: 440,
                width: 150,
                height: 26,
                size: 19,
                color: tint.gain,
                valign: 'middle',
              }),
              expLb1: outlined({
                x: 314,
                y: 440,
                width: 260,
                height: 26,
                size: 17,
                color: 0xe8d5ae,
                align: 'right',
                valign: 'middle',
              }),
            },
          ),
        },
      ),
    },
  ),
  note1bg: image('ui_json.line', { x: 120, y: 701, width: 400, height: 6, touchEnabled: false }),
  note1: outlined({ x: 120, y: 711, width: 400, height: 28, size: 21, color: tint.gold, ...centred }),
  rewardGroup: group(
    { y: 701, touchThrough: true },
    {
      bar: scroller(
        { x: 84, y: 46, width: 472, height: 184, canH: false },
        { list: list({ layout: { type: 'tile', gapX: 2, gapY: -23, columns: 5 } }) },
      ),
    },
  ),
  group: group(
    { x: 78, y: 860, touchThrough: true },
    {
      btn1: advice(0, 1001101, '102_json.adviceHero'),
      btn2: advice(168, 1001700, '102_json.adviceArmour'),
      btn3: advice(336, 1002900, '102_json.adviceTavern'),
    },
  ),
  btnGroup: group(
    { x: 180, y: 1000, touchThrough: true },
    {
      switchGroup: group(
        { x: 30, y: -48, width: 220, height: 42, visible: false },
        {
          img2: image('ui_json.label', { width: 220, height: 42 }),
          btn: tickBoxOnDark({ lang: 1001027, x: 30, y: 3 }),
        },
      ),
      exitBtn: plainButton({ x: 70, ...BUTTON }),
      nextBtn: mainButton({ x: 172, ...BUTTON, lang: 1008730 }),
      nextBtn0: mainButton({ x: 172, ...BUTTON, lang: 1008745 }),
      cdLb: outlined({ x: 110, y: 66, width: 60, height: 28, size: 20, ...centred }),
      cdLb0: outlined({ x: -40, y: 66, width: 360, height: 28, size: 20, ...centred }),
      hand: figure('', { x: 252, y: 20 }),
    },
  ),
});

/** A hero who has fought, with the experience from the battle. */
export const WarRewardUnitSkin = skin(120, 244, {
  body: figure('', { x: 60, y: 158, scale: 0.85 }),
  barBg: bar(26, 208, BAR.hero, 8),
  bar: image('ui_json.barGold', { x: 26, y: 208, width: BAR.hero, height: 8 }),
  lb: outlined({ y: 218, width: 120, height: 24, size: 17, color: tint.gain, ...centred }),
  mc: figure('', { x: 60, y: 150 }),
});

/** The two players, facing each other. */
const players = (y: number) => ({
  glow: image('102_json.halo', { x: 200, y: y - 50, width: 240, height: 240, alpha: 0.5 }),
  pic0: part(RoleHead1, { x: 75, y }),
  pic1: part(RoleHead1, { x: 440, y }),
  vs: figure('vsmc', { x: 320, y: y + 62 }),
  nameLb: outlined({ x: 30, y: y + 128, width: 210, height: 28, size: 21, ...centred }),
  nameLb0: outlined({ x: 395, y: y + 128, width: 210, height: 28, size: 21, ...centred }),
});

/**
 * Captions over the two players, with fixed texts from `lang`. Their middles are at 60 + 75 = 135
 * and 425 + 75 = 500, the same as those of the names in `players`, so move both together. The
 * pages put them at 440, where they end at 468, 8 px above the heads at 476.
 */
const sides = (y: number) => ({
  nameLb1: outlined({
    x: 60,
    y,
    width: 150,
    height: 28,
    size: 20,
    color: 0x8dd0ff,
    ...centred,
    lang: 1007964,
  }),
  nameLb2: outlined({
    x: 425,
    y,
    width: 150,
    height: 28,
    size: 20,
    color: tint.lack,
    ...centred,
    lang: 1007963,
  }),
});

/**
 * The two duel pages both name this button `nextBtn1`. It stands lower on the points page, whose
 * panel reaches down to 396 + 470 = 866, while the panel of the rank page ends at 684.
 */
const leave = (y: number) => mainButton({ x: 240, y, lang: 1007965 });

/** The change of rank after an arena duel. */
export const RankPageSkin = skin(640, 1136, {
  ground: hollow({ x: 46, y: 396, width: 548, height: 288 }),
  ...sides(440),
  ...players(476),
  fristLb: outlined({ x: 60, y: 644, width: 520, height: 32, size: 21, ...centred }),
  nextBtn1: leave(1000),
});

/** The change of points after a duel in the peak contest. */
export const PointsPageSkin = skin(640, 1136, {
  ground: hollow({ x: 46, y: 396, width: 548, height: 470 }),
  ...sides(440),
  ...players(476),
  fristLb: outlined({ x: 60, y: 654, width: 520, height: 32, size: 22, ...centred }),
  fristGroup0: group(
    { y: 700 },
    {
      img4: image('', { x: 72, y: 6, width: 100, height: 100 }),
      note4: outlined({ x: 190, y: 4, width: 300, height: 28, size: 22, color: tint.gold, valign: 'middle' }),
      hpBg: bar(190, 44, BAR.points, 18),
      hp0: image('ui_json.barGold', { x: 190, y: 44, width: BAR.points, height: 18 }),
      eft: figure('', { x: 344, y: 53 }),
      lb0: outlined({ x: 190, y: 70, width: BAR.points, height: 26, size: 19, ...centred }),
      img5: image('265_json.streak', { x: 190, y: 109, width: 32, height: 32 }),
      note5: outlined({
        x: 230,
        y: 112,
        width: 240,
        height: 28,
        size: 20,
        color: 0xffb14d,
        valign: 'middle',
      }),
    },
  ),
  nextBtn1: leave(1030),
});

/**
 * A row of small heroes for one team. Without `x` it starts at the left edge; the opposing teams
 * pass 366. Touches don't reach the single heroes.
 */
const heroRow = (y: number, x = 0) =>
  list({ x, y, height: 46, layout: { type: 'horizontal', gap: 6 }, touchChildren: false });
/** The seal on the side of the team that won a fight. */
const won = (y: number) => image('ui_json.seal', { x: 255, y, width: 30, height: 30 });
/**
 * Text on a seal. Its middle is at 237 + 33 = 270, the same as that of the seal, 255 + 15, and
 * both are 30 px high. Whoever moves a seal has to move its label along with it.
 */
const round = (y: number, text: string) =>
  label({
    x: 237,
    y,
    width: 66,
    height: 30,
    size: 17,
    bold: true,
    color: 0xffffff,
    stroke: 3,
    strokeColor: 0x5a1008,
    ...centred,
    text,
  });
/**
 * Top edges of the three rows of heroes, 74 px apart. Teams 0 to 2 stand on the left and 3 to 5 on
 * the right at the same heights, so team 0 faces team 3. Seals and their labels sit 28 px higher,
 * the first at 562, and move along when a number here changes.
 */
const ROUNDS = [590, 664, 738] as const;

/** The result of three teams against three. */
export const TeamsPageSkin = skin(640, 1136, {
  ground: hollow({ x: 12, y: 396, width: 616, height: 418 }),
  head0: part(RoleHead1, { x: 75, y: 404 }),
  head1: part(RoleHead1, { x: 445, y: 404 }),
  name0: outlined({ x: 30, y: 526, width: 210, height: 28, size: 20, ...centred }),
  name1: outlined({ x: 400, y: 526, width: 210, height: 28, size: 20, ...centred }),
  bf: outlined({ x: 220, y: 430, width: 200, height: 60, size: 46, color: tint.gold, ...centred }),
  jfLb: outlined({ x: 200, y: 496, width: 240, height: 28, size: 19, ...centred }),
  team0: heroRow(ROUNDS[0]),
  team1: heroRow(ROUNDS[1]),
  team2: heroRow(ROUNDS[2]),
  team3: heroRow(ROUNDS[0], 366),
  team4: heroRow(ROUNDS[1], 366),
  team5: heroRow(ROUNDS[2], 366),
  teamWin0: won(ROUNDS[0] - 28),
  teamWin1: won(ROUNDS[1] - 28),
  teamWin2: won(ROUNDS[2] - 28),
  teamLb0: round(ROUNDS[0] - 28, '胜'),
  teamLb1: round(ROUNDS[1] - 28, '胜'),
  teamLb2: round(ROUNDS[2] - 28, '胜'),
});

/**
 * Frame and portrait both fill the whole square of 45 px. The portrait has no picture until code
 * sets one for the hero.
 */
export const SmallHeroSkin = skin(45, 45, {
  frame: image('ui_json.ui_51', { width: 45, height: 45 }),
  pic: image('', { width: 45, height: 45 }),
});

/**
 * The positions here are those of the shut gate, with the left panel at 0 and the right one at
 * 320. The test of the gate expects exactly these while loading goes on, so a change here must be
 * made there as well.
 */
export const LoadWarPopSkin = skin(640, 1136, {
  bg0: image('101_json.panel', { width: 540, height: 1136 }),
  bg1: image('101_json.panel', { x: 320, width: 320, height: 1136 }),
});
