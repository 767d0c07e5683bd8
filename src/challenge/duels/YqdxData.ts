import { Data, watched } from '../../core/mvc/Data';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import type { HeroVo } from '../../heroes/HeroVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { YqdxChapterDefinition, YqdxDefinition, type YqdxVo } from './YqdxDefinition';

export const CHAPTERS = 7;
export const STAGES = 6;

/** Tuning values: attempts to catch heroes on a stage, and extra attempts with the card. */
const [ATTEMPTS, MORE_ATTEMPTS] = [380, 514];
const CARD = 1901;
/**
 * Tuning values, by the quality of a captive: how many times the hero's fragments come with a surrender, and what an
 * exile brings.
 */
const [FRAGMENTS, EXILE] = [377, 379];

export const LOYAL = 100;

export enum Capture {
  untried,
  caught,
  failed,
}

/** A hero whom the player can catch. */
export interface YqdxCatchVo {
  pos: number;
  heroId: number;
  captureState: Capture;
}

/** A captive. `zxVal` is the captive's loyalty, up to 100. */
export interface YqdxSurrenderVo {
  capturerId: number;
  heroId: number;
  zxVal: number;
}

export interface ChapterReply {
  chapterId: number;
  curChapterId: number;
  maxChapterId: number;
  maxStar?: number;
  reward?: number[];
  point?: Partial<Record<number, number>>;
  captures?: number[];
}

/** A chest for stars. */
export interface Chest {
  stars: number;
  reward: string;
  isOpen: boolean;
  /** Whether the player can open the chest now. */
  waits: boolean;
}

/** Finds the value for a quality in a list such as "3,10;4,8". */
const byQuality = (list: string | undefined, quality: number): string | undefined =>
  list
    ?.split(';')
    .map((entry) => entry.split(','))
    .find(([of]) => Number(of) === quality)?.[1];

const qualityOf = ({ heroId }: { heroId: number }) => UnitDefinition.instance.getHero(heroId).quality;

/** Duels against famous heroes. Beaten heroes can be caught, and then persuaded to surrender. */
export class YqdxData extends Data {
  static get instance(): YqdxData {
    return only(YqdxData);
  }

  /**
   * The chapter on the screen, the one that the player has chosen for today (0: none yet), and the highest that is
   * open.
   */
  chapter = 0;
  selectChapter = 0;
  maxChapter = 0;
  /** A chapter that has just opened, until the player has been told. 0 without one. */
  newChapter = 0;
  /**
   * For the chapter on the screen: the most stars that the player ever had, the stars of each stage, and the opened
   * chests.
   */
  maxStar = 0;
  stars: Partial<Record<number, number>> = {};
  reward: readonly number[] = [];
  /** Stages with heroes to catch. */
  catchGks: readonly number[] = [];
  /** The stage of the player's last fight, and its stars before the fight. */
  warGk = 0;
  lastStar = 0;

  /** The heroes to catch on the stage `gk`. */
  gk = 0;
  catchList: readonly YqdxCatchVo[] = [];
  /** The `pos` of the chosen hero, and of the one whom the player has just tried to catch. */
  selectCatchId = 0;
  catchId = 0;
  catchHeros: readonly YqdxSurrenderVo[] = [];
  /** Captives who have come since the player last left the prison. */
  readonly newList = new Set<number>();

  /** Whether there are heroes to catch, and whether a captive wants to talk. */
  canNote1 = false;
  canNote2 = false;

  /** Rises when the server has sent a chapter. */
  @watched update = 0;
  /** Rises when a chest was opened, or a stage has no heroes left to catch. */
  @watched change = 0;
  /** Rises when the player has chosen the chapter for today. */
  @watched start = 0;
  /** Rises when the heroes to catch have arrived, or the player has tried to catch one. */
  @watched catchInfoChange = 0;
  @watched roomInfoChange = 0;
  /** Rises when the player has talked to a captive. */
  @watched surrenderChange = 0;

  get canNote(): boolean {
    return this.canNote1 || this.canNote2;
  }

  note(notes: { canNote1?: boolean; canNote2?: boolean }): void {
    Object.assign(this, notes);
    HongDianData.instance.update++;
  }

  // Chapters

  setChapter(reply: ChapterReply): void {
    // Only the chapter after the last known one is news.
    if (this.maxChapter && reply.maxChapterId - this.maxChapter === 1) this.newChapter = reply.maxChapterId;
    this.chapter = reply.chapterId;
    this.selectChapter = reply.curChapterId;
    this.maxChapter = reply.maxChapterId;
    this.maxStar = reply.maxStar ?? 0;
    this.reward = reply.reward ?? [];
    this.stars = reply.point ?? {};
    this.catchGks = reply.captures ?? [];
    this.note({ canNote1: this.catchGks.length > 0 });
    this.update++;
  }

