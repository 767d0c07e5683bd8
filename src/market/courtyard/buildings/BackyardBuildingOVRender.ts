/*
 * Fills one row of the building list from a building's group number, reading level, buff line,
 * services and served guests anew on each draw. A level above 0 counts as open, and that one test
 * decides between the info group and the lock group, which overlap in the skin.
 */
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { BackyardBdgOverviewRenderSkin } from './skins';

const SERVICES = 1009033;

export interface BackyardBuildingOVRender extends Parts<typeof BackyardBdgOverviewRenderSkin> {}

/** A building in the list of all: its level, its services, and whether guests are done. */
export class BackyardBuildingOVRender extends ListRenderer<number> {
  static override readonly skin = BackyardBdgOverviewRenderSkin;

  protected override draw(group: number): void {
    const yard = BackyardData.instance;
    const level = yard.levelOf(group);
    const isOpen = level > 0;
    this.bg.source = `271_ibg${group}_jpg`;
    this.bg.grey = !isOpen;
    const served = yard.servedIn(group);
    this.tipGrp.visible = isOpen;
    this.numGrp.visible = served > 0;
    this.tipGrp2.visible = !isOpen;
    const name = BackyardDefinition.instance.getNameByGroup(group);
    this.lb0.text = isOpen ? `${name} Lv.${level}` : name;
    this.lc0.text = BackyardDefinition.instance.getBuffInfo2(group, level)?.client_intro;
    this.lb1.text = lang(SERVICES);
    this.lc1.text = yard.getOpenTypeByGroup(group);
    this.num.text = `x${served}`;
    const isDone = yard.getRewState(group);
    // Both buttons have the same place and size in the skin, so exactly one may show. The red dot
    // follows the first.
    this.btn0.visible = this.btn0.note.visible = isDone;
    this.btn1.visible = !isDone;
  }
}
