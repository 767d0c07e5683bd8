/*
 * Shows the online gifts as rows, shortest time first, under a running clock of today's time
 * online. Each showing asks the server for the time, and the reply raises `update`, which redraws
 * the rows. A claim does the same through `lingQupdate`. The clock needs no requests in between,
 * as the data works out the time from a stored start.
 */
import { everySecond, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { TimeUtil } from '../../../core/time/TimeUtil';
import type { Parts } from '../../../engine';
import { showRecords } from '../../../ui/records';
import { Module } from '../../../ui/window/Module';
import { HDZaiXianData } from './HDZaiXianData';
import { HDZaiXianDefinition } from './HDZaiXianDefinition';
import { HDZaiXianEvent } from './HDZaiXianEvents';
import { HDZaiXianRender } from './HDZaiXianRender';
import { HDZaiXianModuleSkin } from './skins';

export interface HDZaiXianModule extends Parts<typeof HDZaiXianModuleSkin> {}

/** A window with the online gifts as rows. It is only reached by links; the icon opens `HDZaiXianPanel`. */
export class HDZaiXianModule extends Module {
  static override readonly skin = HDZaiXianModuleSkin;
  protected override readonly hasTabs = false;
  protected override readonly background = 'room_store_jpg';

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.16';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = HDZaiXianRender;
    const online = HDZaiXianData.instance;
    watch(this, online, ['update', 'lingQupdate'], () =>
      showRecords(this.list, HDZaiXianDefinition.instance.getListVo(), this.none),
    );
    everySecond(this, () => {
      // Cut to whole seconds before it becomes milliseconds: 125.7 seconds give 125000.
      const time = TimeUtil.format(1000 * Math.floor(online.time), 'ms', '', '', '', '', true);
      this.onlineLb.text = `今日在线　${time}`;
    });
  }

  override showPanel(): void {
    dispatch(new HDZaiXianEvent());
  }
}
