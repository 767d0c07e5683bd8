import { PanelScene } from '../../ui/managers/Scene';
import { CountryPanel } from './CountryPanel';

/** The guild's home, or the guilds to join. */
export class CountryScene extends PanelScene {
  readonly panel = new CountryPanel();

  /** Below the title of the guilds to join, or below the two signs of the guild's home. */
  override get marqueeTop(): number {
    return this.panel.groupAll.visible ? 60 : 154;
  }
}
