import { Data, watched } from '../core/mvc/Data';
import { tuning, tuningText } from '../core/tables/ConfigDefinition';
import { serverNow } from '../core/time/serverNow';
import { only } from '../core/util/only';
import { WelfareData } from '../tasks/welfare/WelfareData';
import { BattleDefinition, PlaceKind } from './BattleDefinition';
import { ChapterDefinition, type ChapterVo } from './ChapterDefinition';
import { Hold } from './HoldVo';
import { StrongholdDefinition, type StrongholdVo } from './StrongholdDefinition';

const STORAGE = 441;
/** The gift packs, and those of who has a monthly card: "number,gold;…". */
const PACKS = 402;
const PACKS_WITH_CARD = 403;

/** What comes in: reward strings by the minutes in which they do. */
export type Income = Partial<Record<number | string, string>>;

/** A stronghold, as requests name it. */
export interface Place {
  chapterId: number;
  battleId: number;
}

/** What the server tells of a stronghold. */
export type StrongholdInfo = Pick<StrongholdVo, 'id' | 'level' | 'status' | 'upTime'>;

/** One of the builds that go on at the same time. */
export interface BuildSlot {
  isOpen: boolean;
  id: number;
  chapter: number;
  /** When it ends, in seconds of the server's clock. The slot is free if this or the `id` is 0. */
  time: number;
}

/** A chapter, with its strongholds as they stand. */
export class ChapterInfo {
  /** What its strongholds bring. */
  award: Income = {};

  constructor(
    readonly chapter: number,
    public strongholds: StrongholdVo[],
  ) {}

  get name(): string {
    return BattleDefinition.instance.chapterName(this.chapter);
  }

  /** Which of the five landscapes it lies in. */
  get pic(): number {
    return Number(BattleDefinition.instance.list1[PlaceKind.chapter]?.[this.chapter]?.pic) || 1;
  }

  /** The development: what has been built counts. */
  getFazhandu(): number {
    return this.strongholds
      .filter(({ status }) => status >= Hold.held)
      .reduce((sum, { reward_fzd }) => sum + reward_fzd, 0);
  }
}

/** The campaign: what has become of the strongholds, what is being built, and what the next battle needs to know. */
export class BattleData extends Data {
  static get instance(): BattleData {
    return only(BattleData);
  }

  // The land

  /** The server has told how the land stands. */
  isKnown = false;
  /** Chapters by their ids. Use `addNullCity`, which knows all. */
  citys: Partial<Record<number, ChapterInfo>> = {};
  jianzhuList: BuildSlot[] = [];
  /** The chapter rewards that have been claimed. */
  award: number[] = [];
  /** Gift packs that have been bought. */
  lbNum = 0;
  /** Strongholds whose new building has not been celebrated yet. */
  effList: number[] = [];
  /** The chapter that shows. */
  nowId = 0;
  /** The chapter that the campaign window opens with; 0: the map. */
  toId = 0;
  /** Any of this has changed. */
  @watched update = 0;
  /** The player has read of his new chapter: the lord marches there. */
  @watched ChapterEnd = 0;
  /** There is something to celebrate. */
  @watched effChange1 = 0;

  // Battles

  /** Monster id of the boss in the next battle, and the same when it is introduced; 0: none. */
  boss_hp = 0;
  boss_pic = 0;

  // What idling brings

  /** What all strongholds bring. */
  allOutput: Income = {};
  /** The panel of the total output was opened from the idle rewards, and leads back to them. */
  panpelBol = false;
  /** An idle reward waits. */
  note = false;
  @watched noteChange = 0;

  /** A chapter. As long as the server has not told of it, the enemy holds all of it. */
  addNullCity(chapterId: number): ChapterInfo {
    const city =
      this.citys[chapterId] ??
      new ChapterInfo(chapterId, StrongholdDefinition.instance.getChpeterVos(chapterId, 0));
    this.citys[chapterId] = city;
    return city;
  }

  getStrongHold(strongholdId: number, chapterId = this.nowId): StrongholdVo | undefined {
    return this.citys[chapterId]?.strongholds.find(({ id }) => id === strongholdId);
  }

  /** Takes in what the server tells of a chapter; what it leaves out stays. */
  setChapter(chapterId: number, strongholds?: readonly StrongholdInfo[], award?: Income): void {
    const city = this.addNullCity(chapterId);
    if (strongholds) city.strongholds = strongholds.map(strongholdOf).sort((a, b) => a.id - b.id);
    if (award) city.award = award;
  }

