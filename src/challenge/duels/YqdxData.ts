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

/** Tuning values: attempts to catch somebody on a stage, and more of them with the card. */
const [ATTEMPTS, MORE_ATTEMPTS] = [380, 514];
const CARD = 1901;
/** What the shards of a hero who surrenders are multiplied by, and what exile brings: both by his quality. */
const [SHARDS, EXILE] = [377, 379];

export const LOYAL = 100;

export enum Capture {
  untried,
  caught,
  failed,
}

/** Somebody whom the player can catch. */
export interface YqdxCatchVo {
  pos: number;
  heroId: number;
  captureState: Capture;
}

/** A captive, and how loyal he is by now, up to 100. */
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
  /** The player can open it now. */
  waits: boolean;
}

/** "3,10;4,8" by the quality of a hero. */
const byQuality = (list: string | undefined, quality: number): string | undefined =>
  list
    ?.split(';')
    .map((entry) => entry.split(','))
    .find(([of]) => Number(of) === quality)?.[1];

const qualityOf = ({ heroId }: { heroId: number }) => UnitDefinition.instance.getHero(heroId).quality;

/** Duels against famous heroes: whoever is beaten can be caught, and won over. */
export class YqdxData extends Data {
  static get instance(): YqdxData {
    return only(YqdxData);
  }

  /** The chapter that shows, the one taken on today (0: none yet), and the highest that is open. */
  chapter = 0;
  selectChapter = 0;
  maxChapter = 0;
  /** A chapter that has just opened, until the player has read of it. */
  newChapter = 0;
  /** The most stars that he ever had in the chapter that shows, those of its stages, and the chests he has opened. */
  maxStar = 0;
  stars: Partial<Record<number, number>> = {};
  reward: readonly number[] = [];
  /** Stages where somebody can be caught. */
  catchGks: readonly number[] = [];
  /** The stage that he went to fight on, and the stars that it had then. */
  warGk = 0;
  lastStar = 0;

  /** Whom he can catch on the stage `gk`. */
  gk = 0;
  catchList: readonly YqdxCatchVo[] = [];
  /** Where he stands whom the player has chosen, and whom he has just tried to catch. */
  selectCatchId = 0;
  catchId = 0;
  catchHeros: readonly YqdxSurrenderVo[] = [];
  /** Captives who are new since he has last left their room. */
  readonly newList = new Set<number>();

  /** Somebody can be caught; a captive wants to talk. */
  canNote1 = false;
  canNote2 = false;

  /** The server has told of a chapter. */
  @watched update = 0;
  /** A chest was opened, or a stage has nobody left to be caught. */
  @watched change = 0;
  /** A chapter was taken on. */
  @watched start = 0;
  /** Those who can be caught are known, or one of them was tried. */
  @watched catchInfoChange = 0;
  @watched roomInfoChange = 0;
  /** A captive was spoken to. */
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
    // More than one at once, or the first that is known, are no news.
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

  /** The chests of the chapter that shows. */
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
    // He may look at another chapter by now.
    if (chapter !== this.chapter) return;
    this.reward = [...this.reward, index];
    this.change++;
  }

  /** The stage of the chapter taken on, and the wave that its next fight begins with. */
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

  /** Whether more attempts come with a card that the player lacks. */
  get lacksCard(): boolean {
    return !WelfareData.instance.getVipYueKa(CARD);
  }

  /** Attempts on each stage. */
  get attempts(): number {
    return tuning(ATTEMPTS) + (this.lacksCard ? 0 : tuning(MORE_ATTEMPTS));
  }

  /** Those that are left on the stage whose heroes are known. */
  get attemptsLeft(): number {
    const tried = this.catchList.filter(({ captureState }) => captureState !== Capture.untried);
    return Math.max(0, this.attempts - tried.length);
  }

  /** How likely a hero of this quality is caught, in percent. */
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

  /** Those of higher quality first, then the more loyal. */
  setCaptives(captives: YqdxSurrenderVo[]): void {
    this.catchHeros = [...captives].sort((a, b) => qualityOf(b) - qualityOf(a) || b.zxVal - a.zxVal);
    this.roomInfoChange++;
  }

  captive(id: number): YqdxSurrenderVo | undefined {
    return this.catchHeros.find(({ capturerId }) => capturerId === id);
  }

  /** He has listened. Who is won over leaves the room. */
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

  /** How many times his shards he brings who surrenders; none for a quality that the table lacks. */
  shardsOf({ quality }: HeroVo): number {
    return Number(byQuality(tuningText(SHARDS), quality) ?? 0);
  }

  /** What the player gets for sending him away. */
  exileReward(captive: YqdxSurrenderVo): string {
    return byQuality(tuningText(EXILE), qualityOf(captive)) ?? '';
  }
}
