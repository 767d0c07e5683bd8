/*
 * Lists the five buildings and makes a tapped one current for the panel or popup that follows.
 * Opening requests the whole yard, while the list itself stays fixed on GROUPS and is only
 * refreshed, after loads and once a second.
 */
import { Constants } from '../../../core/Constants';
import { everySecond, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { closest, type Parts, type TouchInput } from '../../../engine';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRecords } from '../../../ui/records';
import { openWindow } from '../../../ui/window/openWindow';
import { BackyardData, GROUPS } from '../BackyardData';
import { Backyard6500Event } from '../BackyardEvents';
import { YardPage } from '../pages';
import { BuildingPage, bydPopPanel2 } from '../popups/bydPopPanel2';
import { BackyardBuildingOVRender } from './BackyardBuildingOVRender';
import { BackyardBdgOverviewPSkin } from './skins';

export interface BackyardBuildingOVPanel extends Parts<typeof BackyardBdgOverviewPSkin> {}

/** All buildings of the courtyard. */
export class BackyardBuildingOVPanel extends UIComponent {
  static override readonly skin = BackyardBdgOverviewPSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = BackyardBuildingOVRender;
    this.list.on('tap', this.enter, this);
    showRecords(this.list, GROUPS, this.none);
    const draw = () => this.list.refresh();
    watch(this, BackyardData.instance, ['updateMain', 'update4'], draw);
    // A guest's time runs out without any counter rising, so the clock has to trigger a redraw as
    // well.
    everySecond(this, draw);
  }

  override create(): void {
    dispatch(new Backyard6500Event());
  }

  private enter({ target }: TouchInput): void {
    const cell = closest(target, BackyardBuildingOVRender);
    // Group ids start at 1, so an empty `vo` cannot be a building.
    if (!cell?.vo) return;
    const yard = BackyardData.instance;
    // Set before anything opens, as BackyardBuildingInfoPanel reads it in create. bol1 makes
    // BackyardModule.leaves return to this list instead of the map. A tap beside the buttons sets
    // both and opens nothing.
    yard.grpCurrentId = cell.vo;
    yard.bol1 = true;
    if (cell.introBtn.contains(target)) bydPopPanel2.instance.show(BuildingPage.levels);
    else if (cell.btn0.contains(target) || cell.btn1.contains(target))
      openWindow(Constants.UI_ID_BACKYARD, YardPage.building);
  }
}
