/*
 * Draws the page of the world boss from `BossData` and turns the player's taps into events,
 * messages or the start of a fight. `create` and a poll ask for the state, and a change of
 * `worldupdate` or `worldChangeupdate` runs `showBoss`, which redraws the parts. The page
 * remembers the level, health and damage it drew last, so that an answer animates just the
 * difference.
 */
import { startWar } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { watch, whileSeen } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { getAttributesList } from '../../core/tables/attributes';
import { getRewardNum } from '../../core/tables/rewards';
import { lang } from '../../core/text/lang';
import { ease, type Parts, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { needTry, sellTries, triesLeft } from '../../ui/tries/tries';
import { BossData, RANKS, type RankInfos, type WorldBossReply } from '../BossData';
import { BossWordInfoEvent, WordinspireCntInfoEvent } from '../BossEvents';
import { BossdmgRender } from './BossdmgRender';
import { BossRender, BossRewardPanle } from './BossRewardPanle';
import { bossWindows } from './bossWindows';
import { rewardsOf } from './prizes';
import { BossWordPanleSkin, HEALTH } from './skins';
import { WorldInspireDefinition } from './WorldBossDefinition';
import { bossOf } from './worldBattle';

/** ms between two requests about the boss's state. */
const POLL = 6000;
/**
 * The feature declares the same counter and the controller requests it by number, so the 6 must
 * agree in all three places.
 */
const TRIES = { vip: 6 };
const INSPIRES = 5;

const TIME_LEFT = 1001824;
const NO_TRIES = 1801;
const NOT_THERE = 100102;
const ALL_INSPIRED = 100103;

export interface BossWordPanle extends Parts<typeof BossWordPanleSkin> {}

/** The world boss. All players of the server fight it at the same time, as long as it is there. */
export class BossWordPanle extends UIComponent {
  static override readonly skin = BossWordPanleSkin;

  private readonly bosses = BossData.instance;
  /**
   * Level whose rewards are in `list0`. Answers about the same level leave that list alone.
   */
  private level = 0;
  /** Damage of each player in the ranking when it was last drawn, by player id. */
  private known = new Map<number, number>();
  /**
   * Backs `health`. It starts at 0, so the first answer about a living boss gives a negative
   * `hurt` and sets the bar without a tween.
   */
  private part = 0;
  /**
   * Whether the health was polled. Before the first poll it shows in whole percent, and then in tenths of a percent.
   */
  private isPolled = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = BossdmgRender;
    this.lb1.text =
      lang(1001816) +
      bossWindows()
        .map((times) => times.join('-'))
        .join('   ');
    // `btn` belongs to the group for an absent boss and `btn1` to the one for a present boss. Both
    // lead to `fight`, which decides by the state.
    for (const button of [this.btn, this.btn1]) button.on('tap', this.fight, this);
    this.btn0.on('tap', this.inspire, this);
    sellTries(this.addbtn, TRIES);
    this.note0.on('tap', () => {
      const { worldBoss } = this.bosses;
      if (worldBoss) BossRewardPanle.instance.show(rewardsOf(worldBoss.boss_level), worldBoss.reward);
    });
    watch(this, this.bosses, ['worldupdate', 'worldChangeupdate'], this.showBoss);
    whileSeen(this, POLL, () => {
      this.isPolled = true;
      if (this.isThere) this.ask();
    });
  }

  /**
   * Asks with `refresh`, so that the answer also leads to a request for the number of fights.
   */
  override create(): void {
    this.isPolled = false;
    this.ask(true);
  }

  private ask(refresh = false): void {
    dispatch(new BossWordInfoEvent(refresh));
  }

  /**
   * Even with `start` still set from the last answer, the boss counts as gone once `bosstime` is
   * down to 0.
   */
  private get isThere(): boolean {
    return !!this.bosses.worldBoss?.start && this.bosses.bosstime > 0;
  }

  /** Runs every few seconds with new data. Parts that have not changed must not restart their animations. */
  private showBoss(): void {
    const { worldBoss } = this.bosses;
    this.group.visible = this.isThere;
    // Before the first answer both groups stay hidden, because nothing says yet whether the boss
    // is there.
    this.asleep.visible = !!worldBoss && !this.isThere;
    this.group1.visible = false;
    this.num.text = lang(1001811) + triesLeft(TRIES);
    if (!worldBoss) return;
    const { name, pic } = bossOf(worldBoss) ?? { name: '', pic: '' };
    this.namelb.text = name;
    this.boss.show(pic);
    this.boss.grey = !this.isThere;
    this.bossbg.visible = this.isThere;
    if (this.level !== worldBoss.boss_level) {
      this.level = worldBoss.boss_level;
      showRewards(this.list0, rewardsOf(this.level).forAll, BossRender);
    }
    this.showHealth(worldBoss);
    this.showInspired(worldBoss.inspireCnt);
    this.showRanking();
    // The poll stops asking when `bosstime` reaches 0, so the end of the countdown sends a request
    // of its own.
    countdown(this.time, this.bosses.worldEnd, { before: `${lang(TIME_LEFT)} `, onEnd: () => this.ask() });
  }

  private showHealth({ curHp, maxHp }: WorldBossReply): void {
    // A boss that is not there has no health.
    const left = maxHp > 0 ? curHp / maxHp : 0;
    // A running tween would go on writing `health` towards its old goal. After the stop, `hurt` is
    // measured from where the bar stands on the screen.
    stopTweens(this);
    const hurt = this.health - left;
    // Small losses slide and all other changes jump: from 0.52 to 0.5 the bar moves for 900 ms,
    // but from 1 to 0.6, or upwards for a new boss, it is set at once.
    if (hurt <= 0 || hurt > 0.1) {
      this.health = left;
      return;
    }
    this.boss.play('shoushang');
    tween<BossWordPanle>(this).to({ health: left }, 900, ease.quadOut);
  }

  /** The health on the screen, from 0 to 1. */
  get health(): number {
    return this.part;
  }
  set health(part: number) {
    this.part = part;
    this.hpMask.width = HEALTH * part;
    // Rounds down, so a part of 0.9987 reads 99% before the first poll and 99.8% after it.
    const steps = this.isPolled ? 10 : 1;
    this.lb.text = `${Math.floor(part * 100 * steps) / steps}%`;
  }

  /**
   * Row `times` holds the effect reached so far and row `times + 1` the price of the next step. An
   * `att_percent` of 4000 reads +40%.
   */
  private showInspired(times = 0): void {
    const steps = WorldInspireDefinition.instance;
    const { att_percent: gain = 0 } = getAttributesList(steps.row(times).effect);
    this.addatt.text = `${AttributeDefinition.instance.getName('att')}+${gain / 100}%`;
    this.goldnum.text = getRewardNum(steps.row(times + 1).cost) || '';
    this.goldnum.visible = this.img.visible = times < INSPIRES;
    // Grey is just the look here: the button keeps its listener, and `inspire` answers a tap with
    // a message.
    this.btn0.grey = times >= INSPIRES;
  }

  private showRanking(): void {
    const { bossList, harnvo } = this.bosses;
    // After a fight the list is longer, because the battle's screen shows all of it.
    showRecords(this.list, bossList.slice(0, RANKS), this.mlb);
    this.group1.visible = bossList.length > 0 && !!harnvo;
    if (harnvo) {
      this.namelb0.text = harnvo.name;
      this.dmg.text = AutoUtil.getNumberStr(harnvo.dmg);
    }
    this.showBlows(bossList);
  }

  /** Shows who has just hurt the boss, and how much. */
  private showBlows(ranking: readonly RankInfos[]): void {
    // A player without an earlier value is left out, or the whole damage would look like one blow.
    // With 500 known and 900 now, the blow is 400.
    const blows = ranking.flatMap(({ pid, name, dmg }) => {
      const before = this.known.get(pid);
      return before !== undefined && dmg > before ? `${name} -${AutoUtil.getNumberStr(dmg - before)}` : [];
    });
    // Replaced after the comparison. Whoever has left the ranking is forgotten and counts as new
    // on returning.
    this.known = new Map(ranking.map(({ pid, dmg }) => [pid, dmg]));
    [this.blow0, this.blow1, this.blow2].forEach((label, i) => {
      stopTweens(label);
      label.text = blows[i] ?? '';
      // A stopped tween leaves its label half way up, so place and transparency go back to the
      // start before the next rise.
      Object.assign(label, { y: 520, alpha: 0 });
      tween(label)
        .wait(i * 500)
        .set({ alpha: 1 })
        .to({ y: 400, alpha: 0 }, 1800);
    });
  }

  private fight(): void {
    const { worldBoss } = this.bosses;
    if (!worldBoss || !this.isThere) panel('ErrorCode')?.addCode(NOT_THERE);
    else if (needTry(TRIES, NO_TRIES)) startWar(WarType.TYPE4, worldBoss.pre_type, worldBoss.boss_level);
  }

  private inspire(): void {
    const times = this.bosses.worldBoss?.inspireCnt ?? 0;
    if (times >= INSPIRES) {
      panel('ErrorCode')?.addCode(ALL_INSPIRED);
      return;
    }
    // The request is sent from the callback, and the count on the page rises with the server's
    // answer.
    panel('Alert')?.showGoldTip(getRewardNum(WorldInspireDefinition.instance.row(times + 1).cost), () =>
      dispatch(new WordinspireCntInfoEvent()),
    );
  }
}
