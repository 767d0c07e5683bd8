import { ErrorCode } from '../../../ui/text/ErrorCode';
import { MineData } from './MineData';

const NEW_MINE = 1009012;

/** Shows the next mine if nothing is left in this one. Called once the player has seen what they got. */
export function enterNextMine(): void {
  if (!MineData.instance.isEmpty) return;
  ErrorCode.addLanguage(NEW_MINE);
  MineData.instance.showNext();
}
