import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import {
  Activity1Event,
  ActivityReward1Event,
  LogUpdateEvent,
  PayChangeEvent,
  PaySureEvent,
} from './ActivityEvents';
import { Activity1Command, ActivityReward1Command } from './giftCommands';
import { LogUpdateCommand, PayChangeCommand, PaySureCommand } from './payments/payCommands';

/**
 * Handles payments that went through and the gifts of the first seven days. It listens from the start, because a push
 * about either may arrive right after the login.
 */
export class ActivityController extends FrontController {
  constructor() {
    super(Constants.UI_ID_ACTIVITY);
    this.addCommand(PayChangeEvent, PayChangeCommand);
    this.addCommand(PaySureEvent, PaySureCommand);
    this.addCommand(LogUpdateEvent, LogUpdateCommand);
    this.addCommand(Activity1Event, Activity1Command);
    this.addCommand(ActivityReward1Event, ActivityReward1Command);
  }
}
