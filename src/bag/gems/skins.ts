/*
 * Lays out the gem window: a frame with a help button, two bodies and two buttons at the bottom.
 * The bodies `overview` and `merging` lie over the same area and both end at 894, above the
 * buttons at 912, so the buttons fit either of them.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  outlined,
  popupFrame,
  redDot,
  text,
  tint,
} from '../../ui/kit';
import { GemMergeView } from './GemMergeView';

/**
 * `sort` takes no touches on its children, so a tap on its picture or text counts for the whole
 * group.
 */
export const GemPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 96, width: 600, height: 904 }, { shade: 'bg1', close: 'backBtn', lang: 1009731 }),
  helpBtn: button('btn_json.help', { x: 52, y: 146, width: 46, height: 46 }),
  overview: group(
    { touchThrough: true },
    {
      lb: text({ lang: 1009730, x: 110, y: 157, width: 290, size: 20, color: tint.inkSoft }),
      sort: group(
        { x: 410, y: 146, width: 180, height: 44, touchChildren: false },
        {
          sortBg: image('ui_json.label', { width: 180, height: 44 }),
          sortPic: image('btn_json.swap', { x: 6, y: 5, width: 34, height: 34 }),
          sortLb: outlined({ x: 42, width: 130, height: 44, ...centred }),
        },
      ),
      ground: hollow({ x: 42, y: 198, width: 556, height: 696 }),
      bar: scroller(
        { x: 50, y: 206, width: 540, height: 680, canH: false },
        { list: list({ layout: { type: 'vertical', gap: 5 } }) },
      ),
    },
  ),
  merging: part(GemMergeView),
  linkBtn: goodButton({ lang: 1009732, x: 130, y: 912, width: 170 }, { note: redDot(150, -6) }),
  btn: mainButton({ lang: 1009711, x: 340, y: 912, width: 170 }),
});
