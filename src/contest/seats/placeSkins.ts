/*
 * Lays out the two kinds of cell in the ranking: a small one with a head for the list, and a
 * larger one with a standing figure for the first three ranks. Both use the part names `vacant`,
 * `rank`, `nameLb` and `btn`.
 */
import { image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, outlined, still, tint } from '../../ui/kit';
import { likeButton } from '../likeButton';

/**
 * The head ignores touches. The picture for a vacant seat is centred on the cell: 26 + 45 is 71,
 * half of 142.
 */
export const CrossAllPhRenerSkin = skin(142, 176, {
  ground: image('ui_json.hollow', { width: 142, height: 176 }),
  vacant: image('240_json.vacant', { x: 26, y: 14, width: 90, height: 90, ...still }),
  head: part(RoleHead1, { x: 23, y: 8, scaleX: 0.8, scaleY: 0.8, touchEnabled: false }),
  rank: outlined({ x: 4, y: 4, width: 34, height: 28, size: 20, color: tint.gold, ...centred }),
  nameLb: outlined({ x: 8, y: 110, width: 126, height: 24, size: 17, ...centred }),
  btn: likeButton(27, 138),
});

/**
 * The ground is 200 wide and starts at -7, so it sticks out by 7 on both sides. Medal and rank
 * share one box.
 */
export const CrossAllPhRener1Skin = skin(186, 226, {
  ground: image('248_json.seat', { x: -7, y: 118, width: 200, height: 96, ...still }),
  vacant: image('240_json.vacant', { x: 48, y: 40, width: 90, height: 90, ...still }),
  role: figure('', { x: 93, y: 104 }),
  medal: image('', { x: 0, y: 120, width: 44, height: 44, ...still }),
  rank: outlined({ x: 0, y: 120, width: 44, height: 44, ...centred }),
  nameLb: outlined({ x: 0, y: 156, width: 186, height: 26, size: 18, ...centred }),
  btn: likeButton(49, 184),
});
