import { image, part, skin } from '../../../engine';
import { centred, heading, listBox, outlined, still, tint } from '../../../ui/kit';
import { HDRankFristRender } from './HDRankFristRender';

/** A step of the podium for the prizes of the first three ranks: the second on the left, the third on the right. */
const step = (x: number) => part(HDRankFristRender, { x, y: 212 });
const line = (y: number, size: number) =>
  outlined({ x: 40, y, width: 560, height: 30, size, ...centred, ...still, color: tint.cream });

export const HDRankingModuleSkin = skin(640, 1136, {
  plate: image('ui_json.plate', { x: 110, y: 88, width: 420, height: 60, ...still }),
  lb: heading({ y: 96, height: 42, size: 34, color: tint.gold }),
  lb2: line(142, 19),
  lb1: line(168, 19),
  step2: step(22),
  step3: step(438),
  step1: step(230),
  tetle: line(516, 21),
  ...listBox({ x: 8, y: 550, width: 624, height: 464 }),
});
