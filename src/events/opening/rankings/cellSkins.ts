/*
 * Lays out the three cells of the day rankings: the tab in the strip, the place on the podium and
 * the row of a reward band. Whatever depends on the record, such as pictures, texts and some
 * positions, is filled in by the render classes.
 */
import { group, image, list, part, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { centred, outlined, still, text, tint } from '../../../ui/kit';
import { HubTabRenderSkin } from '../../../ui/window/skins';

/**
 * For parts that start hidden. `HDRankMainRender` shows them on rankings that are not running.
 */
const hidden = { visible: false, touchEnabled: false };

/**
 * The ground, picture, name and selection mark come from the hub tab's parts.
 */
export const HDRankMainRenderSkin = skin(102, 112, {
  ...HubTabRenderSkin.parts,
  bg0: image('ui_json.shade', { x: 4, y: 2, width: 94, height: 78, alpha: 0.55, ...hidden }),
  lb: outlined({ x: 4, y: 8, width: 94, height: 66, size: 18, ...centred, ...hidden, color: tint.cream }),
});

/**
 * The halo, hero, item, block and label have no y here, because `standOn` sets it from the rank.
 */
export const HDRankFristRenderSkin = skin(180, 300, {
  halo: image('ui_json.halo', { x: -10, width: 200, height: 200, ...still }),
  hero: figure('', { x: 90, scale: 1.2 }),
  thing: part(BossRWRender, { x: 45 }),
  block: image('247_json.card0', { width: 180, height: 116 }),
  pic: image('ui_json.ui_81', { x: 62, width: 56, height: 56, ...still }),
  lb: outlined({ x: 8, width: 164, height: 28, size: 20, ...centred, ...still }),
});

/**
 * `group` and `lb0` share the space from 106 to 296, so only one may be visible.
 */
export const HDRankingRenderSkin = skin(604, 94, {
  bg: image('ui_json.slip', { width: 604, height: 94 }),
  pic: image('', { x: 24, y: 19, width: 54, height: 54, ...still }),
  lb: text({ x: 4, width: 96, height: 94, size: 24, bold: true, ...centred, ...still }),
  group: group(
    { x: 106, y: 14, touchThrough: true },
    {
      nameLb: text({ width: 190, height: 34, size: 21, bold: true, valign: 'middle' }),
      note: text({ y: 34, width: 190, height: 30, size: 18, valign: 'middle', color: tint.accent, ...still }),
    },
  ),
  lb0: text({
    lang: 1004317,
    x: 106,
    width: 190,
    height: 94,
    size: 20,
    valign: 'middle',
    color: tint.inkSoft,
    underline: true,
  }),
  bar: scroller(
    { x: 306, y: 10, width: 290, height: 78, canV: false },
    { list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});
