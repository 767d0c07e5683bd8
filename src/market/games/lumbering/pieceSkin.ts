import { group, image, skin } from '../../../engine';

const branch = { width: 220, height: 130 };

/** The piece and its branch overlap those above and below, so that no gap shows while they fall. */
export const ShiChangGame1Render1Skin = skin(560, 140, {
  lgrp: group({}, { img0: image('273g1_json.branch1', { x: 240, y: -34, scaleX: -1, ...branch }) }),
  rgrp: group({}, { img1: image('273g1_json.branch1', { x: 320, y: -34, ...branch }) }),
  img: image('273g1_json.trunk', { x: 205, y: -6, width: 150, height: 152 }),
  cone: image('273g1_json.cone', { x: 255, y: 44, width: 50, height: 62 }),
});
