import { whileOnStage } from '../../core/mvc/life';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { Module } from '../../ui/window/Module';
import { BackyardController } from './BackyardController';
import { BackyardData } from './BackyardData';
import { Stage } from './bydRoleVo';
import { YardPage } from './pages';
import { bydTopUi } from './popups/bydTopUi';

/** Where the keys stand in the header. */
const KEYS = { x: 458, y: 9 };

/** The courtyard: its map with the guests, a single building, and the list of all buildings. */
export class BackyardModule extends Module {
  protected override background = 'room_terrace_jpg';
  protected override readonly hasTabs = false;

  constructor() {
    super();
    BackyardController.listen();
    this.topUi.title.source = 'wz_json.76';
    this.dataList = [
      {
        idx: YardPage.map,
        // The map covers the whole window.
        background: '',
        page: () => import('./map/BackyardPanel').then((m) => m.BackyardPanel),
      },
      {
        idx: YardPage.building,
        page: () => import('./buildings/BackyardBuildingInfoPanel').then((m) => m.BackyardBuildingInfoPanel),
      },
      {
        idx: YardPage.overview,
        page: () => import('./buildings/BackyardBuildingOVPanel').then((m) => m.BackyardBuildingOVPanel),
      },
    ];
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const yard = BackyardData.instance;
    whileOnStage(
      this,
      () => {
        yard.resetViewBol = true;
      },
      // Nobody sees these guests walk out any more, so they are gone at once.
      () => {
        for (const { heroPid } of yard.listRecHero.splice(0)) yard.report(heroPid, Stage.left);
      },
    );
    this.addChild(Object.assign(new bydTopUi(), KEYS));
  }

  override showPanel(): void {
    if (this.tab === YardPage.map) tutorial.did('courtyard.open');
  }

  /**
   * Goes back one step: from a building to where the player came from, from the list to the map, and from the map
   * home.
   */
  override leaves(button: 'back' | 'main'): boolean {
    if (button === 'main' || this.tab === YardPage.map) return true;
    const fromList = this.tab === YardPage.building && BackyardData.instance.bol1;
    if (this.tab === YardPage.building) tutorial.did('courtyard.buildingClose');
    this.goTo(fromList ? YardPage.overview : YardPage.map);
    Module.showOut();
    return false;
  }
}
