import { button, group, image, label, type PartList } from '../../engine';
import { centred, outlined, still, tint } from '../../ui/kit';
import { marketFrame } from '../MarketPopup';

/** The land of a game. On tall phones it goes on above, mirrored, and below with the picture `below`. */
const landOf = (place: string, below: string) => {
  const picture = { width: 640, height: 1136, ...still };
  return group(
    { width: 640, height: 1136 },
    {
      floor: image(below, { ...picture, y: 1136, height: 212 }),
      bg: image(place, picture),
      roof: image(place, { ...picture, scaleY: -1 }),
    },
  );
};

/** The frame of a market screen in the open air. `parts` stand on the land, behind the head of the screen. */
export const landFrame = <P extends PartList>(
  { place, below, title }: Record<'place' | 'below' | 'title', string>,
  parts: P,
) => ({
  room: landOf(place, below),
  ...parts,
  head: marketFrame(place, title).head,
});

/** The parts of every game against the clock: the points on the left, the time in the middle. */
export const scoreParts = {
  scoreBg: image('273g1_json.scoreBoard', { x: 14, y: 82, width: 190, height: 64, ...still }),
  scoreIcon: image('lc_jf_png', { x: 22, y: 90, width: 48, height: 48, ...still }),
  num0: outlined({ x: 72, y: 84, width: 124, height: 60, size: 34, color: tint.gold, ...centred, ...still }),
  clock: image('273g1_json.clock', { x: 270, y: 80, width: 100, height: 100, ...still }),
  num1: outlined({
    ...{ x: 320, y: 134, width: 100, height: 60, pivotX: 50, pivotY: 30, size: 40, ...centred, ...still },
  }),
};

/** The countdown before the start, over everything. */
export const startSign = label({
  ...{ x: 320, y: 350, width: 500, height: 220, pivotX: 250, pivotY: 110, ...centred, ...still },
  ...{ size: 150, bold: true, color: 0xffe9a0, stroke: 12, strokeColor: 0x6a1c10, visible: false },
});

/** A round button for a thumb. */
export const thumb = (source: string, x: number, y: number, size: number) =>
  button(source, { x, y, width: size, height: size });

export const clearing = { place: '273g_db3_jpg', below: '273g_low3_jpg', title: 'wz_json.95' };
export const pasture = { place: '273g_db4_jpg', below: '273g_low4_jpg', title: 'wz_json.94' };
export const gallery = { place: '273g_db6_jpg', below: '273g_low6_jpg', title: 'wz_json.93' };
