import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts, Words } from '../../engine';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import type { Thing } from '../../ui/cells/things';
import { pointBelow } from '../../ui/moreBelow';
import { Popup } from '../../ui/popups/Popup';
import { BandRow } from '../../ui/rankings/BandRow';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import type { Prizes } from './prizes';
import { BossRewardPanleSkin } from './skins';

const CHANCE = 1007749;

/** A reward that can be won, without its amount. */
export class BossRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.visible = false;
  }
}

/** Heading of the last kind of reward, and the note that says when the rewards arrive. */
export interface RewardWords {
  reward: Words;
  note: Words;
}

const KILLED: RewardWords = { reward: 1001808, note: 1001842 };

export interface BossRewardPanle extends Parts<typeof BossRewardPanleSkin> {}

/**
 * The rewards of a boss that many players fight: for places in the ranking, for taking part, and for the boss's
 * death.
 */
export class BossRewardPanle extends Popup {
  static override readonly skin = BossRewardPanleSkin;

  static get instance(): BossRewardPanle {
    return only(BossRewardPanle);
  }

  constructor() {
    super();
    this.list.cellClass = BandRow;
    pointBelow(this.bar2);
  }

  /** `reward` is for the fight itself, or for the boss's death. */
  show({ bands, forAll, chance }: Prizes, reward: string, words = KILLED): void {
    this.lb1.text = lang(words.reward);
    this.lb3.text = lang(words.note);
    showRecords(this.list, bands);
    showRewards(this.list0, forAll);
    showRewards(this.list1, reward);
    this.lb2.text = chance > 0 ? `${lang(CHANCE)}${chance}%` : '';
    this.bar2.scrollV = 0;
    this.open();
  }
}