  starsOf(gk: number): number {
    return this.stars[gk] ?? 0;
  }

  get total(): number {
    return Object.values(this.stars).reduce<number>((sum, stars = 0) => sum + stars, 0);
  }

  /** The chests of the chapter on the screen. */
  get chests(): Chest[] {
    const { reward_star, reward } = YqdxChapterDefinition.instance.row(this.chapter);
    const rewards = reward.split(';');
    return reward_star.split(';').map((needed, i) => {
      const stars = Number(needed);
      const isOpen = this.reward.includes(i);
      return { stars, reward: rewards[i] ?? '', isOpen, waits: !isOpen && this.total >= stars };
    });
  }

  openChest(index: number, chapter: number): void {
    // The player may look at another chapter by now.
    if (chapter !== this.chapter) return;
    this.reward = [...this.reward, index];
    this.change++;
  }

  /** A stage of today's chapter, how many waves it has, and the wave with which the next fight begins. */
  fightOf(gk: number): { stage: YqdxVo; waves: number; first: number } {
    const stage = YqdxDefinition.instance.row(this.selectChapter, gk);
    const waves = stage.monster_group.split(';').length;
    const done = stage.star ? this.starsOf(gk) / stage.star : 0;
    return { stage, waves, first: Math.min(waves, Math.ceil(done * waves + 1)) };
  }

  // Catching heroes

  isCatchGk(gk: number): boolean {
    return this.catchGks.includes(gk);
  }

  /** Whether the player lacks the card that gives more attempts. */
  get lacksCard(): boolean {
    return !WelfareData.instance.getVipYueKa(CARD);
  }

  /** Attempts on each stage. */
  get attempts(): number {
    return tuning(ATTEMPTS) + (this.lacksCard ? 0 : tuning(MORE_ATTEMPTS));
  }

  /** Attempts left on the stage `gk`. */
  get attemptsLeft(): number {
    const tried = this.catchList.filter(({ captureState }) => captureState !== Capture.untried);
    return Math.max(0, this.attempts - tried.length);
  }

  /** The chance to catch a hero of this quality, in percent. */
  getNowRate(quality: number): string {
    return byQuality(YqdxChapterDefinition.instance.row(this.chapter).capture_pro, quality) ?? '0';
  }

  setTargets(gk: number, targets: YqdxCatchVo[]): void {
    this.gk = gk;
    this.catchList = targets;
    this.selectCatchId = targets[0]?.pos ?? 0;
    this.catchInfoChange++;
  }

  caught({ pos, gk }: { pos: number; gk: number }, captureState: Capture, capturerId: number): void {
    if (captureState === Capture.caught) this.newList.add(capturerId);
    if (gk !== this.gk) return;
    this.catchList = this.catchList.map((one) => (one.pos === pos ? { ...one, captureState } : one));
    if (this.attemptsLeft === 0 && this.isCatchGk(gk)) {
      this.catchGks = this.catchGks.filter((one) => one !== gk);
      this.note({ canNote1: this.catchGks.length > 0 });
      this.change++;
    }
    this.catchId = pos;
    this.catchInfoChange++;
  }

  // Captives

  /** Captives of higher quality come first, then those with more loyalty. */
  setCaptives(captives: YqdxSurrenderVo[]): void {
    this.catchHeros = [...captives].sort((a, b) => qualityOf(b) - qualityOf(a) || b.zxVal - a.zxVal);
    this.roomInfoChange++;
  }

  captive(id: number): YqdxSurrenderVo | undefined {
    return this.catchHeros.find(({ capturerId }) => capturerId === id);
  }

  /** Takes in a captive's new loyalty. A captive who is won over leaves the prison. */
  persuaded(capturerId: number, zxVal: number): void {
    this.note({ canNote2: false });
    this.catchHeros = this.catchHeros.map((one) => (one.capturerId === capturerId ? { ...one, zxVal } : one));
    this.surrenderChange++;
    if (zxVal >= LOYAL) this.release(capturerId);
  }

  release(capturerId: number): void {
    this.catchHeros = this.catchHeros.filter((one) => one.capturerId !== capturerId);
    this.roomInfoChange++;
  }

  /** How many times a hero's fragments come with a surrender. 0 for a quality that the table lacks. */
  fragmentsOf({ quality }: HeroVo): number {
    return Number(byQuality(tuningText(FRAGMENTS), quality) ?? 0);
  }

  /** What the player gets for exiling a captive. */
  exileReward(captive: YqdxSurrenderVo): string {
    return byQuality(tuningText(EXILE), qualityOf(captive)) ?? '';
  }
}
