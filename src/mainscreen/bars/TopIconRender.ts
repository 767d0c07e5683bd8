import { ActivityData } from '../../activity/ActivityData';
import { BossData } from '../../campaign/BossData';
import { FristZhdData } from '../../contest/peak/FristZhdData';
import { SeatData } from '../../contest/seats/SeatData';
import { Main } from '../../core/boot/Main';
import { ShopDefinition } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import type { Parts } from '../../engine';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { RedEquipData } from '../../shop/RedEquipData';
import { TimeLbaoData } from '../../shop/TimeLbaoData';
import { TimetaskData } from '../../tasks/timed/TimetaskData';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { eventTime, leftText } from '../../ui/countdown';
import { TopIconRenderSkin } from './skins';
import { IconStatus, type TopVo } from './TopIconData';

/** An icon by its row and id. */
type Name = `${number}:${number}`;

/** How the rows name their pictures, and the text that names their icon 1. */
const LOOKS = [
  { prefix: '', text: 1004401 },
  { prefix: 'd_', text: 1004451 },
  { prefix: 'h_', text: 1004481 },
];
const ONLINE_REWARDS = 1009040;
/** Icons that name the price of their goods. */
const PRICED: Partial<Record<Name, number>> = { '1:7': 2200, '1:9': 2201 };
const SUBSCRIPTION: Name = '0:8';
/** It glows while it counts down, and shows no time. */
const PEAK_CONTEST: Name = '0:4';
const TIMED_TASKS: Name = '2:4';

const GLOW = 'huodongtexiao';
const RAYS = 'huodongtexiaobiao';
const EFFECTS: Partial<Record<Name, string>> = {
  ...{ '0:2': GLOW, '0:3': GLOW, '0:5': GLOW },
  ...{ '0:1': RAYS, '1:1': RAYS, '1:5': RAYS, '1:7': RAYS, '1:11': RAYS, '1:12': RAYS, '1:13': RAYS },
  '2:4': RAYS,
};

/** Activities. */
const [MONTHLY_EVENT, REALM_CAMPAIGN] = [17, 282];

const secondsTo = (moment: number) => Math.max(0, (moment - serverNow()) / 1000);

/** Seconds until the features behind the icons begin or end. */
const SECONDS: Partial<Record<Name, () => number>> = {
  '0:2': () => BossData.instance.bosstime,
  '0:3': () => secondsTo(SeatData.instance.endTime),
  '0:4': () => secondsTo(FristZhdData.instance.startime),
  '0:5': () => ActivityData.instance.getLastTime(REALM_CAMPAIGN) / 1000,
  '1:5': () => HuoDongData.instance.getTime(MONTHLY_EVENT),
  '1:7': () => RedEquipData.instance.dangQianTime,
  '1:9': () => RedEquipData.instance.dangQianTime,
  '1:16': () => TimeLbaoData.instance.time1,
  '2:4': () => TimetaskData.instance.time1,
};

export interface TopIconRender extends Parts<typeof TopIconRenderSkin> {}

/** A feature in the home city's row of icons: its name, its red dot and the time that counts down for it. */
export class TopIconRender extends ListRenderer<TopVo> {
  static override readonly skin = TopIconRenderSkin;

  private effect: FrameMovieClip | undefined;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  protected override clear(): void {
    for (const part of [this.pic, this.time, this.pic0, this.num]) part.visible = false;
  }

  protected override draw(icon: TopVo): void {
    const key = `tipBtn_json.topBtn_${LOOKS[icon.idx]?.prefix ?? ''}${icon.id}`;
    this.btn.icon = key;
    this.btn.setStatePicture('down', `${key}s`);
    this.btn.label = nameOf(icon);
    this.pic.visible = icon.status === IconStatus.dotted;
    this.showEffect(EFFECTS[`${icon.idx}:${icon.id}`]);
    this.showTime();
  }

  /** Writes the time left anew. Whoever shows the row calls it when a countdown behind the icons has moved. */
  showTime(): void {
    if (!this.vo) return;
    const name: Name = `${this.vo.idx}:${this.vo.id}`;
    const seconds = SECONDS[name]?.() ?? 0;
    const runs = seconds > 0;
    if (name === PEAK_CONTEST) this.showEffect(runs ? GLOW : undefined);
    this.time.visible = runs && name !== PEAK_CONTEST;
    this.time.text = runs ? leftText(seconds * 1000, eventTime) : '';
    if (name === TIMED_TASKS) this.showCount(TimetaskData.instance);
  }

  private showCount({ titles, rewardIds }: TimetaskData): void {
    const left = titles.length - rewardIds.length;
    this.num.visible = this.pic0.visible = left > 0;
    this.num.text = left;
  }

  private showEffect(name: string | undefined): void {
    if (this.effect?.res === name) return;
    this.effect?.destroy();
    this.effect = name ? new FrameMovieClip(name, undefined, -1) : undefined;
    if (!this.effect) return;
    Object.assign(this.effect, { x: this.width / 2, y: this.btn.y + 38 });
    this.addChildAt(this.effect, 0);
  }
}

function nameOf({ idx, id }: TopVo): string {
  const name: Name = `${idx}:${id}`;
  if (id === 0) return lang(ONLINE_REWARDS);
  if (name === SUBSCRIPTION && Main.VERSION(Main.PF_VESK)) return '订阅';
  const goods = PRICED[name];
  const price = goods ? [ShopDefinition.instance.row(goods).rmb] : [];
  return lang((LOOKS[idx]?.text ?? 0) + id - 1, ...price);
}
