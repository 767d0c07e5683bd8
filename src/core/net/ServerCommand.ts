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
 * Has the server do one thing. A command is what a good answer changes; the event's data is what it sends:
 *
 *     class MailReadEvent extends mvcEvent<{ emailIdList: number[] }>('core.MailReadEvent') {}
 *
 *     class MailReadCommand extends ServerCommand<MailReadEvent, ReadReply> {
 *       command = RmList.WAR_EMAILREAD;
 *       done({ emailList }: ReadReply) { … }
 *     }
 *
 * `payload` is for requests that hold something else than their event. Without data and payload the request has
 * none; `payload = () => ({})` sends an empty one. To the server these are two things.
 */
export abstract class ServerCommand<E extends MvcEvent = MvcEvent, R = unknown> implements ICommand<E> {
  /** The number of the request. Events that are alike may have a number each: `command = ({ data }) => numbers[data.kind]`. */
  abstract readonly command: CommandNumber | ((event: E) => CommandNumber);

  payload?(event: E): object | undefined;

  /**
   * Takes in a good answer. It acts on what was asked, `event`, and not on what the screen shows by now.
   * The server is trusted to send an `R`: let it be `| undefined` where there may be nothing.
   */
  abstract done(reply: R, event: E): void;

  /**
   * Opens what shows a good answer: a popup, a window, a battle to watch. It runs after `done`, and only if the player
   * still sees what he asked from: nothing opens over what he has turned to meanwhile.
   */
  opens?(reply: R, event: E): void;

  /**
   * The server said no (the player has read why), or the connection was lost: undoes what waited for it. `why` is
   * what the server answered; there is none after a lost connection.
   */
  refused?(event: E, why?: { errorCode?: number }): void;

  /**
   * The server may have said no because the screen is out of date: somebody has gone, or was faster. This asks how it
   * stands now: `recheck = () => new FriendEvent()`.
   */
  recheck?(event: E): MvcEvent;

  /** Opens what helps after a refusal, such as where to get what is short. As with `opens`, only if he still looks on. */
  helps?(event: E, why: { errorCode?: number }): void;

  /** A second tap sends nothing. See `GoesOut` for the few that want more, or less. */
  readonly goesOut: GoesOut = 'once';

  /** The panel that shows the answer. It is fetched together with it. */
  readonly shows?: keyof LazyPanels;

  /** Whether the answer still matters. */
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
        // The answer itself may take away the page.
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

  /** A good answer can lack the data that it is about: then it is as good as none. */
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

/** Asks the server for something, and changes nothing there. */
export abstract class ServerQuery<E extends MvcEvent = MvcEvent, R = unknown> extends ServerCommand<E, R> {
  override readonly goesOut = 'always';

  override execute(event: E): void {
    noteQuestion(event);
    super.execute(event);
  }
}

/** What was asked last, by request. */
const wanted = new Map<CommandNumber, string | undefined>();

/**
 * Asks for what one place shows, such as the page of a list or a player's card. The player may have turned to the next
 * by the time of the answer: only the one to the last question is taken in.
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
