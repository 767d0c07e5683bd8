/*
 * Puts twenty animated figures with health bars on the stage and moves them before each frame. The
 * figure is made here: one table of limbs gives the bones, the slots, the animation and a sheet of
 * plain coloured boxes. These are loaded through data URLs like a real skeleton, and loading must
 * end before the first clip is made. There is no counterpart in plain PixiJS.
 */
import {
  advanceSkeletons,
  Group,
  type Key,
  onFrame,
  Rect,
  resources,
  Skeleton,
  SkeletonClip,
  type SkeletonFile,
  type Stage,
} from '../../../src/engine';
import type { Case } from '../case';

const COUNT = 20;

/** Each limb's bone, the bone that carries it, x, y, and the size of its picture. */
const LIMBS = [
  ['hip', '', 0, -60, 30, 20],
  ['chest', 'hip', 0, -25, 36, 34],
  ['head', 'chest', 0, -40, 30, 30],
  ['leftArm', 'chest', -20, -10, 14, 30],
  ['leftHand', 'leftArm', 0, 24, 12, 22],
  ['rightArm', 'chest', 20, -10, 14, 30],
  ['rightHand', 'rightArm', 0, 24, 12, 22],
  ['sword', 'rightHand', 0, 20, 8, 60],
  ['leftLeg', 'hip', -9, 14, 16, 28],
  ['leftFoot', 'leftLeg', 0, 24, 14, 24],
  ['rightLeg', 'hip', 9, 14, 16, 28],
  ['rightFoot', 'rightLeg', 0, 24, 14, 24],
] as const;

/**
 * Both the first and the last key hold the rest value, so the movement repeats without a jump.
 * With `way` -1 the rotation runs 0, -20, 0 and the scale 1, 1.05, 1. The last key at 600 matches
 * the duration of the animation.
 */
function swing(way: number): { rotation: Key[]; y: Key[]; scaleX: Key[] } {
  const there = (rest: number, far: number): Key[] => [
    [0, rest, 'inOut'],
    [300, rest + far, 'inOut'],
    [600, rest],
  ];
  return { rotation: there(0, 20 * way), y: there(0, 3), scaleX: there(1, 0.05) };
}

/**
 * The hip has an empty parent, and spreading an empty string adds nothing, so it becomes the root
 * without a `parent` key. Bone, slot and picture share one name, which the frames of the sheet
 * must use too.
 */
const figure: SkeletonFile = {
  bones: LIMBS.map(([name, parent, x, y]) => ({ name, x, y, ...(parent && { parent }) })),
  slots: LIMBS.map(([name]) => ({ name, bone: name, picture: name })),
  animations: {
    paobu: {
      duration: 600,
      bones: Object.fromEntries(LIMBS.map(([name], i) => [name, swing(i % 2 ? 1 : -1)])),
    },
  },
};

const json = (content: object) => `data:application/json,${encodeURIComponent(JSON.stringify(content))}`;

async function loadFigure(): Promise<Skeleton | undefined> {
  const canvas = document.createElement('canvas');
  // Each limb gets a column 40 wide. The widest is 36 and the tallest 60, so none reaches into its
  // neighbour or over the edge.
  canvas.width = 40 * LIMBS.length;
  canvas.height = 64;
  const pen = canvas.getContext('2d');
  const frames = LIMBS.map(([name, , , , width, height], i) => {
    if (pen) pen.fillStyle = `hsl(${i * 30} 50% 45%)`;
    pen?.fillRect(i * 40, 0, width, height);
    return [name, [i * 40, 0, width, height]];
  });
  const keys = ['figure_ske_json', 'figure_tex_json', 'figure_tex_png'] as const;
  resources.configure({
    groups: [],
    resources: [
      { name: keys[0], type: 'json', url: json(figure) },
      { name: keys[1], type: 'json', url: json({ frames: Object.fromEntries(frames) }) },
      { name: keys[2], type: 'image', url: canvas.toDataURL() },
    ],
  });
  // The skeleton needs all three files, so it is asked for only after each load has called back.
  await Promise.all(keys.map((key) => new Promise((done) => resources.load(key, done))));
  return Skeleton.of('figure');
}

export default {
  name: `${COUNT} fighters of ${LIMBS.length} bones with health bars`,
  limit: 2,

  async ours(stage: Stage) {
    const skeleton = await loadFigure();
    if (!skeleton) throw new Error('The figure did not load');
    onFrame(advanceSkeletons);
    const fighters = Array.from({ length: COUNT }, (_, i) => {
      const fighter = stage.addChild(new Group());
      fighter.y = 200 + Math.floor(i / 4) * 200;
      const clip = fighter.addChild(new SkeletonClip(skeleton));
      clip.scaleX = i % 2 ? 1 : -1;
      clip.play('paobu', i / COUNT, 0);
      const ground = fighter.addChild(new Rect(60, 8, 0x302018));
      const health = fighter.addChild(new Rect(60, 8, 0xc02020));
      const share = fighter.addChild(new Rect(60, 8));
      for (const part of [ground, health, share]) Object.assign(part, { x: -30, y: -170 });
      // The mask lets the red bar show only where `share` covers it, so the width of `share` is
      // the health that is seen.
      health.mask = share;
      return { fighter, share };
    });
    return (frame) => {
      for (const [i, { fighter, share }] of fighters.entries()) {
        // Four columns, 150 apart. Each fighter walks 59 to the right and then jumps back: number
        // 5 in frame 70 stands at 90 + 150 + 10 = 250.
        fighter.x = 90 + (i % 4) * 150 + (frame % 60);
        share.width = (frame + 3 * i) % 60;
      }
    };
  },
} satisfies Case;
