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

/** What the client shows of a player everywhere: portrait, title, name and level. */
export interface PlayerBaseInfo {
  pid: number;
  /** 0 is the figure of a lord. */
  pictureId: number;
  titleId: number;
  nickName?: string;
  level?: number;
  playerExp?: number;
  /** The name of the player's guild. */
  countryName?: string;
  baseHeroes?: { id: number; heroId: number; level: number; star: number }[];
}

/** A player's profile. */
export interface SingleRole {
  pid: string | number;
  name?: string;
  level?: number;
  /** The player's power. */
  fighting?: number;
  openid?: string;
  /** The furthest stage, the places in the two arenas, and the grade. 0 is none. */
  dungeonId?: number;
  arena?: number;
  dan?: number;
  msArena?: number;
  /** The heroes of the player's team, in its order. */
  heroVos?: readonly SingleHero[];
  /** The player's famed weapons and pets. */
  armsInfos?: readonly { armsid: number }[];
  petInfos?: readonly SinglePet[];
}

/** A row of a list of players. Some of them may be computer players. */
export interface PlayerRow {
  pid: number | string;
  rolename?: string;
  name?: string;
  roleid?: number;
}

/** Lower ids belong to computer players. The server has no data about them. */
const REAL_PLAYERS = 1_000_000;
/** The shortest time between two requests, in ms. */
const PAUSE = 120;

/** What the server has sent about other players, and the profile on the screen. */
export class SingleRoleData extends Data {
  static get instance(): SingleRoleData {
    return only(SingleRoleData);
  }

  /** The tab and the player of the profile on the screen, see `openProfile`. */
  anNiu = 0;
  pid = 0;
  /** The players that the client knows, by id. */
  singlist: Record<number, PlayerBaseInfo> = {};
  /** Rises when the server has sent more players. Heads then redraw themselves. */
  @watched told = 0;
  /** The id of the chosen hero in another player's team. */
  anniuNum = 0;
  /** The id of the hero to whom `fristEVo` and `fristJVo` belong. */
  wearer = 0;
  /** The equipment of another player's hero, for the hero screens. */
  fristEVo: EquipVo[] = [];
  /** The hero's four places for jades. */
  fristJVo: readonly JadeInfo[] = [];
  /** Rises when the equipment or the jades have arrived. */
  @watched worn = 0;
  /** The last profile that the server has sent. */
  fristVo?: SingleRole;
  @watched update = 0;

  private readonly wanted = new Set<number>();
  private pausing = false;

  /**
   * Forgets the last hero's equipment and jades when another hero is shown. The new hero wears nothing until the
   * server answers.
   */
  undress(hero: number): void {
    if (hero === this.wearer) return;
    Object.assign(this, { wearer: hero, fristEVo: [], fristJVo: [] });
  }

  /** What the client knows of a player. For an unknown one that is only the id. */
  getsingle(pid: number | string): PlayerBaseInfo {
    const known = this.singlist[Number(pid)] ?? { pid: Number(pid), pictureId: 0, titleId: 0 };
    const { pid: own, pictureId, titleId } = RoleData.instance;
    // `RoleData` is always up to date about the player's own looks.
    return Number(own) === Number(pid) ? { ...known, pictureId, titleId } : known;
  }

  /** How many groups of pets are complete in the last profile. */
  getNum(): number {
    const table = ShenChongDefinition.instance;
    const own = new Set(this.fristVo?.petInfos?.map(({ petId }) => Number(petId)));
    return table.getGroup().filter(([group]) => table.getType(group).every(({ itemId }) => own.has(itemId)))
      .length;
  }

  addPaly(player: PlayerBaseInfo): void {
    this.singlist[Number(player.pid)] = player;
  }

  /** Takes in the computer players of a list, and returns the ids of the others, for `getsinglexx`. */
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

  /** Asks the server about these players. Further requests within `PAUSE` are sent together. */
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
