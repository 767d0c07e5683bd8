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
/** The gift packs, and those for players with a monthly card: "number,gold;…". */
const PACKS = 402;
const PACKS_WITH_CARD = 403;

/** Output of strongholds: reward strings by the minutes between two deliveries. */
export type Income = Partial<Record<number | string, string>>;

/** A stronghold, as requests name it. */
export interface Place {
  chapterId: number;
  battleId: number;
}

/** What the server sends about a stronghold. */
export type StrongholdInfo = Pick<StrongholdVo, 'id' | 'level' | 'status' | 'upTime'>;

/** A slot for one of the builds that can run at the same time. */
export interface BuildSlot {
  isOpen: boolean;
  id: number;
  chapter: number;
  /** When the build ends, in seconds of the server's clock. The slot is free if this or the `id` is 0. */
  time: number;
}

/** A chapter with the present state of its strongholds. */
export class ChapterInfo {
  /** Output of the chapter's strongholds. */
  award: Income = {};

  constructor(
    readonly chapter: number,
    public strongholds: StrongholdVo[],
  ) {}

  get name(): string {
    return BattleDefinition.instance.chapterName(this.chapter);
  }

  /** The chapter's landscape, 1 to 5. */
  get pic(): number {
    return Number(BattleDefinition.instance.list1[PlaceKind.chapter]?.[this.chapter]?.pic) || 1;
  }

  /** Development points of everything that has been built in the chapter. */
  getFazhandu(): number {
    return this.strongholds
      .filter(({ status }) => status >= Hold.held)
      .reduce((sum, { reward_fzd }) => sum + reward_fzd, 0);
  }
}

/** The campaign: the state of the strongholds, the builds, and what the next battle needs to know. */
export class BattleData extends Data {
  static get instance(): BattleData {
    return only(BattleData);
  }

  // The land

  /** Whether the server has sent the campaign. */
  isKnown = false;
  /** Chapters by their ids. Use `addNullCity` instead, which also knows those that the server has not sent. */
  citys: Partial<Record<number, ChapterInfo>> = {};
  jianzhuList: BuildSlot[] = [];
  /** Ids of the chapter rewards that have been claimed. */
  award: number[] = [];
  /** How many gift packs the player has bought. */
  lbNum = 0;
  /** Strongholds whose new building has not been celebrated yet. */
  effList: number[] = [];
  /** The chapter that is on the screen. */
  nowId = 0;
  /** The chapter that shows when the campaign window opens; 0: the map. */
  toId = 0;
  /** Rises when any of this has changed. */
  @watched update = 0;
  /** Rises when the player has read the new chapter's name. Then the lord marches there. */
  @watched ChapterEnd = 0;
  /** Rises when there may be a new building to celebrate. */
  @watched effChange1 = 0;

  // Battles

  /** Monster id of the boss in the next battle; 0: none. `boss_pic` is the same id if the stage introduces its boss. */
  boss_hp = 0;
  boss_pic = 0;

  // Idle rewards

  /** Output of all strongholds. */
  allOutput: Income = {};
  /** Whether the panel with the whole output was opened from the idle rewards. It then leads back to them. */
  panpelBol = false;
  /** Whether an idle reward waits. */
  note = false;
  @watched noteChange = 0;

  /** Returns a chapter. Until the server has sent it, the enemy holds all its strongholds. */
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

  /** Updates a chapter with what the server has sent. The rest stays. */
  setChapter(chapterId: number, strongholds?: readonly StrongholdInfo[], award?: Income): void {
    const city = this.addNullCity(chapterId);
    if (strongholds) city.strongholds = strongholds.map(strongholdOf).sort((a, b) => a.id - b.id);
    if (award) city.award = award;
  }

  /** Updates a stronghold with what the server has sent. The rest stays. */
  updateNowCity({ chapterId, battleId: id }: Place, told: Partial<StrongholdInfo>): void {
    const old = this.getStrongHold(id, chapterId);
    const holds = this.citys[chapterId]?.strongholds;
    if (!old || !holds) return;
    const { level, status, upTime } = { ...old, ...told };
    holds[holds.indexOf(old)] = strongholdOf({ id, level, status, upTime });
    this.getJianzhLv1(chapterId, id, upTime);
    this.update++;
  }

  /** Completes the builds whose time is over. Returns their strongholds. */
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

  /** Updates a build slot with what the server has sent. The first `number` is 1. */
  setSlot(number: number, told: Partial<BuildSlot>): void {
    const locked = { isOpen: false, id: 0, chapter: 0, time: 0 };
    while (this.jianzhuList.length < number) this.jianzhuList.push({ ...locked });
    Object.assign(this.jianzhuList[number - 1]!, told);
  }

  /** Whether a build slot is free. */
  getJianzhLv(): boolean {
    return this.jianzhuList.some(isFree);
  }

  /** Puts a build into a slot, or frees the slot if `end` is 0. */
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

  /** Whether the chapter's development has earned this reward, and it is not claimed yet. */
  canClaim({ id, chapter, level }: ChapterVo): boolean {
    return !this.award.includes(id) && this.addNullCity(chapter).getFazhandu() >= level;
  }

  /** Whether a reward is waiting in a chapter. */
  getNote1(chapterId: number): boolean {
    const { strongholds } = this.addNullCity(chapterId);
    return (
      strongholds.some(({ status }) => status === Hold.reward) ||
      ChapterDefinition.instance.getVos(chapterId).some((reward) => this.canClaim(reward))
    );
  }

  /**
   * Whether a reward is waiting in a chapter before this one or, with `later`, in a later one that the player can
   * reach.
   */
  getNote(chapterId: number, later: boolean): boolean {
    const chapters = ChapterDefinition.instance;
    const next = (id: number) => (later ? chapters.nextId(id) : chapters.lastId(id));
    for (let id = next(chapterId); id > 0; id = next(id)) if (this.getNote1(id)) return true;
    return false;
  }

  /** Prices of the gift packs that are left, in gold, and the number of all packs. */
  get packs(): { prices: number[]; count: number } {
    const list = WelfareData.instance.getVipYueKa() ? PACKS_WITH_CARD : PACKS;
    const packs = tuningText(list).split(';').filter(Boolean);
    const prices = packs.map((pack) => Number(pack.split(',')[1]));
    return { prices: prices.slice(this.lbNum), count: prices.length };
  }
}

/** Whether the slot has a build. */
export const isBusy = ({ id, time }: BuildSlot): boolean => id > 0 && time > 0;

const isFree = (slot: BuildSlot): boolean => slot.isOpen && !isBusy(slot);

/** The server may leave out the level of an empty plot, and the end where nothing is being built. */
function strongholdOf({
  id,
  status,
  level = 0,
  upTime = 0,
}: Partial<StrongholdInfo> & Pick<StrongholdInfo, 'id' | 'status'>): StrongholdVo {
  return Object.assign(StrongholdDefinition.instance.getVo(id, level), { id, level, status, upTime });
}
