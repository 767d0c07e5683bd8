import { endsFree } from '../../bag/speedUp';
import { everySecond } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { tint } from '../../ui/kit';
import type { HeroVo } from '../HeroVo';
import { RecruitRenderSkin } from './parts';
import { RecruitData } from './RecruitData';

const FREE = tint.gain;

/** A seat of the tavern, counted from 1, and its guest. */
export type Seat = readonly [seat: number, hero: HeroVo | null];

export interface RecruitRender extends Parts<typeof RecruitRenderSkin> {}

/** A seat of the tavern: closed, empty, or with a guest that will be ready to join after a while. */
export class RecruitRender extends ListRenderer<Seat> {
  static override readonly skin = RecruitRenderSkin;

  constructor() {
    super();
    everySecond(this, this.showTime);
  }

  /** ms until the guest is ready. */
  get left(): number {
    return RecruitData.instance.timelist[(this.vo?.[0] ?? 1) - 1] ?? 0;
  }

  get isClosed(): boolean {
    return !!this.vo && !this.vo[1] && !RecruitData.instance.isOpen(this.vo[0]);
  }

  protected override draw([seat, hero]: Seat): void {
    const data = RecruitData.instance;
    this.group.visible = !!hero;
    this.lb0.visible = this.isClosed;
    this.lb0.html = seat === 4 ? lang(1002951) : lang(1002950, data.levelOf(seat));
    this.img.source = `218_json.218_${hero ? 12 : this.isClosed ? 19 : 13}`;
    if (!hero) return;
    const isComing = !data.numlist.includes(seat);
    const robe = hero.quality === 2 ? 1 : hero.quality === 3 ? 2 : 3;
    this.guest.show(`nuxiao0${robe}`);
    this.guest.visible = !isComing;
    this.showTime();
    if (isComing) this.arrive(seat);
  }

  private arrive(seat: number): void {
    RecruitData.instance.numlist.push(seat);
    const onEnd = () => {
      this.guest.visible = true;
    };
    this.halo.flash('roleguangquan', { onEnd });
  }

  private showTime(): void {
    if (!this.vo?.[1]) return;
    const { left } = this;
    const isReady = left <= 0;
    const isFree = !isReady && endsFree(left);
    this.lb.text = isReady ? lang(1002907) : isFree ? lang(1002948) : '';
    this.lb.color = isReady ? tint.gold : FREE;
    this.img2.visible = isReady || isFree;
    this.time.text = isReady ? '' : TimeUtil.format(left, 'ms', '', '', '', '', true);
    this.img1.visible = !isReady;
    this.hourglass.show(isReady ? '' : 'hourglass2');
    this.hurry.show(isReady ? '' : 'jiasutixing');
    this.glow.visible = isReady;
    const pose = isReady ? 'daiji' : 'paobu';
    if (this.pose !== pose || this.guest.source !== this.posing) this.guest.repeat(pose);
    this.pose = pose;
    this.posing = this.guest.source;
  }
  private pose = '';
  private posing = '';

  /** Plays an effect when the guest was made ready at once. */
  showEff(): void {
    this.effect.flash('lizi02', { animation: 'daiji01' });
  }
}
