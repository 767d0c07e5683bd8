/*
 * Shows the page of the seat contest and switches it between the seats and the results. Creating
 * the page sends a request, and whatever arrives in `SeatData` reaches the page through `watch`,
 * which calls `showPhase`. The buttons lead on to rules, log, rewards, chat and the team, and
 * change nothing on the page itself.
 */
import { editTeam } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { bandsOf } from '../../core/tables/HDRankRewardDefinition';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { Channel, openChat } from '../../social/chat/openChat';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { BandPopup } from '../../ui/rankings/BandPopup';
import { SeatController } from './SeatController';
import { SEATS, SeatData, SeatPhase } from './SeatData';
import { CrossAllChaEvent } from './SeatEvents';
import { showSeatLog } from './seatLog';
import { CrossAllPanelSkin } from './skins';

const REWARDS = 601;
const [RULES, RULES_TITLE] = [1007421, 1007422];

export interface CrossAllPanel extends Parts<typeof CrossAllPanelSkin> {}

/** The seats as long as they are fought for, and after that the players who hold them. */
export class CrossAllPanel extends UIComponent {
  static override readonly skin = CrossAllPanelSkin;

  private readonly seats = SeatData.instance;

  protected override childrenCreated(): void {
    super.childrenCreated();
    SeatController.listen();
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, 0, lang(RULES_TITLE)));
    this.recordBtn.on('tap', showSeatLog);
    this.rewardBtn.on('tap', () =>
      BandPopup.instance.show({
        title: 1007413,
        note: 1007414,
        bands: bandsOf(REWARDS),
        most: SEATS,
        // A function rather than a value, so that the popup can read the seat when it needs it and
        // not the one held at the time of the tap.
        own: () => ({ rank: this.seats.loc }),
      }),
    );
    this.chatBtn.on('tap', () => openChat(Channel.world));
    this.gmPic.on('tap', () =>
      editTeam(WarType.TYPE23, () => {
        this.seats.xuanZhvo = undefined;
      }),
    );
    watch(this, this.seats, ['allUpdate', 'allType'], this.showPhase);
  }

  override create(): void {
    super.create();
    dispatch(new CrossAllChaEvent());
  }

  private showPhase(): void {
    const { allType, ar } = this.seats;
    // Fighting and waiting share the table. In a phase that is neither of these nor the results,
    // both parts stay hidden.
    this.table.visible = allType === SeatPhase.fighting || allType === SeatPhase.waiting;
    this.results.visible = allType === SeatPhase.results;
    const [zone, from, to] = ar;
    // An empty `ar` leaves `to` undefined, and the text is cleared instead of showing a zone
    // without its range.
    this.zoneLb.text = to
      ? [{ text: lang(1007430), bold: true }, { text: lang(1007432, zone, from, to) }]
      : '';
  }
}
