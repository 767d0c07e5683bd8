/*
 * Draws the one building whose id stands in BackyardData.grpCurrentId, so that id must be set
 * before create runs. create requests the building afresh and draws at once from the state already
 * held; the reply raises update4, and the watcher draws again. The two buttons open the same popup
 * on different pages.
 */
import { watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { whenDotsMayChange } from '../../../mainscreen/dots';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { showRecords } from '../../../ui/records';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { BackyardData, TOP_LEVEL } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { Backyard6504Event } from '../BackyardEvents';
import { BuildingPage, bydPopPanel2 } from '../popups/bydPopPanel2';
import { bydBuildingRender } from './bydBuildingRender';
import { BackyardBuildingInfoPSkin } from './skins';

const [EFFECT, CLOSED, RAISE] = [1009000, 1009042, 1008919];
const AT_THE_TOP = 100338;

export interface BackyardBuildingInfoPanel extends Parts<typeof BackyardBuildingInfoPSkin> {}

/** A single building: its services, with everybody who is there. */
export class BackyardBuildingInfoPanel extends UIComponent {
  static override readonly skin = BackyardBuildingInfoPSkin;

  private readonly yard = BackyardData.instance;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = bydBuildingRender;
    this.out1Btn.on('tap', () => bydPopPanel2.instance.show(BuildingPage.levels));
    this.out2Btn.on('tap', () => {
      if (this.yard.grpCurrentLv < TOP_LEVEL) bydPopPanel2.instance.show(BuildingPage.raise);
      else ErrorCode.addCode(AT_THE_TOP);
    });
    // update5 is needed too: dismiss empties places in the held data before the building is loaded
    // again.
    watch(this, this.yard, ['updateMain', 'update4', 'update5'], this.showBuilding);
    whenDotsMayChange(this, () => {
      this.out2Btn.note.visible = this.yard.showRP1(this.yard.grpCurrentId);
    });
  }

  override create(): void {
    tutorial.did('courtyard.building');
    dispatch(new Backyard6504Event({ group: this.yard.grpCurrentId }));
    this.showBuilding();
    // Done here and not in showBuilding, so that a redraw does not throw the player back to the
    // top.
    this.bar.scrollV = 0;
  }

  private showBuilding(): void {
    const { grpCurrentId: group, grpCurrentLv: level } = this.yard;
    const rows = BackyardDefinition.instance;
    this.head.source = `271_ibg${group}_jpg`;
    this.head.grey = level === 0;
    this.sceneName.text = `${rows.getNameByGroup(group)} ${level > 0 ? `Lv.${level}` : lang(CLOSED)}`;
    this.out2Btn.label = level > 0 ? lang(RAISE) : '营业';
    this.out2Btn.grey = level >= TOP_LEVEL;
    // Takes the last improvement reached, which relies on rows in ascending level. With
    // improvements at levels 3 and 5, a building at level 4 gets the one of 3; below 3 there is
    // none, and the text is undefined.
    const [effect] = rows
      .getBuffInfoListVoByGrp(group)
      .filter((row) => row.level <= level)
      .slice(-1);
    this.eftTypeInfo.text = effect && `${lang(EFFECT)}：${effect.client_intro}`;
    // For building 3 these are 31 to 34. Closed services are listed as well, though slotsOf gives
    // them no places.
    showRecords(this.list, this.yard.typesOf(group));
  }
}
