import { Constants } from '../../core/Constants';
import { later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { greenOnDark, lang } from '../../core/text/lang';
import {
  type Button,
  type DisplayObject,
  ease,
  escapeMarkup,
  type Parts,
  stopTweens,
  tween,
} from '../../engine';
import { LordDefinition } from '../../heroes/LordDefinition';
import { canDress, canStudy } from '../../heroes/learners';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { waitsAt } from '../../mainscreen/dots';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { thingsOf } from '../../ui/cells/things';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { SoundManager } from '../../ui/sound/SoundManager';
import { FLOOR } from '../../ui/window/cover';
import { openWindow } from '../../ui/window/openWindow';
import { battleKind, type Repeat } from '../BattleKindVo';
import { WarData } from '../WarData';
import { WarExitEvent, type WayOut } from '../WarEvents';
import { WarType } from '../WarType';
import type { Prize } from './prizes';
import { ownHeroes, prizesOf } from './prizes';
import type { ResultPage } from './ResultPage';
import { BAR, WarResultSkin } from './skins';
import { WarRewardRender } from './WarRewardRender';
import { type Learner, WarRewardUnit } from './WarRewardUnit';

/** Text on the player's experience bar at the highest level. */
const HIGHEST = 1001758;
/** Battles after which a defeated player is told how to get stronger. */
const TEACHING = [1, 2, 4, 5, 6, 9, 12, 28];

/** Seconds until the result closes by itself: normally, and in a series of battles. */
const PATIENCE = { usual: 10, repeating: 5 };

const TAUGHT = { group: 102, step: 1 };
/** Up to this stage a hand points at the "next" button. */
const GUIDED = 31;

/** Up to `most` heroes stand side by side with this gap. A larger team stands closer together. */
const ROW = { most: 5, gap: -12, close: -36 };

const BETWEEN_CHESTS = 200;

/** The amount of a currency in a reward string. */
const amountIn = (rewards: string | undefined, goods: string): number =>
  thingsOf(rewards).find(({ pic }) => pic === goods)?.num ?? 0;

/**
 * y from which the buttons slide in. It is below the edge of the tallest phones, with room for the switch above them.
 */
const BELOW = FLOOR + 60;

/** y of the prizes when no page replaces the heroes' experience. */
const END = 701;

/** The field darkens in this many ms before anything else shows. */
const FADE_IN = 160;

export interface WarResult extends Parts<typeof WarResultSkin> {}

/** The end of a battle: who has won, the rewards, and where the player can go from here. */
export class WarResult extends UIComponent {
  static override readonly skin = WarResultSkin;

  private readonly pages = new Map<unknown, ResultPage>();
  private page: ResultPage | undefined;
  private isLeaving = false;
  /** ms until the next part slides in. */
  private due = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = WarRewardRender;
    this.expList.cellClass = WarRewardUnit;
    onRecordTap(this.list, ({ thing }: Prize) => ShowRewardPanel.instance.show(thing));
    this.exitBtn.on('tap', this.quit, this);
    for (const button of [this.nextBtn, this.nextBtn0]) button.on('tap', () => this.exit('next'));
    this.btn.on('tap', this.switchRepeat, this);
    const advise = (button: Button, fun: number, open: () => void) =>
      button.on('tap', () => {
        if (FunVo.checkCondition(fun)) this.exit(open);
      });
    advise(this.btn1, Fun.heroes, () => openWindow(Constants.UI_ID_ROLE_ALL));
    advise(this.btn2, Fun.heroes, () => openWindow(Constants.UI_ID_ROLE_ALL));
    advise(this.btn3, Fun.recruiting, () => openWindow(Constants.UI_ID_RECRUIT));
  }

  private get kind() {
    return battleKind(WarData.instance.warType);
  }

  /**
   * The room whose players go on to the next battle. There is none after a defeat: its players meet in the room
   * again.
   */
  private get room() {
    return WarData.instance.warResult ? this.kind.room?.() : undefined;
  }

  /** The switch for a series of battles, if the battle has one and the player has won. */
  private get repeat(): Repeat | undefined {
    return WarData.instance.warResult && !this.page ? this.kind.repeat : undefined;
  }

  override create(): void {
    super.create();
    const war = WarData.instance;
    war.isShowResult = true;
    this.alpha = 0;
    tween<WarResult>(this).to({ alpha: 1 }, FADE_IN);
    this.due = 0;
    this.isLeaving = false;
    this.showPage();
    this.announce();
    this.kind.shown?.();
    const { group, step } = TAUGHT;
    if (!GuideData.instance.isGuideStepComplete(group, step)) GuideData.instance.playGuide(group, step);

    this.showTitle();
    this.showExperience();
    const prizes = prizesOf(war.resultData?.rewards);
    const teaches = this.showAdvice(prizes.length > 0);
    this.showPrizes(prizes);
    this.showButtons();
    const isPatient = teaches || this.page?.waits || GuideData.instance.isTrue;
    this.cdLb.visible = this.cdLb0.visible = !isPatient;
    // All players of a room go on after the same time, though only its owner has the switch.
    const goesOn = this.repeat?.on || this.room;
    if (!isPatient) this.count(goesOn ? PATIENCE.repeating : PATIENCE.usual);
  }

  /** Slides a part into its place, after the parts before it. */
  private enter(part: DisplayObject, from: { x?: number; y?: number }, to: typeof from, ms = 300): void {
    stopTweens(part);
    Object.assign(part, from);
    tween<{ x?: number; y?: number }>(part)
      .wait(this.due)
      .to(to as { x: number; y: number }, ms, ease.quadOut);
    this.due += ms;
  }

  private showPage(): void {
    if (this.page) this.removeChild(this.page);
    this.page = undefined;
    const { resultPage: Page } = WarData.instance;
    if (!Page) return;
    const page = this.pages.get(Page) ?? new Page();
    this.pages.set(Page, page);
    page.leave = () => this.exit('exit');
    this.page = this.addChildAt(page, this.children.indexOf(this.groupType1));
    page.show();
  }

  private announce(): void {
    const { warResult } = WarData.instance;
    this.mc.show();
    this.mc.show(warResult ? 'shengli' : 'shibai');
    SoundManager.instance.play(warResult ? 'win_mp3' : 'lose_mp3');
  }

  private showTitle(): void {
    const { defInfo, title, warResult } = WarData.instance;
    if (this.page && defInfo.name) {
      const name = greenOnDark(escapeMarkup(defInfo.name));
      this.title.html = lang(warResult ? 1002332 : 1002331, name);
    } else this.title.text = title;
    this.titleBg.visible = !!this.title.text;
    this.enter(this.title, { y: 0 }, { y: 349 });
  }

  private showExperience(): void {
    const { warResult, fighters } = WarData.instance;
    const brought = warResult ? this.kind.experience?.() : undefined;
    this.groupType1.visible = !this.page;
    if (this.page) return;
    this.enter(this.expGroup, { x: -640 }, { x: 0 }, 400);
    this.showLevel(amountIn(brought, 'lord_exp'));
    const gained = amountIn(brought, 'hero_exp');
    const heroes = ownHeroes(fighters);
    const isClose = heroes.length > ROW.most;
    const learners = heroes.map((hero, i): Learner => ({ hero, gained, isHigh: isClose && i % 2 === 1 }));
    this.expList.layout = { type: 'horizontal', gap: isClose ? ROW.close : ROW.gap };
    showRecords(this.expList, learners);
    this.expList.x = Math.max(0, (this.bar2.width - this.expList.width) / 2);
    if (!warResult) return;
    later(this, this.due, () => {
      for (const cell of this.expList.cellsOf(WarRewardUnit)) cell.playExp();
    });
    this.due += 650;
  }

  private showLevel(gained: number): void {
    const { expBar, expLb0 } = this;
    expLb0.text = gained > 0 ? `+${gained}` : '';
    stopTweens(expBar);
    expBar.width = this.drawLevel().before;
    if (gained <= 0) return;
    tween(expBar)
      .wait(this.due + 180)
      .call(() => {
        // By now the server has sent the new experience.
        const { before, now } = this.drawLevel();
        expBar.width = before;
        AutoUtil.lightDis(expLb0);
        tween(expBar).to({ width: now }, 5 * (now - before));
      });
    this.due += 300;
  }

  /** Writes the player's level, and returns the width of the experience bar before the battle and now. */
  private drawLevel(): { before: number; now: number } {
    const { level, exp: now } = RoleData.instance;
    const { lordBefore } = WarData.instance;
    const { needed } = LordDefinition.instance.row(level);
    const shareOf = (value: number) => (needed > 0 ? Math.min(1, Math.max(0, value / needed)) : 1);
    const widthAt = (value: number) => BAR.lord * shareOf(value);
    this.expLb.text = `Lv.${level}`;
    this.expLb1.text = needed > 0 ? lang(1001613, Math.max(0, needed - now)) : lang(HIGHEST);
    return { before: lordBefore.level === level ? widthAt(lordBefore.exp) : 0, now: widthAt(now) };
  }

  /** Shows where to get stronger, after a defeat without prizes. Returns whether it did. */
  private showAdvice(hasPrizes: boolean): boolean {
    const { warType, warResult } = WarData.instance;
    const shows = !warResult && !hasPrizes && TEACHING.includes(warType);
    this.group.visible = shows;
    if (!shows) return false;
    const role = RoleData.instance;
    this.btn1.note.visible = RoleAllData.instance.setNote5();
    this.btn2.note.visible = role.heroList.some((hero) => RoleAllData.instance.setNote2(hero));
    this.btn3.note.visible = waitsAt('city.hero') && FunVo.isOpen(Fun.recruiting);
    this.enter(this.group, { x: 730 }, { x: 78 });
    later(this, this.due, this.teach);
    return true;
  }

  /** Leads the player through the advice that helps most, after the first defeat. */
  private teach(): void {
    const { heroList } = RoleData.instance;
    if (this.btn2.note.visible && heroList.some(canDress)) tutorial.did('advice.gear');
    if (this.btn1.note.visible && heroList.some(canStudy)) tutorial.did('advice.level');
  }

  private showPrizes(prizes: Prize[]): void {
    const y = this.page?.end ?? END;
    const { note1, note1bg, rewardGroup } = this;
    note1.visible = note1bg.visible = prizes.length > 0 || this.group.visible;
    note1.text = lang(this.group.visible ? 1001610 : 1001615);
    note1.y = y + 10;
    note1bg.y = rewardGroup.y = y;
    rewardGroup.visible = prizes.length > 0;
    showRecords(this.list, prizes);
    if (prizes.length === 0) return;
    this.list.x = Math.max(0, (this.bar.width - this.list.width) / 2);
    if (prizes.some(({ isBox }) => isBox)) later(this, this.due + 60, () => this.openBox(prizes));
    this.enter(rewardGroup, { x: 640 }, { x: 0 });
  }

  /** Opens the chests one after the other. */
  private openBox(prizes: Prize[]): void {
    const next = prizes.find(({ isBox }) => isBox);
    if (!next) return;
    const cell = this.list.cellFor(next);
    if (cell instanceof WarRewardRender) cell.openBox();
    // A chest out of view has no cell. It is open by the time the player scrolls to it.
    next.isBox = false;
    later(this, BETWEEN_CHESTS, () => this.openBox(prizes));
  }

  private showButtons(): void {
    const { warType, warResult } = WarData.instance;
    const isStage = warType === WarType.TYPE1;
    const { btnGroup, exitBtn, cdLb, hand } = this;
    btnGroup.visible = !this.page?.waits;
    exitBtn.label = lang(this.room?.exit ?? 1000002);
    // Bronze, because "next" beside it is the main button.
    if (isStage) exitBtn.icon = 'btn_json.bronze';
    exitBtn.x = isStage ? -30 : 70;
    cdLb.x = isStage ? 212 : 110;
    this.nextBtn.visible = isStage && warResult;
    this.nextBtn0.visible = isStage && !warResult;
    this.switchGroup.visible = !!this.repeat;
    this.btn.selected = !!this.repeat?.on;
    const isGuided = isStage && warResult && RoleData.instance.dungeonId <= GUIDED;
    hand.show();
    this.enter(btnGroup, { y: BELOW }, { y: 1000 });
    later(this, this.due, () => {
      if (isGuided && !GuideData.instance.isTrue) hand.show('yindaoshou');
    });
  }

  private switchRepeat(): void {
    const { repeat } = this;
    if (!repeat) return;
    if (repeat.mayChange?.() ?? true) repeat.on = !repeat.on;
    this.btn.selected = repeat.on;
  }

  private count(seconds: number): void {
    const { room } = this;
    this.cdLb.text = room ? '' : seconds;
    this.cdLb0.text = room?.next(seconds) ?? '';
    later(this, 1000, () => {
      if (seconds > 0) this.count(seconds - 1);
      else this.exit('next');
    });
  }

  private quit(): void {
    this.room?.leave();
    this.exit('exit');
  }

  /** The phone's back button does what the button beside "next" does. */
  override leaves(): boolean {
    this.quit();
    return false;
  }

  /**
   * Leaves the battle. The result closes with the scene when the server has answered, so that nobody sees an empty
   * field.
   */
  private exit(way: WayOut): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    dispatch(new WarExitEvent(way));
    WarData.instance.isShowResult = false;
  }
}
