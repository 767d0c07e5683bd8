import { PanelScene } from '../../ui/managers/Scene';
import { CountryPanel } from './CountryPanel';

/** The guild's home, or where players find one. */
export class CountryScene extends PanelScene {
  readonly panel = new CountryPanel();

  /** Below the title of the guilds to join, or the two signs of the guild's own grounds. */
  override get marqueeTop(): number {
    return this.panel.groupAll.visible ? 60 : 154;
  }
}
