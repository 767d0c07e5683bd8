/*
 * Asks the server for one fighter's attributes and opens a tip with the answer. A dispatched
 * MoniZhdHeroEvent runs the command, which renames some of the event's fields for the request and,
 * on reply, lays the server's values over the unit from the local tables.
 */
import { Constants } from '../../core/Constants';
import { FrontController } from '../../core/mvc/FrontController';
import { RmList } from '../../core/net/RmList';
import { ServerQuery } from '../../core/net/ServerCommand';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { MoniZhdHeroEvent } from './MoniZhdEvents';
import { MoniZhdTip } from './MoniZhdTip';

/** Shows a fighter's attributes, with the levels and extras of the fighter's side. */
class MoniZhdHeroCommand extends ServerQuery<MoniZhdHeroEvent, Partial<UnitVo> & { atk?: number }> {
  command = RmList.WAR_MONIZHDHEROCHAX;

  override payload({ data }: MoniZhdHeroEvent) {
    const { heroId, lv, type1, ...side } = data;
    return { heroid: heroId, level: lv, type: type1, ...side };
  }

  done(): void {}

  override opens(
    reply: Partial<UnitVo> & { atk?: number },
    { data: { heroId, type1 } }: MoniZhdHeroEvent,
  ): void {
    const units = UnitDefinition.instance;
    // A member of a monster group comes with type1 2 and the monster's own id, so anything but 0
    // is looked up as a monster.
    const unit = type1 ? units.getMonster(heroId) : units.getHero(heroId);
    MoniZhdTip.instance.show(Object.assign(unit, reply));
  }
}

/** Loads the attributes of fighters. */
export class MoniZhdController extends FrontController {
  constructor() {
    super(Constants.UI_ID_MONIZHD);
    this.addCommand(MoniZhdHeroEvent, MoniZhdHeroCommand);
  }
}
