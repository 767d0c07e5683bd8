import { image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../ui/kit';
import { IncomeLine } from './IncomeLine';

/** A post of a city, with its holder. */
export const YtTianxiaGzhRenderSkin = skin(168, 270, {
  dais: image('215_json.dais', { x: 4, y: 128, width: 160, height: 62, ...still }),
  chair: image('215_json.chair', { x: 44, y: 62, width: 80, height: 100, ...still }),
  holder: figure('', { x: 84, y: 112, mirrored: true }),
  shield: figure('baohuzhao', { x: 84, y: 96 }),
  silk: image('ui_json.ribbonJade', { x: 24, y: 0, width: 120, height: 36, ...still }),
  postLb: outlined({ x: 24, width: 120, height: 32, size: 20, color: tint.cream, ...centred, ...still }),
  flag: image('', { x: 122, y: 20, width: 46, height: 62, ...still }),
  plate: image('ui_json.label', { x: -12, y: 168, width: 192, height: 102, alpha: 0.9, ...still }),
  nameLb: outlined({ x: -7, y: 170, width: 182, height: 26, size: 17, ...centred, ...still }),
  zdl: outlined({ x: 6, y: 193, width: 156, height: 22, size: 15, color: tint.gold, ...centred, ...still }),
  alarm: figure('weizhufang', { x: 84, y: 206, scale: 0.5 }),
  first: part(IncomeLine, { x: 26, y: 213 }),
  second: part(IncomeLine, { x: 26, y: 240 }),
  timeBg: image('ui_json.label', { x: 24, y: 140, width: 120, height: 28, ...still }),
  timeLb: outlined({
    x: 24,
    y: 140,
    width: 120,
    height: 28,
    size: 18,
    color: tint.gain,
    ...centred,
    ...still,
  }),
});
