/*
 * Shows one stage of the trial, taken from the shared trial data, and draws it again when that
 * data reports a change. Showing the window only sends requests; the answers change the data, and
 * its events lead to `showStage`. A tap on a stage button writes `trialCurIdx`, which the guild's
 * boss, the rewards and the stage buttons then read. Fights are handed to `fightBoss`, and a tap
 * during the weekly pause closes the window instead.
 */
import { BattleVo } from '../../campaign/BattleDefinition';
import { BossData } from '../../campaign/BossData';
import { BossRewardPanle } from '../../campaign/worldboss/BossRewardPanle';
import { prizesIn } from '../../campaign/worldboss/prizes';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { bandsOf } from '../../core/tables/HDRankRewardDefinition';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { lang } from '../../core/text/lang';
import type { Parts, TouchInput } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { TargetData } from '../../tasks/TargetData';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, triesText, watchTries } from '../../ui/tries/tries';
import { Module } from '../../ui/window/Module';
import { CountryData } from '../CountryData';
import { CountryDmgRender } from './CountryDmgRender';
import { CountryTaskPanel } from './CountryTaskPanel';
import { BOSS_FIGHTS, CountryTrialData, type DamageRow, REVIVALS } from './CountryTrialData';
import { type CountryTrialVo, guildBoss, ownBosses, trialStages } from './CountryTrialDefinition';
import { CountryTrial5533Event, CountryTrial5536Event } from './CountryTrialEvents';
import { CountryTrialStageRender } from './CountryTrialStageRender';
import { HEALTH } from './cellSkins';
import { checkTime } from './pause';
import { CountryTrialModuleSkin } from './skins';
import { FIGHT_REWARD, fightBoss } from './trialBattles';

/**
 * `DIFFICULTIES` is a base to which the difficulty is added, so 2 gives text 1009210. The base
 * itself labels the rewards sign, so a difficulty of 0 must not be looked up.
 */
const [DIFFICULTY, DIFFICULTIES] = [1009212, 1009208];
/** `CLOSED` plus a stage is the text that says what opens the stage. */
const CLOSED = 1009219;
const RULES = { text: 1005271, places: 6 };
/** `RANKING` plus a stage is the number of the rewards for the ranking of its boss. */
const RANKING = 930;
const WORDS = { reward: FIGHT_REWARD, note: 1001841 };
/**
 * Equals the height of `CountryDmgRenderSkin`. If the two differ, the box of the ranking no longer
 * ends at a whole row.
 */
const LINE = 29;
/**
 * Nine rows of 29 are 261 pixels, the height that the skin gives `rankBar`. Further rows are
 * reached by scrolling.
 */
const MOST_LINES = 9;

/**
 * Merges with the class below, so that the type checker knows the skin's parts as fields. It adds
 * nothing at run time.
 */
export interface CountryTrialModule extends Parts<typeof CountryTrialModuleSkin> {}

/** The guild's trial, stage by stage: three bosses of the player's own, and one for all members. */
export class CountryTrialModule extends Module {
  static override readonly skin = CountryTrialModuleSkin;

  protected override background = '252_bg_jpg';
  protected override readonly isOutside = true;
  protected override readonly hasTabs = false;

