import { group, image, skin } from '../../engine';
import { outlined, tint } from '../../ui/kit';

/** In a file of its own, because this line is needed before the window's skins are loaded. */
export const Welfare5TipUnitSkin = skin(300, 40, {
  bg: image('ui_json.plate', { width: 300, height: 40 }),
  lb0: outlined({ lang: '获得', x: 40, y: 8, width: 50, size: 20 }),
  goodsImg: image('', { x: 92, y: 2, width: 36, height: 36 }),
  goodsNum: outlined({ x: 132, y: 8, width: 90, size: 20, color: tint.gold }),
  timesGrp: group(
    { x: 222, y: 4, width: 66, height: 32 },
    {
      font0: outlined({
        width: 66,
        height: 32,
        size: 26,
        align: 'center',
        valign: 'middle',
        color: 0xff8a5c,
      }),
    },
  ),
});
