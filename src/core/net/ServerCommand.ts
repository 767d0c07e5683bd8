import { Common } from '../Common';
import type { ICommand } from '../mvc/ICommand';
import type { MvcEvent } from '../mvc/MvcEvent';
import type { CommandNumber } from './RmList';

/**
 * Asks the server for one thing. A command is what a good answer changes; the event's data is what it sends:
 *
 *     class MailReadEvent extends mvcEvent<{ emailIdList: number[] }>('core.MailReadEvent') {}
 *
 *     class MailReadCommand extends ServerCommand<MailReadEvent, ReadReply> {
 *       command = RmList.WAR_EMAILREAD;
 *       done({ emailList }: ReadReply) { … }
 *     }
 *
 * `payload` is for requests that hold something else than their event. Without data and payload the request has
 * none; an empty one is `{}`. To the server these are two things.
 */
export abstract class ServerCommand<E extends MvcEvent = MvcEvent, R = unknown> implements ICommand<E> {
  abstract readonly command: CommandNumber;

  payload?(event: E): object | undefined;

  /**
   * Takes in a good answer. It acts on what was asked, `event`, and not on what the screen shows by now.
   * The server is trusted to send an `R`: let it be `| undefined` where there may be nothing.
   */
  abstract done(reply: R, event: E): void;

  /**
   * The server said no (the player has read why), or the connection was lost: undoes what waited for it. `why` is
   * what the server answered; there is none after a lost connection.
   */
  refused?(event: E, why?: { errorCode?: number }): void;

  /**
   * Set where a request carries a whole list, such as a line-up. While an answer is out only the newest list
   * waits, and then goes out; only the last one is answered. When it is refused, ask for the server's list.
   */
  readonly wholeList: boolean = false;

  /** Set where it spends something, or claims it: what is tapped again before the answer asks for nothing. */
  readonly once: boolean = false;

  execute(event: E): void {
    const { command, wholeList } = this;
    if (this.once && Common.service.isWaiting(command)) return;
    Common.service.request({
      command,
      wholeList,
      sendData: this.payload ? this.payload(event) : (event.data as object | undefined),
      thisObj: this,
      callback: (ok, reply) => (ok ? this.done(reply as R, event) : this.refused?.(event, reply ?? {})),
      lost: () => this.refused?.(event),
    });
  }
}
