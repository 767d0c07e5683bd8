/*
 * Ties events to the commands that carry them out, for the features that are needed across the
 * game. All the work happens in the constructor, which hands pairs of classes to addCommand,
 * grouped by feature. An event class appears in one row only, so its effect is found by looking up
 * the command beside it. The commands live with their features, and this class holds no logic or
 * state of its own beyond the rows.
 */
import { BagChangeEvent, BagInfoEvent } from '../bag/inventory/BagEvents';
import { BagChangeCommand, BagInfoCommand } from '../bag/inventory/pushCommands';
import { BattleChangeCommand } from '../campaign/BattleChangeCommand';
import { BattleChangeEvent } from '../campaign/BattleEvents';
import { Constants } from '../core/Constants';
import {
  GoodsChangeEvent,
  LoginChlianEvent,
  LoginErrorEvent,
  MvcDatasEvent,
  TimeInfoEvent,
  UpdateEvent,
  VerifiedEvent,
  VerifiedOutEvent,
  VipBuyNumInfoEvent,
  VipNumInfoEvent,
  WanjNumBuyEvent,
  WanjNumEvent,
} from '../core/CoreEvents';
import { FrontController } from '../core/mvc/FrontController';
import { GoodsChangeCommand } from '../core/net/GoodsChangeCommand';
import {
  LoginChlianCommand,
  LoginErrorCommand,
  VerifiedCommand,
  VerifiedOutCommand,
} from '../core/net/sessionCommands';
import { UpdateCommand } from '../core/net/UpdateCommand';
import { MvcDatasCommand } from '../core/tables/MvcDatasCommand';
import {
  VipBuyNumInfoCommand,
  VipNumInfoCommand,
  WanjNumBuyCommand,
  WanjNumCommand,
} from '../core/time/counterCommands';
import { TimeInfoCommand } from '../core/time/TimeInfoCommand';
import { HeroInfoEvent, HeroInfoEvent1, HeroInfoEvent2, HeroInfoEvent3 } from '../heroes/HeroEvents';
import {
  HeroInfoCommand,
  HeroInfoCommand1,
  HeroInfoCommand2,
  HeroInfoCommand3,
} from '../heroes/heroCommands';
import { CheckLoginCommand, GetSignCommand, SendRequestCommand } from '../login/accountCheck';
import { CreateRoleCommand, LoginCommand, LoginGameCommand, ReLoginCommand } from '../login/enterGame';
import {
  CheckLoginEvent,
  CreateRoleEvent,
  GetMainServiceEvent,
  GetSignEvent,
  LoginEvent,
  LoginGameEvent,
  ReLoginEvent,
  SendRequestEvent,
} from '../login/LoginEvents';
import { GetMainServiceCommand } from '../login/serverList';
import { GuideCommand } from '../mainscreen/guide/GuideCommand';
import { GuideEvent } from '../mainscreen/guide/GuideEvents';
import { HongDianEvent, IconInfoEvent } from '../mainscreen/HongDianEvents';
import { HongDianCommand, IconInfoCommand } from '../mainscreen/hongDianCommands';
import {
  GuajZhdEvent,
  GuajZhdEvent1,
  OffLineExpEvent,
  OffLineRewardEvent,
  OffLineRewardEvent1,
  OffLineRewardEvent2,
  QuickFightEvent,
} from '../mainscreen/idle/IdleEvents';
import {
  GuajZhdCommand,
  GuajZhdCommand1,
  OffLineExpCommand,
  OffLineRewardCommand,
  OffLineRewardCommand1,
  OffLineRewardCommand2,
  QuickFightCommand,
} from '../mainscreen/idle/idleCommands';
import { ConsoleCommand, RecordCommand } from '../ui/log/logCommands';
import { ConsoleEvent, RecordEvent } from '../ui/log/RecordEvents';

/**
 * Hears what crosses features: most pushes, the login, claims and purchases. Each feature adds its rows here;
 * what only its own window asks for belongs to its own controller. `main.ts` makes it before the game starts.
 */