  /** Takes in what has become of a stronghold; what is not told stays. */
  updateNowCity({ chapterId, battleId: id }: Place, told: Partial<StrongholdInfo>): void {
    const old = this.getStrongHold(id, chapterId);
    const holds = this.citys[chapterId]?.strongholds;
    if (!old || !holds) return;
    const { level, status, upTime } = { ...old, ...told };
    holds[holds.indexOf(old)] = strongholdOf({ id, level, status, upTime });
    this.getJianzhLv1(chapterId, id, upTime);
    this.update++;
  }

  /** Builds that have ended by the clock are finished. Tells where. */
  finishBuilds(): StrongholdVo[] {
    const now = serverNow() / 1000;
    const ended = Object.values(this.citys)
      .flatMap((city) => city?.strongholds ?? [])
      .filter(({ upTime }) => upTime > 0 && upTime <= now);
    for (const { id, chapter_id, level } of ended) {
      const built = { level: level + 1, status: Hold.reward, upTime: 0 };
      this.updateNowCity({ chapterId: chapter_id, battleId: id }, built);
    }
    return ended;
  }

  /** Takes in what the server tells of a build slot, from 1 on; what it leaves out stays. */
  setSlot(number: number, told: Partial<BuildSlot>): void {
    const locked = { isOpen: false, id: 0, chapter: 0, time: 0 };
    while (this.jianzhuList.length < number) this.jianzhuList.push({ ...locked });
    Object.assign(this.jianzhuList[number - 1]!, told);
  }

  /** Whether something else can be built now. */
  getJianzhLv(): boolean {
    return this.jianzhuList.some(isFree);
  }

  /** Puts a build into the queue, or takes it out when `end` is 0. */
  private getJianzhLv1(chapter: number, id: number, end: number): void {
    const slot =
      this.jianzhuList.find((one) => one.id === id && one.chapter === chapter) ??
      (end > 0 ? this.jianzhuList.find(isFree) : undefined);
    if (slot) Object.assign(slot, end > 0 ? { id, chapter, time: end } : { id: 0, chapter: 0, time: 0 });
  }

  /** How much of each building material the player can store. */
  getziyuanMaxNum(): number {
    const stores = Object.values(this.citys).flatMap((city) => city?.strongholds ?? []);
    return stores.reduce((sum, { cangku, upper_limit }) => sum + (cangku ? upper_limit : 0), tuning(STORAGE));
  }

  /** Whether the development of its chapter has earned a reward that has not been claimed. */
  canClaim({ id, chapter, level }: ChapterVo): boolean {
    return !this.award.includes(id) && this.addNullCity(chapter).getFazhandu() >= level;
  }

  /** Whether something waits in a chapter. */
  getNote1(chapterId: number): boolean {
    const { strongholds } = this.addNullCity(chapterId);
    return (
      strongholds.some(({ status }) => status === Hold.reward) ||
      ChapterDefinition.instance.getVos(chapterId).some((reward) => this.canClaim(reward))
    );
  }

  /** The same for all chapters before this one, or for those after it that the player can reach. */
  getNote(chapterId: number, later: boolean): boolean {
    const chapters = ChapterDefinition.instance;
    const next = (id: number) => (later ? chapters.nextId(id) : chapters.lastId(id));
    for (let id = next(chapterId); id > 0; id = next(id)) if (this.getNote1(id)) return true;
    return false;
  }

  /** The prices of the gift packs that are left, in gold, and how many there are in all. */
  get packs(): { prices: number[]; count: number } {
    const list = WelfareData.instance.getVipYueKa() ? PACKS_WITH_CARD : PACKS;
    const packs = tuningText(list).split(';').filter(Boolean);
    const prices = packs.map((pack) => Number(pack.split(',')[1]));
    return { prices: prices.slice(this.lbNum), count: prices.length };
  }
}

/** Whether something is being built there. */
export const isBusy = ({ id, time }: BuildSlot): boolean => id > 0 && time > 0;

const isFree = (slot: BuildSlot): boolean => slot.isOpen && !isBusy(slot);

/** A plot has no level, and where nobody builds there is no end: both may be left out. */
function strongholdOf({
  id,
  status,
  level = 0,
  upTime = 0,
}: Partial<StrongholdInfo> & Pick<StrongholdInfo, 'id' | 'status'>): StrongholdVo {
  return Object.assign(StrongholdDefinition.instance.getVo(id, level), { id, level, status, upTime });
}
