import { hear } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { Module } from '../../ui/window/Module';
import { areSeatsClosed } from '../seats/areSeatsClosed';
import { SeatData, SeatPhase } from '../seats/SeatData';
import { CrossServiceData } from './CrossServiceData';

const SEATS = 2;

/** The contest across servers, with tabs for the selection, the finals and the seats. */
export class CrossServiceModule extends Module {
  protected override background = '240bg_jpg';
  protected override isOutside = true;

  constructor() {
    super();
    this.topUi.title.source = 'wz_json.33';
    this.dataList = [
      {
        idx: 0,
        txt: 1005219,
        fun: Fun.crossContest,
        page: () => import('./CrossSelectPanel').then((m) => m.CrossSelectPanel),
        dot: () => CrossServiceData.instance.canNote,
      },
      {
        idx: 1,
        txt: 1005220,
        fun: Fun.crossContest,
        background: '240bg1_jpg',
        page: () => import('./CrossFinalPanel').then((m) => m.CrossFinalPanel),
      },
      {
        idx: SEATS,
        txt: 1007400,
        fun: Fun.seatBattle,
        get background() {
          return SeatData.instance.allType === SeatPhase.results ? '240bg4_jpg' : '240bg3_jpg';
        },
        page: () => import('../seats/CrossAllPanel').then((m) => m.CrossAllPanel),
        refuse: areSeatsClosed,
      },
    ];
    // Each phase of the seats has its own background. The push only names the phase, so the page has to load its data
    // again.
    hear(this, SeatData.instance, 'allType', () => {
      if (this.tab === SEATS) this.goTo(SEATS);
    });
  }

  /** Counts for the tutorial on any tab, because on Saturdays the player comes to the finals first. */
  override showPanel(): void {
    tutorial.did('crossContest.open');
  }
}