export class CoreController extends FrontController {
  /**
   * The base class gets its name first, since addCommand can't be called on this before super()
   * has returned. A new row needs both classes imported above; an event without a row gets no
   * command from this controller.
   */
  constructor() {
    super(Constants.CORE);

    // Core
    this.addCommand(UpdateEvent, UpdateCommand);
    // This row and the next three are about the session, and their commands share one module,
    // sessionCommands. A refused login is thus handled apart from the login itself, which stands
    // further down.
    this.addCommand(LoginErrorEvent, LoginErrorCommand);
    this.addCommand(LoginChlianEvent, LoginChlianCommand);
    this.addCommand(VerifiedOutEvent, VerifiedOutCommand);
    this.addCommand(VerifiedEvent, VerifiedCommand);
    this.addCommand(GoodsChangeEvent, GoodsChangeCommand);
    this.addCommand(MvcDatasEvent, MvcDatasCommand);
    this.addCommand(TimeInfoEvent, TimeInfoCommand);
    // Two counters follow, each with a pair of events: one for the number itself and one with Buy
    // in its name. All four commands are in counterCommands, so a change to one counter is best
    // compared with the other.
    this.addCommand(WanjNumEvent, WanjNumCommand);
    this.addCommand(WanjNumBuyEvent, WanjNumBuyCommand);
    this.addCommand(VipNumInfoEvent, VipNumInfoCommand);
    this.addCommand(VipBuyNumInfoEvent, VipBuyNumInfoCommand);

    // Login
    this.addCommand(CheckLoginEvent, CheckLoginCommand);
    // The login commands come from three modules: the server list from serverList, the account
    // checks from accountCheck, and the steps that enter the game from enterGame.
    this.addCommand(GetMainServiceEvent, GetMainServiceCommand);
    this.addCommand(LoginEvent, LoginCommand);
    this.addCommand(CreateRoleEvent, CreateRoleCommand);
    this.addCommand(LoginGameEvent, LoginGameCommand);
    // Logging in again has a command of its own, so a change to LoginCommand does not reach it by
    // this table.
    this.addCommand(ReLoginEvent, ReLoginCommand);
    this.addCommand(GetSignEvent, GetSignCommand);
    this.addCommand(SendRequestEvent, SendRequestCommand);

    // Main screen
    this.addCommand(GuideEvent, GuideCommand);
    this.addCommand(HongDianEvent, HongDianCommand);
    this.addCommand(IconInfoEvent, IconInfoCommand);
    this.addCommand(OffLineRewardEvent, OffLineRewardCommand);
    this.addCommand(OffLineExpEvent, OffLineExpCommand);
    this.addCommand(GuajZhdEvent, GuajZhdCommand);
    // The variants with a number are separate event classes, not versions of one event. The number
    // of the event and that of the command must match: a mix-up would run the wrong command for
    // that push. That 2 stands before 1 has no meaning, as neither row replaces the other.
    this.addCommand(OffLineRewardEvent2, OffLineRewardCommand2);
    this.addCommand(OffLineRewardEvent1, OffLineRewardCommand1);
    this.addCommand(QuickFightEvent, QuickFightCommand);
    // Belongs with GuajZhdEvent above, but has its own command.
    this.addCommand(GuajZhdEvent1, GuajZhdCommand1);

    // Logs
    this.addCommand(RecordEvent, RecordCommand);
    this.addCommand(ConsoleEvent, ConsoleCommand);

    // Heroes
    this.addCommand(HeroInfoEvent, HeroInfoCommand);
    // Again four separate events, paired number by number with their commands in heroCommands.
    this.addCommand(HeroInfoEvent1, HeroInfoCommand1);
    this.addCommand(HeroInfoEvent2, HeroInfoCommand2);
    this.addCommand(HeroInfoEvent3, HeroInfoCommand3);

    // Bag
    this.addCommand(BagInfoEvent, BagInfoCommand);
    // The first row of the bag and this one are split: one event for its info, one for changes to
    // it. Both commands come from pushCommands.
    this.addCommand(BagChangeEvent, BagChangeCommand);

    // Campaign
    this.addCommand(BattleChangeEvent, BattleChangeCommand);
  }
}
