/*
 * Shows one chapter of the glory dungeon with its flags, its best players and a strip of all
 * chapters, and starts the battle. `create` requests the player's state; the reply raises
 * `update1`, and `show` then draws the chapter of the next stage. A tap on another chapter draws
 * it from the tables at once and requests its best players, who arrive through `gloryRankChange`.
 * The chapter on the screen also decides which rewards are shown and which battle starts.
 */
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { type Parts, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Figure } from '../../ui/anim/Figure';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { needTry, sellTries, triesLeft } from '../../ui/tries/tries';
import { openProfile } from '../../ui/window/openProfile';
import { ChapterRender } from './ChapterRender';
import { CopyController } from './CopyController';
import { CopyData } from './CopyData';
import { CopyGloryEvent, CopyGloryReqEvent } from './CopyEvents';
import { CopyGloryDefinition, type CopyGloryVo } from './CopyGloryDefinition';
import { CopyGloryRankRender } from './CopyGloryRankRender';
import { CopyRewardPanel } from './CopyRewardPanel';
import { CHAPTER, CopyGlorySkin } from './skins';

const TRIES = { vip: 26 };
const TRIES_LEFT = 1002309;
const RULES = { text: 1005063, parts: 5 };
const CHAPTER_NAME = 1002024;
const LEVEL_NEEDED = 1002023;
const NOT_REACHED = 100207;

/** Positions of the ten stages of a chapter, and of the three best players. */
const STAGES = [
  [113, 760],
  [205, 716],
  [116, 638],
  [223, 627],
  [278, 733],
  [378, 785],
  [456, 760],
  [396, 680],
  [386, 610],
  [507, 641],
] as const;
const BEST = [
  [220, 143],
  [50, 233],
  [395, 233],
] as const;

/** Flags of cleared stages and of the others. The last stage of a chapter has a larger one. */
const FLAGS = { cleared: ['qizi2', 'qizi4'], open: ['qizi3', 'qizi5'] } as const;

export interface CopyGlory extends Parts<typeof CopyGlorySkin> {}

/** The glory dungeon: a ladder of stages, ten to a chapter, with the fastest players. */
export class CopyGlory extends UIComponent {
  static override readonly skin = CopyGlorySkin;

  private readonly copies = CopyData.instance;
  /**
   * At least 1. The reward button and the fight read it when they are tapped.
   */
  private chapter = 1;
  /** The first chapter in view. */
  private first = 0;
  /**
   * One flag for each position, reused for every chapter; only its picture changes.
   */
  private readonly figures = STAGES.map(([x, y]) => Object.assign(new Figure(), { x, y }));
  private readonly best = BEST.map(([x, y]) => Object.assign(new CopyGloryRankRender(), { x, y }));

