/*
 * Draws the state of one fire and keeps its countdown running. The state is not stored:
 * `showState` works it out from the record, the time left and the fund, both when the cell is
 * drawn and every second, so a piece turns from busy to finished without a reply from the server.
 */
import { everySecond } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import { endsFree } from '../speedUp';
import { LianLuRender3Skin } from './cellSkins';
import { type Fire, FUND_FIRE, LianLuData } from './LianLuData';

const FREE = tint.gain;

export interface LianLuRender3 extends Parts<typeof LianLuRender3Skin> {}

/** A fire of the forge: closed, free, busy, or with a finished piece. */
export class LianLuRender3 extends ListRenderer<Fire> {
  static override readonly skin = LianLuRender3Skin;

  constructor() {
    super();
    everySecond(this, this.showState);
  }

  /** ms until the piece is done. */
  get left(): number {
    return LianLuData.instance.timelist[(this.vo?.[0] ?? 1) - 1] ?? 0;
  }

  protected override draw(): void {
    this.showState();
  }

  private showState(): void {
    // The timer starts with the cell, which may not have a record yet.
    if (!this.vo) return;
    const [fire, piece] = this.vo;
    const { left } = this;
    // A piece in the last fire keeps it from looking closed, even if the player lacks the fund.
    const isClosed = !piece && fire === FUND_FIRE && !LianLuData.instance.chargeJijin;
    const icon = piece ? `220_json.220_2_1${piece.type}` : '';
    this.img.source = `220_json.220_${isClosed ? 'cold' : 'fire'}`;
    // A piece is shown in `pic` while it is being made and in `done` afterwards. For a free fire
    // `icon` is empty, so both stay blank.
    this.pic.source = left > 0 ? icon : '';
    this.done.source = left > 0 ? '' : icon;
    if (isClosed) this.tell('suo02', 1009082);
    else if (!piece) this.tell('kongxian', 1008307);
    else if (left <= 0) this.tell('lingqu', 1008305, tint.gold);
    else {
      // Neighbouring fires get different clips: 1 and 3 play "dazao", 2 and 4 play "dazao1".
      const clip = fire % 2 ? 'dazao' : 'dazao1';
      const time = TimeUtil.format(left, 'ms', '', '', '', '', true);
      if (endsFree(left)) this.tell(clip, 1008317, FREE, time);
      else this.tell(clip, 1008316, 0xffffff, time);
    }
  }

  private tell(clip: string, state: number, color = tint.cream, time = ''): void {
    this.figure.show(clip);
    // The gap before the time is added only if there is a time; otherwise the second run is empty.
    this.lb.runs = [{ text: lang(state), color }, { text: time && `  ${time}` }];
  }
}
