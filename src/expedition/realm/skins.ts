/*
 * Puts the fixed header with renown and four signs over the scrolling map. The map comes first, so
 * that the later parts are drawn above it.
 */
import { image, part, rect, skin } from '../../engine';
import { ceiling, centred, outlined, sign, still, tint } from '../../ui/kit';
import { YtTianxiaPanel } from './YtTianxiaPanel';

/**
 * Signs are 76 wide and stand 84 apart, from 300 to 552, which leaves gaps of 8. The last ends at
 * 628 of 640, so a fifth needs new places.
 */
const way = (picture: string, lang: number, x: number) =>
  sign(`215_json.${picture}`, { lang, x, y: 78, width: 76, height: 76 });

export const YtTianxiaModuleSkin = skin(640, 1136, {
  map: part(YtTianxiaPanel, { touchThrough: true }),
  roof: ceiling(),
  // Covers the cities behind the signs, and keeps them from taking taps there.
  board: rect({ y: 40, width: 640, height: 120, color: 0x2a1712, ...still }),
  top: image('ui_json.header', { width: 640, height: 78 }),
  strip: image('ui_json.hollow', { x: -8, y: 76, width: 656, height: 86 }),
  renown: image('ui_json.label', { x: 40, y: 98, width: 190, height: 44 }),
  icon: image('renown_png', { x: 16, y: 92, width: 56, height: 56 }),
  renownLb: outlined({
    x: 76,
    y: 98,
    width: 146,
    height: 44,
    size: 24,
    color: tint.gold,
    ...centred,
    ...still,
  }),
  ruleBtn: way('rules', 1009306, 300),
  recordBtn: way('records', 1009305, 384),
  rewardBtn: way('rewards', 1001606, 468),
  rankBtn: way('ranking', 1003500, 552),
});
