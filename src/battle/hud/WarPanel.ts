import { BattleData } from '../../campaign/BattleData';
import { isDacePfWidth } from '../../core/boot/page';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { whenLoaded } from '../../core/load';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { closePanels, hasPanel, offerPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { kingdomName } from '../../core/text/kingdomName';
import { lang } from '../../core/text/lang';
import { TimeUtil } from '../../core/time/TimeUtil';
import { Component, type DisplayObject, ease, type Parts, resources, stopTweens, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { TALLEST } from '../../ui/kit';
import { battleKind } from '../BattleKindVo';
import { showLord } from '../result/ResultPage';
import type { Overlay } from '../scene/overlays';
import { WarData } from '../WarData';
import { WarBeisuEvent1, WarExitEvent, WarPassEvent } from '../WarEvents';
import { FAST, WarType } from '../WarType';
import { CountryWarFightList } from './CountryWarFightList';
import { BAR, WarPanelSkin } from './skins';
import { WarBossHp } from './WarBossHp';

declare module '../../core/panels' {
  interface LazyPanels {
    /** Introduces the boss of a stage. The battle goes on when it closes. */
    BattleZhdPanel: { show(): void };
    /** The ranking of damage done to the world boss, as a part of the battle's screen. */
    BossharmrankPanle: DisplayObject & { show(): void };
  }
}

/** Panels with stories that may open during a battle. They close when the player leaves it. */
const SPEAKERS = ['GuidePanel2', 'BattleZhdPanel'];

/**
 * Battles without an exit button: a replay that always plays to its end, and the simulator, which has a button of its
 * own.
 */
const NO_EXIT = [WarType.TYPE25, WarType.TYPE31];
const TOWERS = [WarType.TYPE101, WarType.TYPE102, WarType.TYPE103, WarType.TYPE104];
/** Length of a simulated battle, in ms. Its clock counts up. */
const SIMULATED = 90_000;

const HEIGHT = 1136;
/** On a low screen the land begins above the top edge. This moves the overlay down into view. */
const LOW = 50;

const BOSS = { hidden: 650, x: 200, y: 54, wait: 1600, ms: 400 };
const RANKING = { hidden: 640, x: 430, y: 228, wait: 3000, ms: 400 };
/** The bar with both players slides in from above the top edge of the tallest phones. */
const RIVALS = { hidden: TALLEST.y - 160, wait: 1500, ms: 300 };

export interface WarPanel extends Parts<typeof WarPanelSkin> {}

/** Everything that lies over the fighters: time, waves, loot, health bars, and the buttons for speed and exit. */
export class WarPanel extends Component implements Overlay {
  static override readonly skin = WarPanelSkin;

  private readonly war = WarData.instance;
  private bossHp: WarBossHp | undefined;
  private ranking: DisplayObject | undefined;
  private fightList: CountryWarFightList | undefined;
  /** Whether the stage's boss has been introduced. */
  private hasMet = false;

  constructor() {
    super();
    const { war } = this;
    this.touchEnabled = false;
    if (isDacePfWidth()) this.y = LOW;
    for (const part of [this.eft, this.exitBtn, this.zhdBtn, ...this.speedButtons])
      part.y -= HEIGHT - Common.stageHeight;
    hear(this, war, 'totalTime', this.showTime);
    hear(this, war, ['deadCountChange', 'warRound'], this.showWave);
    hear(this, war, 'deadCountChange', this.meetBoss);
    hear(this, war, 'dropOther', this.showLoot);
    hear(this, war, 'bossInfoChange', this.showSides);
    hear(this, war, 'pvpHpChange', () => this.showHealth(100));
    hear(this, war, 'bossHpChange', this.showBoss);
    hear(this, war, 'bossFuryChange', () => this.bossHp?.updateFury());
    hear(this, war, 'warEndChange', () => {
      this.group.touchChildren = false;
      // Hides the sign that the battles go on. The result's buttons take its place.
      this.eft.show();
      fetchResult();
    });
    // Several matches can follow one another in one scene.
    hear(this, war, 'warStart', () => {
      this.group.touchChildren = true;
    });
    this.exitBtn.on('tap', this.leave, this);
    this.zhdBtn.on('tap', () => dispatch(new WarPassEvent()));
    this.speedButtons.forEach((button, i) => {
      button.on('tap', () => this.setSpeed(((i + 1) % 3) + 1));
    });
    this.on('removed', () => closePanels(SPEAKERS));
  }

  private get speedButtons() {
    return [this.jiasuBtn1, this.jiasuBtn2, this.jiasuBtn3];
  }

  begin(): void {
    const { war } = this;
    const { warType, title, isPvp } = war;
    this.hasMet = false;
    this.group.touchChildren = true;
    this.exitBtn.visible = RoleData.instance.dungeonId > 1 && !NO_EXIT.includes(warType);
    this.zhdBtn.visible = warType === WarType.TYPE31;
    this.timeLb.visible = this.timeBg.visible = warType !== WarType.TYPE15;
    this.pve.visible = war.isShowPve;
    this.nameLb.text = TOWERS.includes(warType) ? floorName() : title;
    this.nameLb.visible = this.titleBg.visible = warType === WarType.TYPE1 || TOWERS.includes(warType);
    this.showSpeed();
    this.eft.show();
    this.eft.show(battleKind(warType).repeat?.on ? 'chixutiaozhan' : '');

    this.showTime();
    this.showWave();
    this.showLoot();
    if (this.bossHp) this.removeChild(this.bossHp);
    this.pvp.visible = isPvp;
    if (isPvp) slideIn(this.pvp, { y: RIVALS.hidden }, { y: 0 }, RIVALS.wait, RIVALS.ms);
    this.showRanking();
    this.showFights();
    this.tellStory();
  }

  /** Introduces the stage's boss, or plays its story, before the battle. */
  private tellStory(): void {
    const { stage, totalWarRound } = this.war;
    if (!stage) return;
    if (totalWarRound <= 1 && this.hasBoss) this.introduce();
    else if (stage.story) {
      this.war.duihuaNum = 1;
      this.halt();
      offerPanel('GuidePanel2', (story) => {
        if (this.stage && this.war.stage === stage) story.play(stage);
      });
    }
  }

  private get hasBoss(): boolean {
    return !this.hasMet && !!BattleData.instance.boss_pic && hasPanel('BattleZhdPanel');
  }

  /** Introduces the boss of a stage with several waves when the last one begins. */
  private meetBoss(): void {
    const { stage, totalWarRound, warRound } = this.war;
    if (stage && totalWarRound > 1 && warRound === totalWarRound && this.hasBoss) this.introduce();
  }

  private introduce(): void {
    const { stage } = this.war;
    this.hasMet = true;
    this.halt();
    offerPanel('BattleZhdPanel', (intro) => {
      if (this.stage && this.war.stage === stage) intro.show();
    });
  }

  /** Pauses the battle. The panel with the story lets it go on. */
  private halt(): void {
    this.war.pause = true;
    this.war.pauseChange++;
  }

  private showTime(): void {
    const { totalTime, warRound, warType } = this.war;
    const left = Math.max(0, totalTime);
    const time = TimeUtil.format(warType === WarType.TYPE31 ? SIMULATED - left : left);
    this.timeLb.text = warType === WarType.TYPE20 ? `${lang(1001604, warRound)} ${time}` : time;
  }

  private showWave(): void {
    const { warRound, totalWarRound, monsterTotal, deadCount } = this.war;
    this.countLb.text = lang(1001616, Math.max(1, warRound), totalWarRound);
    this.countLb2.text = lang(1001617, Math.max(0, monsterTotal - deadCount), monsterTotal);
  }

  private showLoot(): void {
    this.countLb0.text = `x${this.war.dropOther}`;
  }

  private showSides(): void {
    const { atkInfo, defInfo, isPvp } = this.war;
    if (!isPvp) return;
    showLord(this.head0, this.nameLb0, atkInfo);
    showLord(this.head1, this.nameLb1, defInfo);
    this.showHealth(0);
  }

  private showHealth(ms: number): void {
    const { atkInfo, defInfo, isPvp } = this.war;
    if (!isPvp) return;
    for (const [{ hp, curHp }, bar, rate] of [
      [atkInfo, this.hp0, this.rate0],
      [defInfo, this.hp1, this.rate1],
    ] as const) {
      const part = hp > 0 ? Math.min(1, Math.max(0, curHp / hp)) : 0;
      rate.text = `${Math.floor(part * 10_000) / 100}%`;
      stopTweens(bar);
      tween(bar).to({ width: BAR.side * part }, part === 1 ? 0 : ms);
    }
  }

  private showBoss(): void {
    const { bossVo, isPvp, warType } = this.war;
    if (!bossVo || isPvp || warType <= 0) return;
    this.bossHp ??= new WarBossHp();
    const { bossHp, war } = this;
    if (!bossHp.parent) {
      this.addChild(bossHp);
      bossHp.y = BOSS.y;
      slideIn(
        bossHp,
        { x: BOSS.hidden },
        { x: BOSS.x },
        war.getJiasuNum(BOSS.wait),
        war.getJiasuNum(BOSS.ms),
      );
    }
    bossHp.update(bossVo);
  }

  private showRanking(): void {
    if (this.ranking) this.removeChild(this.ranking);
    this.ranking = undefined;
    if (this.war.warType !== WarType.TYPE4 || !hasPanel('BossharmrankPanle')) return;
    offerPanel('BossharmrankPanle', (ranking) => {
      if (!this.stage || this.war.warType !== WarType.TYPE4) return;
      this.ranking = this.addChild(ranking);
      ranking.y = RANKING.y;
      slideIn(ranking, { x: RANKING.hidden }, { x: RANKING.x }, RANKING.wait, RANKING.ms);
      ranking.show();
    });
  }

  private showFights(): void {
    if (this.fightList) this.removeChild(this.fightList);
    if (this.war.warType !== WarType.TYPE15) return;
    this.fightList ??= new CountryWarFightList();
    this.fightList.y = Common.stageHeight - 220;
    this.addChild(this.fightList);
  }

  private showSpeed(): void {
    const { jiasuNum, warType } = this.war;
    this.speedButtons.forEach((button, i) => {
      button.visible = FAST.includes(warType) && jiasuNum === i + 1;
    });
  }

  private setSpeed(speed: number): void {
    if (!FunVo.checkCondition(Fun.speedUp)) return;
    // The speed applies at once, even if the server cannot save it.
    this.war.jiasuNum = speed;
    dispatch(new WarBeisuEvent1(speed));
    this.showSpeed();
  }

  /** Breaks the battle off, and the series that it belongs to. */
  private leave(): void {
    const { repeat, room } = battleKind(this.war.warType);
    if (repeat?.on) repeat.on = false;
    RoleData.instance.autoFight = false;
    room?.()?.leave();
    dispatch(new WarExitEvent());
  }
}

type Place = { x: number } | { y: number };

function slideIn(part: DisplayObject, from: Place, to: Place, wait: number, ms: number): void {
  stopTweens(part);
  Object.assign(part, from);
  tween<{ x: number; y: number }>(part)
    .wait(wait)
    .to(to as { x: number }, ms, ease.quadOut);
}

/** Loads the result's code and pictures while the winners cheer. */
function fetchResult(): void {
  const id = Constants.POP_ID_WARRESULT;
  const popup = offered('popups')[id];
  if (popup) whenLoaded(popup.load, () => {});
  for (const key of resources.groupKeys(id)) resources.load(key, () => {});
}

/** The name of the tower and the floor. */
function floorName(): string {
  const { warType, warMode } = WarData.instance;
  return kingdomName(warType - TOWERS[0]! + 1) + lang(1003335, warMode);
}
