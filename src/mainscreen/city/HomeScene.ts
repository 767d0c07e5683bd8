import { PanelScene } from '../../ui/managers/Scene';
import { HomePanel } from './HomePanel';

/** The home city, where the ways to most features begin. */
export class HomeScene extends PanelScene {
  readonly panel = new HomePanel();
}
