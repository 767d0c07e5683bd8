/*
 * Lets the player pick heroes in a grid and sends their ids. The choice itself lives in
 * `FristZhdData`, so a tap changes the data first, and the count and the grid are then redrawn
 * from it. One shared instance serves every opening, and `show` begins the choice anew before the
 * grid opens.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HeroGrid } from '../../heroes/cards/HeroGrid';
import type { HeroVo } from '../../heroes/HeroVo';
import { Popup } from '../../ui/popups/Popup';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { openHero } from '../../ui/window/openHero';
import { FristZhdPic1 } from './cards';
import { FristZhdData, HEROES } from './FristZhdData';
import { FristZhdRoleEvent, FristZhdRoleEvent1 } from './FristZhdEvents';
import { FristZhdRolePanelSkin } from './popupSkins';

export interface FristZhdRolePanel extends Parts<typeof FristZhdRolePanelSkin> {}

/** The player chooses the heroes to register. */
export class FristZhdRolePanel extends Popup {
  static override readonly skin = FristZhdRolePanelSkin;

  static get instance(): FristZhdRolePanel {
    return only(FristZhdRolePanel);
  }

  private readonly grid = new HeroGrid(this, {
    cell: FristZhdPic1,
    tap: (hero) => this.choose(hero),
    hold: (hero) => openHero(hero),
  });

  constructor() {
    super();
    this.btn.on('tap', this.register, this);
    watch(this, FristZhdData.instance, 'roleupdate', this.showChosen);
  }

  show(): void {
    // Comes before the grid opens, because its cells read the chosen heroes from the data while
    // they draw.
    FristZhdData.instance.beginChoice();
    dispatch(new FristZhdRoleEvent());
    this.grid.open();
    this.open();
  }

  private showChosen(): void {
    const { xuanzRoles1 } = FristZhdData.instance;
    this.num.text = lang(1001202, xuanzRoles1.length, HEROES);
    // The cells look up their marks only when drawn, so without this a tapped hero would keep its
    // old mark.
    this.grid.refresh();
  }

  private choose(hero: HeroVo): void {
    // `addRoles` answers with an error code if it refuses the hero. The redraw follows in both
    // cases.
    const refusal = FristZhdData.instance.addRoles(hero);
    if (refusal) ErrorCode.addCode(refusal);
    this.showChosen();
  }

  private register(): void {
    const { xuanzRoles1 } = FristZhdData.instance;
    // With nothing chosen, the tap sends nothing.
    if (xuanzRoles1.length > 0)
      dispatch(new FristZhdRoleEvent1({ heroIds: xuanzRoles1.map(({ id }) => id) }));
  }
}
