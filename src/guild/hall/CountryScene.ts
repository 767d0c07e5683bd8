import { PanelScene } from '../../ui/managers/Scene';
import { CountryPanel } from './CountryPanel';

/** The guild's home, or where players find one. */
export class CountryScene extends PanelScene {
  readonly panel = new CountryPanel();
}
