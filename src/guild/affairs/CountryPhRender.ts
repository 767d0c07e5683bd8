/*
 * Draws a ranking row and then marks the player's own with another background and label.
 */
import { lang } from '../../core/text/lang';
import { skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { RankRow, type Standing } from '../../ui/rankings/RankRow';
import { rankRowParts } from '../../ui/rankings/rowSkins';

/** A member in the ranking. The player's own row stands out. */
export class CountryPhRender extends RankRow {
  static override readonly skin = skin(604, 92, rankRowParts(604));

  protected override readonly unranked = 1003525;

  protected override draw(standing: Standing): void {
    super.draw(standing);
    const isOwn = Number(standing.row.pid) === Number(RoleData.instance.pid);
    // Both cases set the source, so a cell that showed the player before loses the mark when it
    // gets another member.
    this.bg.source = isOwn ? '250_json.own' : 'ui_json.slip';
    if (isOwn) this.nameLb.text = lang(1006448);
  }
}
