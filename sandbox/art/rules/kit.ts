export interface KitFrame {
  size: [number, number];
  /** The edges that keep their shape when a skin shows the frame in another size. */
  slice?: [number, number, number, number];
  /** Whether the frame may be stretched, as light and brush strokes may: they only get softer. */
  soft?: boolean;
}

/**
 * Each frame with its size in points and its `slice`: one number for all four edges, or one for the sides and one for
 * top and bottom. "~" marks a `soft` frame.
 */
const FRAMES = `
  ui_json   panel 320x320 40   slip 420x150 20   hollow 240x160 14   label 130x36 12   tag 62x26 10,4
  ui_json   ribbon 340x58 44,8   ribbonJade 340x58 44,8   barBg 260x20 10,7   select 100x100 24   bubble 120x90 40,36
  ui_json   plate 420x90 ~   header 640x92   footer 640x116   line 460x8   shade 8x8 ~   dusk 8x212 ~   nothing 240x150
  ui_json   slot 90x90   lock 44x44   dot 24x24   star 32x32   starOff 32x32   check 36x36   chip 32x32
  ui_json   bar 254x14   barRed 254x14   barJade 254x14   barBlue 254x14   barGold 254x14
  ui_json   halo 240x240 ~   seal 64x64   power 96x34
  ui_json   done 110x56   sold 110x56   new 34x34   up 26x28
  btn_json  red 160x62 44,16   bronze 160x62 44,16   jade 160x62 44,16   ink 160x62 44,16
  btn_json  tab 110x68 20,16   tabOn 110x68 20,16   tick 36x36   tickOn 36x36
  btn_json  close 52x52   back 52x52   home 52x52   left 52x52   right 52x52   up 52x52   down 52x52
  btn_json  plus 52x52   minus 52x52   help 52x52   gear 52x52   search 52x52   refresh 52x52
  btn_json  more 52x52   play 52x52   chat 52x52   swap 52x52
`;

/** The frames that docs/art.md promises to every skin, by key. */
export const kit: ReadonlyMap<string, KitFrame> = new Map(
  FRAMES.trim()
    .split('\n')
    .flatMap((line) => {
      const [sheet = '', ...frames] = line.trim().split(/ {2,}/);
      return frames.map((frame): [string, KitFrame] => {
        const [name, size = '', edges] = frame.split(' ');
        const [w = 0, h = 0] = size.split('x').map(Number);
        if (edges === '~') return [`${sheet}.${name}`, { size: [w, h], soft: true }];
        return [`${sheet}.${name}`, { size: [w, h], ...(edges && { slice: sliceOf(edges) }) }];
      });
    }),
);

function sliceOf(edges: string): [number, number, number, number] {
  const [x = 0, y = x] = edges.split(',').map(Number);
  return [x, y, x, y];
}
