import { panel } from './panels';

/** Shows a message that the player can only confirm. `then` runs afterwards. */
export function notice(text: string | undefined, then?: () => void): void {
  panel('Alert')?.show(text, { ok: then, cancel: then, onlyOk: true, urgent: !!then });
}
