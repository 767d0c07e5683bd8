import { writeFileSync } from 'node:fs';
import { createCanvas } from '@napi-rs/canvas';
import type { Sheet } from '../../src/engine/resources/Sheet';
import { browserless } from './catalogue';
import { filmNames, filmOf } from './clips/films';
import type { Pen } from './draw/pen';
import { pets } from './figures/pets';
import { type Puppet, puppetOf } from './figures/puppets';
import { rows } from './world';

/**
 * Draws clips side by side, standing still or in the middle of an animation:
 *
 *     npx tsx sandbox/art/poses.ts                       all heroes
 *     npx tsx sandbox/art/poses.ts guanyu_l,lvbu_l daiji,gongji:0.5
 *
 * The second list names animations. The number says how far each has played, from 0 to 1. A frame clip has only one
 * animation, so any name will do: `sk_huo,hit_cut a:0,a:0.3,a:0.6`. `ZOOM=2` before the command draws them larger.
 */

browserless();
const { Skeleton } = await import('../../src/engine/clips/Skeleton');

/** Draws a skeletal clip as it looks at `share` of an animation. Its origin lies at 0, 0. */
function drawPose(g: Pen, { skeleton, pictures }: Puppet, animation: string, share: number) {
  // Instead of a texture, this sheet returns the frame's name, by which the picture is found below.
  const sheet = { frame: (name: string) => name } as unknown as Sheet;
  const bones = new Skeleton(skeleton, sheet);
  const motion = bones.motions.get(animation);
  const time = share * (motion?.duration ?? 0);
  bones.bend(motion, time);
  bones.slots.forEach((slot, i) => {
    let shown = slot.texture as unknown as string | undefined;
    for (const key of motion?.pictures[i] ?? []) if (key.time <= time) shown = key.texture as never;
    const picture = pictures.find(({ name }) => name === shown);
    const alpha = motion?.alphas[i]?.at(time) ?? slot.alpha;
    if (!picture || alpha <= 0) return;
    const [a = 1, b = 0, c = 0, d = 1, x = 0, y = 0] = bones.world.subarray(slot.bone * 6);
    const [e = 1, f = 0, h = 0, k = 1, u = 0, v = 0] = slot.matrix;
    g.save();
    g.globalAlpha *= alpha;
    g.transform(a, b, c, d, x, y);
    g.transform(e, f, h, k, u, v);
    g.translate(-picture.w / 2, -picture.h / 2);
    g.beginPath();
    g.rect(0, 0, picture.w, picture.h);
    g.clip();
    picture.draw(g);
    g.restore();
  });
}

const films = new Set(filmNames());

function drawFilm(g: Pen, name: string, share: number) {
  const { frames, file, scale } = filmOf(name);
  const at = Math.min(frames.length - 1, Math.floor(share * frames.length));
  const [, , , , x = 0, y = 0] = file.frames[at] ?? [];
  g.translate(x / scale, y / scale);
  frames[at]?.draw(g);
}

const [, , who, plays = 'daiji', file = '.cache/art.png'] = process.argv;
const names = who?.split(',') ?? rows('hero_list').map(({ pic = '' }) => pic);
const poses = plays.split(',').map((play): [string, number] => {
  const [animation = 'daiji', share = '0'] = play.split(':');
  return [animation, Number(share)];
});
const large = names.some((name) => name.endsWith('_l') || pets[name]);
const [width, height, floor] = large ? [340, 450, 236] : [200, 220, 150];
const zoom = Number(process.env.ZOOM ?? (large ? 0.72 : 1.15));
const columns = Math.min(
  names.length * poses.length,
  large ? 5 : Math.ceil(10 / poses.length) * poses.length,
);
const lines = Math.ceil((names.length * poses.length) / columns);
const canvas = createCanvas(columns * width, lines * height);
const g = canvas.getContext('2d');
g.fillStyle = '#b9a680';
g.fillRect(0, 0, canvas.width, canvas.height);
names
  .flatMap((name) => poses.map(([animation, share]) => ({ name, animation, share })))
  .forEach(({ name, animation, share }, i) => {
    const [x, y] = [(i % columns) * width, Math.floor(i / columns) * height];
    g.save();
    g.translate(x + width / 2, y + floor);
    g.scale(zoom, zoom);
    if (films.has(name)) drawFilm(g, name, share);
    else drawPose(g, puppetOf(name), animation, share);
    g.restore();
    g.fillStyle = '#1a100a';
    g.font = '12px sans-serif';
    g.fillText(poses.length > 1 ? `${name} ${animation}` : name, x + 6, y + height - 6);
  });
writeFileSync(file, canvas.toBuffer('image/png'));
console.log(`${names.length * poses.length} poses in ${file}`);
