/*
 * Lays out a head with two lines of text beneath it.
 */
import { image, part, skin } from '../../engine';
import { centred, outlined, still } from '../kit';
import { RoleHead1 } from './RoleHead1';

/**
 * Wider than the skin, yet centred on it: -20 + 160 / 2 is 60.
 */
const line = { x: -20, width: 160, height: 26, ...centred, ...still } as const;

export const LordPortraitSkin = skin(120, 176, {
  head: part(RoleHead1, {}),
  nameLb: outlined({ ...line, y: 124, size: 18 }),
  nameBg: image('ui_json.label', { x: -10, y: 150, width: 140, height: 26, ...still }),
  nameMr: outlined({ ...line, y: 150, size: 16 }),
});
