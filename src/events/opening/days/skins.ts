/*
 * Lays out the task page and the points shop. Both contain the points display built by `balance`,
 * and `showPoints` fills it in either view. Parts inside a group or scroller are reached directly
 * on the view, as `pts` or `list`, so their names must be unique within a skin.
 */
import { OfferPageSkin } from '../../../activity/offers/skins';
import { button, group, image, list, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { centred, nothing, outlined, popupFrame, sign, still, text, tint } from '../../../ui/kit';

/** Code of the points that the tasks give and the shop takes. */
export const POINTS = 'trial_point';

/**
 * `showPoints` relies on the names `plate`, `icon` and `pts`. Only the position differs between
 * the two views.
 */
const balance = (x: number, y: number) =>
  group(
    { x, y, touchThrough: true },
    {
      plate: image('ui_json.label', { x: 16, y: 4, width: 130, height: 34 }),
      icon: image(`${POINTS}_png`, { width: 42, height: 42 }),
      pts: outlined({ x: 44, y: 4, width: 94, height: 34, size: 20, ...centred, ...still, color: tint.gold }),
    },
  );

/**
 * The page's own parts come after the inherited ones, so one with the same name would replace the
 * inherited part.
 */
export const KaifuHd1Skin = skin(640, 1136, {
  ...OfferPageSkin.parts,
  points: balance(254, 306),
  shopBtn: sign('272_json.shop', { lang: 1004815, x: 550, y: 276 }),
});

/**
 * `keeper` and `bubble` start above the frame, whose top is at y 232.
 */
export const KaifuShopPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 10, y: 232, width: 620, height: 784 }, { close: 'btn', lang: 1004815 }),
  keeper: figure('shopmc1', { x: 116, y: 178, scale: 1.4 }),
  bubble: image('ui_json.bubble', { x: 170, y: 108, width: 290, height: 76, ...still }),
  lb: text({ lang: 1002722, x: 184, y: 112, width: 262, height: 50, size: 18, ...centred, ...still }),
  mainBtn: button('btn_json.home', { x: 4, y: 216, width: 52, height: 52 }),
  points: balance(246, 288),
  none: nothing(600),
  bar: scroller(
    { x: 24, y: 336, width: 592, height: 662, canH: false },
    {
      list: list({
        x: 10,
        y: 6,
        scaleX: 0.97,
        scaleY: 0.97,
        layout: { type: 'tile', columns: 4, gapX: 2, gapY: 4 },
      }),
    },
  ),
});
