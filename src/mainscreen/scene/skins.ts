/*
 * Lays out the main screen on a 640 by 1136 canvas, with fixed positions for each part. The road
 * covers the whole canvas and, like the event column and the campaign button, lets touches
 * through. The round buttons come from one helper, so they share a size and the place of their red
 * dot.
 */
import { button, image, part, skin } from '../../engine';
import { ceiling, redDot } from '../../ui/kit';
import { EventColumn } from '../bars/EventColumn';
import { CampaignButton } from './CampaignButton';
import { Road } from './Road';

/** A round button beside the stage, with its red dot. */
const sign = (icon: string, x: number, y: number) =>
  button(`main_json.${icon}`, { x, y, width: 76, height: 80 }, { note: redDot(54, -2) });

/**
 * The buttons at x 8 stack by hand: the gear ends at 390 + 52 = 442 and the next begins at 450. A
 * taller one means moving those below it.
 */
export const MainScenePanelSkin = skin(640, 1136, {
  ceiling: ceiling(),
  sky: image('march_jpg', { width: 640, height: 1136 }),
  road: part(Road, { width: 640, height: 1136, touchThrough: true }),
  events: part(EventColumn, { x: 544, y: 132, width: 96, height: 420, touchThrough: true }),
  btn4: sign('news', 92, 132),
  btn0: sign('events', 8, 132),
  btn1: sign('friends', 168, 920),
  btn2: sign('mail', 88, 920),
  btn9: sign('chat', 8, 920),
  btn3: button('tipBtn_json.fun_4', { lang: 1001003, x: 8, y: 304, width: 76, height: 76 }),
  campaign: part(CampaignButton, { x: 488, y: 836, width: 150, height: 154, touchThrough: true }),
  ssBtn: button('btn_json.gear', { x: 8, y: 390, width: 52, height: 52 }),
  zhdBtn: button('btn_json.play', { x: 8, y: 450, width: 52, height: 52 }),
  payBtn: button('btn_json.bronze', { x: 372, y: 124, width: 160, height: 44 }),
  dashboard: button('btn_json.more', { x: 8, y: 510, width: 52, height: 52 }),
  age: image('load_json.age', { x: 8, y: 570, width: 60, height: 77 }),
});
