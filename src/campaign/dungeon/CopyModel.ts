import { Fun } from '../../core/tables/Fun';
import { Module } from '../../ui/window/Module';
import { CopyPanel } from './CopyPanel';

/** The window of the daily dungeons. Dormant, with all other screens of this folder. */
export class CopyModel extends Module {
  constructor() {
    super();
    this.dataList = [{ idx: 0, txt: '日常副本', fun: Fun.gloryDungeon, page: () => CopyPanel }];
  }
}
