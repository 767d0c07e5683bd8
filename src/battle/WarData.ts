import { BattleData } from '../campaign/BattleData';
import type { BattleVo } from '../campaign/BattleDefinition';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { whenLoaded } from '../core/load';
import { Data, watched } from '../core/mvc/Data';
import { offerPanel } from '../core/panels';
import { only } from '../core/util/only';
import { after, cancel } from '../engine';
import { RoleData } from '../heroes/RoleData';
import { battleKind } from './BattleKindVo';
import { ReportQueue, type Turn } from './report/ReportQueue';
import type { End, Header, Side } from './report/reportItems';
import { type FighterVo, REPORT_CD, type WarReportVo } from './report/WarReportVo';
import type { ResultPage } from './result/ResultPage';
import { FAST, PVP, REPLAYS, TEAMS, WAVES, WarType } from './WarType';

/** ms from the end of the battle to its result, or to the story before it. */
const TO_RESULT = 2500;
const TO_STORY = 1200;
const TO_RESULT_OF_MATCH = 1000;

/** What is known about a battle when it starts. */
export interface BattleSetup {
  /** A number that the kind of battle needs: a stage, a floor, a rank or a boss. */
  mode?: number;
  /** The opponent's id. */
  pid?: number;
  /** The background's id. */
  map?: number;
  title?: string;
  waves?: number;
  /** The wave to begin with. */
  first?: number;
  /** A stage of the campaign, with its stories. */
  stage?: BattleVo;
  /** The report of a battle that was fought already, to be watched. */
  report?: unknown;
}

/** A level, and the experience gained towards the next one. */
export interface Learnt {
  level: number;
  exp: number;
}

/** The battle that is fought or watched. `startBattle` begins it, `nextReport` plays it turn by turn. */
export class WarData extends Data {
  static get instance(): WarData {
    return only(WarData);
  }

  /** A `WarType`, 0 for none. */
  warType = 0;
  warMode = 0;
  warPid = 0;
  mapId = 0;
  title = '';
  totalWarRound = 1;
  firstWarRound = 1;
  stage: BattleVo | undefined;

  private queue = new ReportQueue(WarType.TYPE0, 0);
  private timers: number[] = [];
  /** Rises when there is something to play. */
  @watched warStart = 0;
  private hasStarted = false;
  /**
   * Whether the first fighters have yet to appear. Until then the window from which the player started the battle
   * stays on the screen.
   */
  isComing = false;
  /** Rises when a battle has been prepared. Several battles can follow in one scene. */
  @watched begun = 0;

  /** Time left on the battle's clock, in ms. */
  @watched totalTime = 0;
  /** The current wave, or the current team where several fight. */
  @watched warRound = 0;
  private modeType: Header['modeType'] = 1;
  /** How many enemies the wave has, and how many of them are dead. */
  monsterTotal = 0;
  deadCount = 0;
  @watched deadCountChange = 0;
  /** The two sides. `atkInfo` is the player's. */
  atkInfo: Side = { hp: 0, curHp: 0 };
  defInfo: Side = { hp: 0, curHp: 0 };
  @watched bossInfoChange = 0;
  /** Rises when `changeSide` has changed the health of a side. */
  @watched pvpHpChange = 0;
  /** Everybody who has entered the field so far, in all waves. */
  fighters: FighterVo[] = [];
  /** The boss whose health bar shows at the top. */
  bossVo: FighterVo | undefined;
  @watched bossHpChange = 0;
  @watched bossFuryChange = 0;

  /** Level and experience before the battle, of the player and of each hero. */
  lordBefore: Learnt = { level: 0, exp: 0 };
  readonly heroesBefore = new Map<number, Learnt>();

  /** How many pieces of loot the player has picked up. */
  @watched dropOther = 0;

  /** Chosen speed of the playback: 1, 2 or 3. */
  jiasuNum = 1;
  pause = false;
  @watched pauseChange = 0;
  /** The line that the battle's story dialogue has reached. */
  duihuaNum = 1;