  private readonly trial = CountryTrialData.instance;

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.52';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.stages.cellClass = CountryTrialStageRender;
    this.list.cellClass = CountryDmgRender;
    // Listens in the capture phase, before the parts get the tap. In the pause, a tap on a boss or
    // a button therefore closes the window and starts nothing.
    this.on('tap', this.closeInPause, this, { capture: true });
    onRecordTap(this.stages, this.turn, this);
    // `row` is read at the tap and not here, so the fight is against the boss of the stage shown
    // at that moment.
    for (const part of [this.boss, this.btn]) part.on('tap', () => this.row && fightBoss(this.row));
    sellTries(this.addBtn, BOSS_FIGHTS);
    this.gift.on('tap', this.showRewards, this);
    this.task.on('tap', () => CountryTaskPanel.instance.show());
    this.rule.on('tap', () => RulePanel.instance.show(RULES.text, RULES.places));
    watch(this, this.trial, ['trialInfoChange', 'atk1Update'], this.showStage);
    hear(this, this.trial, 'trialInfoChange', this.chooseAnew);
    watchTries(this, BOSS_FIGHTS, () => {
      this.num.text = triesText(BOSS_FIGHTS, 1002004);
    });
    const showDot = whenDotsMayChange(this, () => {
      this.task.note.visible = this.trial.setNoteTask();
    });
    hear(this, TargetData.instance, 'taskUpdate', showDot);
  }

  /**
   * Asks without `enter`, because the window is already open and needs only fresh data.
   */
  override showPanel(): void {
    dispatch(new CountryTrial5533Event());
    dispatch(new CountryTrial5536Event());
    // The line-up shows how many fallen heroes can still be revived.
    BossData.instance.reqNum([REVIVALS]);
  }

  /** The guild's boss on the stage that is shown. */
  private get row(): CountryTrialVo | undefined {
    // Undefined if the stage has no guild boss, so each caller checks it first.
    return guildBoss(this.trial.trialCurIdx);
  }

  /**
   * `checkTime` itself shows the message about the pause, so it is called just once for a tap.
   */
  private closeInPause(touch: TouchInput): void {
    if (checkTime()) return;
    touch.stop();
    this.hide();
  }

  /** A new week has begun, so the player has to choose a difficulty again. */
  private chooseAnew(): void {
    // A `trialDiff` of 0 means that no difficulty is chosen. The window then closes in any case,
    // but the choice is offered only outside the pause; during it, `checkTime` shows its message
    // instead.
    if (this.trial.trialDiff || CountryData.instance.addGhBol) return;
    this.hide();
    if (checkTime()) withPanel('CountryTip', (popup) => popup.show());
  }

  private turn(stage: number): void {
    const { trial } = this;
    // `chapterId` is the highest open stage. If it is 2, a tap on stage 3 shows text 1009222 and
    // leaves the choice as it was.
    if (stage > trial.chapterId) ErrorCode.addLanguage(lang(CLOSED + stage));
    else if (stage !== trial.trialCurIdx) {
      trial.trialCurIdx = stage;
      this.showStage();
    }
  }

  /**
   * Draws the stage buttons again too, because their selection, lock and dot depend on the same
   * data. A stage with two own bosses hides the third cell and clears its data.
   */
  private showStage(): void {
    const { trialCurIdx: stage, trialDiff } = this.trial;
    showRecords(this.stages, trialStages());
    this.diffLb.text = trialDiff ? lang(DIFFICULTY) + lang(DIFFICULTIES + trialDiff) : '';
    const own = ownBosses(stage, trialDiff);
    for (const [i, cell] of [this.boss0, this.boss1, this.boss2].entries()) {
      cell.visible = !!own[i];
      cell.data = own[i];
    }
    if (this.row) this.showGuildBoss(this.row);
  }

  private showGuildBoss({ id, monster_group }: CountryTrialVo): void {
    const left = this.trial.guildLeft(id);
    const { name, pic, level } = BattleVo.getBoss(monster_group) ?? leaderOf(monster_group);
    this.bossLb.text = `Lv.${level} ${name}`;
    this.boss.show(pic);
    this.boss.grey = this.beaten.visible = left <= 0;
    this.boss.touchEnabled = this.health.visible = this.btn.visible = left > 0;
    // Only the mask gets narrower, so the bar is cut and not squeezed. With 25 percent left, 352 *
    // 25 / 100 shows 88 pixels.
    this.hpMask.width = (HEALTH.guild * left) / 100;
    this.hpLb.text = `${left}%`;
    this.showRanking(this.trial.trialRankinfos[id] ?? []);
  }

  /**
   * At least one line stays, which leaves room for the `none` text. No rows give heights of 29 and
   * 62; twelve rows are capped at nine and give 261 and 294.
   */
  private showRanking(rows: readonly DamageRow[]): void {
    const lines = Math.min(MOST_LINES, Math.max(1, rows.length));
    this.rankBar.height = lines * LINE;
    this.rankBg.height = 33 + lines * LINE;
    showRecords(this.list, rows, this.none);
  }

  private showRewards(): void {
    const prizes = prizesIn(bandsOf(RANKING + this.trial.trialCurIdx));
    BossRewardPanle.instance.show(prizes, this.row?.reward ?? '', WORDS);
  }
}
