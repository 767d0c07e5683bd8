import { ActivityData } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { getRewardNum } from '../../core/tables/rewards';
import { serverNow } from '../../core/time/serverNow';
import { DAY } from '../../core/time/units';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { type Thing, thingsOf } from '../../ui/cells/things';
import {
  CityKind,
  FIRST_AREA,
  LORD,
  YtTianxiaDefinition,
  YtTianxiaGzhDefinition,
  type YtTianxiaGzhVo,
  YtTianxiaMainDefinition,
  type YtTianxiaMainVo,
} from './YtTianxiaDefinition';

/** Who holds a post. */
export interface Officer {
  officialId: number;
  rolePid: number | string;
  roleName: string;
  /** His look. */
  rolePic?: number;
  roleLevel?: number;
  titleId?: number;
  /** His guild. */
  countryId?: number | string;
  countryName?: string;
  /** How strong the team is that defends the post; nothing: there is none. */
  fighting?: number;
  /** Nobody may attack him before, in ms of the server's clock. */
  defendEndTime?: number;
}

/** A city, as the server tells of it. */
export interface CityState {
  cityId: number;
  /** Its lord. */
  roleName?: string;
  officers?: readonly Officer[];
}

/** A post, and who holds it, if anybody does. */
export interface Post {
  row: Readonly<YtTianxiaGzhVo>;
  officer?: Officer | undefined;
}

/** What a post brings each time: the first thing with what the guild adds to it. */
export interface Income {
  first: Thing | undefined;
  amount: number;
  bonus: number;
  second: Thing | undefined;
}

/** The campaign for the realm. */
export const SEASON = 282;

/** Where the map opens from the main screen: on the middle of the realm. */
const MIDDLE = [1300, 480] as const;

export const cityRow = (id: number): Readonly<YtTianxiaMainVo> => YtTianxiaMainDefinition.instance.row(id);
export const postRow = (id: number): Readonly<YtTianxiaGzhVo> => YtTianxiaGzhDefinition.instance.row(id);

/** The realm campaign: its cities, who rules them, and what the player holds. */
export class YtTianxiaData extends Data {
  static get instance(): YtTianxiaData {
    return only(YtTianxiaData);
  }

  /** Where the map stands. */
  barPos: readonly [x: number, y: number] = MIDDLE;
  private readonly cities = new Map<number, CityState>();
  /** Those that have fallen. Of others the server tells as well, when somebody asks. */
  private readonly open = new Set<number>();
  /** The player's own posts, one a city. */
  officials: readonly Post[] = [];
  /** Incomes that wait for him, and when the next one comes in. */
  gzhRwBol = 0;
  gzhRwTime = 0;
  /** The post that is attacked, or whose defence is lined up. */
  officialVo: Post | undefined;
  /** He has become the lord of a city, and has yet to be celebrated. */
  isZhLChengZh = false;

  /** Rises when a city has fallen or its posts have changed hands. */
  @watched update = 0;
  /** Rises with the player's own posts. */
  @watched cityschange = 0;
  /** Rises with his incomes. */
  @watched notechange = 0;

  lookAtMiddle(): void {
    this.barPos = MIDDLE;
  }

  isOpenCity(id: number): boolean {
    return this.open.has(id);
  }

  /** A city has fallen, or something has changed in one that had. */
  openCity(city: CityState): void {
    this.open.add(city.cityId);
    this.updateCity(city);
  }

  /** The season is over: in the next one no city has fallen yet, and nobody holds a post. */
  closeCities(): void {
    this.open.clear();
    this.cities.clear();
    this.takeOfficials([]);
    this.update++;
  }

  /** Takes in what the server tells of a city; what it leaves out stays. */
  updateCity(city: CityState): void {
    this.cities.set(city.cityId, { ...this.cities.get(city.cityId), ...city });
    this.losePosts(city.officers ?? []);
  }

  /** Others sit where the player did. */
  private losePosts(officers: readonly Officer[]): void {
    const kept = this.officials.filter(
      ({ row }) => !officers.some((officer) => officer.officialId === row.id && !isOwn({ row, officer })),
    );
    if (kept.length === this.officials.length) return;
    this.officials = kept;
    this.cityschange++;
  }

  lordOf(city: number): string {
    return this.cities.get(city)?.roleName ?? '';
  }

  private officersOf(city: number): readonly Officer[] {
    return this.cities.get(city)?.officers ?? [];
  }

  /** All posts of a city, the lord's first. */
  postsOf(city: number): Post[] {
    // A free post may be told of, too, without anybody.
    const officers = this.officersOf(city).filter(({ rolePid, roleName }) => rolePid && roleName);
    const rows = [...YtTianxiaGzhDefinition.instance.by('city_id', city)];
    return rows
      .sort((a, b) => a.official_type - b.official_type)
      .map((row) => ({ row, officer: officers.find(({ officialId }) => officialId === row.id) }));
  }

  /** The player's own post in a city. */
  getOffice1(city: number): Post | undefined {
    return this.officials.find(({ row }) => row.city_id === city);
  }

  takeOfficials(officers: readonly Officer[]): void {
    this.officials = officers.map((officer) => ({ row: postRow(officer.officialId), officer }));
    this.cityschange++;
  }

  delOffice(id: number): void {
    this.officials = this.officials.filter(({ row }) => row.id !== id);
    this.cityschange++;
  }

  /** So many officers of a city are of a guild. */
  getCountryNum(city: number, guild: number | string = 0): number {
    if (!Number(guild)) return 0;
    return this.officersOf(city).filter(({ countryId }) => Number(countryId) === Number(guild)).length;
  }

  income({ row, officer }: Post): Income {
    const city = cityRow(row.city_id);
    const [first, second] = thingsOf(row.reward);
    const friends = city.city_type === CityKind.village ? 0 : this.getCountryNum(city.id, officer?.countryId);
    const bonus = Math.max(0, friends - 1) * getRewardNum(city.reward_add);
    return { first, amount: first?.num ?? 0, bonus, second };
  }

  /** What is his to show: the larger cities first, villages last. */
  get ownCities(): Post[] {
    const place = ({ row }: Post) => {
      const { city_type, city_level } = cityRow(row.city_id);
      return city_type * 1000 + city_level;
    };
    return [...this.officials].sort((a, b) => place(b) - place(a) || a.row.city_id - b.row.city_id);
  }

  /** When an area opens, in ms of the server's clock. Before the season has begun its first day is still to come. */
  opensAt(area: number): number {
    if (area <= FIRST_AREA) return 0;
    const start = ActivityData.instance.actList[SEASON]?.startTime ?? serverNow();
    return start + (YtTianxiaDefinition.instance.row(area).open_day - 1) * DAY;
  }

  isAreaOpen(area: number): boolean {
    return this.opensAt(area) < serverNow();
  }
}

export const isOwn = ({ officer }: Post): boolean =>
  !!officer && Number(officer.rolePid) === Number(RoleData.instance.pid);
export const isLord = ({ row }: Post): boolean => row.official_type === LORD;
export const isVillage = ({ city_type }: Pick<YtTianxiaMainVo, 'city_type'>): boolean =>
  city_type === CityKind.village;
/** Whether a team stands ready for it. */
export const isDefended = ({ officer }: Post): boolean => Number(officer?.fighting) > 0;
