/*
 * Shows one service, given by its type number, with its slots, and turns a tap on a slot into the
 * fitting step. `draw` takes slots and levels from BackyardData, while `use` only sends an event
 * or opens a popup and leaves the slots as they are.
 */
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { onRecordTap, showRecords } from '../../../ui/records';
import { BackyardData } from '../BackyardData';
import { BackyardDefinition } from '../BackyardDefinition';
import { Backyard6505Event, Backyard6511Event } from '../BackyardEvents';
import { groupOf, type Slot, SlotState } from '../bydRoleVo';
import { BuildingPage, bydPopPanel2 } from '../popups/bydPopPanel2';
import { bydPopPanel3 } from '../popups/bydPopPanel3';
import { bydBuildingRoleRender } from './bydBuildingRoleRender';
import { BackyardBuildingRenderSkin } from './skins';

const [NO_PLACES, OPENS] = [1009001, 1009002];

export interface bydBuildingRender extends Parts<typeof BackyardBuildingRenderSkin> {}

/** A service of a building with its places. */
export class bydBuildingRender extends ListRenderer<number> {
  static override readonly skin = BackyardBuildingRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = bydBuildingRoleRender;
    onRecordTap(this.list, this.use, this);
    this.rewardBtn.on('tap', () => bydPopPanel3.instance.show(this.vo ?? 0));
  }

  protected override draw(type: number): void {
    const rows = BackyardDefinition.instance;
    const yard = BackyardData.instance;
    const slots = yard.slotsOf(type);
    const opensAt = rows.getunclocklvLimit(type);
    // The opening level is held against the level of the whole building: type 31 belongs to
    // building 3, so with an opening level of 4 it is closed at level 3 and open at 4.
    const isClosed = opensAt > yard.levelOf(groupOf(type));
    this.title.text = rows.getNameByType(type);
    this.icon.source = `271_json.service${type}`;
    this.icon.grey = isClosed;
    showRecords(this.list, slots);
    // The lock and the tip are children of this group, so neither shows once there are slots.
    this.tipGrp.visible = slots.length === 0;
    this.lockImg.visible = isClosed;
    const name = rows.getNameByGroup(groupOf(type));
    this.tips.text = isClosed ? `${name}Lv.${opensAt}${lang(OPENS)}` : lang(NO_PLACES);
  }

  private use(slot: Slot): void {
    const type = this.vo ?? 0;
    const service = { group: groupOf(type), type };
    // A finished guest comes first, whatever the slot's status. An open slot without one matches
    // no branch, so the tap does nothing.
    if (BackyardData.instance.isDone(slot)) dispatch(new Backyard6505Event(service));
    else if (slot.typeStatus === SlotState.locked) bydPopPanel2.instance.show(BuildingPage.place, type);
    else if (slot.typeStatus === SlotState.ready) dispatch(new Backyard6511Event(service));
  }
}
