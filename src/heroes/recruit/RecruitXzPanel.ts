/*
 * Fills a popup with the heroes of the WISHES rows and dispatches the picked one when the player
 * confirms. The choice lives in RecruitData.xuanzRoleId rather than in the panel: show resets it,
 * a tap on a hero writes it and confirm reads it.
 */
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import type { HeroVo } from '../HeroVo';
import { RecruitXzPanelSkin } from './popupSkins';
import { RecruitData, WISHES } from './RecruitData';
import { RecruitBoxDefinition } from './RecruitDefinition';
import { RecruitEvent1 } from './RecruitEvents';
import { RecruitRender2 } from './RecruitRender2';

const NOBODY_CHOSEN = 100325;

export interface RecruitXzPanel extends Parts<typeof RecruitXzPanelSkin> {}

/** Lets the player choose a wished hero. */
export class RecruitXzPanel extends Popup {
  static override readonly skin = RecruitXzPanelSkin;

  static get instance(): RecruitXzPanel {
    return only(RecruitXzPanel);
  }

  constructor() {
    super();
    this.list.cellClass = RecruitRender2;
    onRecordTap(this.list, this.choose, this);
    this.btn1.on('tap', this.confirm, this);
  }

  show(): void {
    // 0 means that nothing is chosen yet. Without this reset, confirm would accept the choice from
    // an earlier opening.
    RecruitData.instance.xuanzRoleId = 0;
    const rows = RecruitBoxDefinition.instance.getAllVo(WISHES);
    showRecords(
      this.list,
      rows.map(({ hero_id }) => UnitDefinition.instance.getHero(hero_id)),
    );
    this.open();
  }

  private choose({ heroId }: HeroVo): void {
    RecruitData.instance.xuanzRoleId = heroId;
    // The choice is not part of the list's records, so the list has to be told to draw its cells
    // again.
    this.list.refresh();
  }

  private confirm(): void {
    const { xuanzRoleId: wish } = RecruitData.instance;
    if (!wish) {
      // The popup stays open here, so the player can still choose.
      panel('ErrorCode')?.addCode(NOBODY_CHOSEN);
      return;
    }
    dispatch(new RecruitEvent1({ heroid: wish }));
    this.close();
  }
}
