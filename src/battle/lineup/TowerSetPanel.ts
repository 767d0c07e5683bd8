/*
 * Extends the chooser with a second hero grid, so that heroes are split by the country in the
 * battle's quota. Both grids share the tap and hold handlers of the base class, and opening the
 * panel shows the first grid, which in turn shows the second.
 */
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { HeroGrid } from '../../heroes/cards/HeroGrid';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { FormationData } from '../FormationData';
import { FormationSetPanel } from './FormationSetPanel';
import { TowerSetPanelSkin } from './skins';

/** The text "At least so many heroes of …". The names of the countries follow it. */
const QUOTA = 1003378;

export interface TowerSetPanel extends Parts<typeof TowerSetPanelSkin> {}

/** The chooser for battles that need heroes of one country. These are listed above all others. */
export class TowerSetPanel extends FormationSetPanel {
  static override readonly skin = TowerSetPanelSkin;

  static override get instance(): TowerSetPanel {
    return only(TowerSetPanel);
  }

  private readonly others = new HeroGrid(
    { bar: this.bar1, list0: this.list1, none: this.none1, img1: this.img4 },
    { ...this.gridOptions, inView: 8, heroes: () => this.heroes(1) },
  );

  /**
   * The base class calls this while its own fields are being set, before others exists. It may
   * therefore use others only inside a callback that runs later.
   */
  protected override makeGrid(): HeroGrid {
    const { bar, list0, none, img1, img2, img3, lb1 } = this;
    return new HeroGrid(
      { bar, list0, none, img1, img2, img3, lb1 },
      { ...this.gridOptions, inView: 4, heroes: () => this.heroes(0), shown: () => this.others.show() },
    );
  }

  private heroes(mode: 0 | 1): HeroVo[] {
    return RoleAllData.instance.getHeros1(FormationData.instance.rules.quota?.().country ?? 0, mode);
  }

  override show(): void {
    // Repeated from the base method, whose own check would come too late to protect the texts and
    // the tutorial step.
    if (this.isOpen) return;
    const { country = 0, need = 0 } = FormationData.instance.rules.quota?.() ?? {};
    this.country.text = lang(QUOTA + country, ' ');
    // Without a quota, need is 0 and the line stays empty.
    this.quota.text = need > 0 ? lang(QUOTA, need, lang(QUOTA + country, '')) : '';
    super.show();
    tutorial.did('tower.heroes');
  }

  protected override showTeam(): void {
    super.showTeam();
    // The base method refreshes only the first grid.
    this.others.refresh();
  }
}
