import type { EquipVo } from '../../bag/equipment/EquipDefinition';
import { Data, watched } from '../../core/mvc/Data';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { only } from '../../core/util/only';
import { after } from '../../engine';
import type { JadeInfo } from '../../gear/jades/HeroJadeDefinition';
import { ShenChongDefinition } from '../../gear/pets/ShenChongDefinition';
import { RoleData } from '../../heroes/RoleData';
import type { SingleHero, SinglePet } from './SingleHero';
import { SingleXXEvent } from './SingleRoleEvents';

/** What everybody sees of a player wherever he is shown. */
export interface PlayerBaseInfo {
  pid: number;
  /** 0: the figure of a lord. */
  pictureId: number;
  titleId: number;
  nickName?: string;
  level?: number;
  playerExp?: number;
  /** The name of his guild. */
  countryName?: string;
  baseHeroes?: { id: number; heroId: number; level: number; star: number }[];
}

/** A player's profile. */
export interface SingleRole {
  pid: string | number;
  name?: string;
  level?: number;
  /** His power. */
  fighting?: number;
  openid?: string;
  /** His furthest stage, his places in the arenas and his grade; 0: none. */
  dungeonId?: number;
  arena?: number;
  dan?: number;
  msArena?: number;
  /** The heroes of his team, in its order. */
  heroVos?: readonly SingleHero[];
  /** His famed weapons and his pets. */
  armsInfos?: readonly { armsid: number }[];
  petInfos?: readonly SinglePet[];
}

/** A row of a list, which may be about a computer player. */
export interface PlayerRow {
  pid: number | string;
  rolename?: string;
  name?: string;
  roleid?: number;
}

/** Below are the ids of computer players, of whom the server knows nothing more. */
const REAL_PLAYERS = 1_000_000;
/** At least so long from one question to the next, in ms. */
const PAUSE = 120;

/** Other players: what the server has told of them, and whose profile is shown. */
export class SingleRoleData extends Data {
  static get instance(): SingleRoleData {
    return only(SingleRoleData);
  }

  /** The tab that opens, and whose profile; see `openProfile`. */
  anNiu = 0;
  pid = 0;
  /** The players that the server has told of, by id. */
  singlist: Record<number, PlayerBaseInfo> = {};
  /** Rises when it has told of more; heads draw themselves anew then. */
  @watched told = 0;
  /** Of his team the one whose things show, by his id. */
  anniuNum = 0;
  /** Of which hero the next two tell. */
  wearer = 0;
  /** What the heroes of the player wear whose hero the hero screens show. */
  fristEVo: EquipVo[] = [];
  /** His four places for jades. */
  fristJVo: readonly JadeInfo[] = [];
  /** Rises when they are known. */
  @watched worn = 0;
  /** The last profile that the server told. */
  fristVo?: SingleRole;
  @watched update = 0;

  private readonly wanted = new Set<number>();
  private pausing = false;

  /** Another hero shows: until the server answers he wears nothing, and not what the last one did. */
  undress(hero: number): void {
    if (hero === this.wearer) return;
    Object.assign(this, { wearer: hero, fristEVo: [], fristJVo: [] });
  }

  /** A player as far as he is known; nothing but his id for others. */
  getsingle(pid: number | string): PlayerBaseInfo {
    const known = this.singlist[Number(pid)] ?? { pid: Number(pid), pictureId: 0, titleId: 0 };
    const { pid: own, pictureId, titleId } = RoleData.instance;
    // Of the player himself the client knows first.
    return Number(own) === Number(pid) ? { ...known, pictureId, titleId } : known;
  }

  /** How many groups of pets the player of the last profile has all of. */
  getNum(): number {
    const table = ShenChongDefinition.instance;
    const own = new Set(this.fristVo?.petInfos?.map(({ petId }) => Number(petId)));
    return table.getGroup().filter(([group]) => table.getType(group).every(({ itemId }) => own.has(itemId)))
      .length;
  }

  addPaly(player: PlayerBaseInfo): void {
    this.singlist[Number(player.pid)] = player;
  }

  /** Takes in the computer players of a list, and returns the others, for `getsinglexx`. */
  addPid(rows: readonly PlayerRow[]): number[] {
    const own = Number(RoleData.instance.pid);
    const others = rows.filter((row) => Number(row.pid) !== own);
    for (const { pid, rolename, name, roleid } of others)
      if (Number(pid) < REAL_PLAYERS)
        this.addPaly({
          pid: Number(pid),
          nickName: rolename || name,
          pictureId: roleid || RoleData.instance.roleid || 0,
          titleId: 0,
        });
    return others.map((row) => Number(row.pid)).filter((pid) => pid >= REAL_PLAYERS);
  }

  /** Asks the server who these players are: at once, and together those of whom many screens want to know. */
  getsinglexx(pids: readonly (number | string)[] = []): void {
    for (const pid of pids) this.wanted.add(Number(pid));
    if (this.wanted.size === 0 || this.pausing) return;
    const pidList = [...this.wanted];
    this.wanted.clear();
    this.pausing = true;
    dispatch(new SingleXXEvent({ pidList }));
    after(PAUSE, () => {
      this.pausing = false;
      this.getsinglexx();
    });
  }
}
