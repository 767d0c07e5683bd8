/*
 * Draws the tower's page from ChinaHdData and opens the popups for cards, sweeps, ranking and
 * rewards. On opening it first draws what is already stored, then asks the server for the current
 * floor. The reply raises the update counter, which draws the page again. Before a card or sweep
 * popup opens, the page checks that the event runs and that an attempt is left.
 */
import { ActivityData } from '../../../activity/ActivityData';
import { TimeHdData } from '../../../activity/TimeHdData';
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { lang } from '../../../core/text/lang';
import { playerName } from '../../../core/text/playerName';
import type { Parts } from '../../../engine';
import { AutoUtil } from '../../../ui/AutoUtil';
import { countdown } from '../../../ui/countdown';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { RulePanel } from '../../../ui/popups/RulePanel';
import { BandPopup } from '../../../ui/rankings/BandPopup';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';
import { needTry, sellTries, triesText, watchTries } from '../../../ui/tries/tries';
import { ATTEMPTS } from './ChinaHdController';
import { ChinaHdData, EVENT } from './ChinaHdData';
import { ChinaHdEvent, ChinaHdPHEvent } from './ChinaHdEvents';
import { ChinaLuckPanel } from './ChinaLuckPanel';
import { ChinaRender } from './ChinaRender';
import { ChinaSaoDangPanle } from './ChinaSaoDangPanle';
import { ChinaHdPanelSkin, FLOORS } from './skins';

const [TRIES, RULES] = [1005802, 1005831];
const [FIRST, NOBODY, FLOOR] = [1005827, 1005828, 1005830];
const [RANKING, RULE, PLACE, PLAYER, CLIMBED] = [1005811, 1005820, 1005814, 1002350, 1005815];
/**
 * The first two are texts, while 401 selects the reward bands in their table.
 */
const [REWARDS, BY_MAIL, BANDS] = [1005812, 1005819, 401];
const LISTED = 100;

/**
 * Merges with the class below, so that the parts of the skin, such as btn0 and head, are typed as
 * its members.
 */
export interface ChinaHdPanel extends Parts<typeof ChinaHdPanelSkin> {}

/** The tower: five floors around the player's, and the player who has climbed highest. */
export class ChinaHdPanel extends UIComponent {
  static override readonly skin = ChinaHdPanelSkin;

  /**
   * The five cells are created once and reused. They follow the order of FLOORS, lowest first,
   * which matches ChinaHdData.floors, so the same index serves both.
   */
  private readonly floors = FLOORS.map(([x, y]) => {
    const floor = Object.assign(new ChinaRender(), { x, y, visible: false });
    floor.on('tap', () => this.enter(floor));
    // No floor is passed on, because the button shows only on the highest cleared floor and the
    // request carries no number.
    floor.btn.on('tap', () => this.sweep());
    return this.addChild(floor);
  });

  constructor() {
    super();
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES));
    this.btn.on('tap', this.showRanking, this);
    this.head.on('tap', this.showRanking, this);
    this.recordBtn.on('tap', this.showRewards, this);
    sellTries(this.btn0, ATTEMPTS);
  }

  protected override childrenCreated(): void {
    watchTries(this, ATTEMPTS, this.showTries);
    // The server may end the event early.
    hear(this, ActivityData.instance, 'update', () => {
      // The button keeps the isOn of the last drawing. Comparing the two rebuilds the page only
      // when the event starts or ends, not at each update of the activities.
      if (this.btn0.enabled !== ChinaHdData.instance.isOn) this.create();
    });
    hear(this, ChinaHdData.instance, 'update', this.show);
  }

  override create(): void {
    this.show();
    countdown(this.timeLb, TimeHdData.instance.endOf(EVENT), {
      before: 1005803,
      days: 1004312,
      ended: 1005829,
      onEnd: () => this.show(),
    });
    dispatch(new ChinaHdEvent());
  }

  private showTries(): void {
    this.num.text = triesText(ATTEMPTS, TRIES);
  }

  private show(): void {
    const { level, floors, fristVo, isOn } = ChinaHdData.instance;
    this.btn0.enabled = isOn;
    this.nameLb.text = lang(fristVo ? FIRST : NOBODY);
    this.head.visible = this.nameLb0.visible = this.lv.visible = !!fristVo;
    if (fristVo) {
      this.head.showFace({ pid: fristVo.pid ?? 0, pictureId: fristVo.picture });
      this.nameLb0.text = playerName(fristVo);
      this.lv.text = lang(FLOOR, fristVo.acsendLayer);
    }
    // With level 23 the cells get floors 21 to 25: 23 carries the swords and 22 the sweep button.
    this.floors.forEach((floor, i) => {
      // At level 0 the server has not answered yet, and floors would hold -4 to 0.
      floor.visible = level > 0;
      floor.data = floors[i];
    });
  }

  private enter(floor: ChinaRender): void {
    // The attempts are checked last, so that a floor that can't be fought never leads to needTry.
    if (floor.isNext && ChinaHdData.instance.isOn && needTry(ATTEMPTS)) ChinaLuckPanel.instance.show();
  }

  private sweep(): void {
    if (ChinaHdData.instance.isOn && needTry(ATTEMPTS)) ChinaSaoDangPanle.instance.show();
  }

  private showRanking(): void {
    dispatch(new ChinaHdPHEvent());
    const tower = ChinaHdData.instance;
    RankingPopup.instance.show({
      title: RANKING,
      rule: RULE,
      heads: [PLACE, PLAYER, CLIMBED],
      places: LISTED,
      most: LISTED,
      // A function rather than the list itself, because the popup opens before the reply arrives
      // and the reply replaces phlist with a new array.
      rows: () => tower.phlist,
      own: () => tower.mayVo,
      value: ({ value }) => lang(FLOOR, AutoUtil.getNumberStr(value)),
    });
  }

  private showRewards(): void {
    BandPopup.instance.show({ title: REWARDS, note: BY_MAIL, bands: bandsOf(BANDS), most: LISTED });
  }
}
