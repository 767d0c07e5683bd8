/*
 * Shows the final ranking of a zone, with ranks 1 to 3 in cells of their own and the others in a
 * list, next to the player's own places and the reward for likes. It reads from `SeatData` and
 * redraws whenever `paihAll` goes up. Choosing a zone or claiming the reward just sends an event;
 * the commands in SeatController.ts file the answer and raise the counter, which brings control
 * back to `showRanking`.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { tuning, tuningText } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import { thingsOf } from '../../ui/cells/things';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { placeText } from '../../ui/ranks';
import { showRecords } from '../../ui/records';
import { CrossZonePanel } from '../cross/CrossZonePanel';
import { CrossAllPhRener } from './CrossAllPhRener';
import { SeatResultsSkin } from './resultSkins';
import { SEATS, SeatData } from './SeatData';
import { CrossAllPHEvent1, CrossAllPHRwEvent } from './SeatEvents';

/** Tuning values: a number of likes, and the reward for giving them. */
const [LIKES, LIKE_REWARD] = [224, 225];

/**
 * Merges with the class below, so that the parts named in the skin are typed fields of it.
 */
export interface SeatResults extends Parts<typeof SeatResultsSkin> {}

/** The players who held the seats of a zone when the fight ended. The player can like some of them for a reward. */
export class SeatResults extends Component {
  static override readonly skin = SeatResultsSkin;

  private readonly seats = SeatData.instance;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list0.cellClass = CrossAllPhRener;
    this.gift.on('tap', this.claim, this);
    this.zoneBtn.on('tap', () =>
      CrossZonePanel.instance.show({
        zones: this.seats.zoneList1,
        shown: this.seats.sid,
        // Nothing changes on the screen yet: `sid` and the rows are replaced when the answer
        // arrives.
        choose: (area) => dispatch(new CrossAllPHEvent1({ area })),
      }),
    );
    this.likesLb.text = lang(1007408, tuning(LIKES));
    watch(this, this.seats, 'paihAll', this.showRanking);
  }

  /**
   * The first item of the reward text. It can be undefined, which `claim` checks for.
   */
  private get reward() {
    return thingsOf(tuningText(LIKE_REWARD))[0];
  }

  /**
   * True from the moment the likes reach the tuning value until `award` is set. With a value of 5,
   * four likes give false, five give true, and five with `award` 1 give false again.
   */
  private get isEarned(): boolean {
    return !this.seats.award && this.seats.dzNum >= tuning(LIKES);
  }

  private showRanking(): void {
    const { podium, others, curRank, log_rank, dateStr, dzNum, award, sid } = this.seats;
    showRecords(this.list0, others);
    // Cell 0 gets rank 1, and so on. Before the first ranking arrives `podium` is empty and the
    // cells get undefined.
    for (const [i, cell] of [this.role0, this.role1, this.role2].entries()) cell.data = podium[i];
    this.nowLb.text = lang(1007410) + placeText(curRank, SEATS);
    this.bestLb.text = lang(1007411) + placeText(log_rank, SEATS);
    this.dateLb.text = lang(1007431) + dateStr;
    this.zoneBtn.visible = sid > 0;
    this.zoneBtn.label = lang(1005277, sid);
    // Capped at the goal, so seven likes with a goal of 5 read 5/5.
    this.countLb.text = `${Math.min(dzNum, tuning(LIKES))}/${tuning(LIKES)}`;
    this.gift.data = this.reward;
    this.done.visible = award > 0;
    this.glow.visible = this.isEarned;
  }

  /**
   * Claims the reward if it is earned. Before that, and after it has been claimed, a tap shows
   * what the reward is.
   */
  private claim(): void {
    const { reward } = this;
    if (this.isEarned) dispatch(new CrossAllPHRwEvent());
    else if (reward) ShowRewardPanel.instance.show(reward);
  }
}
