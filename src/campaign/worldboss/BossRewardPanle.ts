import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import type { Thing } from '../../ui/cells/things';
import { Popup } from '../../ui/popups/Popup';
import { showRank } from '../../ui/ranks';
import { showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import type { BossRewardVo, WorldBossVo } from '../WorldBossDefinition';
import { rewardsOf } from './prizes';
import { BossRewardPanleSkin, PeopleRewardRenderSkin } from './skins';

const CHANCE = 1007749;

/** A reward without its number: what there may be to win. */
export class BossRender extends BossRWRender {
  protected override draw(thing: Thing): void {
    super.draw(thing);
    this.count.visible = false;
  }
}

export interface PeopleRewardRender extends Parts<typeof PeopleRewardRenderSkin> {}

/** What some places in the ranking bring. */
export class PeopleRewardRender extends ListRenderer<BossRewardVo> {
  static override readonly skin = PeopleRewardRenderSkin;

  protected override draw({ rank_min, rank_max, reward }: BossRewardVo): void {
    showRank(this.pic, this.lb, [rank_min, rank_max]);
    showRewards(this.list, reward);
    this.bar.scrollH = 0;
  }
}

export interface BossRewardPanle extends Parts<typeof BossRewardPanleSkin> {}

/** What a world boss brings: for a place in the ranking, for taking part, and for its death. */
export class BossRewardPanle extends Popup {
  static override readonly skin = BossRewardPanleSkin;

  static get instance(): BossRewardPanle {
    return only(BossRewardPanle);
  }

  constructor() {
    super();
    this.list.cellClass = PeopleRewardRender;
  }

  show({ boss_level, reward }: WorldBossVo): void {
    const { bands, forAll, chance } = rewardsOf(boss_level);
    showRecords(this.list, bands);
    showRewards(this.list0, forAll);
    showRewards(this.list1, reward);
    this.lb2.text = chance > 0 ? `${lang(CHANCE)}${chance}%` : '';
    this.bar2.scrollV = 0;
    this.open();
  }
}
