import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { serverNow } from '../../core/time/serverNow';
import { RoleData } from '../../heroes/RoleData';
import { battleKind } from '../BattleKindVo';
import { FormationData } from '../FormationData';
import { REALM, TEAMS, WarType } from '../WarType';
import {
  FormationChangeTeamEvent,
  FormationInfoEvent,
  FormationOnEvent,
  readLineUp,
  saveLineUp,
} from './FormationEvents';

const CHANGED = 100290;
const SAVED = 100278;

type ByPlace<T> = Partial<Record<number, T>>;

interface LineUpReply {
  /** Ids of the player's heroes by place. In the realm they are table ids. */
  army?: ByPlace<number>;
  npcArmy?: ByPlace<number>;
  armyState?: number[];
  /** Table ids of heroes who may not fight. In the realm it has the city of each hero who is in a defence. */
  useHeroIds?: number[] | Record<number, number>;
  /** How long heroes must rest, in ms, by table id. */
  tiredHeroIds?: Record<number, number>;
  fighting?: number;
  defInfo?: ByPlace<{ id: number; model?: number }>;
  /** Whether the heroes in `defInfo` are monsters. In the realm only those without a `model` are. */
  npc?: boolean;
}

/** The line-up that a request is about. The player may have opened another one before the answer comes. */
function current() {
  const { type, key } = FormationData.instance;
  return { type, num: key };
}

function isCurrent({ type, num }: { type: number; num: number }): boolean {
  const now = current();
  return now.type === type && now.num === num;
}

function byPlace<T, U>(told: ByPlace<T>, read: (one: T, place: number) => U): (U | undefined)[] {
  return Array.from({ length: FormationData.instance.places }, (_, i) => {
    const one = told[i + 1];
    return one === undefined ? undefined : read(one, i + 1);
  });
}

/** Keeps the campaign's team, which marches on the main screen and is shown to other players. */
function keepTeam(type: number, ids: readonly number[]): void {
  if (type === WarType.TYPE1) RoleData.instance.setTeam(ids.filter((id) => id > 0));
}

class FormationInfoCommand extends ServerQuery<FormationInfoEvent, LineUpReply | undefined> {
  command = RmList.FORMATION_INFO;
  private readonly asked = current();
  private readonly edits = FormationData.instance.edits;

  override payload() {
    FormationData.instance.prepare();
    return { ...this.asked, params: FormationData.instance.rules.params?.() ?? [] };
  }

  done(reply: LineUpReply | undefined): void {
    if (!isCurrent(this.asked)) return;
    if (!reply) {
      giveUp();
      return;
    }
    const data = FormationData.instance;
    const isOld = this.edits !== data.edits || Common.service.isWaiting(RmList.FORMATION_ON);
    const isOther = (!data.isKnown || !isOld) && this.place(reply);
    const { armyState = [], useHeroIds = [], tiredHeroIds = {}, defInfo = {}, npc } = reply;
    const isRealm = REALM.includes(data.type);
    data.isKnown = true;
    data.armyState = [...armyState];
    data.useHeroIds = Array.isArray(useHeroIds) ? [...useHeroIds] : [];
    data.useHeroIds1 = Array.isArray(useHeroIds) ? {} : useHeroIds;
    data.tiredHeroIds = Object.fromEntries(
      Object.entries(tiredHeroIds).map(([id, rest]) => [id, serverNow() + rest]),
    );
    data.defInfo = byPlace(defInfo, ({ id, model = 0 }) => {
      const units = UnitDefinition.instance;
      const unit = (isRealm ? !model : npc) ? units.getMonster(id) : units.getHero(id);
      return Object.assign(unit, { model });
    });
    data.rules.told?.(reply);
    keepTeam(data.type, data.ids);
    data.update++;
    data.update1++;
    // The server fights with the team that it has saved, so it must get the one shown here.
    if (isOther) saveLineUp();
  }

