import { PanelScene } from '../../ui/managers/Scene';
import { PvpZhdouPanel } from './PvpZhdouPanel';

/** The place in the city from which the player reaches all fights against other players. */
export class PvpZhdouScene extends PanelScene {
  readonly panel = new PvpZhdouPanel();
}
