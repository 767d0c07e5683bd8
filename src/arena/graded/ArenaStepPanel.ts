/*
 * Shows the graded arena and turns taps into requests, popups and battles. On creation it asks for
 * the standing; the reply lands in `ArenaData`, whose `stepUpdate` makes the panel redraw
 * everything. Profiles of opponents arrive separately and redraw the three opponents alone. Buying
 * other opponents goes through a confirmation before the request is sent.
 */
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { SmallGoodRender } from '../../ui/cells/SmallGoodRender';
import { GoldAlertPanel } from '../../ui/dialogs/GoldAlertPanel';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { openWindow } from '../../ui/window/openWindow';
import { ArenaData, type GradedVo } from '../ArenaData';
import { ArenaStepEvent, ArenaStepRefreshEvent } from '../ArenaEvents';
import { ArenaStepDefinition } from '../ArenaStepDefinition';
import { GRADED_FIGHTS } from '../fights';
import { ArenaStepController } from './ArenaStepController';
import { ArenaStepRewardPanel } from './ArenaStepRewardPanel';
import { ArenaStepRankRender } from './cells';
import { ArenaStepPanelSkin } from './skins';

const RULES = 1005017;
/** Price of other opponents, in gold. */
const REFRESH = 20;

export interface ArenaStepPanel extends Parts<typeof ArenaStepPanelSkin> {}

/**
 * The graded arena, with three opponents as strong as the player and the way to a higher grade. Dormant, with all of
 * this folder.
 */
export class ArenaStepPanel extends UIComponent {
  static override readonly skin = ArenaStepPanelSkin;

  /**
   * The position in this array is the index into `challenges`. The initialiser runs as soon as
   * `super()` returns, so the base constructor must already have made the parts.
   */
  private readonly rivals = [this.role0, this.role1, this.role2];

  constructor() {
    super();
    ArenaStepController.listen();
    this.list.cellClass = ArenaStepRankRender;
    this.timeLb.text = lang(1002304) + lang(1002322);
    // Reads `cell.vo` at the moment of the tap, so one listener serves every later set of
    // opponents. A cell without an opponent ignores the tap.
    for (const cell of this.rivals) cell.on('tap', () => cell.vo && this.challenge(cell.vo));
    this.btn.on('tap', () =>
      GoldAlertPanel.instance.show(REFRESH, () => dispatch(new ArenaStepRefreshEvent()), lang(1002329)),
    );
    this.rewardBtn.on('tap', () => ArenaStepRewardPanel.instance.show());
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 4));
    this.recordBtn.on('tap', () => {
      if (FunVo.checkCondition(Fun.rankings)) openWindow(Constants.UI_ID_RANK);
    });
    sellTries(this.addBtn, GRADED_FIGHTS);
    // The first watch covers the standing and the opponents, the second just the opponents, since
    // their pictures can arrive after the standing has been drawn.
    watch(this, ArenaData.instance, 'stepUpdate', this.showStanding);
    hear(this, SingleRoleData.instance, 'told', this.showRivals);
    watchTries(this, GRADED_FIGHTS, () => {
      this.count.text = lang(1002309, triesLeft(GRADED_FIGHTS));
    });
  }

  override create(): void {
    dispatch(new ArenaStepEvent());
  }

  private showStanding(): void {
    const { gradingId, star, starScore, zone, zoneRange, ranks } = ArenaData.instance;
    // 0 before the server has answered.
    this.own.visible = gradingId > 0;
    // Without a grade there is no row to look up, so the old contents stay, hidden with `own`.
    if (!gradingId) return;
    const { point_max, reward } = ArenaStepDefinition.instance.row(gradingId);
    this.stepPic.setData(gradingId, star);
    // With a `starScore` of 30 and a `point_max` of 100 the text ends in "30/100".
    this.myScore.text = `${lang(1002320)}${starScore}/${point_max}`;
    // "1000;2000" gives the lower and the upper power, each formatted on its own. If the second
    // part is missing, `to` is an empty text.
    const [from = '', to = ''] = zoneRange.split(';').map((power) => AutoUtil.getNumberStr(Number(power)));
    this.myZdl.text = lang(1002337) + lang(1002338, zone, from, to);
    showRewards(this.rewards, reward, SmallGoodRender);
    showRecords(this.list, ranks);
    this.showRivals();
  }

  private showRivals(): void {
    const { challenges } = ArenaData.instance;
    // Runs over the cells and not over the opponents: with two opponents the third cell gets
    // `undefined` and does not keep an old one.
    for (const [i, cell] of this.rivals.entries()) cell.data = challenges[i];
  }

  private challenge({ pid, status = 0 }: GradedVo): void {
    // A missing `status` counts as 0, which can be fought. Any other value, such as 1 for a beaten
    // opponent, makes the tap do nothing.
    if (status === 0) startBattle(WarType.TYPE7, { pid: Number(pid) });
  }
}
