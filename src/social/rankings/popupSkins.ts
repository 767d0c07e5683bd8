/*
 * Lays out the milestones popup and one row of its list. The row is as wide as the scroller, 552,
 * so a change to one calls for the other.
 */
import { image, list, part, scroller, skin } from '../../engine';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, goodButton, outlined, plainButton, popupFrame, still, text, tint } from '../../ui/kit';

export const PaiHangRwPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 130, width: 600, height: 876 }, { shade: 'bg1', close: 'btn', lang: 1003534 }),
  tabs: list({ x: 52, y: 184, layout: { type: 'horizontal', gap: 6 } }),
  bar: scroller(
    { x: 44, y: 240, width: 552, height: 742, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
});

/**
 * Shared by both buttons, as the row shows at most one of them. The `img` for a claimed reward has
 * its middle at the same x: 426 + 50 = 414 + 62 = 476.
 */
const claim = { x: 414, y: 62, width: 124, height: 54 };

/**
 * `hp` lies 2 inside `hpBg`, and its 240 is the full width that `PaiHangRwRender` scales by
 * progress. `btn0` is disabled because it stands for a milestone still running, with nothing to
 * claim.
 */
export const PaiHangRwRenderSkin = skin(552, 150, {
  bg: image('ui_json.slip', { width: 552, height: 150 }),
  flag: image('223_json.223_7', { x: 26, y: 20, width: 84, height: 92, ...still }),
  head: part(RoleHead1, { x: 16, y: 4, scaleX: 0.88, scaleY: 0.88 }),
  nameLb: text({
    x: 4,
    y: 116,
    width: 130,
    height: 24,
    size: 17,
    bold: true,
    color: tint.inkSoft,
    ...centred,
  }),
  lb: text({ x: 140, y: 14, width: 400, height: 28, size: 20, bold: true }),
  rewards: list({ x: 140, y: 46, scaleX: 0.68, scaleY: 0.68, layout: { type: 'horizontal', gap: 8 } }),
  hpBg: image('ui_json.barBg', { x: 138, y: 116, width: 244, height: 20, ...still }),
  hp: image('ui_json.barJade', { x: 140, y: 118, width: 240, height: 16, ...still }),
  count: outlined({ x: 138, y: 115, width: 244, height: 22, size: 15, ...centred }),
  btn: goodButton({ lang: 1003530, ...claim }),
  btn0: plainButton({ lang: 1003531, ...claim, enabled: false }),
  img: image('ui_json.done', { x: 426, y: 52, width: 100, height: 72, ...still }),
});
