import { lang } from '../../core/text/lang';
import { RoleData } from '../../heroes/RoleData';
import { RankRow, type Standing } from '../../ui/rankings/RankRow';

/** A member's place. The player's own stands out. */
export class CountryPhRender extends RankRow {
  protected override draw(standing: Standing): void {
    super.draw(standing);
    const isOwn = Number(standing.row.pid) === Number(RoleData.instance.pid);
    this.bg.source = isOwn ? '250_json.own' : 'ui_json.slip';
    if (isOwn) this.nameLb.text = lang(1006448);
  }
}
