import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { RoleData } from '../../heroes/RoleData';
import { FormationData } from '../FormationData';
import { TEAMS } from '../WarType';
import {
  FormationChangeTeamEvent,
  FormationInfoEvent,
  FormationOnEvent,
  readLineUp,
} from './FormationEvents';

const CHANGED = 100290;

type ByPlace<T> = Partial<Record<number, T>>;

interface LineUpReply {
  army?: ByPlace<number>;
  armyState?: number[];
  useHeroIds?: number[];
  defInfo?: ByPlace<{ id: number; model?: number }>;
  /** The enemy's are monsters. */
  npc?: boolean;
}

/** Which line-up a request is about. The player may have gone on to another one when the answer comes. */
function current() {
  const { type, key } = FormationData.instance;
  return { type, num: key };
}

function isCurrent({ type, num }: { type: number; num: number }): boolean {
  const now = current();
  return now.type === type && now.num === num;
}

class FormationInfoCommand extends ServerCommand<FormationInfoEvent, LineUpReply | undefined> {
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
      Common.ui.hideUI(Constants.UI_ID_FORMATION);
      return;
    }
    const data = FormationData.instance;
    const { army = {}, armyState = [], useHeroIds = [], defInfo = {}, npc } = reply;
    const isOld = this.edits !== data.edits || Common.service.isWaiting(RmList.FORMATION_ON);
    if (!data.isKnown || !isOld) {
      data.ids = Array.from({ length: data.places }, (_, i) => {
        const id = army[i + 1] ?? 0;
        return RoleData.instance.getHero(id) ? id : 0;
      });
    }
    data.isKnown = true;
    data.armyState = [...armyState];
    data.useHeroIds = [...useHeroIds];
    data.defInfo = Array.from({ length: data.places }, (_, i) => {
      const enemy = defInfo[i + 1];
      if (!enemy) return undefined;
      const units = UnitDefinition.instance;
      const unit = npc ? units.getMonster(enemy.id) : units.getHero(enemy.id);
      return Object.assign(unit, { model: enemy.model ?? 0 });
    });
    data.update++;
    data.update1++;
  }

  override refused(_event: FormationInfoEvent, why?: object): void {
    if (why && isCurrent(this.asked)) Common.ui.hideUI(Constants.UI_ID_FORMATION);
  }
}

class FormationOnCommand extends ServerCommand<FormationOnEvent> {
  command = RmList.FORMATION_ON;
  override readonly wholeList = true;
  private readonly asked = current();
  private readonly team = FormationData.instance.curTeamIdx;
  private readonly army = Object.fromEntries(
    FormationData.instance.army.flatMap((hero, i) => (hero ? [[i + 1, hero.id]] : [])),
  );

  override payload() {
    return { ...this.asked, army: this.army, npcArmy: {} };
  }

  done(): void {
    const data = FormationData.instance;
    if (data.type !== this.asked.type) return;
    if (TEAMS.includes(data.type)) data.armyState[this.team - 1] = Object.keys(this.army).length > 0 ? 1 : 0;
    data.update2++;
  }

  /** Shows the team that would fight. */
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

/** What line-up screens ask of the server. */
export class FormationController extends FrontController {
  constructor() {
    super(Constants.UI_ID_FORMATION);
    this.addCommand(FormationInfoEvent, FormationInfoCommand);
    this.addCommand(FormationOnEvent, FormationOnCommand);
    this.addCommand(FormationChangeTeamEvent, FormationChangeTeamCommand);
  }
}
