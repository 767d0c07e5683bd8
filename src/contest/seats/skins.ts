/*
 * Frames two parts, the seat table and the results, with a strip of text and buttons. Both parts
 * start hidden, so neither shows until its visible is set.
 */
import { button, part, skin } from '../../engine';
import { hollow, outlined, sign } from '../../ui/kit';
import { SeatResults } from './SeatResults';
import { SeatTable } from './SeatTable';

/**
 * The lower three stand at x 20, 112 and 204, a step of 92 that leaves 16 between pictures.
 */
const leads = (source: string, lang: number, x: number, y: number) =>
  sign(`240_json.${source}`, { lang, x, y, width: 76, height: 76 });

export const CrossAllPanelSkin = skin(640, 1136, {
  strip: hollow({ x: 14, y: 80, width: 612, height: 110 }),
  zoneLb: outlined({ x: 30, y: 86, width: 480, height: 28, size: 20, valign: 'middle' }),
  table: part(SeatTable, { visible: false, touchThrough: true }),
  results: part(SeatResults, { visible: false, touchThrough: true }),
  ruleBtn: leads('rules', 1007403, 538, 92),
  gmPic: leads('defence', 1007433, 20, 932),
  rewardBtn: leads('rewards', 1007401, 112, 932),
  recordBtn: leads('records', 1007402, 204, 932),
  chatBtn: button('btn_json.chat', { x: 296, y: 942, width: 52, height: 52 }),
});
