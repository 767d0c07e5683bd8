/*
 * Turns each entry of `boards` into a tab with its own page, whose dot shows while that ranking
 * has a milestone to claim.
 */
import { Module } from '../../ui/window/Module';
import { boards } from './boards';
import { PaiHangData } from './PaiHangData';
import { PaiHangPanel } from './PaiHangPanel';

/** The window with the server's rankings: by stage, power and level. */
export class PaiHangModul extends Module {
  protected override background = 'room_court_jpg';

  constructor() {
    super();
    this.dataList = boards.map((board, idx) => {
      // `page` has to return a class, so a subclass per board carries the constructor's argument.
      class Page extends PaiHangPanel {
        constructor() {
          super(board);
        }
      }
      const { txt, fun, rankType } = board;
      return { idx, txt, fun, page: () => Page, dot: () => PaiHangData.instance.waits(rankType) };
    });
    this.topUi.title.source = 'wz_json.12';
  }
}
