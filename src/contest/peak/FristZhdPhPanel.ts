/*
 * Draws a podium, a list and the player's own row from the ranking kept in `FristZhdData`. Opening
 * the panel dispatches an event, and changes to `phUpdate` or `update` redraw all three parts
 * together. Each entry passes through `standing`, so the parts share one row format. The own row
 * is not stored: it is put together from role data at each read, with its place looked up in the
 * ranking.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { bandsOf } from '../../core/tables/HDRankRewardDefinition';
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { PaiHangLevelRender } from '../../social/rankings/PaiHangLevelRender';
import { UIComponent } from '../../ui/managers/UIComponent';
import { BandPopup } from '../../ui/rankings/BandPopup';
import type { Standing } from '../../ui/rankings/RankRow';
import { showRecords } from '../../ui/records';
import { FristZhdData, type FristZhdRole1 } from './FristZhdData';
import { FristZhdDefinition } from './FristZhdDefinition';
import { FristZhdPhEvent } from './FristZhdEvents';
import { FristZhdPhPanelSkin } from './skins';

/** The popup with the rewards for places. After `most`, places have no numbers. */
const REWARDS = { ranking: 701, title: 1007915, note: 1007939, most: 100 };

/**
 * An entry without a name stands for a free place: `{ pid: 0, rank: 2 }` keeps its rank of 2 but
 * gets an empty name and an empty value.
 */
function standing({ pid, name = '', sid, level, picture, titleId, code = 0, rank = 0 }: FristZhdRole1) {
  // If `rankOf` finds nothing for the points, the name of the segment is empty and the value still
  // shows the points on its second line.
  const { segment_name = '' } = FristZhdDefinition.instance.rankOf(code) ?? {};
  const player = { pid, level, pictureId: picture, titleId, show: true };
  const row = { ...player, rank, name: name && playerName({ sid, name }) } as Standing['row'];
  return { row, value: name ? `${segment_name}\n${lang(1007949)} ${code}` : '' };
}

export interface FristZhdPhPanel extends Parts<typeof FristZhdPhPanelSkin> {}

/** The best players of all servers: three on the podium, the others below, and the player's own place. */
export class FristZhdPhPanel extends UIComponent {
  static override readonly skin = FristZhdPhPanelSkin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = PaiHangLevelRender;
    this.rewardBtn.on('tap', () => {
      const { ranking, ...view } = REWARDS;
      // `own` is a function, so the place is worked out when the popup asks for it and not at the
      // tap.
      BandPopup.instance.show({ ...view, bands: bandsOf(ranking), own: () => ({ rank: this.own1.rank }) });
    });
    watch(this, FristZhdData.instance, ['phUpdate', 'update'], this.showRanks);
  }

  override create(): void {
    super.create();
    dispatch(new FristZhdPhEvent());
  }

  /** The player's own row, with the points that they have by now. */
  private get own1(): FristZhdRole1 {
    const { pid = 0, nickName, level, pictureId, titleId } = RoleData.instance;
    const { ranks, code } = FristZhdData.instance;
    // Both ids are turned into numbers, because a strict comparison of a string with a number
    // would never match. A player outside the ranking gets no rank here, which `standing` turns
    // into 0.
    const { rank } = ranks.find((row) => Number(row.pid) === Number(pid)) ?? {};
    return {
      pid,
      name: nickName,
      sid: CountryData.instance.msid,
      level: Number(level),
      picture: pictureId,
      titleId,
      code,
      rank,
    };
  }

  private showRanks(): void {
    const { ranks } = FristZhdData.instance;
    const podium = [this.first, this.second, this.third];
    for (const [i, place] of podium.entries())
      place.data = standing(ranks.find(({ rank }) => rank === i + 1) ?? { pid: 0, rank: i + 1 });
    // An entry without a rank counts as 0 and is left out, so the list begins with rank 4.
    const others = ranks.filter(({ rank = 0 }) => rank > podium.length);
    showRecords(this.list, others.map(standing), ranks.length > 0 ? this.none : undefined);
    this.own.data = standing(this.own1);
  }
}
