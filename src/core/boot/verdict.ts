import { Common } from '../Common';
import { LoginData } from '../net/LoginData';
import { notice } from '../notice';
import { isOpen } from '../tables/dataFiles';
import { Channel } from './Channel';

/**
 * Ends the game because the player's time is over: they can only leave. If the app does not close, they read the
 * reason again.
 */
export function endGame(reason: string | undefined): void {
  LoginData.instance.needRelogin = true;
  Common.service.close();
  const leave = () => {
    Channel.startFun('getNativeFun', 'exitGame');
    notice(reason, leave);
  };
  notice(reason, leave);
}

/** Verdicts that came before the texts were loaded. */
const early: [type: number, text: string][] = [];

/** The phone app's verdict on the player's real name: 1 a notice, 2 the end of the game, 3 a page to go to. */
export function hearVerdict(type: number, text: string): void {
  if (type === 3) {
    if (/^https?:\/\//i.test(text)) location.href = text;
  } else if (!isOpen(1)) early.push([type, text]);
  else if (type === 1) notice(text);
  else if (type === 2) endGame(text);
}

export function tellEarlyVerdicts(): void {
  for (const [type, text] of early.splice(0)) hearVerdict(type, text);
}
