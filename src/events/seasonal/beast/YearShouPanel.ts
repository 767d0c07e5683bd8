/*
 * Shows the beast's health, the player's damage and chests, and sends the throws. Requests go out
 * as events, replies land in `YearShouData`, and its counters bring them back here: `update`
 * redraws at once, `gongjupdate` starts a flight that redraws when it lands, and `xingxupdate`
 * tells who drove the beast away. The panel itself keeps only `aimedAt`, which decides whether a
 * held button may go on throwing.
 */
import { ActivityData } from '../../../activity/ActivityData';
import { TimeHdData } from '../../../activity/TimeHdData';
import { hear, watch, whileSeen } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { GoodsDefinition } from '../../../core/tables/GoodsDefinition';
import { bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import type { TaskBoxVo } from '../../../core/tables/TaskBoxDefinition';
import { greenOnDark, lang } from '../../../core/text/lang';
import { escapeMarkup, type Parts, stopTweens, tween } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { barWidth, ChestCell } from '../../../tasks/ChestCell';
import { countdown } from '../../../ui/countdown';
import { stepWhileHeld } from '../../../ui/hold';
import { tint } from '../../../ui/kit';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { RulePanel } from '../../../ui/popups/RulePanel';
import { ShowRwPanel1 } from '../../../ui/popups/ShowRwPanel1';
import { BandPopup } from '../../../ui/rankings/BandPopup';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { BEAST, HEALTH, SEGMENT, THROWS, YearShouPanelSkin } from './skins';
import { CRACKERS, type Cracker, held, YearShouData } from './YearShouData';
import { YearShouEvent, YearShouEvent1, YearShouPHEvent, YearShouRwEvent } from './YearShouEvents';

/** How often the beast's state is requested, in ms, because all players damage it. */
const NEXT_LOOK = 10_000;
/** Time between two firecrackers while a button is held, in ms. */
const PAUSE = 500;
/**
 * Flight time of a firecracker. It is shorter than `PAUSE`, so that at a steady pace one
 * firecracker lands before the next starts.
 */
const FLIGHT = 320;
const NONE_LEFT = 100223;
const [RULES, CHEST, TIMES] = [1007221, 1007222, 1007203];
const [THROWN, DAMAGE] = [1007202, 1007201];
const [RANKING, REWARDS, TOTAL, BY_MAIL] = [1007204, 1007205, 1007217, 1007215];
const [RULE, PLACE, PLAYER] = [1007219, 1002349, 1002350];
const NEWS = 1007211;
/**
 * Escapes the words first, since a player's name can contain characters that would otherwise be
 * read as markup.
 */
const green = (words: string) => greenOnDark(escapeMarkup(words));
const BANDS = 501;
const LISTED = 100;
const BEAST_EVENT = { kind: 54 };
const BURSTS: Record<Cracker, string> = { 1: 'bianpao_a', 2: 'bianpao_b', 3: 'bianpao_c' };

/** A chest that opens after a number of firecrackers. */
class YearShouRender extends ChestCell<TaskBoxVo> {
  /**
   * An opened chest is found by its id in the server's list. `waits` is false for it, so a chest
   * is never both opened and waiting.
   */
  protected override draw(chest: TaskBoxVo): void {
    const isOpened = YearShouData.instance.rewardIds.includes(chest.id);
    this.show(chest.reward, lang(TIMES, chest.value), {
      isOpened,
      waits: YearShouData.instance.waits(chest),
    });
  }
}

/**
 * Merges with the class of the same name, so that the parts of the skin, such as `btn` and `hp`,
 * are typed as its fields.
 */
export interface YearShouPanel extends Parts<typeof YearShouPanelSkin> {}

/** The New Year beast. The player throws firecrackers at it, one by one or by holding a button. */
export class YearShouPanel extends UIComponent {
  static override readonly skin = YearShouPanelSkin;

  /** The beast's clip when the player started to throw. When it changes, the throwing stops. */
  private aimedAt = '';

  constructor() {
    super();
    this.chests.cellClass = YearShouRender;
    onRecordTap(this.chests, this.openChest, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES));
    this.recordBtn.on('tap', this.showRanking, this);
    this.rewardBtn.on('tap', this.showRewards, this);
    for (const cracker of CRACKERS) {
      const { btn } = this.throwOf(cracker);
      // Each new press takes aim again. This is what allows throwing to go on after the clip has
      // changed or the firecrackers have run out.
      btn.on('begin', () => {
        this.aimedAt = YearShouData.instance.mc;
      });
      stepWhileHeld(btn, () => this.throwOne(cracker), PAUSE, PAUSE);
    }
  }

  /**
   * Ties each kind to its button and counter, whose names are shifted by one: kind 1 uses `btn`,
   * kind 2 uses `btn0` and kind 3 uses `btn1`.
   */
  private throwOf(cracker: Cracker) {
    return {
      1: { btn: this.btn, count: this.count },
      2: { btn: this.btn0, count: this.count0 },
      3: { btn: this.btn1, count: this.count1 },
    }[cracker];
  }

  protected override childrenCreated(): void {
    const beast = YearShouData.instance;
    // The server may end the event early.
    watch(this, ActivityData.instance, 'update', this.showTime);
    watch(this, beast, 'update', this.show);
    hear(this, beast, 'gongjupdate', this.fly);
    hear(this, beast, 'xingxupdate', this.tellNews);
    whileSeen(this, NEXT_LOOK, () => dispatch(new YearShouEvent()));
    watch(this, RoleData.instance, ['hd_paozhang1', 'hd_paozhang2', 'hd_paozhang3'], () => {
      for (const cracker of CRACKERS) this.throwOf(cracker).count.text = `x${held(cracker)}`;
    });
  }

  /**
   * Asks for the state on creation. Later requests come from the timer set in `childrenCreated`.
   */
  override create(): void {
    dispatch(new YearShouEvent());
  }

  /**
   * Buttons work only while the event is on. The countdown calls this method again at its end, so
   * that they are also disabled when the time runs out with the panel open.
   */
  private showTime(): void {
    const end = TimeHdData.instance.endOf(BEAST_EVENT);
    const isOn = TimeHdData.instance.isOn(BEAST_EVENT);
    for (const cracker of CRACKERS) this.throwOf(cracker).btn.enabled = isOn;
    const onEnd = () => this.showTime();
    countdown(this.time, end, { before: 1007212, days: 1007213, ended: 1007214, endedAlone: true, onEnd });
  }

  private show(): void {
    const beast = YearShouData.instance;
    this.lb.runs = [{ text: lang(DAMAGE) }, { text: `${Math.floor(beast.shangHnum)}`, color: tint.gold }];
    this.lb1.text = lang(THROWN, beast.jshNum);
    // The cap keeps the bar inside its frame if the server sends more health than the table holds.
    // With 2500 of 10000 left, the width is 376 * 0.25 = 94.
    this.hp.width = HEALTH * Math.min(1, beast.hp / beast.health);
    this.hp.visible = this.hp.width > 0;
    this.lb0.text = `${beast.hp}/${beast.health}`;
    const { chests } = beast;
    showRecords(this.chests, chests);
    const marks = chests.map(({ value }) => value);
    this.rate.width = barWidth(beast.jshNum, marks, SEGMENT);
    this.rate.visible = this.rate.width > 0;
    this.beast.show(beast.mc);
  }

  /**
   * Runs for each step of a held button. Once the clip differs from `aimedAt`, the remaining steps
   * do nothing until the button is pressed again. The count is read from `RoleData` and not
   * lowered here, so it changes only when that data does.
   */
  private throwOne(cracker: Cracker): void {
    if (this.aimedAt !== YearShouData.instance.mc) return;
    if (held(cracker) > 0) dispatch(new YearShouEvent1({ type: cracker }));
    else {
      // Stops throwing, so that the message does not repeat while the button is held.
      this.aimedAt = '';
      ErrorCode.addCode(NONE_LEFT);
    }
  }

  /** Lets the firecracker fly to the beast and burst there. */
  private fly(): void {
    // Kept for the whole flight, because another reply may change `thrown` before this firecracker
    // bursts.
    const { thrown } = YearShouData.instance;
    this.tellDamage();
    // All throws share one image, so a flight still under way has to end before the image goes
    // back to its start.
    stopTweens(this.img);
    Object.assign(this.img, {
      source: `hd_paozhang${thrown}_png`,
      visible: true,
      x: THROWS[thrown],
      y: 820,
      rotation: 0,
    });
    tween(this.img)
      .to({ x: BEAST.x - 40, y: BEAST.y - 60, rotation: 540 }, FLIGHT)
      .call(() => {
        this.img.visible = false;
        this.beast.play('gongji');
        this.burst.flash(BURSTS[thrown], { animation: 'gongji' });
        // The state was stored when the reply came. Drawing it only now lets the health bar drop
        // at the moment of the hit.
        this.show();
      });
  }

  private tellDamage(): void {
    // With 800 among the regular values, a hit of 800 reads "-800" in white. A damage that matches
    // none of the three gets the lucky words in front and another colour.
    const { shangHnum1, isLucky } = YearShouData.instance;
    this.damage.text = `${isLucky ? `${lang(1007210)} ` : ''}-${shangHnum1}`;
    this.damage.color = isLucky ? tint.gain : 0xffffff;
    // Ends the previous rise and fade, which would otherwise go on changing the position and alpha
    // that are reset next.
    stopTweens(this.damage);
    Object.assign(this.damage, { visible: true, alpha: 1, y: BEAST.y - 150 });
    tween(this.damage)
      .to({ y: BEAST.y - 210 }, 500)
      .to({ alpha: 0 }, 300);
  }

  /**
   * Says nothing if the name is missing or the goods code has no entry in the table. Before the
   * first push `anyXX` is empty, so that case ends here too.
   */
  private tellNews(): void {
    const [name, code] = YearShouData.instance.anyXX;
    const goods = code && GoodsDefinition.instance.getVo(code);
    if (name && goods) ErrorCode.addCode(0, lang(NEWS, green(name), green(goods.name)));
  }

  /**
   * Only a chest that is reached and unopened sends a request. A tap on one that is opened or not
   * yet reached shows its contents instead.
   */
  private openChest(chest: TaskBoxVo): void {
    if (YearShouData.instance.waits(chest)) dispatch(new YearShouRwEvent({ id: chest.id }));
    else ShowRwPanel1.instance.show(chest.reward, lang(CHEST));
  }

  /**
   * The popup opens without waiting for the reply, so at first it can show the rows of an earlier
   * request, or none.
   */
  private showRanking(): void {
    dispatch(new YearShouPHEvent());
    const beast = YearShouData.instance;
    RankingPopup.instance.show({
      title: RANKING,
      rule: RULE,
      heads: [PLACE, PLAYER, TOTAL],
      places: LISTED,
      most: LISTED,
      // A function and not the array itself, because each reply puts a new array in `phlist`. The
      // same holds for `own`.
      rows: () => beast.phlist,
      own: () => beast.mayVo,
      value: ({ value }) => `${Math.floor(value)}`,
    });
  }

  private showRewards(): void {
    BandPopup.instance.show({ title: REWARDS, note: BY_MAIL, bands: bandsOf(BANDS), most: LISTED });
  }
}
