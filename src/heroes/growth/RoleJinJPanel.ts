/*
 * Plays a short timed sequence: everything is hidden, an effect starts, the stat rows appear after
 * `BEGIN`, and the title follows once the rows are done. The old values come from `RoleAllData`
 * and the new ones from the hero passed in, so that hero must already carry its stats after the
 * breakthrough. `isOver` guards the way out until the sequence ends.
 */
import { later } from '../../core/mvc/life';
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import type { HeroVo } from '../HeroVo';
import { RoleAllData } from '../RoleAllData';
import { appear, hide } from './appear';
import { RoleJinJPanelSkin } from './popupSkins';
import { statsOf, writeStats } from './stats';

const BEGIN = 300;
const ROW = 450;

export interface RoleJinJPanel extends Parts<typeof RoleJinJPanelSkin> {}

/** Celebrates a breakthrough with the attributes before and after. It can be closed once everything shows. */
export class RoleJinJPanel extends Popup {
  static override readonly skin = RoleJinJPanelSkin;

  static get instance(): RoleJinJPanel {
    return only(RoleJinJPanel);
  }

  private isOver = false;

  show(hero: HeroVo): void {
    const { eft, group0, group1, group2, img, title } = this;
    this.isOver = false;
    this.open();
    hide(group0, group1, group2, img, title);
    for (const [i, code] of (['att', 'def', 'hp'] as const).entries()) {
      // `heroXXList` is read by position, in the order attack, defence, health. A missing entry
      // shows as 0.
      const before = AutoUtil.getNumberStr(RoleAllData.instance.heroXXList[i] ?? 0);
      this[code].runs = [
        { text: `${AttributeDefinition.instance.getName(code)}：` },
        { text: before, color: '#ece5db' },
      ];
    }
    writeStats({ att: this.att0, def: this.def0, hp: this.hp0 }, statsOf(hero));
    this.hero.show(hero.pic);
    eft.show();
    eft.show('jinjietishi');
    later(this, BEGIN, () => {
      const rows = [group0, group1, group2].map((row) => [row, ROW] as const);
      appear(this, rows, () => {
        this.isOver = true;
        for (const part of [img, title]) Object.assign(part, { visible: true, alpha: 1 });
      });
    });
  }

  protected override onTap(): void {
    this.back();
  }

  override back(): void {
    // Taps end up here too, so one made during the sequence does nothing.
    if (this.isOver) this.close();
  }
}
