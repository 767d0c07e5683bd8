import { drawSign, tab } from '../draw/buttons';
import { drawMotif, type MotifName, motifFor } from '../draw/motifs';
import { bronzeEdge, brushStroke, halo, seal, star } from '../draw/ornaments';
import { emptySlot, gradeFrame, label, padlock, ribbon, slip, windowPanel } from '../draw/panels';
import {
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  grey,
  hash,
  ink,
  jade,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { personRow } from '../figures/looks';
import { rows } from '../world';
import { badge } from './byUse';
import { type Rule, range } from './rule';
import { titles } from './titles';

const countryTones: Record<string, Tone> = { 1: blue, 2: jade, 3: scarlet, 4: purple };
const countryNames: Record<string, string> = { 1: '魏', 2: '蜀', 3: '吴', 4: '群' };
/** The weapon of each calling. */
const jobs: Record<string, MotifName> = { 1: 'swords', 2: 'spear', 3: 'fan', 4: 'shield', 5: 'gourd' };
const gradeWords = ['凡', '良', '优', '绝', '神', '仙', '圣', '极', '天', '尊'];

/** A small round medal with a motif. */
function medallion(g: Pen, w: number, h: number, tone: Tone, motif?: MotifName, text = '') {
  // Half of the rim lies outside this disc.
  const r = (Math.min(w, h) / 2 - 1.3) / 1.1;
  const shape = disc(w / 2, h / 2, r);
  fill(g, shape, glowing(g, w / 2, h * 0.35, r * 1.4, tone.plain, tone.dark, tone.deep));
  bronzeEdge(g, shape, 0, h, r * 0.2);
  if (motif) drawMotif(g, motif, w / 2, h / 2, r * 1.45, tone);
  if (text) write(g, text, w / 2, h / 2, { size: r * 1.25 });
}

function flag(g: Pen, w: number, h: number, tone: Tone, text: string) {
  const d = `M${w * 0.1} 2 L${w * 0.9} 2 L${w * 0.9} ${h * 0.82} L${w * 0.5} ${h - 3} L${w * 0.1} ${h * 0.82} Z`;
  stroke(g, d, ink.black, 4);
  fill(g, d, shade(g, 0, 0, 0, h, tone.light, tone.plain, tone.dark));
  stroke(g, d, bronze.plain, 1.8);
  write(g, text, w / 2, h * 0.42, { size: Math.min(w, h) * 0.62 });
}

const functionName = (id: string) => rows('function').find((row) => row.id === id)?.name ?? '';

/** The round icon of a function or an event, with its name below. */
function functionIcon(
  g: Pen,
  w: number,
  h: number,
  text: string,
  seed: string,
  chosen: boolean,
  named = true,
) {
  const { name, tone } = motifFor(text || seed, hash(seed));
  badge(g, w, h, name, named ? text.slice(0, 5) : '', chosen ? 'selected' : 'up', tone ?? scarlet);
}

const grades = range(0, 9);
/** Pictures that all screens share: frames, grades, badges, titles and the icons of functions. */
export const uiRules: Rule[] = [
  {
    // The band behind floating messages. It is stretched to their length.
    match: /^ui_json\.ts$/,
    size: [320, 39],
    draw(g, w, h) {
      const dark = (alpha: number) => clear(ink.black, alpha);
      fill(g, box(0, 0, w, h), shade(g, 0, 0, w, 0, dark(0), dark(0.78), dark(0.82), dark(0.78), dark(0)));
    },
    keys: () => ['ui_json.ts'],
  },
  {
    // The arrow from an old value to the new one. It is not a button.
    match: /^ui_json\.becomes$/,
    size: [44, 44],
    fixed: true,
    draw: (g, w, h) => drawSign(g, w / 2, h / 2, Math.min(w, h), 'right', gold.light),
  },
  {
    // The brush stroke behind a gain of power. The seal in front of the number follows.
    match: /^ui_json\.zdlts$/,
    size: [420, 62],
    draw: (g, w, h) => brushStroke(g, 0, 0, w, h, ink.black, 'power', 0.9),
  },
  {
    match: /^btn_json\.btn_42$/,
    size: [38, 38],
    draw: (g, w, h) => seal(g, w / 2, h / 2, Math.min(w, h), '战力'),
  },
  {
    match: /^ui_json\.ui_(50|104)$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h) => emptySlot(g, w, h),
    keys: () => ['ui_json.ui_50', 'ui_json.ui_104'],
  },
  {
    match: /^ui_json\.ui_58$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h) {
      emptySlot(g, w, h);
      padlock(g, w / 2, h / 2, Math.min(w, h) * 0.46);
    },
    keys: () => ['ui_json.ui_58'],
  },
  {
    match: /^ui_json\.ui_5([1-9])(0?)$|^ui_json\.ui_(5)6(0)$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, grade, awake, six]) =>
      gradeFrame(g, w, h, Number(six ? 6 : grade), Boolean(awake || six)),
    keys: () => grades.flatMap((n) => [`ui_json.ui_5${n}`, `ui_json.ui_5${n}0`]),
  },
  {
    match: /^ui_json\.ui_500$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h) => gradeFrame(g, w, h, 0, true),
  },
  {
    // The flames in the corners of an awakened hero's frame.
    match: /^ui_json\.ui_56([1-9])$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h, [, grade]) {
      const tone = gradeTone(Number(grade));
      for (const [x, s] of [
        [0.13, 0.4],
        [0.87, 0.4],
        [0.32, 0.26],
        [0.68, 0.26],
      ] as const)
        drawMotif(g, 'fire', w * x, h * (1.02 - s / 2), w * s, tone);
    },
    keys: () => range(1, 9).map((n) => `ui_json.ui_56${n}`),
  },
  {
    match: /^ui_json\.ui_6(\d)$/,
    size: [64, 64],
    fixed: true,
    draw: (g, w, h, [, grade]) => gradeFrame(g, w, h, Number(grade)),
    keys: () => grades.map((n) => `ui_json.ui_6${n}`),
  },
  {
    match: /^(?:ui_json\.ui_8|230_json\.230_1_)([123])$/,
    size: [56, 56],
    fixed: true,
    draw(g, w, h, [, rank]) {
      const tone = [
        gold,
        { light: '#ffffff', plain: '#b9c3cc', dark: '#66717c', deep: '#333b44' },
        { light: '#ffd2a0', plain: '#c67a3c', dark: '#7c431a', deep: '#43210a' },
      ][Number(rank) - 1] as Tone;
      medallion(g, w, h, tone, undefined, '一二三'[Number(rank) - 1]);
    },
    keys: () => [1, 2, 3].map((n) => `ui_json.ui_8${n}`),
  },
  {
    match: /^(ui_json\.ui_75|203_json\.203_65)$/,
    size: [36, 36],
    draw: (g, w, h) => star(g, w / 2, h / 2, 0.45 * Math.min(w, h)),
    keys: () => ['ui_json.ui_75', '203_json.203_65'],
  },
  {
    match: /^(ui_json\.ui_76|203_json\.203_66)$/,
    size: [36, 36],
    draw: (g, w, h) => star(g, w / 2, h / 2, 0.45 * Math.min(w, h), false),
    keys: () => ['ui_json.ui_76', '203_json.203_66'],
  },
  {
    match: /^ui_json\.ui_q(\d)$/,
    size: [56, 56],
    draw: (g, w, h, [, grade]) => {
      const tone = gradeTone(Number(grade));
      halo(g, w / 2, h / 2, Math.min(w, h) / 2, tone.light);
      write(g, gradeWords[Number(grade)] ?? '神', w / 2, h / 2, {
        size: Math.min(w, h) * 0.84,
        line: tone.deep,
        fill: shade(g, 0, 0, 0, h, '#ffffff', tone.light, tone.plain),
      });
    },
    keys: () => grades.map((n) => `ui_json.ui_q${n}`),
  },
  {
    match: /^ui_json\.ui_rolebg(\d)$/,
    size: [300, 70],
    draw: (g, w, h, [, grade]) => {
      const tone = gradeTone(Number(grade));
      if (w < h * 1.6) return slip(g, w, h, tone);
      brushStroke(g, 0, 0, w, h, tone.deep, `role${grade}`, 0.92);
      brushStroke(g, w * 0.08, h * 0.18, w * 0.84, h * 0.62, tone.dark, `in${grade}`, 0.8);
    },
    keys: () => grades.map((n) => `ui_json.ui_rolebg${n}`),
  },
  {
    match: /^ui_json\.ui_ty(\d)(\d)$/,
    size: [40, 40],
    fixed: true,
    draw: (g, w, h, [, act, job = '']) =>
      medallion(g, w, h, act === '2' ? purple : scarlet, jobs[job] ?? 'sword'),
    keys: () => [1, 2].flatMap((act) => range(1, 5).map((job) => `ui_json.ui_ty${act}${job}`)),
  },
  {
    match: /^ui_json\.ui_guo(\d)$/,
    size: [60, 60],
    fixed: true,
    draw: (g, w, h, [, id = '']) => medallion(g, w, h, countryTones[id] ?? gold, undefined, countryNames[id]),
    keys: () => range(1, 4).map((n) => `ui_json.ui_guo${n}`),
  },
  {
    // The large character of a hero's country, beside his name.
    match: /^rolewz1_json\.(\w+?)_269$/,
    size: [54, 68],
    fixed: true,
    draw(g, w, h, [, pic = '']) {
      const country = personRow(pic)?.country ?? '';
      flag(g, w, h, countryTones[country] ?? gold, countryNames[country] ?? '将');
    },
    keys: () => [...rows('hero_list'), ...rows('monster_model')].map(({ pic }) => `rolewz1_json.${pic}_269`),
  },
  {
    match: /^266_json\.266_2([3-6])$/,
    size: [40, 50],
    fixed: true,
    draw: (g, w, h, [, id]) =>
      flag(g, w, h, countryTones[Number(id) - 2] ?? gold, countryNames[Number(id) - 2] ?? '将'),
    keys: () => range(23, 26).map((n) => `266_json.266_${n}`),
  },
  {
    match: /^266_json\.266_(4|7|10|13|20|6|9|12|15|22)$/,
    size: [96, 60],
    draw(g, w, h, [, n]) {
      const at = [4, 7, 10, 13, 20].findIndex((first) => Number(n) === first || Number(n) === first + 2);
      const chosen = ![4, 7, 10, 13, 20].includes(Number(n));
      const tone = countryTones[at] ?? gold;
      label(g, w, h, chosen ? [tone.plain, tone.deep] : ['#54382a', '#20140f']);
    },
    keys: () => [4, 7, 10, 13, 20].flatMap((n) => [`266_json.266_${n}`, `266_json.266_${n + 2}`]),
  },
  {
    match: /^3_json\.3_0_([1-4])$/,
    size: [26, 30],
    fixed: true,
    draw: (g, w, h, [, id = '']) => flag(g, w, h, countryTones[id] ?? gold, countryNames[id] ?? ''),
    keys: () => range(1, 4).map((n) => `3_json.3_0_${n}`),
  },
  {
    match: /^3_json\.3_0_([56])$/,
    size: [54, 6],
    fixed: true,
    draw: (g, w, h, [, side]) =>
      fill(
        g,
        box(0, 0, w, h),
        side === '5'
          ? shade(g, 0, 0, 0, h, '#c4ff8a', '#55b82e', '#2d7416')
          : shade(g, 0, 0, 0, h, '#ffa28a', '#e0352a', '#8a1414'),
      ),
    keys: () => ['3_json.3_0_5', '3_json.3_0_6'],
  },
  {
    match: /^ui_json\.ui_box3(s?\d*)$/,
    size: [80, 80],
    fixed: true,
    draw: (g, w, h, [, open]) => drawMotif(g, open ? 'emptyChest' : 'chest', w / 2, h / 2, w * 0.94, scarlet),
    keys: () => ['', 's', 's1'].map((end) => `ui_json.ui_box3${end}`),
  },
  {
    match: /^ui_json\.uibg\d*$/,
    size: [64, 64],
    draw: (g, w, h) => fill(g, box(0, 0, w, h), '#0a0605'),
    keys: () => ['ui_json.uibg', 'ui_json.uibg1'],
  },
  {
    match: /^(?:203_json\.203_1|205_json\.205)_(\d+)$/,
    size: [108, 68],
    draw: (g, w, h, [, n]) => tab(g, w, h, Number(n) % 3 === 2),
    keys: () =>
      ['203_json.203_1_', '205_json.205_'].flatMap((key) => [0, 2, 3, 5, 6, 8, 9, 11].map((n) => key + n)),
  },
  {
    match: /^wz_json\.([\d\p{Script=Han}]+)$/u,
    size: [220, 52],
    fixed: true,
    apart: true,
    // Titles must fit between the two round buttons of the header.
    draw: (g, w, h, [, n = '']) => write(g, titles[n] ?? n, w / 2, h / 2, { size: 42, fit: 144 }),
    keys: () => Object.keys(titles).map((n) => `wz_json.${n.padStart(2, '0')}`),
  },
  {
    match: /^tipBtn_json\.fun_(\d+)(s?)$/,
    pressed: 's',
    size: [92, 92],
    fixed: true,
    apart: true,
    // The icon has no name, because the buttons write it themselves.
    draw: (g, w, h, [, id = '', chosen]) =>
      functionIcon(g, w, h, functionName(id), `fun${id}`, Boolean(chosen), false),
    keys: () => rows('function').map(({ id }) => `tipBtn_json.fun_${id}`),
  },
  {
    match: /^tipBtn_json\.topBtn_((?:[dh]_)?\d+|\p{Script=Han}+)(s?)$/u,
    pressed: 's',
    size: [84, 88],
    fixed: true,
    // The icon has no name, because the cells write it.
    draw: (g, w, h, [, id = '', chosen]) =>
      functionIcon(g, w, h, topNames[id] ?? id, `top${id}`, Boolean(chosen), false),
    keys: () => Object.keys(topNames).map((id) => `tipBtn_json.topBtn_${id}`),
  },
  {
    match: /^load_json\.load([123])$/,
    size: [30, 30],
    fixed: true,
    draw: (g, w, h, [, n]) => {
      const tone = [jade, gold, scarlet][Number(n) - 1] ?? grey;
      fill(
        g,
        disc(w / 2, h / 2, w * 0.36),
        glowing(g, w * 0.42, h * 0.38, w * 0.4, '#ffffff', tone.light, tone.plain),
      );
      stroke(g, disc(w / 2, h / 2, w * 0.36), ink.black, 2);
    },
    keys: () => [1, 2, 3].map((n) => `load_json.load${n}`),
  },
  {
    match: /^load_json\.age$/,
    size: [72, 92],
    draw: (g, w, h) => {
      label(g, w, h, [blue.plain, blue.deep]);
      write(g, '12+', w / 2, h * 0.38, { size: w * 0.5, fill: '#fff' });
      write(g, '适龄提示', w / 2, h * 0.76, { size: w * 0.22, fill: '#fff' });
    },
  },
  {
    match: /^server_json\.s([1-8])$/,
    size: [180, 120],
    draw: (g, w, h, [, n]) => {
      drawMotif(
        g,
        (['castle', 'tower', 'mountain', 'ship', 'flag', 'dragon', 'horse', 'lotus'] as const)[
          Number(n) - 1
        ] ?? 'castle',
        w / 2,
        h / 2,
        Math.min(w, h),
        gradeTone(Number(n) % 5),
      );
    },
    keys: () => range(1, 8).map((n) => `server_json.s${n}`),
  },
  {
    match: /^activity_json\.act_zh?k(\d+)$/,
    size: [58, 58],
    fixed: true,
    draw: (g, w, h, [, n]) => {
      seal(
        g,
        w / 2,
        h / 2,
        w - 6,
        Number(n) > 0 && Number(n) < 10 ? `${'零一二三四五六七八九'[Number(n)]}折` : '特惠',
      );
    },
    keys: () => range(1, 9).flatMap((n) => [`activity_json.act_zk${n}`, `activity_json.act_zhk${n}`]),
  },
  {
    match: /^note_json\.note(14|16|48)$/,
    size: [40, 40],
    fixed: true,
    draw: (g, w, h, [, n]) => medallion(g, w, h, grey, n === '14' ? 'swords' : n === '16' ? 'medal' : 'star'),
    keys: () => [14, 16, 48].map((n) => `note_json.note${n}`),
  },
  {
    match: /^note_json\.note17$/,
    size: [640, 102],
    draw: (g, w, h) => windowPanel(g, w, h + 20),
    keys: () => ['note_json.note17'],
  },
  {
    match: /^203_json\.203_skill([123])$/,
    size: [44, 26],
    fixed: true,
    draw: (g, w, h, [, n]) => {
      ribbon(g, w, h, [[scarlet, purple, gold][Number(n) - 1]?.plain ?? '#888888', ink.dark]);
      write(g, ['将', '兵', '绊'][Number(n) - 1] ?? '', w / 2, h / 2, { size: h * 0.7 });
    },
    keys: () => [1, 2, 3].map((n) => `203_json.203_skill${n}`),
  },
  {
    match: /^203_json\.203_r2$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h) => gradeFrame(g, w, h, 2),
    keys: () => ['203_json.203_r2'],
  },
  {
    match: /^203_json\.203_([6-9])$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, n]) => {
      emptySlot(g, w, h);
      g.globalAlpha = 0.35;
      drawMotif(
        g,
        (['sword', 'helmet', 'armour', 'boots'] as const)[Number(n) - 6] ?? 'sword',
        w / 2,
        h / 2,
        w * 0.66,
        grey,
      );
    },
    keys: () => range(6, 9).map((n) => `203_json.203_${n}`),
  },
  {
    match: /^216_json\.216_1([56])$/,
    size: [56, 26],
    fixed: true,
    draw: (g, w, h, [, n]) => {
      label(g, w, h, n === '6' ? [blue.plain, blue.deep] : [gold.dark, gold.deep]);
      write(g, n === '6' ? '限时' : '永久', w / 2, h / 2, { size: h * 0.72, fill: '#fff' });
    },
    keys: () => ['216_json.216_15', '216_json.216_16'],
  },
  {
    match: /^218_json\.218_card(\d)$/,
    size: [220, 310],
    fixed: true,
    draw: (g, w, h, [, grade]) => {
      const tone = gradeTone(Number(grade));
      for (let i = 0; i < 7; i++)
        stroke(g, box(12 - i, 12 - i, w - 24 + i * 2, h - 24 + i * 2, 14), clear(tone.light, 0.28), 4);
    },
    keys: () => grades.map((n) => `218_json.218_card${n}`),
  },
  {
    match: /^213_json\.213_(\d+)$/,
    size: [76, 34],
    fixed: true,
    draw: (g, w, h, [, level]) => {
      ribbon(g, w, h, [gold.dark, gold.deep]);
      write(g, `VIP${Math.min(15, Number(level))}`, w / 2, h / 2, { size: h * 0.62, fit: w - 26 });
    },
    keys: () => range(0, 29).map((n) => `213_json.213_${n}`),
  },
];

/** The names of events on their icons: in the city, for passing events (`d_`, `h_`) and on the main screen. */
const topNames: Record<string, string> = {
  ...{
    0: '在线奖励',
    1: '排行榜',
    2: '世界首领',
    3: '跨服争霸',
    4: '巅峰对决',
    5: '一统天下',
    6: '分享',
    8: '分享有礼',
    9: '微端有礼',
    10: '神秘商店',
  },
  ...{
    d_3: '冲榜',
    d_7: '极品装备',
    d_8: '世界首领',
    d_9: '红装礼包',
    d_11: '夏日庆典',
    d_12: '佳节',
    d_13: '年兽来袭',
    d_14: '节日活动',
    d_15: '红包',
    d_16: '限时礼包',
  },
  ...{ h_1: '首充有礼', h_2: '开服庆典', h_3: '限时特惠', h_4: '福利', h_5: '跨服争霸' },
};
