/*
 * Shows one chapter of the duels and leads from its stages to a fight, to the catching of heroes
 * or to a message. Showing the window or turning a page only sends a request; the picture changes
 * when YqdxData raises `update` and `arrive` runs. A fight leaves its stage and former stars in
 * YqdxData, and the next arrival compares them with the new stars to decide whether stars fly.
 * `draw` can run at any time, as it rebuilds everything from the data.
 */
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { coloured, lang } from '../../core/text/lang';
import { type Parts, Picture, stopTweens, tween } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ChestCell } from '../../tasks/ChestCell';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import type { ListRenderer } from '../../ui/cells/ListRenderer';
import { thingsOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { RulePanel } from '../../ui/popups/RulePanel';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Module } from '../../ui/window/Module';
import { startDuel } from './duelBattle';
import { BAR, YqdxModuleSkin } from './skins';
import { isNewToday } from './speech';
import { YqdxCatchPanel } from './YqdxCatchPanel';
import { YqdxController } from './YqdxController';
import { CHAPTERS, type Chest, STAGES, YqdxData } from './YqdxData';
import { YqdxChapterDefinition, YqdxDefinition, type YqdxVo } from './YqdxDefinition';
import { YqdxDiaPanel } from './YqdxDiaPanel';
import { YqdxDrawEvent, YqdxEvent, YqdxStartEvent } from './YqdxEvents';
import { YqdxNotePanel } from './YqdxNotePanel';
import { YqdxRender } from './YqdxRender';
import { YqdxRoomPanel } from './YqdxRoomPanel';

const RULES = { text: 1006131, parts: 10 };
const TO_NEXT = 1006101;
const BEST = 1006102;
const SURE = 1006103;
const CHOOSE_FIRST = 1006106;
const NOBODY_LEFT = 1006108;
const STARS_FIRST = 1006110;

/**
 * After a victory, three stars fly from the stage to the sum, one after the other. Then the bar grows. These are the
 * stars' places on the stage.
 */
const STARS = [
  [19, 0],
  [0, 19],
  [38, 19],
] as const;
const SIZE = 30;
/**
 * `apart`, `grow` and `rest` are times in ms; `x` and `y` are the place where the stars land.
 */
const FLIGHT = { apart: 180, grow: 300, rest: 400, x: 30, y: 1062 };
const GROWS = 200;

const white = (value: string) => coloured('#ffffff', value);

/** A chest that opens with enough stars. */
class YqdxChest extends ChestCell<Chest> {
  protected override draw({ stars, reward, isOpen, waits }: Chest): void {
    this.show(reward, String(stars), { isOpened: isOpen, waits });
  }
}

export interface YqdxModule extends Parts<typeof YqdxModuleSkin> {}

/** A chapter of the duels: a map with six stages, and chests for the stars won there. */
export class YqdxModule extends Module {
  static override readonly skin = YqdxModuleSkin;

