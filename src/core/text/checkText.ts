import { clock } from '../../engine';
import { Channel } from '../boot/Channel';
import { callPage, page } from '../boot/page';
import { panel } from '../panels';

const REFUSED = 100188;
/** An answer that takes longer is lost. */
const PATIENCE = 10_000;

let waiting: { text: string; then: (text: string) => void; since: number } | undefined;

/** On some channels the phone app reads what players write. */
export function readsTexts(): boolean {
  return Channel.VERSION(Channel.PF_TARN_PLUME);
}

/** Two publishers in Japan read what everybody will see, but neither private words nor the name of a new player. */
export function readsOpenTexts(): boolean {
  return readsTexts() || page.JPpf === 'M' || page.JPpf === 'G';
}

/**
 * Has the phone app read a name or a line of chat, where it does so, and hands the very text back when there is
 * nothing wrong with it; elsewhere at once. A refusal is told to the player, and `then` does not run.
 */
export function checkText(text: string, then: (text: string) => void, reads = readsTexts()): void {
  if (!reads) {
    then(text);
    return;
  }
  // The app does not say which text it answers for, so it reads one after the other.
  if (waiting && clock.now - waiting.since < PATIENCE) return;
  waiting = { text, then, since: clock.now };
  callPage('kpMsgSecCheck', text);
}

/** The app has read the text. */
export function textRead(accepted: boolean): void {
  const { text = '', then } = waiting ?? {};
  waiting = undefined;
  if (accepted) then?.(text);
  else panel('ErrorCode')?.addCode(REFUSED);
}