  /** Whether the battle has ended. After that nothing more is played. */
  warEnd = false;
  @watched warEndChange = 0;
  warResult = false;
  resultData: End | undefined;
  /** The part of the result that belongs to this kind of battle. */
  resultPage: (new () => ResultPage) | undefined;
  /** Rises just before the result shows, so that everybody leaves the field. */
  @watched deadUnit2 = 0;
  /** Whether the result is on the screen. Time then runs at normal speed again. */
  isShowResult = false;

  /** The battle's rewards, as soon as the server has sent the end of its report. */
  get rewards(): string | undefined {
    return (this.resultData ?? this.queue.end)?.rewards;
  }

  get isPvp(): boolean {
    return PVP.includes(this.warType);
  }

  /** Whether the player only watches. The server need not know when they leave. */
  get isView(): boolean {
    return REPLAYS.includes(this.warType);
  }

  get isShowPve(): boolean {
    return WAVES.includes(this.warType);
  }

  get isType13(): boolean {
    return TEAMS.includes(this.warType);
  }

  /** Prepares a battle and clears what is left of the last one. */
  begin(type: WarType, setup: BattleSetup): void {
    this.stop();
    const { mode = 0, pid = 0, map = 2, title = '', waves = 1, first = 1, stage, report } = setup;
    Object.assign(this, { warType: type, warMode: mode, warPid: pid, mapId: map, title, stage });
    Object.assign(this, { totalWarRound: waves, firstWarRound: first, warRound: first - 1 });
    this.queue = new ReportQueue(type, Number(RoleData.instance.pid), first);
    this.queue.add(report);
    this.warResult = false;
    this.resultData = undefined;
    this.resultPage = undefined;
    this.noteLearnt();
    this.fighters = [];
    this.dropOther = 0;
    Object.assign(this, { totalTime: 0, monsterTotal: 0, deadCount: 0 });
    Object.assign(this, { atkInfo: { hp: 0, curHp: 0 }, defInfo: { hp: 0, curHp: 0 } });
    this.isComing = true;
    this.begun++;
  }

  private noteLearnt(): void {
    const { level, exp, heroList } = RoleData.instance;
    this.lordBefore = { level, exp };
    this.heroesBefore.clear();
    for (const { id, level, heroExp: exp } of heroList) this.heroesBefore.set(id, { level, exp });
  }

  /**
   * Stops everything that still runs. The scene calls it when it closes, so that no result shows over the next scene.
   */
  stop(): void {
    for (const id of this.timers) cancel(id);
    this.timers = [];
    this.queue = new ReportQueue(WarType.TYPE0, 0);
    this.bossVo = undefined;
    Object.assign(this, { hasStarted: false, isComing: false });
    Object.assign(this, { warEnd: false, isShowResult: false, pause: false });
  }

  /** Takes in the report of a whole battle. */
  addReport(list: unknown): void {
    if (!this.warType || this.warEnd) return;
    this.queue.add(list);
    this.play();
  }

  /** Takes in one item of a report that the server sends second by second. */
  addSecond(item: unknown): void {
    if (!this.warType || this.warEnd) return;
    this.queue.addOne(item);
    this.play();
  }

  /** Starts the battle as soon as there is something to play. */
  play(): void {
    if (this.hasStarted || this.queue.isEmpty) return;
    this.hasStarted = true;
    this.warStart++;
  }

  /** Fighters who will enter next, as far as the report has come. */
  get newcomers(): readonly FighterVo[] {
    return this.queue.newcomers;
  }

  /** Whether the playback has fallen behind the server and should hurry. */
  get isLate(): boolean {
    return this.queue.isLate;
  }

  /** Moves on to the next turn. Returns nothing after the end, or while the server has not sent more. */
  nextReport(): Turn | undefined {
    const turn = this.warEnd ? undefined : this.queue.next();
    if (turn?.header) this.beginWave(turn.header);
    if (turn?.report) this.beginSecond(turn.report);
    if (turn?.end) this.end(turn.end);
    return turn;
  }

