import { ErrorCode } from '../../../ui/text/ErrorCode';
import { MineData } from './MineData';

const NEW_MINE = 1009012;

/** When nothing is left in a mine the next one comes, as soon as the player has seen what he got. */
export function enterNextMine(): void {
  if (!MineData.instance.isEmpty) return;
  ErrorCode.addLanguage(NEW_MINE);
  MineData.instance.showNext();
}
