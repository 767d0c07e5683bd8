import { later } from '../../core/mvc/life';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import { cancel, type Parts, stopTweens, tween } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { RecruitGetRender } from '../recruit/RecruitGetRender';
import { ComboGetPanelSkin } from './tipSkins';

const STAY = 3000;
const GROW = 400;
/** Distance from one card to the next. */
const PITCH = 160;
const GAP = 10;

/** A card without the marks for new heroes and fragments. */
class Partner extends RecruitGetRender {
  override lay(faceUp: boolean): void {
    super.lay(faceUp);
    this.img0.visible = this.grp1.visible = false;
  }
}

export interface ComboGetPanel extends Parts<typeof ComboGetPanelSkin> {}

/** Shows for a moment that heroes with a shared skill have met in the line-up. A tap closes it sooner. Dormant. */
export class ComboGetPanel extends Popup {
  static override readonly skin = ComboGetPanelSkin;

  static get instance(): ComboGetPanel {
    return only(ComboGetPanel);
  }

  private leaving = 0;

  constructor() {
    super();
    this.list.cellClass = Partner;
  }

  /** Takes the table ids of the heroes, and the name of their shared skill. */
  show(roleIds: readonly number[], name = ''): void {
    const { group, list, nameLb } = this;
    nameLb.text = name;
    list.x = 320 - (roleIds.length * PITCH - GAP) / 2;
    showRecords(
      list,
      roleIds.map((id) => ({ hero: UnitDefinition.instance.getHero(id), isNew: true })),
    );
    this.open();
    stopTweens(group);
    Object.assign(group, { x: 160, scaleX: 0.5, scaleY: 0.5 });
    tween(group).to({ x: 0, scaleX: 1, scaleY: 1 }, GROW);
    cancel(this.leaving);
    this.leaving = later(this, STAY, this.back);
  }

  protected override onTap(): void {
    this.back();
  }

  override back(): void {
    AutoUtil.remove(this);
  }
}
