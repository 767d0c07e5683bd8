import { clock } from '../../engine';
import { Channel } from '../boot/Channel';
import { page } from '../boot/page';
import { panel } from '../panels';

const REFUSED = 100188;
/** ms after which an answer counts as lost. */
const PATIENCE = 10_000;

let waiting: { text: string; then: (text: string) => void; since: number } | undefined;

/** Whether the phone app checks all that players write. */
export function readsTexts(): boolean {
  return Channel.VERSION(Channel.PF_TARN_PLUME);
}

/**
 * Whether the phone app checks texts that everybody will see. Two publishers in Japan check only these, neither
 * private messages nor the name of a new player.
 */
export function readsOpenTexts(): boolean {
  return readsTexts() || page.JPpf === 'M' || page.JPpf === 'G';
}

/**
 * Asks the phone app to check a name or a line of chat. `then` gets the same text if the app accepts it, or at once
 * where no app checks texts. After a refusal the player reads why, and `then` does not run.
 */
export function checkText(text: string, then: (text: string) => void, reads = readsTexts()): void {
  if (!reads) {
    then(text);
    return;
  }
  // The app does not say which text it answers for, so it gets one at a time.
  if (waiting && clock.now - waiting.since < PATIENCE) return;
  waiting = { text, then, since: clock.now };
  Channel.startFun('kpMsgSecCheck', text);
}

/** Takes the app's answer about the text. */
export function textRead(accepted: boolean): void {
  const { text = '', then } = waiting ?? {};
  waiting = undefined;
  if (accepted) then?.(text);
  else panel('ErrorCode')?.addCode(REFUSED);
}
