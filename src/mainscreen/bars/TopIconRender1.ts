import { serverNow } from '../../core/time/serverNow';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Parts } from '../../engine';
import { MovieClip } from '../../ui/anim/MovieClip';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { countdown } from '../../ui/countdown';
import { TopIconRender1Skin } from './skins';
import { IconStatus, TopIconData, type TopVo } from './TopIconData';

const ENDED = 1004325;
/** Height without and with the time below the icon. */
const [HIGH, HIGHER] = [96, 120];

export interface TopIconRender1 extends Parts<typeof TopIconRender1Skin> {}

/** The icon of an event on the main screen, with the time that the event still runs. */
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
    this.height = HIGH;
  }

  protected override draw({ icon, status }: TopVo): void {
    if (!icon) return;
    this.btn.icon = icon.picture;
    this.btn.setStatePicture('down', `${icon.picture}_1`);
    this.pic.visible = status === IconStatus.dotted;
    const end = icon.until?.() ?? 0;
    if (end > serverNow()) this.countDown(end);
  }

  private countDown(end: number): void {
    if (!this.hourglass) {
      this.hourglass = Object.assign(new MovieClip('hourglass2'), { x: 10, y: 11, scaleX: 0.3, scaleY: 0.3 });
      this.hourglass.touchEnabled = false;
      this.tpTimeGrp.addChild(this.hourglass);
    }
    this.tpTimeGrp.visible = true;
    this.height = HIGHER;
    countdown(this.tpTime, end, {
      write: (ms) => TimeUtil.format(ms),
      ended: ENDED,
      // The icon disappears, unless another event of its kind still runs.
      onEnd: () => TopIconData.instance.refresh('main'),
    });
  }
}