  constructor() {
    super();
    // Comes before `create`, so that the controller is listening when the first request is
    // dispatched.
    CopyController.listen();
    for (const flag of this.figures) this.flags.addChild(flag);
    this.list.cellClass = ChapterRender;
    onRecordTap(this.list, this.choose, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    this.rewardBtn.on('tap', () => CopyRewardPanel.instance.show(this.chapter));
    sellTries(this.addBtn, TRIES);
    this.leftBtn.on('tap', () => this.scrollTo(this.first - 1));
    this.rightBtn.on('tap', () => this.scrollTo(this.first + 1));
    this.btn.on('tap', this.fight, this);
    // `vo` is read at the tap, because the player in this place changes with the chapter.
    for (const player of this.best) player.on('tap', () => player.vo && openProfile(player.vo.pid));
    // Goes to the chapter of the next stage even if the player had chosen another one.
    watch(this, this.copies, 'update1', () => this.show(this.copies.chapter));
    watch(this, this.copies, 'gloryRankChange', this.showBest);
  }

  override create(): void {
    dispatch(new CopyGloryEvent());
  }

  /** Shows a chapter, or the one before if the player's level is too low for it. */
  private show(wanted: number): void {
    const chapters = CopyGloryDefinition.instance;
    // Steps back by one chapter at most. If chapter 4 needs level 60, a player of level 55 sees
    // chapter 3. Chapter 1 is shown at any level.
    const chapter = chapters.getLimit(wanted) > RoleData.instance.level ? wanted - 1 : wanted;
    this.chapter = Math.max(1, chapter);
    const [first] = chapters.stagesOf(this.chapter);
    this.land.source = `210_1_${first?.map ?? 1}_png`;
    this.txt.text = lang(CHAPTER_NAME, first?.stageName);
    this.count.text = lang(TRIES_LEFT, triesLeft(TRIES));
    showRecords(this.list, chapters.chapterList);
    // Follows `showRecords`, because a cell is matched by the record it holds.
    for (const cell of this.list.cellsOf(ChapterRender)) cell.choose(cell.vo?.stage === this.chapter);
    // Makes the chapter the last one in view. If four fitted, chapter 6 would give 2, the index of
    // chapter 3, and chapters 3 to 6 would show. `scrollTo` corrects negative values, and 0 ms
    // moves the strip without a glide.
    this.scrollTo(this.chapter - CHAPTER.inView, 0);
    this.showStages();
    this.showBest();
  }

  private showStages(): void {
    const { stageId } = this.copies;
    // Both stay hidden unless the loop meets the player's last cleared stage, so they are absent
    // in other chapters and before the first win.
    this.mark.visible = this.record.visible = false;
    CopyGloryDefinition.instance.stagesOf(this.chapter).forEach(({ id }, i) => {
      const flag = this.figures[i];
      // Stages beyond the ten positions are left out.
      if (!flag) return;
      const last = i === STAGES.length - 1 ? 1 : 0;
      // Ids run on through the chapters. With `stageId` 13, chapter 2 has cleared flags on 11, 12
      // and 13, and the mark stands over the third.
      flag.show(FLAGS[id <= stageId ? 'cleared' : 'open'][last]);
      if (id !== stageId) return;
      this.mark.visible = this.record.visible = true;
      Object.assign(this.mark, { x: flag.x, y: flag.y - 48 });
      // Subtracting the height lets the record grow upwards, away from the flag.
      Object.assign(this.record, { x: flag.x - 60, y: flag.y - 61 - this.record.height });
    });
  }

  /**
   * Pairs the first three ranks with the places by index, so the list must arrive in rank order. A
   * place without a player shows its empty seat instead.
   */
  private showBest(): void {
    const seats = [this.role0, this.role1, this.role2];
    this.best.forEach((player, i) => {
      const rank = this.copies.gloryRanks[i];
      seats[i]!.visible = !rank;
      player.data = rank;
      // The index is looked up for each player, since adding and removing children shifts it.
      if (rank) this.addChildAt(player, this.children.indexOf(seats[0]!));
      else this.removeChild(player);
    });
  }

  /**
   * Progress is checked before level, so a chapter that fails both reports only that it is not
   * reached.
   */
  private choose({ stage, open_level }: CopyGloryVo): void {
    if (stage > this.copies.chapter) panel('ErrorCode')?.addCode(NOT_REACHED);
    else if (open_level > RoleData.instance.level) ErrorCode.addLanguage(LEVEL_NEEDED, open_level);
    else {
      this.show(stage);
      dispatch(new CopyGloryReqEvent({ chapterId: stage }));
    }
  }

  private scrollTo(first: number, ms = 200): void {
    const last = CopyGloryDefinition.instance.chapterList.length - CHAPTER.inView;
    // The lower bound is applied last. With three chapters and room for four, `last` is -1,
    // `first` becomes 0 and both arrows disappear.
    this.first = Math.max(0, Math.min(first, last));
    tween(this.bar).to({ scrollH: this.first * CHAPTER.width }, ms);
    this.leftBtn.visible = this.first > 0;
    this.rightBtn.visible = this.first < last;
  }

  private fight(): void {
    // `mode` carries the chapter, not the stage.
    if (needTry(TRIES)) startBattle(WarType.TYPE20, { mode: this.chapter });
  }
}