  /** Takes over the server's line-up. Returns whether the battle's fixed heroes differ from it. */
  private place({ army = {}, npcArmy = {}, fighting = 0 }: LineUpReply): boolean {
    const data = FormationData.instance;
    const own = data.rules.order?.();
    data.returnTroops();
    const told = byPlace(army, (id, place) => (!own || own.includes(place) ? ownId(id) : 0));
    const fixed = data.rules.fixed?.();
    data.ids = Array.from(told, (id, i) => (fixed ? fixed[i] : id) ?? 0);
    data.npcArmy = byPlace(npcArmy, Number).map((id) => id ?? 0);
    data.myfighting = REALM.includes(data.type) ? fighting : 0;
    return !!fixed && data.ids.some((id, i) => id !== (told[i] ?? 0));
  }

  override refused(_event: FormationInfoEvent, why?: object): void {
    if (why && isCurrent(this.asked)) giveUp();
  }
}

/** Closes the line-up screen, because the battle has no line-up. The line-up of another battle may lie below it. */
function giveUp(): void {
  if (Common.ui.shows(Constants.UI_ID_FORMATION)) Common.ui.hideUI(Constants.UI_ID_FORMATION);
}

/** Id of the player's hero to whom the server refers, or 0. */
function ownId(told: number): number {
  if (!REALM.includes(FormationData.instance.type)) return RoleData.instance.getHero(told) ? told : 0;
  return RoleData.instance.heroList.find(({ heroId }) => heroId === told)?.id ?? 0;
}

class FormationOnCommand extends ServerCommand<FormationOnEvent> {
  command = RmList.FORMATION_ON;
  override readonly goesOut = 'newest';
  private readonly asked = current();
  private readonly team = FormationData.instance.curTeamIdx;
  private readonly army = Object.fromEntries(
    FormationData.instance.army.flatMap((hero, i) =>
      hero ? [[i + 1, REALM.includes(this.asked.type) ? hero.heroId : hero.id]] : [],
    ),
  );
  private readonly npcArmy = Object.fromEntries(
    FormationData.instance.npcArmy.flatMap((id, i) => (id ? [[i + 1, id]] : [])),
  );

  private readonly troops = { ...FormationData.instance.npcNum1 };

  override payload() {
    return { ...this.asked, army: this.army, npcArmy: this.npcArmy };
  }

  done(_reply: unknown, { isConfirmed }: FormationOnEvent): void {
    const data = FormationData.instance;
    keepTeam(this.asked.type, Object.values(this.army));
    for (const [id, change] of Object.entries(this.troops))
      data.npcNum1[id] = (data.npcNum1[id] ?? 0) - change;
    if (isConfirmed) {
      battleKind(this.asked.type).team?.saved?.();
      panel('ErrorCode')?.addCode(SAVED);
    }
    if (data.type !== this.asked.type) return;
    if (TEAMS.includes(data.type)) data.armyState[this.team - 1] = Object.keys(this.army).length > 0 ? 1 : 0;
    data.update2++;
    // The line-up comes with the team's power, and with the heroes who must rest.
    if (REALM.includes(data.type) && isCurrent(this.asked)) readLineUp();
  }

  /** Shows the server's line-up again, because that is the team that would fight. */
  override refused(): void {
    if (isCurrent(this.asked)) readLineUp();
  }
}

class FormationChangeTeamCommand extends ServerCommand<FormationChangeTeamEvent> {
  command = RmList.FORMATION_CHANGE_TEAM;

  override payload({ num1, num2 }: FormationChangeTeamEvent) {
    return { type: FormationData.instance.type, num1, num2 };
  }

  done(): void {
    panel('ErrorCode')?.addCode(CHANGED);
    readLineUp();
  }
}

/** Sends the requests of the line-up screens. */
export class FormationController extends FrontController {
  constructor() {
    super(Constants.UI_ID_FORMATION);
    this.addCommand(FormationInfoEvent, FormationInfoCommand);
    this.addCommand(FormationOnEvent, FormationOnCommand);
    this.addCommand(FormationChangeTeamEvent, FormationChangeTeamCommand);
  }
}
