import { Data, watched } from '../core/mvc/Data';
import { Condition, measure } from '../core/tables/FunVo';
import { only } from '../core/util/only';
import type { FriendVo } from '../social/friends/FriendData';

/** What a member is in his guild; each has its name among the texts. */
export enum Post {
  none = 0,
  member = 1,
  elder = 2,
  deputy = 3,
  leader = 4,
}

/** The halls that all members raise. Their jobs and gifts have the same numbers. */
export const HALLS = [1, 2, 3] as const;
export type Hall = (typeof HALLS)[number];
const FIELDS = { 1: 'medicine', 2: 'fish', 3: 'wood' } as const;

export interface HallFields {
  medicineLv?: number;
  medicineExp?: number;
  fishLv?: number;
  fishExp?: number;
  woodLv?: number;
  woodExp?: number;
}

/** The player's own guild. Its level and experience are `countrylv` and `exp`. */
export interface CountryInfo extends HallFields {
  id: number;
  name: string;
  lv: number;
  exp: number;
  /** The player's post. */
  type: Post;
  /** The number of the server it was founded on. */
  prefixNameSid: number;
  number: number;
  numberMax: number;
}

/** A guild that the player could join. */
export interface CountryGhInfos {
  idStr: string;
  name: string;
  lv: number;
  member: number;
  memberMax: number;
  /** The lord level that it asks for. */
  limitLelve: number;
  sid: number;
  /** The leader's figure. */
  presidentProfile: number;
  /** 1: the player has applied. */
  statusType: number;
}

/** A member of a guild, or who wants to become one. */
export interface PlayerInfos1 extends FriendVo {
  pictureId: number;
  title: number;
  type: Post;
  /** 1 on the leader's row: the player has joined the impeachment. */
  accuse?: number;
}

/** So much contribution is worth a visit to the guild's shop. */
const MUCH = 5000;

/** What the server tells of the player and his guild, or of the guilds that he can join. */
export interface CountryReply {
  countryInfo?: Partial<CountryInfo>;
  /** Only for who is in no guild. */
  countryListResp?: { countrys?: CountryGhInfos[]; limitTime?: number };
  honourToday?: number;
  totalHonour?: number;
  work?: number;
  dayAward?: number;
}

/** The guild: who the player is in it, what it has, and the guilds that he could join. */
export class CountryData extends Data {
  static get instance(): CountryData {
    return only(CountryData);
  }

  /** The player's home server. */
  msid?: number;

  /** The player is in no guild. */
  addGhBol = false;
  countryInfo?: Partial<CountryInfo>;
  /** Rises when the server has told of the guild, or of a new notice. */
  @watched update = 0;

  @watched countrylv = 0;
  @watched exp = 0;
  medicineLv = 0;
  medicineExp = 0;
  fishLv = 0;
  fishExp = 0;
  woodLv = 0;
  woodExp = 0;
  /** Rises when the halls have got something. */
  @watched ziyunUpdate = 0;

  honourToday = 0;
  @watched totalHonour = 0;
  /** Contribution, which the guild's shop takes. */
  @watched devote = 0;
  /** Strength left for guild work. */
  @watched work = 0;
  /** The gift of the day is taken. */
  qiandaoRW = false;

  /** Guilds to join, and until when the player cannot, on the server's clock. */
  ghList: CountryGhInfos[] = [];
  ghtime = 0;
  /** Rises when a search has found other guilds; the second when he has applied, or no longer does. */
  @watched ssghupdate = 0;
  @watched addghupdate = 0;

  /** The members of the guild with that id, his own or another, and until when its leader is impeached. */
  ghchyList: PlayerInfos1[] = [];
  ghchyId = '';
  thTime = 0;
  @watched ghchyupdate1 = 0;

  /** Who wants to join his guild, and which of them it takes: all at once, and from which level. */
  jrghList: PlayerInfos1[] = [];
  isTrue = false;
  ghLv = 1;
  @watched jrghupdate = 0;
  @watched jrghupdate1 = 0;

  /** The notice, and whether it is news to the player. */
  ghggString = '';
  ghggStrBol = false;
  @watched ghggupdate = 0;

  get post(): Post {
    return this.countryInfo?.type ?? Post.none;
  }

  get isLeader(): boolean {
    return this.post === Post.leader;
  }

  /** The members of a guild, once the server has told of just that one. */
  membersOf(id: string | number = ''): readonly PlayerInfos1[] {
    return this.ghchyId === String(id) ? this.ghchyList : [];
  }

  /** How many are in the player's guild. The list of its members is the latest news. */
  get size(): number {
    const { id, number = 0 } = this.countryInfo ?? {};
    return this.membersOf(id).length || number;
  }

  get shopCalls(): boolean {
    return this.devote >= MUCH;
  }

  /** Takes in where the player stands. Who draws it is told at the end. */
  take({ countryInfo, countryListResp, ...own }: CountryReply): void {
    const { honourToday = 0, totalHonour = 0, work = 0, dayAward = 0 } = own;
    this.addGhBol = !!countryListResp;
    this.ghList = countryListResp?.countrys ?? [];
    this.ghtime = countryListResp?.limitTime ?? 0;
    this.countryInfo = countryInfo;
    // What he may no longer see must not go on calling for him.
    if (this.post < Post.deputy) this.jrghList = [];
    if (this.addGhBol) Object.assign(this, { ghggString: '', ghggStrBol: false });
    this.honourToday = honourToday;
    this.qiandaoRW = dayAward > 0;
    this.takeHalls(countryInfo ?? {});
    Object.assign(this, { totalHonour, work });
    this.update++;
  }

  /** The guild's level and its halls, as several answers tell them. */
  takeHalls({ lv = 0, exp = 0, ...halls }: HallFields & { lv?: number; exp?: number }): void {
    for (const name of Object.values(FIELDS)) {
      this[`${name}Lv`] = halls[`${name}Lv`] ?? 0;
      this[`${name}Exp`] = halls[`${name}Exp`] ?? 0;
    }
    Object.assign(this, { countrylv: lv, exp });
  }

  hall(hall: Hall): { level: number; exp: number } {
    return { level: this[`${FIELDS[hall]}Lv`], exp: this[`${FIELDS[hall]}Exp`] };
  }
}

measure(Condition.guildLevel, () => CountryData.instance.countrylv);
