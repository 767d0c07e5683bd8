import { restTapped } from '../../engine';
import { Common } from '../Common';
import type { ICommand } from '../mvc/ICommand';
import type { MvcEvent } from '../mvc/MvcEvent';
import { dispatch } from '../mvc/MvcEventDispatcher';
import { fetchPanel, type LazyPanels } from '../panels';
import { isAskingAgain, noteQuestion } from './askAgain';
import { acts, type GoesOut } from './Outbox';
import type { CommandNumber } from './RmList';

/**
 * Sends a request to the server and takes in the answer. Write one subclass for each request. The data of its event
 * is the payload, and `done` runs after a success:
 *
 *     class MailReadEvent extends mvcEvent<{ emailIdList: number[] }>('core.MailReadEvent') {}
 *
 *     class MailReadCommand extends ServerCommand<MailReadEvent, ReadReply> {
 *       command = RmList.WAR_EMAILREAD;
 *       done({ emailList }: ReadReply) { … }
 *     }
 *
 * A controller connects the two, see `FrontController`. Then `dispatch(new MailReadEvent({ emailIdList: [7] }))`
 * sends it.
 *
 * Add `payload` if the request needs other data than its event. With neither data nor `payload` it has no payload at
 * all; `payload = () => ({})` sends an empty one. The server tells the two apart.
 */
export abstract class ServerCommand<E extends MvcEvent = MvcEvent, R = unknown> implements ICommand<E> {
  /**
   * The number of the request, or a function if similar events have a number each:
   *
   *     command = ({ data }: FeedEvent) => numbers[data.kind];
   */
  abstract readonly command: CommandNumber | ((event: E) => CommandNumber);

  payload?(event: E): object | undefined;

  /**
   * Takes in the answer after a success. Go by `event`, which says what was asked for: the screen may show something
   * else by now. The type `R` is not checked. Let it include `undefined` if the server may send nothing.
   */
  abstract done(reply: R, event: E): void;

  /**
   * Opens what shows the answer: a popup, a window, a battle to watch. It runs after `done`, and only if the player
   * still looks at the screen from which they asked.
   */
  opens?(reply: R, event: E): void;

  /**
   * Undoes what was prepared for the answer, after a refusal or a lost connection. `why` is what the server answered,
   * and undefined after a loss. The player is told the reason without any code here.
   */
  refused?(event: E, why?: { errorCode?: number }): void;

  /**
   * After a refusal, the event that asks for the present state. The screen may be out of date, because another player
   * has left or was faster: `recheck = () => new FriendEvent()`.
   */
  recheck?(event: E): MvcEvent;

  /**
   * Opens what helps after a refusal, such as where to get what is short. Like `opens`, it runs only if the player
   * still looks at the same screen.
   */
  helps?(event: E, why: { errorCode?: number }): void;

  /** What happens when the request is made again. By default a second tap sends nothing. */
  readonly goesOut: GoesOut = 'once';

  /** The panel that shows the answer. Its script is loaded while the request is under way. */
  readonly shows?: keyof LazyPanels;

  /** Whether the answer still matters when it comes. */
  protected isWanted(_event: E): boolean {
    return true;
  }

  protected numberOf(event: E): CommandNumber {
    return typeof this.command === 'function' ? this.command(event) : this.command;
  }

  execute(event: E): void {
    const { goesOut } = this;
    const command = this.numberOf(event);
    const sees = isAskingAgain() ? () => false : Common.ui.whereabouts();
    let wake = () => {};
    Common.service.request({
      command,
      goesOut,
      sendData: this.payload ? this.payload(event) : (event.data as object | undefined),
      thisObj: this,
      taken: () => {
        if (this.shows) fetchPanel(this.shows);
        if (acts(goesOut)) wake = restTapped();
      },
      callback: (ok, reply) => {
        wake();
        // Look before `done` runs, which may close the page.
        const isThere = sees();
        if (!ok) {
          this.refused?.(event, reply ?? {});
          if (this.recheck) Common.service.quietly(() => dispatch(this.recheck!(event)));
          if (isThere) this.helps?.(event, reply ?? {});
          return;
        }
        if (this.isWanted(event) && this.takes(reply as R, event) && isThere) this.opens?.(reply as R, event);
      },
      lost: () => {
        wake();
        this.refused?.(event);
      },
    });
  }

  /** Runs `done`. If it fails because the server sent no data, the answer counts as a refusal. */
  private takes(reply: R, event: E): boolean {
    try {
      this.done(reply, event);
      return true;
    } catch (error) {
      if (reply !== undefined) throw error;
      console.warn(`${this.constructor.name}: an answer without data`, error);
      this.refused?.(event);
      return false;
    }
  }
}

/** A request that changes nothing on the server. Open screens repeat it at midnight, see `askAgain`. */
export abstract class ServerQuery<E extends MvcEvent = MvcEvent, R = unknown> extends ServerCommand<E, R> {
  override readonly goesOut = 'always';

  override execute(event: E): void {
    noteQuestion(event);
    super.execute(event);
  }
}

/** The data of the last question, by command number. */
const wanted = new Map<CommandNumber, string | undefined>();

/**
 * A query for one place of a screen, such as the page of a list or a player's card. The player may have turned to the
 * next page before the answer comes, so only the answer to the last question is taken in.
 */
export abstract class PageQuery<E extends MvcEvent = MvcEvent, R = unknown> extends ServerQuery<E, R> {
  override execute(event: E): void {
    wanted.set(this.numberOf(event), JSON.stringify(event.data));
    super.execute(event);
  }

  protected override isWanted(event: E): boolean {
    return wanted.get(this.numberOf(event)) === JSON.stringify(event.data);
  }
}
