import { cancel } from '../../engine';
import { Channel } from '../boot/Channel';
import { endGame } from '../boot/verdict';
import { Common } from '../Common';
import type { LoginErrorEvent, VerifiedEvent, VerifiedOutEvent } from '../CoreEvents';
import type { ICommand } from '../mvc/ICommand';
import { notice } from '../notice';
import { panel } from '../panels';
import { lang } from '../text/lang';
import { LoginData } from './LoginData';
import { RmList } from './RmList';

/**
 * The pushes with which the server throws a player out, by number. `text` tells the player why, and `logout` also
 * logs them out of the phone app.
 */
const KICKS: Partial<Record<string, { text: number; logout?: boolean }>> = {
  1003: { text: 1000004 },
  1004: { text: 1000005, logout: true },
  1005: { text: 1000006 },
  1006: { text: 1000004 },
};

/** Tells the player why the server has thrown them out, and offers to start again. */
export class LoginErrorCommand implements ICommand<LoginErrorEvent> {
  /** Whether the server has thrown the player out, and the connection has not closed yet. */
  static isError = false;

  execute({ data }: LoginErrorEvent): void {
    if (!data) return;
    console.log('账号异常 退出!', data.command);
    LoginErrorCommand.isError = true;
    LoginData.instance.needRelogin = true;
    cancel(LoginData.instance.tid);

    const kick = KICKS[data.command];
    if (!kick) return;
    if (kick.logout) Channel.startFun('logout');
    notice(lang(kick.text), () => Common.refresh());
  }
}

/** Ends the game because the law limits the player's time. They can only leave. */
export class VerifiedOutCommand implements ICommand<VerifiedOutEvent> {
  execute({ data }: VerifiedOutEvent): void {
    if (!data) return;
    const alert = panel('Alert');
    if (alert && Channel.VERSION(Channel.PF_SORREL)) alert.canClose = false;
    endGame(lang(1000030 + Number(data.type) - 1));
  }
}

/** Passes the phone app's record of the player's real name on to the server. */
export class VerifiedCommand implements ICommand<VerifiedEvent> {
  execute({ res }: VerifiedEvent): void {
    Common.service.send(RmList.VERIFIED_INFO, res);
  }
}
