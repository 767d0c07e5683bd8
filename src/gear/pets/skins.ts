import { button, group, list, part, scroller, skin } from '../../engine';
import { hollow, redDot } from '../../ui/kit';
import { ShenChongPanel } from './ShenChongPanel';

/** The chosen pet, the strip of groups, and the pets of the chosen group. */
export const ShenChongModuleSkin = skin(640, 1136, {
  panel: part(ShenChongPanel, {}),
  group: group(
    { y: 800, width: 640, height: 230, touchThrough: true },
    {
      ground: hollow({ x: 8, y: 54, width: 624, height: 172 }),
      bar0: scroller(
        { x: 52, width: 536, height: 50, canV: false },
        { list0: list({ layout: { type: 'horizontal', gap: 4 } }) },
      ),
      leftBtn: button('btn_json.left', { x: 4, y: 2, width: 46, height: 46 }),
      rightBtn: button('btn_json.right', { x: 590, y: 2, width: 46, height: 46 }, { note: redDot(28, -4) }),
      list: list({ x: 24, y: 62, layout: { type: 'horizontal', gap: 8 } }),
    },
  ),
});
