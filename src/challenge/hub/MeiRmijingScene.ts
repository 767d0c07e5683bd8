import { PanelScene } from '../../ui/managers/Scene';
import { MeiRmijingPanel } from './MeiRmijingPanel';

/** The valley with the daily challenges. */
export class MeiRmijingScene extends PanelScene {
  readonly panel = new MeiRmijingPanel();
}
