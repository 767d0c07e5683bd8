import { Data, watched } from '../core/mvc/Data';
import { Condition, measure } from '../core/tables/FunVo';
import { only } from '../core/util/only';
import type { FriendVo } from '../social/friends/FriendData';

/** The posts in a guild, from the lowest to the highest. */
export enum Post {
  none = 0,
  member = 1,
  elder = 2,
  deputy = 3,
  leader = 4,
}

/** The halls whose levels all members raise. A hall's jobs and gifts have the same number as the hall. */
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

/** The player's own guild. Its level and experience are kept up to date in `countrylv` and `exp`. */
export interface CountryInfo extends HallFields {
  id: number;
  name: string;
  lv: number;
  exp: number;
  /** The player's post. */
  type: Post;
  /** The number of the server on which the guild was founded. */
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
  /** The player level needed to apply. */
  limitLelve: number;
  sid: number;
  /** The leader's figure. */
  presidentProfile: number;
  /** 1 when the player has applied. */
  statusType: number;
}

/** A member of a guild, or a player who has applied. */
export interface PlayerInfos1 extends FriendVo {
  pictureId: number;
  title: number;
  type: Post;
  /** On the leader's row: 1 when the player has joined the impeachment. */
  accuse?: number;
}

/** With this much contribution, a red dot calls the player to the guild's shop. */
const MUCH = 5000;

/** The server's answer about the player's guild, or about the guilds to join. */
export interface CountryReply {
  countryInfo?: Partial<CountryInfo>;
  /** Only for a player without a guild. */
  countryListResp?: { countrys?: CountryGhInfos[]; limitTime?: number };
  honourToday?: number;
  totalHonour?: number;
  work?: number;
  dayAward?: number;
}

/** The player's guild and post, or the guilds to join. */
export class CountryData extends Data {
  static get instance(): CountryData {
    return only(CountryData);
  }

  /** The player's home server. */
  msid?: number;

  /** Whether the player is in no guild. */
  addGhBol = false;
  countryInfo?: Partial<CountryInfo>;
  /** Rises when the server has sent the state of the guild. */
  @watched update = 0;

  @watched countrylv = 0;
  @watched exp = 0;
  medicineLv = 0;
  medicineExp = 0;
  fishLv = 0;
  fishExp = 0;
  woodLv = 0;
  woodExp = 0;
  /** Rises when a hall has gained experience. */
  @watched ziyunUpdate = 0;

  honourToday = 0;
  @watched totalHonour = 0;
  /** Contribution, the currency of the guild's shop. */
  @watched devote = 0;
  /** Energy left for guild work. */
  @watched work = 0;
  /** Whether the player has taken the gift of the day. */
  qiandaoRW = false;

  /** The guilds to join, and when the player may join one, on the server's clock. */
  ghList: CountryGhInfos[] = [];
  ghtime = 0;
  /** `ssghupdate` rises when a search has found guilds, `addghupdate` when the player's applications have changed. */
  @watched ssghupdate = 0;
  @watched addghupdate = 0;

  /** The members of the guild `ghchyId`, and when the impeachment of its leader ends. */
  ghchyList: PlayerInfos1[] = [];
  ghchyId = '';
  thTime = 0;
  @watched ghchyupdate1 = 0;

  /**
   * The applications to the player's guild, whether it accepts everybody at once, and the lowest player level that it
   * accepts.
   */
  jrghList: PlayerInfos1[] = [];
  isTrue = false;
  ghLv = 1;
  @watched jrghupdate = 0;
  @watched jrghupdate1 = 0;

  /** The guild's notice, and whether the player has yet to read it. */
  ghggString = '';
  ghggStrBol = false;
  @watched ghggupdate = 0;

  get post(): Post {
    return this.countryInfo?.type ?? Post.none;
  }

  get isLeader(): boolean {
    return this.post === Post.leader;
  }

  /** The members of a guild. Empty unless the server's last list was about this guild. */
  membersOf(id: string | number = ''): readonly PlayerInfos1[] {
    return this.ghchyId === String(id) ? this.ghchyList : [];
  }

  /** How many members the player's guild has. The list of members is newer than `countryInfo`. */
  get size(): number {
    const { id, number = 0 } = this.countryInfo ?? {};
    return this.membersOf(id).length || number;
  }

  get shopCalls(): boolean {
    return this.devote >= MUCH;
  }

  /** Takes in the server's answer. `update` rises last, when all fields are set. */
  take({ countryInfo, countryListResp, ...own }: CountryReply): void {
    const { honourToday = 0, totalHonour = 0, work = 0, dayAward = 0 } = own;
    this.addGhBol = !!countryListResp;
    this.ghList = countryListResp?.countrys ?? [];
    this.ghtime = countryListResp?.limitTime ?? 0;
    this.countryInfo = countryInfo;
    // Otherwise red dots would stay for things that the player can no longer see.
    if (this.post < Post.deputy) this.jrghList = [];
    if (this.addGhBol) Object.assign(this, { ghggString: '', ghggStrBol: false });
    this.honourToday = honourToday;
    this.qiandaoRW = dayAward > 0;
    this.takeHalls(countryInfo ?? {});
    Object.assign(this, { totalHonour, work });
    this.update++;
  }

  /** Takes in the guild's level and its halls, which come with several answers. */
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
