import { panel } from './panels';

/** A message that the player can only confirm. */
export function notice(text: string | undefined, then?: () => void): void {
  panel('Alert')?.show(text, { ok: then, cancel: then, onlyOk: true, urgent: !!then });
}