  private beginWave({ time = 0, modeType = 1, totalNum = 0, atkInfo, defInfo }: Header): void {
    this.modeType = modeType;
    if (modeType === 1) Object.assign(this, { monsterTotal: totalNum, deadCount: 0 });
    // A header may leave out what has not changed.
    this.atkInfo = { ...this.atkInfo, ...(atkInfo?.hp && { curHp: atkInfo.hp }), ...atkInfo };
    const { hp } = { ...this.defInfo, ...defInfo };
    // The defender starts unharmed, unless the report says how much health is left.
    this.defInfo = { ...this.defInfo, ...defInfo, curHp: defInfo?.curHp || hp };
    this.defInfo.name ||= battleKind(this.warType).rivalName?.() ?? '';
    if (time > 0) this.totalTime = time;
    this.warRound++;
    this.deadCountChange++;
    this.bossInfoChange++;
  }

  private beginSecond({ addFighters, valid }: WarReportVo): void {
    this.fighters.push(...addFighters);
    if (addFighters.length > 0) this.isComing = false;
    const boss = addFighters.filter((one) => this.isBoss(one)).pop();
    if (boss) {
      this.bossVo = boss;
      this.bossHpChange++;
    }
    const runs = this.warType !== WarType.TYPE1 || this.modeType === 1;
    if (valid && runs) this.totalTime = Math.max(0, this.totalTime - REPORT_CD);
  }

  /** Changes the total health of a side, when one of its fighters is hurt or healed. */
  changeSide(camp: 0 | 1, by: number): void {
    const side = camp === 0 ? this.atkInfo : this.defInfo;
    side.curHp = Math.max(0, Math.min(side.hp, side.curHp + by));
    this.pvpHpChange++;
  }

  /** Whether this enemy has the bar at the top. In the campaign the stage names the boss. */
  private isBoss({ type, heroId, boss_hp_line }: FighterVo): boolean {
    if (type === 1) return false;
    return this.warType === WarType.TYPE1 ? heroId === BattleData.instance.boss_hp : boss_hp_line > 0;
  }

  /** Ends the battle. The end may come in the report and as a push; only the first one counts. */
  end(end: End): void {
    if (!this.warType || this.warEnd) return;
    this.warEnd = true;
    this.resultData = end;
    this.warResult = end.result === 0;
    const kind = battleKind(this.warType);
    if (!this.warResult && kind.repeat) kind.repeat.on = false;
    kind.ended?.(this.warResult);
    this.warEndChange++;
    this.tell();
  }

  private tell(): void {
    const { stage, warType } = this;
    const isMatch = warType === WarType.TYPE15;
    if (this.warResult && stage?.story2) {
      this.duihuaNum = 1;
      this.later(TO_STORY, () => offerPanel('GuidePanel2', (story) => story.play(stage, 2)));
      return;
    }
    this.later(isMatch ? TO_RESULT_OF_MATCH : TO_RESULT, () => {
      this.deadUnit2++;
      this.withPage(() =>
        Common.popUp.showPopUp(isMatch ? Constants.POP_ID_COUNTRY_WARRESULT : Constants.POP_ID_WARRESULT),
      );
    });
  }

  /** Shows the result once its page has loaded, unless the player has left by then. */
  private withPage(show: () => void): void {
    const { page } = battleKind(this.warType);
    const { resultData } = this;
    const isWanted = () => this.warEnd && this.resultData === resultData;
    if (!page) show();
    else
      whenLoaded(
        page,
        (Page) => {
          if (!isWanted()) return;
          this.resultPage = Page;
          show();
        },
        () => isWanted() && show(),
      );
  }

  private later(ms: number, fn: () => void): void {
    this.timers.push(after(ms, fn));
  }

  /** Converts a duration to the chosen speed of the playback. */
  getJiasuNum(ms = 0, decimals = 1): number {
    const fast =
      FAST.includes(this.warType) && !this.isShowResult && Common.scene.nowSceneId === Constants.SCENE_ID_WAR;
    return fast ? Number((ms / this.jiasuNum).toFixed(decimals)) : ms;
  }
}
