/*
 * Lays out the screen for creating a character on an area of 640 by 1136. The names of the parts
 * become the fields through which `CreateRole` reaches them.
 */
import { button, image, skin } from '../../engine';
import { beneath, ceiling, entry, heading, hollow, mainButton, ribbon, still, tint } from '../../ui/kit';

const onPlate = { bold: true, stroke: 3, strokeColor: tint.shadow };

/**
 * `CreateRole` inserts its figures right after `halo`, so the pillars that follow can cover the
 * one moved aside. Its `GLOW` of 54 is half the 108 of `role0` and `role1`, and has to change with
 * them.
 */
export const CreateRoleSkin = skin(640, 1136, {
  ceiling: ceiling(),
  floor: beneath('rolebg_jpg', 4),
  bg: image('rolebg_jpg', { width: 640, height: 1136 }),
  halo: image('ui_json.halo', { x: 60, y: 170, width: 520, height: 520, alpha: 0.7, ...still }),
  left: image('rolepillar0_png', { y: 100, width: 48, height: 760, ...still }),
  right: image('rolepillar1_png', { x: 592, y: 100, width: 48, height: 760, ...still }),
  silk: ribbon(70, 360),
  title: heading({ y: 78, lang: '选择主公' }),
  role0: button('btn_json.role0', { x: 150, y: 740, width: 108, height: 108 }),
  role1: button('btn_json.role1', { x: 382, y: 740, width: 108, height: 108 }),
  plate: hollow({ x: 130, y: 904, width: 310, height: 62 }),
  account: entry({
    lang: 1001305,
    x: 140,
    y: 914,
    width: 290,
    height: 42,
    size: 28,
    align: 'center',
    maxLength: 5,
    ...onPlate,
  }),
  randomBtn: button('btn_json.refresh', { x: 452, y: 904, width: 62, height: 62 }),
  startBtn: mainButton({ lang: '开始征程', x: 190, y: 994, width: 260, height: 78 }),
});
