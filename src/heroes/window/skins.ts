/*
 * Lays out the hero window: a ground, an empty group that RoleModule fills with the page of the
 * current tab, and two arrows.
 */
import { group, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { beneath } from '../../ui/kit';

export const RoleModuleSkin = skin(640, 1136, {
  floor: beneath('203bg1_jpg'),
  pageGroup: group({ width: 640, height: 1136, touchThrough: true }, {}),
  leftBtn: figure('youfanye', { x: 32, y: 415, mirrored: true, touchEnabled: true }),
  rightBtn: figure('youfanye', { x: 605, y: 415, touchEnabled: true }),
});