  protected override hasTabs = false;
  /**
   * The cell at index i shows stage i + 1. The cells are made once and get new records with each
   * chapter.
   */
  private readonly stages = Array.from({ length: STAGES }, () => new YqdxRender());

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.46';
    YqdxController.listen();
  }

  override childrenCreated(): void {
    super.childrenCreated();
    for (const cell of this.stages) {
      this.renderContainer.addChild(cell);
      // Reads `vo` at the time of the tap, since the cell may show another chapter's stage by
      // then.
      cell.on('tap', () => cell.vo && this.choose(cell.vo));
    }
    this.chests.cellClass = YqdxChest;
    onRecordTap(this.chests, this.openChest, this);
    this.leftBtn.on('tap', () => this.turn(-1));
    this.rightBtn.on('tap', () => this.turn(1));
    this.challenge.on('tap', this.takeOn, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    this.catchBtn.on('tap', () => YqdxRoomPanel.instance.show());
    watch(this, YqdxData.instance, 'change', this.draw);
    hear(this, YqdxData.instance, 'update', this.arrive);
    hear(this, YqdxData.instance, 'start', this.begin);
    whenDotsMayChange(this, () => {
      this.catchBtn.note.visible = YqdxData.instance.canNote2;
    });
  }

  override showPanel(): void {
    tutorial.did('duels.open');
    dispatch(new YqdxEvent({ chapterId: 0 }));
  }

  // The chapter

  /** Shows a chapter that has arrived: the same one after a fight, or another one. */
  private arrive(): void {
    const data = YqdxData.instance;
    const { warGk, lastStar, newChapter } = data;
    // `shown` is still the former chapter here, because only `draw` moves it on. It is 0 before
    // the first chapter, which therefore comes without `showOut`.
    if (this.shown && data.chapter !== this.shown) Module.showOut();
    // `draw` sets the bar to its new width at once, so the old width has to be read first for the
    // growth to start from it.
    const before = this.bar.width;
    this.draw();
    // Stars fly only if the fight raised the stage's stars; an equal or lower result just redraws.
    const flies = warGk > 0 && data.starsOf(warGk) > lastStar;
    const landed = flies ? this.flyStars(warGk, before) : 0;
    // Cleared so that the next arrival, such as a turn to another chapter, does not repeat the
    // flight or the note.
    Object.assign(data, { warGk: 0, lastStar: 0, newChapter: 0 });
    if (newChapter) later(this, landed, () => YqdxNotePanel.instance.show(newChapter));
  }
  private shown = 0;

  private draw(): void {
    const data = YqdxData.instance;
    const { chapter, total, chests, selectChapter, maxChapter } = data;
    // Chapter 0 means that none has arrived yet, so there is nothing to look up.
    if (!chapter) return;
    this.shown = chapter;
    const { new_chapter_star } = YqdxChapterDefinition.instance.row(chapter);
    const most = chests[chests.length - 1]?.stars ?? 0;
    this.stages.forEach((cell, i) => {
      cell.data = YqdxDefinition.instance.row(chapter, i + 1);
      cell.visible = !!cell.vo?.gk;
    });
    this.title.text = YqdxDefinition.instance.row(chapter, 1).chapter_name;
    const land = `236_bg${chapter}_jpg`;
    for (const picture of [this.ground, this.above, this.below]) picture.source = land;

    this.total.text = String(total);
    // A bar that is still growing from an earlier flight would otherwise overwrite the width set
    // below.
    stopTweens(this.bar);
    // The last chest's stars stand for a full bar: 9 of 18 fill half of BAR, and more than 18 do
    // not go beyond it. Without chests the width is 0, which also avoids a division by zero.
    this.bar.width = most ? Math.min(BAR, (total / most) * BAR) : 0;
    this.bar.visible = this.bar.width > 0;
    showRecords(this.chests, chests);

    this.lb0.visible = this.bg0.visible = new_chapter_star > 0 || chapter < maxChapter;
    this.lb0.html = lang(TO_NEXT, white(`${total}/${new_chapter_star}`));
    this.lb1.html = lang(BEST, white(`${data.maxStar}/${most}`));
    // Once today's chapter is chosen, the button and both arrows go, so the player can no longer
    // turn to another chapter here.
    this.challenge.visible = !selectChapter;
    this.leftBtn.visible = !selectChapter && chapter > 1;
    this.rightBtn.visible = !selectChapter && chapter < CHAPTERS;
  }

  /** Lets stars fly from the stage where they were won to the sum. Returns how long that takes, in ms. */
  private flyStars(gk: number, before: number): number {
    const cell = this.stages[gk - 1];
    if (!cell) return 0;
    let landed = 0;
    STARS.forEach(([dx, dy], i) => {
      const [x, y] = [cell.x + 50 + dx, cell.y + 56 + dy];
      // The distance also serves as the duration, so each star flies at one pixel per ms.
      const way = Math.hypot(x - FLIGHT.x, y - FLIGHT.y);
      const star = Object.assign(new Picture('ui_json.star'), {
        x,
        y,
        width: SIZE,
        height: SIZE,
        scaleX: 0,
        scaleY: 0,
        touchEnabled: false,
      });
      this.addChild(star);
      tween(star)
        .wait(i * FLIGHT.apart)
        .to({ scaleX: 1, scaleY: 1 }, FLIGHT.grow)
        .wait(FLIGHT.rest)
        .to({ x: FLIGHT.x, y: FLIGHT.y }, way)
        .call(() => this.removeChild(star));
      // The last star's time is the one that stays. It lands last, since the stars' ways differ by
      // far less than the 180 ms between their starts. With a way of 500 it lands after 2 × 180 +
      // 300 + 400 + 500 = 1560 ms, and the method returns 1760 with the bar's growth.
      landed = i * FLIGHT.apart + FLIGHT.grow + FLIGHT.rest + way;
    });
    // `draw` has already set the final width. It is kept as the goal, and the bar goes back to its
    // old width until the stars have landed.
    const { width } = this.bar;
    this.bar.width = before;
    tween(this.bar)
      .wait(landed)
      .call(() => EffectUtil.playMc('lizi04', 40, 1074, this))
      .to({ width }, GROWS);
    return landed + GROWS;
  }

  private turn(by: number): void {
    const { chapter, maxChapter } = YqdxData.instance;
    const next = chapter + by;
    // The right arrow also shows when the next chapter is still closed, so a tap there explains
    // that stars are needed. Below chapter 1 nothing happens.
    if (next > maxChapter) ErrorCode.addLanguage(STARS_FIRST);
    else if (next > 0) dispatch(new YqdxEvent({ chapterId: next }));
  }

  private takeOn(): void {
    const { chapter } = YqdxData.instance;
    ask(lang(SURE), { ok: () => dispatch(new YqdxStartEvent({ chapterId: chapter })) });
  }

  private begin(): void {
    this.draw();
    this.effect.flash('tiaozhan');
  }

  /**
   * A chest that is not ready, or is already open, only shows the first thing of its reward.
   */
  private openChest({ waits, reward }: Chest, { itemIndex: index }: ListRenderer<Chest>): void {
    const [thing] = thingsOf(reward);
    if (waits) dispatch(new YqdxDrawEvent({ index, chapterId: YqdxData.instance.chapter }));
    else if (thing) ShowRewardPanel.instance.show(thing);
  }

  // The stages

  private choose(stage: YqdxVo): void {
    // The order of the checks matters: a stage is fought until it has all its stars, and only then
    // can its heroes be caught.
    const data = YqdxData.instance;
    if (!data.selectChapter) ErrorCode.addLanguage(CHOOSE_FIRST);
    else if (data.starsOf(stage.gk) < stage.star) this.fight(stage);
    else if (data.isCatchGk(stage.gk)) YqdxCatchPanel.instance.show(stage.gk);
    else ErrorCode.addLanguage(NOBODY_LEFT);
  }

  private fight(stage: YqdxVo): void {
    const data = YqdxData.instance;
    // Noted before the fight, because the chapter that arrives afterwards replaces the stars that
    // `arrive` has to compare with.
    data.warGk = stage.gk;
    data.lastStar = data.starsOf(stage.gk);
    // YqdxDiaPanel starts the duel itself after the last line, so it must not be started here as
    // well.
    if (stage.client_monster && isNewToday(stage.gk)) YqdxDiaPanel.instance.show(stage);
    else startDuel(stage);
  }
}
