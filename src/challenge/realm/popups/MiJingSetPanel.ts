/*
 * Shows the shared hero grid with the realm's own view of each hero: health and team places come
 * from the run's data. Each `roleUpdate` shows the grid again, so a hero who falls or is healed
 * can change places.
 */
import { watch } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { HeroGrid } from '../../../heroes/cards/HeroGrid';
import { RoleAllRender2 } from '../../../heroes/cards/RoleAllRender';
import type { HeroVo } from '../../../heroes/HeroVo';
import { RoleAllData } from '../../../heroes/RoleAllData';
import { RoleData } from '../../../heroes/RoleData';
import { Popup } from '../../../ui/popups/Popup';
import { toMainScreen } from '../../../ui/window/toMainScreen';
import { MiJingData } from '../MiJingData';
import { MiJingSetPanelSkin } from './skins';

const COUNT = 1001181;

/** A hero, with the health left in this run. */
class WoundedHero extends RoleAllRender2 {
  /**
   * The run keeps its own health for heroes, since wounds last from fight to fight.
   */
  protected override healthOf({ id }: HeroVo) {
    return MiJingData.instance.getRoleHp(id);
  }

  /**
   * Places count from 1. A hero without an entry is read as place 0 and is not in the team.
   */
  protected override isInTeam({ id }: HeroVo): boolean {
    return (MiJingData.instance.roleHplist[id]?.pos ?? 0) > 0;
  }
}

export interface MiJingSetPanel extends Parts<typeof MiJingSetPanelSkin> {}

/** The player's heroes with their health. Fallen heroes come last. */
export class MiJingSetPanel extends Popup {
  static override readonly skin = MiJingSetPanelSkin;

  static get instance(): MiJingSetPanel {
    return only(MiJingSetPanel);
  }

  private readonly grid = new HeroGrid(this, {
    cell: WoundedHero,
    // The first number is the health that is left, so 0 puts a hero at the end.
    last: ({ id }) => MiJingData.instance.getRoleHp(id)[0] <= 0,
  });

  constructor() {
    super();
    this.mainBtn.on('tap', toMainScreen);
    watch(this, MiJingData.instance, 'roleUpdate', () => this.grid.show());
  }

  /**
   * The text is made at opening and stays as it is while the popup is open.
   */
  show(): void {
    this.num.text = lang(COUNT, RoleData.instance.heroList.length, RoleAllData.instance.getNum());
    this.grid.open();
    this.open();
  }
}
