import { Common } from '../Common';
import type { ICommand } from '../mvc/ICommand';
import type { MvcEvent } from '../mvc/MvcEvent';
import type { CommandNumber } from './RmList';

/**
 * Asks the server for one thing. A command is its payload and what a good answer changes:
 *
 *     class EmailReadInfoCommand extends ServerCommand<EmailReadInfoEvent, ReadReply> {
 *       command = RmList.WAR_EMAILREAD;
 *       override payload({ emailIdList }: EmailReadInfoEvent) {
 *         return { emailIdList };
 *       }
 *       done({ emailList }: ReadReply) { … }
 *     }
 *
 * Without `payload` the request has none; an empty one is `{}`. To the server these are two things.
 */
export abstract class ServerCommand<E extends MvcEvent = MvcEvent, R = unknown> implements ICommand<E> {
  abstract readonly command: CommandNumber;

  payload?(event: E): object | undefined;

  /**
   * Takes in a good answer. It acts on what was asked, `event`, and not on what the screen shows by now.
   * The server is trusted to send an `R`: let it be `| undefined` where there may be nothing.
   */
  abstract done(reply: R, event: E): void;

  /** The server said no (the player has read why), or the connection was lost: undoes what waited for it. */
  refused?(event: E): void;

  execute(event: E): void {
    Common.service.send(this.command, this.payload?.(event), (ok: boolean, reply?: unknown) => {
      if (ok) this.done(reply as R, event);
      else this.refused?.(event);
    });
  }
}
