/*
 * Shows one stronghold of the player and lets its next level be built, hurried or cancelled. The
 * panel keeps only the place. The stronghold itself is looked up again for each draw, so it
 * follows what BattleData holds. Taps merely dispatch events, and the result shows when BattleData
 * reports an update. A level that has risen since the last draw counts as a finished build, which
 * starts the celebration and the timer that closes the panel.
 */
import { Wait } from '../../bag/inventory/BagData';
import { endsFree, speedUp } from '../../bag/speedUp';
import { everySecond, later, laterOrLeaving, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { TimeUtil } from '../../core/time/TimeUtil';
import { only } from '../../core/util/only';
import { cancel, type Label, type Parts, type Picture } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { periodText } from '../../ui/cells/SmallGoodRender';
import { amountOf, thingsOf } from '../../ui/cells/things';
import { countdown } from '../../ui/countdown';
import { ask } from '../../ui/dialogs/ask';
import { canPay, haveAndNeed } from '../../ui/holdings';
import { tint } from '../../ui/kit';
import { Popup } from '../../ui/popups/Popup';
import { BattleData, type Place } from '../BattleData';
import { BattleAddEvent, BattleUpCanelEvent, BattleUpEvent } from '../BattleEvents';
import { Hold } from '../HoldVo';
import { StrongholdDefinition, type StrongholdVo } from '../StrongholdDefinition';
import { BattleHousePanelSkin } from './skins';

const GREEN = tint.good;

const QUEUE_FULL = 1022;
const TOO_LITTLE = 1361;
const NEIGHBOUR_NOT_TAKEN = 100308;

const LEVEL = '{1}级';
const OUTPUT = 1008719;
const STORAGE = 1008753;
const UP_TO = 1008754;
const MATERIALS = ['石料', '木材', '布匹'];
const LEVELS = '等级';
const POINTS = '发展度';
const BUILD = 1008717;
const HURRY = 1008733;
const FINISH = 1008734;
const [CANCEL, GO_BACK] = [1008721, 1000011];

/** ms that the panel stays open after a build has ended: normally, and during a tutorial. */
const FINISHED = 2100;
const NOTICED = 1000;

export interface BattleHousePanel extends Parts<typeof BattleHousePanelSkin> {}

/** A plot or a building, with its output, the output of the next level, and the price. */
export class BattleHousePanel extends Popup {
  static override readonly skin = BattleHousePanelSkin;

  static get instance(): BattleHousePanel {
    return only(BattleHousePanel);
  }

  private at: Place = { chapterId: 0, battleId: 0 };

  constructor() {
    super();
    this.btn.on('tap', this.build, this);
    this.btn1.on('tap', this.cancel, this);
    this.btn3.on('tap', this.hurry, this);
    this.leftBtn.on('tap', () => this.step(-1));
    this.rightBtn.on('tap', () => this.step(1));
    watch(this, BattleData.instance, 'update', this.draw);
    watch(this, RoleData.instance, ['woods', 'stones', 'clothes'], this.draw);
    // The label of the hurry button depends on the time left, which changes without any update of
    // the data.
    everySecond(this, this.showTime);
  }

  /** The place may lie in another chapter than the one on the screen. */
  show(place: Place): void {
    // The celebration of the last building may still have its timer running. Without this, it
    // would close the panel over the new place.
    cancel(this.closing);
    this.at = place;
    // The level is taken before the first draw. Otherwise a step from a building of level 2 to one
    // of level 5 would look like a finished build.
    this.level = this.vo?.level;
    // Must come before the draw, which does nothing while the panel is closed.
    this.open();
    this.draw();
    tutorial.did('stronghold.open');
  }
  /**
   * Level at the last draw, or undefined if the stronghold was not known yet. In that case the
   * first draw only records it.
   */
  private level: number | undefined;
  private closing = 0;

  private get vo(): StrongholdVo | undefined {
    return BattleData.instance.getStrongHold(this.at.battleId, this.at.chapterId);
  }

  private draw(): void {
    const { vo } = this;
    if (!vo || !this.isOpen) return;
    // Only a rise counts. The new level is stored right after, so the next update does not
    // celebrate again.
    if (this.level !== undefined && vo.level > this.level) this.celebrate();
    this.level = vo.level;
    this.title.text = vo.name;
    this.house.source = `${vo.pic}2_png`;
    this.lb0.text = lang(LEVEL, vo.level);
    this.leftBtn.visible = !!this.neighbour(-1);
    this.rightBtn.visible = !!this.neighbour(1);
    // Undefined at the highest level, and the parts below then leave out whatever concerns the
    // next level.
    const next = vo.max ? undefined : StrongholdDefinition.instance.getVo(vo.id, vo.level + 1);
    if (vo.cangku) this.drawStorage(vo, next);
    else this.drawOutput(vo, next);
    this.drawPoints(vo, next);
    this.drawPrice(vo);
    this.drawButtons(vo);
  }

  private drawOutput(vo: StrongholdVo, next: StrongholdVo | undefined): void {
    const [now] = thingsOf(vo.reward);
    const [then] = thingsOf(next?.reward);
    this.title1.text = lang(OUTPUT);
    this.stock.text = '';
    this.group2.visible = true;
    // A plot shows the goods of the first level, without a number.
    this.item.data = now ?? then;
    this.item.count.visible = !!now;
    this.item1.data = then;
    this.item.visible = !!now || !!then;
    this.item1.visible = !!then;
    this.arrow.visible = !!then;
    this.lb1.text = now ? periodText(vo.reward_time) : '';
    this.lb3.text = then && next ? periodText(next.reward_time) : '';
  }

  /**
   * A storehouse has text in place of goods. The arrows can lead from one kind of building to the
   * other, so this and drawOutput each undo what the other has shown.
   */
  private drawStorage(vo: StrongholdVo, next: StrongholdVo | undefined): void {
    this.title1.text = lang(STORAGE);
    this.group2.visible = this.arrow.visible = false;
    const most = AutoUtil.getNumberStr(BattleData.instance.getziyuanMaxNum());
    // What the next level adds to the limit: 5000 now and 8000 next give +3000. Without a next
    // level it is 0, and no addition is shown.
    const more = (next?.upper_limit ?? vo.upper_limit) - vo.upper_limit;
    this.stock.runs = MATERIALS.flatMap((material, i) => [
      { text: `${i ? '\n' : ''}${material}${lang(UP_TO)} ${most}` },
      { text: more ? `  +${AutoUtil.getNumberStr(more)}` : '', color: GREEN },
    ]);
  }

  /** Shows the level and its development points: now, at the next level, and at the highest one. */
  private drawPoints(vo: StrongholdVo, next: StrongholdVo | undefined): void {
    const highest = StrongholdDefinition.instance.highest(vo.id);
    // Level 3 of a building with 10 levels gives 3 → 4/10. At the highest level only the label and
    // the present number remain.
    const row = (label: string, now: number, then: number | undefined, most: number) => [
      { text: `${label}\n${now}` },
      ...(then === undefined ? [] : [{ text: ` → ${then}`, color: GREEN }, { text: `/${most}` }]),
    ];
    this.points.runs = [
      ...row(LEVELS, vo.level, next?.level, highest.level),
      ...row(`\n${POINTS}`, vo.reward_fzd, next?.reward_fzd, highest.reward_fzd),
    ];
  }

  private drawPrice({ consume, time, max, upTime }: StrongholdVo): void {
    const [first, second] = thingsOf(consume);
    const show = (pic: Picture, count: Label, thing = first) => {
      pic.visible = count.visible = !!thing;
      if (!thing) return;
      pic.source = `${thing.pic}_png`;
      // A running build is paid already, so the price is not compared with the player's stock.
      count.runs = upTime ? [{ text: AutoUtil.getNumberStr(amountOf(thing)) }] : haveAndNeed(thing);
    };
    show(this.pic1, this.count1);
    show(this.pic2, this.count2, second);
    this.count0.text = TimeUtil.format(time, 'm');
    this.costs.visible = this.title0.visible = !max;
    this.note.visible = !!max;
  }

  private drawButtons({ upTime, max }: StrongholdVo): void {
    // upTime is the moment when the build ends, in seconds, and 0 if none is running. The
    // countdown and the time left need ms, hence the factor of 1000.
    const isBuilding = upTime > 0;
    this.running.visible = this.btn1.visible = this.btn3.visible = isBuilding;
    this.btn.visible = !isBuilding && !max;
    this.btn.label = lang(BUILD);
    countdown(this.timeLb, upTime * 1000);
    // Sets the label at once, or it could be out of date for up to a second.
    this.showTime();
  }

  private showTime(): void {
    this.btn3.label = lang(endsFree(this.left) ? FINISH : HURRY);
  }

  /** ms until the build ends. */
  private get left(): number {
    // Below zero if no build is running, because the missing end counts as 0.
    return (this.vo?.upTime ?? 0) * 1000 - serverNow();
  }

  private build(): void {
    const { vo } = this;
    // A build that is already running must not be ordered a second time.
    if (!vo || vo.upTime) return;
    if (!canPay(vo.consume, TOO_LITTLE)) return;
    if (!BattleData.instance.getJianzhLv()) panel('ErrorCode')?.addCode(QUEUE_FULL);
    else dispatch(new BattleUpEvent(this.at));
    tutorial.did('stronghold.build');
  }

  private cancel(): void {
    // Keeps the place that the question is about, as the panel may show another one by the time of
    // the answer.
    const { at } = this;
    const ok = () => dispatch(new BattleUpCanelEvent(at));
    ask(lang(CANCEL), { ok, cancelLabel: lang(GO_BACK) });
  }

  private hurry(): void {
    const { at, left } = this;
    // Covers both a build that has just ended and a place without one.
    if (left <= 0) return;
    const end = () => dispatch(new BattleAddEvent(at));
    speedUp(Wait.building, [left], end, () => this.close());
  }

  /**
   * Neighbours are found by id: from stronghold 12, a step of -1 looks for 11 in the same chapter.
   * If there is none, the arrow is hidden.
   */
  private neighbour(by: number): StrongholdVo | undefined {
    return BattleData.instance.getStrongHold(this.at.battleId + by, this.at.chapterId);
  }

  private step(by: number): void {
    const next = this.neighbour(by);
    if (!next) return;
    // Relies on the order of the values in Hold: those below held are not the player's yet.
    if (next.status >= Hold.held) this.show({ ...this.at, battleId: next.id });
    else panel('ErrorCode')?.addCode(NEIGHBOUR_NOT_TAKEN);
  }

  /**
   * Celebrates the end of a build, then closes. During a tutorial it closes sooner, because the lesson goes on on the
   * map.
   */
  private celebrate(): void {
    EffectUtil.playMc('jianzhaowch', 320, 390, this);
    // The handle is kept so that show() can stop the timer.
    this.closing = later(this, GuideData.instance.isTrue ? NOTICED : FINISHED, this.close);
    laterOrLeaving(this, NOTICED, () => tutorial.did('stronghold.hurry'));
  }

  override close(): void {
    super.close();
    const data = BattleData.instance;
    // The chapter screen listens to this counter and then plays the waiting effects, which the
    // open panel would have covered.
    if (data.effList.length > 0) data.effChange1++;
  }
}
