/*
 * Lays out a seat card of 198 by 170 with two sides of the same size. The front groups the
 * figures, the rank, the time and the name, so that one switch shows or hides them together.
 */
import { group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../ui/kit';

/**
 * The front starts hidden and the back visible, so a new card lies face down. The figures are
 * centred near x 99, half the width.
 */
export const CrossAllRoleRenerSkin = skin(198, 170, {
  front: group(
    { width: 198, height: 170, visible: false },
    {
      ground: image('240_json.seat', { width: 198, height: 170, ...still }),
      halo: figure('quanfuguanquan', { x: 99, y: 112, scale: 0.9 }),
      role: figure('', { x: 99, y: 104 }),
      shield: figure('baohuzhao', { x: 99, y: 74 }),
      live: figure('gongjitexiao', { x: 100, y: 84, scale: 0.8 }),
      btn: image('240_json.free', { x: 59, y: 36, width: 80, height: 80, ...still }),
      medal: image('', { x: 6, y: 6, width: 42, height: 42, ...still }),
      rank: outlined({ x: 4, y: 6, width: 46, height: 40, size: 22, color: tint.gold, ...centred }),
      time: outlined({ x: 4, y: 114, width: 190, height: 24, size: 16, color: tint.gain, ...centred }),
      nameLb: outlined({ x: 4, y: 137, width: 190, height: 28, size: 18, ...centred }),
    },
  ),
  back: image('240_json.card', { width: 198, height: 170, ...still }),
});
