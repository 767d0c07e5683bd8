import type { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { RoleTip } from '../../heroes/growth/RoleTip';

/** A fighter's attributes, with the levels and extras of the fighter's side. */
export class MoniZhdTip extends RoleTip {
  static override get instance(): MoniZhdTip {
    return only(MoniZhdTip);
  }

  override show(unit: UnitVo & { atk?: number }): void {
    this.showValues(unit, unit, [['fury_base', unit.furyBase]]);
    this.titleLb.text = lang('{1} Lv.{2}', unit.name, unit.level);
    this.open();
  }
}
