import { PanelScene } from '../../ui/managers/Scene';
import { MeiRmijingPanel } from './MeiRmijingPanel';

/** The valley of trials. */
export class MeiRmijingScene extends PanelScene {
  readonly panel = new MeiRmijingPanel();
}
