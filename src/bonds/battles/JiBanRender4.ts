import { FightersRow } from './FightersRow';
import { JiBanRender6 } from './JiBanRender6';
import { FightersRowSkin } from './skins';

/** A bond with the battles of its heroes. */
export class JiBanRender4 extends FightersRow {
  static override readonly skin = FightersRowSkin;

  protected override readonly fighter = JiBanRender6;
}
