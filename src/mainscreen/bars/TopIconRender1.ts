import { serverNow } from '../../core/time/serverNow';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Parts } from '../../engine';
import { TimelimitHdData } from '../../shop/TimelimitHdData';
import { MovieClip } from '../../ui/anim/MovieClip';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { TopIconRender1Skin } from './skins';
import { IconStatus, TopIconData, type TopVo } from './TopIconData';

/** The packs that are sold for a short time. */
const LIMITED = 3;
const ENDED = 1004325;

export interface TopIconRender1 extends Parts<typeof TopIconRender1Skin> {}

/** An event on the main screen, with the time that it still runs. */
export class TopIconRender1 extends ListRenderer<TopVo> {
  static override readonly skin = TopIconRender1Skin;

  private hourglass: MovieClip | undefined;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  protected override clear(): void {
    this.pic.visible = false;
    this.tpTimeGrp.visible = false;
    countdown(this.tpTime, 0);
  }

  protected override draw({ id, status }: TopVo): void {
    this.btn.icon = `huodong_json.hd_${id}`;
    this.btn.setStatePicture('down', `huodong_json.hd_${id}_1`);
    this.pic.visible = status === IconStatus.dotted;
    if (id === LIMITED) this.countDown();
  }

  private countDown(): void {
    const left = TimelimitHdData.instance.getLastEndtime();
    if (left <= 0) return;
    if (!this.hourglass) {
      this.hourglass = Object.assign(new MovieClip('hourglass2'), { x: 10, y: 11, scaleX: 0.3, scaleY: 0.3 });
      this.hourglass.touchEnabled = false;
      this.tpTimeGrp.addChild(this.hourglass);
    }
    this.tpTimeGrp.visible = true;
    countdown(this.tpTime, serverNow() + left, {
      write: (ms) => TimeUtil.format(ms),
      ended: ENDED,
      onEnd: () => this.ended(),
    });
  }

  /** Another pack may still be on sale. */
  private ended(): void {
    if (TimelimitHdData.instance.getLastEndtime() > 0) this.countDown();
    else TopIconData.instance.addIcon3(LIMITED, IconStatus.gone);
  }
}
