import { group, image, type LabelOptions, rect, skin } from '../../engine';
import { heading, plainButton, shade, still, text, tint } from '../../ui/kit';

const spoken: LabelOptions = { size: 24, lineSpacing: 10, color: tint.ink, ...still };
const speaker: LabelOptions = { size: 24, height: 44, valign: 'middle', align: 'left', ...still };

/**
 * The parts of a dialogue. The text stands at the foot of the screen or in a box of its own, with the speaker behind
 * it.
 */
const dialogue = {
  bg: shade(0.6),
  viewgroup: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      sheet: image('ui_json.panel', { x: 8, y: 876, width: 624, height: 176 }),
      img1: image('guide_json.speaker', { y: 844, width: 256, height: 58, ...still }),
      nameLb: heading({ ...speaker, y: 850, width: 177 }),
      content: text({ ...spoken, x: 46, y: 916, width: 548 }),
    },
  ),
  npc: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      img: image('guide_json.box', { width: 550, height: 196 }),
      img0: image('ui_json.seal', { width: 34, height: 34, ...still }),
      dialog0: heading({ ...speaker, width: 160, align: 'center' }),
      dialog: text({ ...spoken, size: 22, width: 430 }),
    },
  ),
  bgMask: rect({ alpha: 0, ...still }),
};

/** An invisible wall. Four of them surround the only place that can be tapped. */
const wall = rect({ color: 0x000000, alpha: 0 });

export const GuidePanel1Skin = skin(640, 1136, {
  bg: dialogue.bg,
  group: group(
    { width: 640, height: 1136, touchThrough: true },
    { bg1: wall, bg2: wall, bg4: wall, bg5: wall },
  ),
  viewgroup: dialogue.viewgroup,
  npc: dialogue.npc,
  bgMask: dialogue.bgMask,
});

export const GuidePanel2Skin = skin(640, 1136, dialogue);

export const GuidePanelSkin = skin(640, 1136, {
  bg: rect({ width: 640, height: 1136, color: 0x000000, alpha: 0 }),
  btn: plainButton({ lang: 1001019, x: 470, y: 20, width: 150 }),
});
