/*
 * Ties the three job events to their server commands and applies the answers. When a command is
 * done, it changes CountryWorkData, whose counters make the popups redraw, and then raises the
 * counter in HongDianData.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { type CommandNumber, RmList } from '../../core/net/RmList';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { MemberCommand } from '../memberCommands';
import { CountryWorkData } from './CountryWorkData';
import { CountryWorkEvent, CountryWorkRwEvent, CountryWorkRwEvent1 } from './CountryWorkEvents';

class CountryWorkCommand extends MemberCommand<CountryWorkEvent> {
  command = RmList.WAR_COUNTRY_WORK;

  /**
   * The answer isn't used: hall and job id come from the event that was sent, and CountryWorkData
   * works out the end and the energy from the job's table row.
   */
  done(_reply: unknown, { data: { workType, param } }: CountryWorkEvent): void {
    CountryWorkData.instance.begin(workType, param);
    HongDianData.instance.update++;
  }
}

/** Claims the pay of a job. The answer is its reward string. */
class CountyWorkRwCommand extends MemberCommand<
  CountryWorkRwEvent | CountryWorkRwEvent1,
  string | undefined
> {
  command: CommandNumber = RmList.WAR_COUNTRY_WORKREWARD;

  done(reward: string | undefined, { data }: CountryWorkRwEvent | CountryWorkRwEvent1): void {
    // An empty answer shows no reward, but the job is still removed below. A stopped job, which
    // brings nothing, leaves the hall this way.
    if (reward) ShowRwPanel.instance.show(reward);
    CountryWorkData.instance.end(data.workType);
    HongDianData.instance.update++;
  }
}

/**
 * Differs in the command number alone. The inherited done reads just workType, so an event without
 * a job id fits too.
 */
class CountyWorkRwCommand1 extends CountyWorkRwCommand {
  override command = RmList.WAR_COUNTRY_EVENTJIASHU;
}

/** Starts and ends the player's jobs in the guild's halls. */
export class CountryWorkController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COUNTRY_DATING);
    this.addCommand(CountryWorkEvent, CountryWorkCommand);
    this.addCommand(CountryWorkRwEvent, CountyWorkRwCommand);
    this.addCommand(CountryWorkRwEvent1, CountyWorkRwCommand1);
  }
}
