/*
 * Ties each event of the market's games to the command that handles it, so the screens only need
 * to dispatch an event and never touch a command. All the wiring happens in the constructor, under
 * the id of the market's window. The commands come from two modules, one for the rounds and one
 * for the mine, but are registered side by side here.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import {
  ShiChangGame6921Command,
  ShiChangGame6922Command,
  ShiChangGame6923Command,
  ShiChangGame6924Command,
  ShiChangGame6925Command,
} from './mine/mineCommands';
import {
  ShiChangGame6900Command,
  ShiChangGame6901Command,
  ShiChangGame6902Command,
  ShiChangGame6903Command,
  ShiChangGame6904Command,
  ShiChangGame6905Command,
  ShiChangGame6910Command,
  ShiChangGame6911Command,
  ShiChangGame6912Command,
  ShiChangGame6913Command,
  ShiChangGame6914Command,
  ShiChangGame6915Command,
  ShiChangGame6920Command,
} from './roundCommands';
import {
  ShiChangGame6900Event,
  ShiChangGame6901Event,
  ShiChangGame6902Event,
  ShiChangGame6903Event,
  ShiChangGame6904Event,
  ShiChangGame6905Event,
  ShiChangGame6910Event,
  ShiChangGame6911Event,
  ShiChangGame6912Event,
  ShiChangGame6913Event,
  ShiChangGame6914Event,
  ShiChangGame6915Event,
  ShiChangGame6920Event,
  ShiChangGame6921Event,
  ShiChangGame6922Event,
  ShiChangGame6923Event,
  ShiChangGame6924Event,
  ShiChangGame6925Event,
} from './ShiChangGameEvents';

/** Sends the requests of the market's games, and hears when the server ends one. */
export class ShiChangGameController extends FrontController {
  /**
   * An event and its command carry the same number. A new request needs its event class, its
   * command class and a line here, or nothing in this controller answers the event.
   */
  constructor() {
    super(Constants.UI_ID_SHICHANG);
    // The numbers run in three blocks of six: 6900 to 6905, 6910 to 6915 and 6920 to 6925.
    this.addCommand(ShiChangGame6900Event, ShiChangGame6900Command);
    this.addCommand(ShiChangGame6901Event, ShiChangGame6901Command);
    this.addCommand(ShiChangGame6902Event, ShiChangGame6902Command);
    this.addCommand(ShiChangGame6903Event, ShiChangGame6903Command);
    this.addCommand(ShiChangGame6904Event, ShiChangGame6904Command);
    this.addCommand(ShiChangGame6905Event, ShiChangGame6905Command);
    this.addCommand(ShiChangGame6910Event, ShiChangGame6910Command);
    this.addCommand(ShiChangGame6911Event, ShiChangGame6911Command);
    this.addCommand(ShiChangGame6912Event, ShiChangGame6912Command);
    this.addCommand(ShiChangGame6913Event, ShiChangGame6913Command);
    this.addCommand(ShiChangGame6914Event, ShiChangGame6914Command);
    this.addCommand(ShiChangGame6915Event, ShiChangGame6915Command);
    // This command comes from `roundCommands`, unlike the other five of its block, which come from
    // `mineCommands`.
    this.addCommand(ShiChangGame6920Event, ShiChangGame6920Command);
    this.addCommand(ShiChangGame6921Event, ShiChangGame6921Command);
    this.addCommand(ShiChangGame6922Event, ShiChangGame6922Command);
    this.addCommand(ShiChangGame6923Event, ShiChangGame6923Command);
    this.addCommand(ShiChangGame6924Event, ShiChangGame6924Command);
    this.addCommand(ShiChangGame6925Event, ShiChangGame6925Command);
  }
}
