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

/** A player who holds a post. */
export interface Officer {
  officialId: number;
  rolePid: number | string;
  roleName: string;
  /** The player's figure. */
  rolePic?: number;
  roleLevel?: number;
  titleId?: number;
  /** The player's guild. */
  countryId?: number | string;
  countryName?: string;
  /** The power of the team that defends the post. Undefined without a team. */
  fighting?: number;
  /** Until then nobody can attack the post, in ms of the server's clock. */
  defendEndTime?: number;
}

/** A city as the server sends it. */
export interface CityState {
  cityId: number;
  /** The name of the city's lord. */
  roleName?: string;
  officers?: readonly Officer[];
}

/** A post, with its holder if there is one. */
export interface Post {
  row: Readonly<YtTianxiaGzhVo>;
  officer?: Officer | undefined;
}

/** What a post brings each time. The guild's bonus adds to the first thing only. */
export interface Income {
  first: Thing | undefined;
  amount: number;
  bonus: number;
  second: Thing | undefined;
}

/** The activity that is a season of the campaign. */
export const SEASON = 282;

/** The scroll position when the map opens from the main screen: the middle of the realm. */
const MIDDLE = [1300, 480] as const;

export const cityRow = (id: number): Readonly<YtTianxiaMainVo> => YtTianxiaMainDefinition.instance.row(id);
export const postRow = (id: number): Readonly<YtTianxiaGzhVo> => YtTianxiaGzhDefinition.instance.row(id);

/** The realm campaign: its cities, their officers, and the player's own posts. */
export class YtTianxiaData extends Data {
  static get instance(): YtTianxiaData {
    return only(YtTianxiaData);
  }

  /** The map's scroll position. */
  barPos: readonly [x: number, y: number] = MIDDLE;
  private readonly cities = new Map<number, CityState>();
  /** The ids of cities that have fallen. `cities` may have others as well, if the player has asked about them. */
  private readonly open = new Set<number>();
  /** The player's own posts, at most one in each city. */
  officials: readonly Post[] = [];
  /** How many incomes wait for the player, and when the next one comes. */
  gzhRwBol = 0;
  gzhRwTime = 0;
  /** The post that the player attacks, or whose defence is being lined up. */
  officialVo: Post | undefined;
  /** Whether the player has just become the lord of a city, and this is yet to be celebrated. */
  isZhLChengZh = false;

  /** Rises when a city has fallen or its posts have changed hands. */
  @watched update = 0;
  /** Rises when the player's own posts have changed. */
  @watched cityschange = 0;
  /** Rises when the number of waiting incomes has changed. */
  @watched notechange = 0;

  lookAtMiddle(): void {
    this.barPos = MIDDLE;
  }

  isOpenCity(id: number): boolean {
    return this.open.has(id);
  }

  /** Takes in a city that has fallen, or has changed since. */
  openCity(city: CityState): void {
    this.open.add(city.cityId);
    this.updateCity(city);
  }

  /** The season is over. In the next one no city has fallen yet, and nobody holds a post. */
  closeCities(): void {
    this.open.clear();
    this.cities.clear();
    this.takeOfficials([]);
    this.update++;
  }

  /** Takes in the state of a city. What the server leaves out stays as it was. */
  updateCity(city: CityState): void {
    this.cities.set(city.cityId, { ...this.cities.get(city.cityId), ...city });
    this.losePosts(city.officers ?? []);
  }

  /** Removes posts of the player that others hold now. */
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
    // The server may also send free posts, without a player.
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

  /** How many officers of a city belong to a guild. */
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

  /** The player's posts, sorted by their cities: larger ones first, villages last. */
  get ownCities(): Post[] {
    const place = ({ row }: Post) => {
      const { city_type, city_level } = cityRow(row.city_id);
      return city_type * 1000 + city_level;
    };
    return [...this.officials].sort((a, b) => place(b) - place(a) || a.row.city_id - b.row.city_id);
  }

  /** When an area opens, in ms of the server's clock. Without a season, its first day is counted from now. */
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
/** Whether a team defends the post. */
export const isDefended = ({ officer }: Post): boolean => Number(officer?.fighting) > 0;
