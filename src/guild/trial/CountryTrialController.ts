/*
 * Connects the events of the trial to requests to the server. Each command names its message, and
 * its `done` puts the reply into `CountryTrialData`, whose changes redraw the views.
 * `CountryTrialEvent` loads the short news, while 5533 loads the whole state and can go on to open
 * a window. The other commands send the difficulty, open a chest, or load and change the heroes'
 * health.
 */
import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { RoleData } from '../../heroes/RoleData';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openWindow } from '../../ui/window/openWindow';
import { MemberCommand, MemberQuery } from '../memberCommands';
import { CountryTrialData, type Health, REVIVALS, type TrialNews, type TrialReply } from './CountryTrialData';
import {
  CountryTrial5531Event,
  CountryTrial5533Event,
  CountryTrial5534Event,
  CountryTrial5536Event,
  CountryTrial5537Event,
  CountryTrialEvent,
} from './CountryTrialEvents';

/**
 * Adds the popup's name and its `show` to the types that `withPanel` knows. This is a type only,
 * and does not load the popup.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    /** The popup in which the player chooses the trial's difficulty. */
    CountryTip: { show(): void };
  }
}

const REVIVED = 1009227;

class CountryTrialCommand extends ServerQuery<CountryTrialEvent, TrialNews> {
  command = RmList.WAR_COUNTRY_TRIAL_INFO;

  done(news: TrialNews): void {
    CountryTrialData.instance.takeNews(news);
  }
}

class CountryTrial5533Command extends MemberQuery<CountryTrial5533Event, TrialReply> {
  command = RmList.WAR_5533;

  /**
   * Nothing from the event is sent, as `enter` only matters to `opens` below.
   */
  override payload() {
    return undefined;
  }

  done(reply: TrialReply): void {
    CountryTrialData.instance.take(reply);
  }

  override opens(_: TrialReply, { data }: CountryTrial5533Event): void {
    // Without `enter`, the reply just updates the data and opens no window.
    if (!data?.enter) return;
    // With a difficulty already chosen, the player goes straight to the trial. With 0, the choice
    // comes first, and the popup leads on from there.
    if (CountryTrialData.instance.trialDiff) openWindow(Constants.UI_ID_COUNTRY_TRIAL);
    else withPanel('CountryTip', (popup) => popup.show());
  }
}

class CountryTrial5534Command extends ServerCommand<CountryTrial5534Event, TrialReply> {
  command = RmList.WAR_5534;

  /** The popup with the choice then opens the trial, if the popup is still open. */
  done(reply: TrialReply): void {
    CountryTrialData.instance.take(reply);
  }
}

class CountryTrial5531Command extends MemberCommand<CountryTrial5531Event, { reward?: string }> {
  command = RmList.WAR_5531;

  done({ reward }: { reward?: string }, { data: { id } }: CountryTrial5531Event): void {
    ShowRwPanel.instance.show(reward);
    // The reply has only the reward, so the chest is marked as empty here, by the id from the
    // event. This also updates the red dots.
    CountryTrialData.instance.opened(id);
  }
}

/**
 * A missing or empty `heroInfo` clears the stored health, and `getRoleHp` then gives 1 of 1 for
 * each hero.
 */
interface HealthReply {
  heroInfo?: Record<number, Health>;
}

class CountryTrial5536Command extends ServerQuery<CountryTrial5536Event, HealthReply> {
  command = RmList.WAR_5536;
  override payload = () => ({});

  done({ heroInfo }: HealthReply): void {
    CountryTrialData.instance.takeHealth(heroInfo);
  }
}

class CountryTrial5537Command extends ServerCommand<CountryTrial5537Event, HealthReply> {
  command = RmList.WAR_5537;

  done({ heroInfo }: HealthReply): void {
    ErrorCode.addLanguage(lang(REVIVED));
    CountryTrialData.instance.takeHealth(heroInfo);
    // The revival has changed the counter, on which the next price and the number of revivals left
    // depend, so it is requested again.
    BossData.instance.reqNum([REVIVALS]);
    RoleData.instance.update++;
  }
}

/** Loads the guild's trial, and sends the choice of the difficulty, opened chests and revivals. */
export class CountryTrialController extends FrontController {
  constructor() {
    super(Constants.UI_ID_COUNTRY_DATING);
    this.addCommand(CountryTrialEvent, CountryTrialCommand);
    this.addCommand(CountryTrial5533Event, CountryTrial5533Command);
    this.addCommand(CountryTrial5534Event, CountryTrial5534Command);
    this.addCommand(CountryTrial5531Event, CountryTrial5531Command);
    this.addCommand(CountryTrial5536Event, CountryTrial5536Command);
    this.addCommand(CountryTrial5537Event, CountryTrial5537Command);
  }
}
