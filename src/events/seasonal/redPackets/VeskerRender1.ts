import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { VeskerRender1Skin } from './skins';
import { DAYS, VeskerData } from './VeskerData';

const NAMES = 1007610;
/** Marks on the days when money can be withdrawn, and on the day when all of it can. */
const PAYING: Partial<Record<number, string>> = { 1: 'keTiXian', 3: 'keTiXian', [DAYS]: 'QuanETiXian' };

export interface VeskerRender1 extends Parts<typeof VeskerRender1Skin> {}

/** The packet of a day: taken, missed, or still closed. */
export class VeskerRender1 extends ListRenderer<number> {
  static override readonly skin = VeskerRender1Skin;

  protected override draw(day: number): void {
    const { day1, qdaoDays, isClosed } = VeskerData.instance;
    const isTaken = qdaoDays.includes(day);
    const isMissed = !isTaken && day < day1;
    this.lb.text = lang(NAMES).split(';')[day - 1] ?? '';
    this.bg.source = `262_json.${isTaken ? 'packetOpen' : 'packet'}`;
    this.bg.grey = isMissed;
    this.stamp.visible = isTaken || isMissed;
    this.stamp.source = isTaken ? '262_json.taken' : '262_json.missed';
    this.glow.visible = isClosed && day === day1;
    const mark = isTaken || isMissed ? undefined : PAYING[day];
    if (mark) this.mark.show(mark);
    this.mark.visible = !!mark;
  }
}
