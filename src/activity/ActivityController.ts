import { Constants } from '../core/Constants';
import { FrontController } from '../core/mvc/FrontController';
import { LogUpdateEvent, PayChangeEvent, PaySureEvent } from './ActivityEvents';
import { LogUpdateCommand, PayChangeCommand, PaySureCommand } from './payments/payCommands';

/** Payments that went through. A push may tell of one right after the login. */
export class ActivityController extends FrontController {
  constructor() {
    super(Constants.UI_ID_ACTIVITY);
    this.addCommand(PayChangeEvent, PayChangeCommand);
    this.addCommand(PaySureEvent, PaySureCommand);
    this.addCommand(LogUpdateEvent, LogUpdateCommand);
  }
}
