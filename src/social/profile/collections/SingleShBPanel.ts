/*
 * Lists another player's weapons and marks one of them. A tap changes only `chosen`, and
 * `showWeapons` then builds the records again, because each record carries its own mark.
 */
import type { Parts } from '../../../engine';
import { ShenBingDefinition } from '../../../gear/weapons/ShenBingDefinition';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../../ui/records';
import { SingleRoleData } from '../SingleRoleData';
import { SingleShBRender } from './cells';
import { SingleShBPanelSkin } from './skins';

export interface SingleShBPanel extends Parts<typeof SingleShBPanelSkin> {}

/** Another player's famed weapons. */
export class SingleShBPanel extends UIComponent {
  static override readonly skin = SingleShBPanelSkin;

  private chosen = 0;

  constructor() {
    super();
    this.list.cellClass = SingleShBRender;
    onRecordTap(this.list, ({ weapon }: { weapon: { id: number } }) => {
      this.chosen = weapon.id;
      this.showWeapons();
    });
  }

  override create(): void {
    // The first weapon starts as the chosen one. Without weapons the id is 0.
    this.chosen = SingleRoleData.instance.fristVo?.armsInfos?.[0]?.armsid ?? 0;
    this.bar.scrollH = 0;
    this.showWeapons();
  }

  private showWeapons(): void {
    // An id without a row in the table gives an empty array, which `flatMap` drops, so no blank
    // cell appears.
    const weapons = (SingleRoleData.instance.fristVo?.armsInfos ?? []).flatMap(
      ({ armsid }) => ShenBingDefinition.instance.by('id', armsid)[0] ?? [],
    );
    showRecords(
      this.list,
      weapons.map((weapon) => ({ weapon, chosen: weapon.id === this.chosen })),
    );
  }
}
