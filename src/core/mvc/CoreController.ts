import { Constants } from '../Constants';
import { offered } from '../features';
import { FrontController } from './FrontController';
import type { CommandClass } from './ICommand';
import type { EventClass } from './MvcEvent';

declare module '../features' {
  interface Feature {
    /**
     * What happens at an event that crosses features: most pushes, the login, claims and purchases. What only
     * a feature's own window asks for belongs to its own controller.
     */
    commands?: readonly (readonly [EventClass, CommandClass])[];
    /** Controllers that hear before their window is first opened. */
    controllers?: readonly { listen(): void }[];
  }
}

/** Hears on `Constants.CORE` what crosses features. */
export class CoreController extends FrontController {
  constructor() {
    super(Constants.CORE);
  }

  /** Call it when features have come. */
  hear(): void {
    for (const [event, command] of offered('commands')) this.addCommand(event, command);
    for (const controller of offered('controllers')) controller.listen();
  }
}
