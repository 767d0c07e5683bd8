import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { type CountryRankVo, CountryWarData, type Id } from './CountryWarData';
import { showSides } from './CountryWarGamePanel';
import { nameInk } from './nameInk';
import { CountryWarHurtPanelSkin, CountryWarHurtRenderSkin } from './popupSkins';

const BAR = 242;

interface Hurt extends CountryRankVo {
  /** The most that anybody has done. */
  most: number;
}

export interface CountryWarHurtRender extends Parts<typeof CountryWarHurtRenderSkin> {}

/** What somebody has done in a match-up, beside the best. */
export class CountryWarHurtRender extends ListRenderer<Hurt> {
  static override readonly skin = CountryWarHurtRenderSkin;

  protected override draw({ pid, name, level, picture, dmg = 0, kill = 0, most }: Hurt): void {
    this.head.showFace({ pid, level, pictureId: picture });
    this.nameLb.text = name;
    this.nameLb.color = nameInk(CountryWarData.instance.isOwn(pid));
    this.hp.width = most ? BAR * Math.min(1, dmg / most) : 0;
    this.hp.visible = dmg > 0;
    this.hurt.text = lang(1006569) + AutoUtil.getNumberStr(dmg);
    this.kill.text = lang(1006568) + kill;
    this.best.visible = dmg >= most;
  }
}

export interface CountryWarHurtPanel extends Parts<typeof CountryWarHurtPanelSkin> {}

/** All who fought in a match-up, by their damage. */
export class CountryWarHurtPanel extends Popup {
  static override readonly skin = CountryWarHurtPanelSkin;

  static get instance(): CountryWarHurtPanel {
    return only(CountryWarHurtPanel);
  }

  constructor() {
    super();
    this.list.cellClass = CountryWarHurtRender;
  }

  show(teamId: Id): void {
    const fighters = CountryWarData.instance.getHurtList();
    const most = fighters[0]?.dmg ?? 0;
    this.open();
    showSides(this, teamId);
    showRecords(
      this.list,
      fighters.map((fighter): Hurt => ({ ...fighter, most })),
      this.none,
    );
  }
}
