import { PanelScene } from '../../ui/managers/Scene';
import { PvpZhdouPanel } from './PvpZhdouPanel';

/** Where the ways to all fights against players begin. */
export class PvpZhdouScene extends PanelScene {
  readonly panel = new PvpZhdouPanel();
}
