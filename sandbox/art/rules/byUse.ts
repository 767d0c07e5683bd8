/*
 * Chooses a look for a picture from its name, its size and the part that shows it. byUse sends
 * buttons to drawButton, then searches the words table with the frame's name and the part's name,
 * and leaves the rest to byShape, which goes by proportions. All three take the first case that
 * fits, so the order of tables and conditions is part of the logic. The painters share the canvas
 * g, and some stroke the path that a previous fill left on it. badge and signs also serve the rule
 * lists of other modules.
 */
import {
  type ButtonState,
  type ButtonTone,
  button,
  dot,
  drawSign,
  round,
  type Sign,
  tab,
  tick,
} from '../draw/buttons';
import { drawMotif, type MotifName, motifFor } from '../draw/motifs';
import { brushStroke, cloud, glint, halo, seal, star } from '../draw/ornaments';
import {
  barFill,
  barGround,
  divider,
  emptySlot,
  footer,
  header,
  hollow,
  jadeRibbon,
  label,
  padlock,
  plate,
  ribbon,
  slip,
  tag,
  windowPanel,
} from '../draw/panels';
import {
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  hash,
  ink,
  inside,
  jade,
  noShadow,
  type Pen,
  scarlet,
  shade,
  shadow,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { landscape } from '../draw/scenes';
import type { Rule, Use } from './rule';

/**
 * The name is the one that matched, either the frame's or the part's. Painters may declare fewer
 * parameters, which is why functions such as divider stand in the table directly.
 */
type Painter = (g: Pen, w: number, h: number, name: string, use?: Use) => void;

const stamp =
  (text: string, colour?: string): Painter =>
  (g, w, h) => {
    // From here (0, 0) is the centre, and the stamp leans about 11 degrees counterclockwise.
    g.translate(w / 2, h / 2);
    g.rotate(-0.2);
    // Longer texts get a smaller size, and 1.6 is the least divisor, so that short ones don't grow
    // too wide. Three characters in 100 by 60 give min(100 / 2.01, 51.6) = 49.8 and a frame about
    // 90 wide.
    const size = Math.min(w / Math.max(1.6, text.length * 0.67), h * 0.86);
    g.strokeStyle = colour ?? '#c22a20';
    g.lineWidth = size * 0.07;
    g.strokeRect(-size * text.length * 0.3, -size * 0.36, size * text.length * 0.6, size * 0.72);
    write(g, text, 0, 0, {
      size: size * 0.52,
      fill: colour ?? '#d8362a',
      line: '#fff4dc',
      width: size * 0.05,
    });
  };

const flagOf =
  (text: string, top: string, bottom: string): Painter =>
  (g, w, h) => {
    const r = Math.min(w, h) / 2 - 2;
    fill(g, box(2, h / 2 - r, w - 4, r * 2, r * 0.5), shade(g, 0, h / 2 - r, 0, h / 2 + r, top, bottom));
    g.strokeStyle = '#fff0cf';
    g.lineWidth = 1.4;
    // Without an argument this strokes the current path, which is the box just filled. No other
    // path may begin between the two.
    g.stroke();
    write(g, text, w / 2, h / 2, { size: r * 1.5, fill: '#fff', fit: w - 8 });
  };

/** A lonely boat under the moon, for a list without entries. */
const nothing: Painter = (g, w, h) => {
  // The round picture spans 0.03 h to 0.69 h, which leaves the lower part for the text at 0.84 h.
  const [x, y, r] = [w / 2, h * 0.36, h * 0.33];
  brushStroke(g, 0, h * 0.6, w, h * 0.4, ink.black, 'nothing', 0.55);
  const lake = disc(x, y, r);
  fill(g, lake, shade(g, 0, y - r, 0, y + r, '#1d2a4a', '#5a6a8c', '#c9a27a'));
  inside(g, lake, () => {
    fill(g, disc(x + r * 0.4, y - r * 0.42, r * 0.2), '#fff3cf');
    for (const [hx, size, colour] of [
      [-0.5, 0.62, '#44537a'],
      [0.55, 0.5, '#3a4668'],
    ] as const)
      fill(
        g,
        `M${x + (hx - size) * r} ${y + r * 0.2} Q${x + hx * r} ${y - r * size} ${x + (hx + size) * r} ${y + r * 0.2} Z`,
        colour,
      );
    // The water starts at 0.18 r below the centre and the hills end at 0.2 r, so it has to come
    // after them to hide their feet.
    fill(g, box(x - r, y + r * 0.18, r * 2, r), shade(g, 0, y, 0, y + r, '#8c94a8', '#3c4a6c'));
    // Offsets and lengths are parts of r. The first gleam goes from 0.25 r to 0.55 r, right under
    // the moon at 0.4 r.
    for (const [dx, dy, long] of [
      [0.4, 0.3, 0.3],
      [-0.4, 0.72, 0.5],
      [0.3, 0.82, 0.4],
    ] as const)
      fill(g, box(x + (dx - long / 2) * r, y + dy * r, long * r, 1.4), clear('#fff3cf', 0.6));
    const hull = `M${x - r * 0.52} ${y + r * 0.36} Q${x} ${y + r * 0.66} ${x + r * 0.56} ${y + r * 0.32} Q${x + r * 0.3} ${y + r * 0.72} ${x} ${y + r * 0.7} Q${x - r * 0.36} ${y + r * 0.7} ${x - r * 0.52} ${y + r * 0.36} Z`;
    fill(g, hull, ink.black);
    fill(
      g,
      `M${x - r * 0.2} ${y + r * 0.5} Q${x - r * 0.16} ${y + r * 0.14} ${x + r * 0.04} ${y + r * 0.14} Q${x + r * 0.24} ${y + r * 0.14} ${x + r * 0.26} ${y + r * 0.5} Z`,
      '#6a4028',
    );
    stroke(g, `M${x - r * 0.36} ${y + r * 0.42} L${x - r * 0.62} ${y - r * 0.22}`, ink.black, 1.8);
  });
  stroke(g, lake, ink.black, 5);
  stroke(g, lake, shade(g, 0, y - r, 0, y + r, bronze.light, bronze.plain, bronze.dark), 2.6);
  write(g, '空空如也', w / 2, h * 0.84, { size: h * 0.22, fill: '#f3dfb4', fit: w * 0.8 });
};

const sign =
  (name: Sign): Painter =>
  (g, w, h) =>
    drawSign(g, w / 2, h / 2, Math.min(w, h) * 0.82, name);

/** What to draw for a word in a name such as "closeBtn", "bar_red" or "line1". */
const words: [RegExp, Painter][] = [
  [/^(dot|note|hongdian|reddot)\d*$/, dot],
  [/^(staroff|starbg|stargrey)/, (g, w, h) => star(g, w / 2, h / 2, 0.45 * Math.min(w, h), false)],
  [/^star/, (g, w, h) => star(g, w / 2, h / 2, 0.45 * Math.min(w, h))],
  [/^disc\d*$/, (g, w, h) => fill(g, disc(w / 2, h / 2, Math.min(w, h) / 2), '#ffffff')],
  [/^(line|fenge|divider|separator)/, divider],
  [
    /^dusk/,
    (g, w, h) =>
      fill(
        g,
        box(0, 0, w, h),
        shade(g, 0, 0, 0, h, ...[0, 0.3, 0.55, 0.7, 0.78].map((alpha) => `rgba(14,8,6,${alpha})`)),
      ),
  ],
  [/^(shade|mask|black|dim)/, (g, w, h) => fill(g, box(0, 0, w, h), '#000000')],
  [/^(barbg|hpbg|progressbg|expbg|trackbg|track)/, barGround],
  [/^(barjade|bargreen)/, (g, w, h) => barFill(g, w, h, jade)],
  [/^(barblue)/, (g, w, h) => barFill(g, w, h, blue)],
  [/^(barred|hp\d*$)/, (g, w, h) => barFill(g, w, h, scarlet)],
  [/^(bar|progress|exp|energy|thumb)\w*$/, (g, w, h) => barFill(g, w, h, gold)],
  [/^(halo|light|guang|glow)/, (g, w, h) => halo(g, w / 2, h / 2, Math.min(w, h) / 2, '#ffdf86', 12)],
  [/^glint/, (g, w, h) => glint(g, w / 2, h / 2, Math.min(w, h) / 2)],
  [/^cloud/, (g, w, h) => cloud(g, w / 2, h / 2, Math.min(w * 0.55, h * 1.6), bronze.plain)],
  [/^bubble/, bubble],
  [/^seal/, (g, w, h) => seal(g, w / 2, h / 2, Math.min(w, h) - 4, '印')],
  [/^(lock|suo)\d*$/, (g, w, h) => padlock(g, w / 2, h / 2, Math.min(w, h) * 0.9)],
  [/^nothing/, nothing],
  [/^(slot|empty|kong)/, emptySlot],
  [/^ribbonjade/, jadeRibbon],
  [/^(ribbon|heading|titlebg|titledb)/, (g, w, h) => ribbon(g, w, h)],
  [/^(header|top)(bg)?\d*$/, header],
  [/^(footer|bottom|down)(bg)\d*$|^footer/, footer],
  [/^(panel|window|popup|dialog|frame)/, windowPanel],
  [/^(slip|row|item|cell|card)(bg)?\d*$/, (g, w, h) => slip(g, w, h)],
  [/^(hollow|inset|listbg|textbg|input|well)/, (g, w, h) => hollow(g, w, h)],
  [/^(plate|namebg|stroke)/, (g, w, h, name) => plate(g, w, h, ink.black, name)],
  [/^tag$/, tag],
  [/^(label|numbg|countbg|badge|tag)/, (g, w, h) => label(g, w, h)],
  [/^(chip|suipian)/, (g, w, h) => seal(g, w / 2, h / 2, Math.min(w, h) - 2, '碎', '#2c6a8c')],
  [/^(select|xuanzhong|chosen)/, chosenEdge],
  [/^(power|zhanli|fighting)/, (g, w, h) => write(g, '战力', w / 2, h / 2, { size: h * 0.8, fit: w - 6 })],
  [/^(check|gou|tickon)\d*$/, sign('check')],
  [/^(done|got|getp|claimed|linq|ylq)/, stamp('已领取')],
  [/^(sold|soldout|shouqing)/, stamp('已售罄', '#6a6058')],
  [/^(finish|wch|complete)/, stamp('已完成')],
  [/^beaten/, stamp('已击败')],
  [/^fallen/, stamp('阵亡', '#e8dcc8')],
  [/^(new)\d*$/, flagOf('新', '#ff7a5c', '#c4221a')],
  [/^substitute$/, flagOf('替', '#6fb3e0', '#23588a')],
  [/^(hot)\d*$/, flagOf('热', '#ffb35c', '#d0501a')],
  [
    /^(up|add)(arrow|pic|img)?\d*$/,
    (g, w, h) => {
      // The points below are parts of the shorter side around the centre, so the arrow keeps its
      // shape in any frame. In 40 by 60 the tip is at (20, 10.8).
      const s = Math.min(w, h);
      fill(
        g,
        [
          [0, -0.48],
          [0.42, 0],
          [0.18, 0],
          [0.18, 0.46],
          [-0.18, 0.46],
          [-0.18, 0],
          [-0.42, 0],
        ].reduce((d, [x = 0, y = 0], i) => `${d}${i ? 'L' : 'M'}${w / 2 + x * s} ${h / 2 + y * s} `, '') +
          'Z',
        shade(g, 0, 0, 0, h, '#d4ff9a', '#3f9a2c'),
      );
      g.strokeStyle = '#14300d';
      g.lineWidth = 1.4;
      g.stroke();
    },
  ],
  [/^arrow(left|l)/, sign('left')],
  [/^arrow(up|u)/, sign('up')],
  [/^arrow(down|d)/, sign('down')],
  [/^(arrow|jiantou)/, sign('right')],
];

/** A speech bubble whose tail points down to the left, at the speaker. */
function bubble(g: Pen, w: number, h: number) {
  // The body ends 18 px above the bottom and the tail fills the rest. Below a height of 51 the
  // rounded corners would overlap. The words table refers to this function before its declaration,
  // which works only because function declarations are hoisted.
  const [foot, r] = [h - 18, 15];
  const d = `M${3 + r} 3 L${w - 3 - r} 3 Q${w - 3} 3 ${w - 3} ${3 + r} L${w - 3} ${foot - r} Q${w - 3} ${foot} ${w - 3 - r} ${foot} L38 ${foot} Q24 ${foot + 4} 14 ${h - 3} Q16 ${foot + 6} 20 ${foot} L${3 + r} ${foot} Q3 ${foot} 3 ${foot - r} L3 ${3 + r} Q3 3 ${3 + r} 3 Z`;
  stroke(g, d, ink.black, 4.4);
  fill(g, d, shade(g, 0, 0, 0, h, '#fffaeb', '#ecd8ab'));
  stroke(g, d, bronze.plain, 2);
}

/** The edge round the chosen one of several cells. */
function chosenEdge(g: Pen, w: number, h: number) {
  const shape = box(6, 6, w - 12, h - 12, Math.min(w, h) * 0.1);
  shadow(g, '#ffcf4a', 7);
  stroke(g, shape, '#ffd65c', 4);
  // The repeated stroke casts its glow a second time and makes it stronger. The shadow is then
  // turned off so that the thin light line stays sharp.
  stroke(g, shape, '#ffd65c', 4);
  noShadow(g);
  stroke(g, shape, '#fffbe2', 1.6);
}

/**
 * The first match wins, and most patterns match anywhere in the word: "addmore" becomes a plus,
 * because that line stands above the one for "more".
 */
const signWords: [RegExp, Sign][] = [
  [/close|guanbi|exit/, 'close'],
  [/back|return|fanhui/, 'back'],
  [/home|main(btn)?$/, 'home'],
  [/left|prev|pre(btn)?$|zuo/, 'left'],
  [/right|next|you(btn)?$/, 'right'],
  [/max/, 'max'],
  [/minus|reduce|sub(btn)?$|^del|jian(btn)?$/, 'minus'],
  [/plus|add|jia(btn)?$/, 'plus'],
  [/help|rule|info|guize|wenhao|tips?(btn)?$/, 'help'],
  [/gear|set(ting)?(btn)?$|shezhi/, 'gear'],
  [/search|look|find|chakan|view/, 'search'],
  [/refresh|shuaxin|reset/, 'refresh'],
  [/swap|change|switch|qiehuan/, 'swap'],
  [/skip|tiaoguo|speed/, 'skip'],
  [/play|record|luxiang/, 'play'],
  [/chat|liaotian|talk/, 'chat'],
  [/mail|email|youjian/, 'mail'],
  [/more|menu/, 'more'],
  [/^up(btn)?$/, 'up'],
  [/^down(btn)?$/, 'down'],
];

/**
 * These are tested in order against the frame's name, the button's text and the part's name
 * together. A text such as 一键领取 fits both jade and bronze, and gets jade because that line comes
 * first.
 */
const toneWords: [RegExp, ButtonTone][] = [
  [/^ink|grey|hui/, 'ink'],
  [/jade|green|get|claim|receive|free|lq|领|免费|收取|前往|同意/, 'jade'],
  [/bronze|yellow|cancel|no(btn)?$|取消|返回|查看|拒绝|重置|兑换|一键|快速/, 'bronze'],
  [/red|sure|ok|yes|buy|fight|pay|确|购|战|招|充|强化|升级/, 'red'],
];

/** The name without a leading number and without a word such as "btn" at its end. */
const bare = (name: string) => name.toLowerCase().replace(/^\d+_?|(btn|button|img|pic)\d*$/g, '');

function stateFrom(name: string, use?: Use): ButtonState {
  // A state other than "up" from the part overrules the name. With "up" or no part, the end of the
  // name decides, so "tab_down" is drawn pressed.
  if (use && use.state !== 'up') return use.state;
  if (/off$|disabled$|grey$|hui$/i.test(name)) return 'disabled';
  if (/down$|press(ed)?$/i.test(name)) return 'down';
  return /on$|selected$/i.test(name) ? 'selected' : 'up';
}

function drawButton(g: Pen, w: number, h: number, name: string, use?: Use) {
  const state = stateFrom(name, use);
  // Both names are joined by a space, so that \b finds the start of either, and the split below
  // gets them back in order.
  const spoken = `${bare(name)} ${bare(use?.part ?? '')}`;
  // A skin with Tab in its name counts only if the picture fills enough of its height: one of 50
  // px fits skins up to 80 px.
  if (/\btab|\brlb|\bpage/.test(spoken) || (use && /Tab\w*Skin$/.test(use.skin) && use.skinHeight <= h * 1.6))
    return tab(g, w, h, state === 'selected' || state === 'down');
  if (/tick|check|gou/.test(spoken) || (use?.kind === 'toggle' && w < 60 && h < 60))
    return tick(g, w, h, state === 'selected' || state === 'down');
  // Small means at most 84 px, nearly square and without text. 60 by 80 passes, as 20 is under 35%
  // of 60 (21), but 60 by 82 doesn't.
  const small = Math.max(w, h) <= 84 && Math.abs(w - h) <= Math.min(w, h) * 0.35 && !use?.text;
  // The frame's own name counts before that of the part which shows it.
  const found = spoken
    .split(' ')
    .map((name) => signWords.find(([word]) => word.test(name)))
    .find(Boolean);
  if (small && found)
    return round(
      g,
      w,
      h,
      found[1],
      found[1] === 'close' ? 'red' : /left|right|up|down|minus|plus|max/.test(found[1]) ? 'bronze' : 'ink',
      state,
    );
  if (use?.kind === 'toggle') return tab(g, w, h, state !== 'up');
  // Small buttons without a known sign get a motif if there is room for one. Below 46 px they fall
  // through to the plain button.
  if (small && Math.min(w, h) >= 46) return badge(g, w, h, motifFor(spoken, hash(name)).name, '', state);
  const tone = toneWords.find(([word]) => word.test(`${name} ${use?.text ?? ''} ${use?.part ?? ''}`))?.[1];
  button(g, w, h, tone ?? (w > 150 ? 'red' : 'bronze'), state);
}

/** A round icon with the name of its function below. */
export function badge(
  g: Pen,
  w: number,
  h: number,
  motif: Parameters<typeof drawMotif>[1],
  text: string,
  state: ButtonState = 'up',
  tone = scarlet,
) {
  // The 3 px keep room for the edge: at 76 px without text, r is 35 and half the black line takes
  // 2.75. With text the disc uses only 0.9 of the height and moves to the top, while the text
  // covers its lower edge.
  const r = Math.min(w, h * (text ? 0.9 : 1)) / 2 - 3;
  const [cx, cy] = [w / 2, text ? r + 3 : h / 2];
  const shape = disc(cx, cy, r);
  fill(g, disc(cx, cy + 1.5, r + 1), 'rgba(15,8,4,.6)');
  // The two strokes below have no path of their own and follow this disc, so the shadow must be
  // filled before it and nothing in between.
  fill(g, shape, glowing(g, cx, cy + r * 0.35, r * 1.25, '#8c5a3a', '#4d2c1e', '#26140e'));
  g.lineWidth = Math.max(2.4, r * 0.1) + 2;
  g.strokeStyle = ink.black;
  g.stroke();
  g.lineWidth = Math.max(2.4, r * 0.1);
  g.strokeStyle = shade(g, 0, cy - r, 0, cy + r, bronze.light, bronze.plain, bronze.dark, bronze.plain);
  g.stroke();
  drawMotif(g, motif, cx, cy - (text ? r * 0.08 : 0), r * 1.62, tone);
  // Selected gets a warm tint and any other state except "up" a dark one, over the motif but under
  // the text.
  if (state !== 'up') fill(g, shape, state === 'selected' ? 'rgba(255,220,130,.22)' : 'rgba(20,8,4,.35)');
  if (text) write(g, text, w / 2, h - h * 0.15, { size: h * 0.27, fill: '#fff8e6', fit: w * 0.98 });
}

/**
 * Draws a picture that no rule knows. The words of the frame's own name decide ("closeBtn" in "203_json.closeBtn"),
 * and after them the name and the kind of the part that shows it.
 */
export function byUse(g: Pen, w: number, h: number, sheet: string, frame: string, use?: Use) {
  const isButton =
    sheet.startsWith('btn') || use?.kind === 'button' || use?.kind === 'toggle' || /btn/i.test(frame);
  if (isButton) return drawButton(g, w, h, frame, use);
  for (const name of [frame, use?.part ?? '']) {
    // The table is searched from the top, so special words must stand above general ones:
    // "staroff" before "star", "barbg" before "bar". Each pattern is tried on the bare and on the
    // full name, so "12_line1" is found as "line1". All words are tried on the frame's name before
    // the part's name gets its turn.
    const painter = words.find(([word]) => word.test(bare(name)) || word.test(name.toLowerCase()))?.[1];
    if (painter) return painter(g, w, h, name, use);
  }
  byShape(g, w, h, frame, use);
}

function byShape(g: Pen, w: number, h: number, name: string, use?: Use) {
  if (w >= 560 && h >= 700) return landscape(g, w, h, name);
  const long = w / h;
  const part = use?.part ?? '';
  const ground = /bg|db|back|di|kuang|img\d*$/i.test(part) || /bg|db/i.test(name);
  // The picture counts as the skin's own background if it covers at least 80% of its width and 70%
  // of its height.
  const whole = use && w >= use.skinWidth * 0.8 && h >= use.skinHeight * 0.7;
  if (h <= 5 || w <= 5) return divider(g, w, h);
  if (whole && use.skinWidth >= 440 && use.skinHeight >= 300) return windowPanel(g, w, h);
  if (whole && h > 60) return slip(g, w, h);
  if (w >= 600 && h < 130) return h < 34 ? plate(g, w, h, ink.black, name) : header(g, w, h);
  if (w >= 380 && h >= 260) return windowPanel(g, w, h);
  // Digits at the end are dropped before hashing, so "bg1" and "bg2" get the same look. A
  // remainder of 0 gives the hollow, 1 or 2 the slip.
  if (w >= 150 && h >= 70 && ground)
    return hash(name.replace(/\d+$/, '')) % 3 ? slip(g, w, h) : hollow(g, w, h);
  if (/title|biaoti/i.test(part) && long > 2) return ribbon(g, w, h);
  if (long > 4.2) return plate(g, w, h, ink.black, name);
  if (long > 1.8 && h < 70) return label(g, w, h);
  // A background of 130 by 130 becomes a hollow, one of 100 by 100 an empty slot. Only what is
  // left after this gets a motif.
  if (ground || w > 150) return w > 120 ? hollow(g, w, h) : emptySlot(g, w, h);
  const { name: motif, tone } = motifFor(`${part} ${name}`, hash(name));
  drawMotif(g, motif, w / 2, h / 2, Math.min(w, h), tone ?? scarlet);
}

/**
 * A rule for the round icons at a window's edge, such as its rules or its records. `looks` has the icon for each
 * frame of `sheet`.
 */
export const signs = (sheet: string, size: number, looks: Record<string, [MotifName, Tone]>): Rule => ({
  match: new RegExp(`^${sheet}_json\\.(${Object.keys(looks).join('|')})$`),
  size: [size, size],
  fixed: true,
  draw(g, w, h, [, sign = '']) {
    // The pattern is built from the keys of `looks`, so a matched name has an entry. The keys go
    // into it unescaped and must be plain words.
    const [motif, tone] = looks[sign]!;
    badge(g, w, h, motif, '', 'up', tone);
  },
});
