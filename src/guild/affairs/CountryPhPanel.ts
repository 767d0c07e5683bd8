/*
 * Requests the ranking on opening and draws it when rongyUpdate reports the reply. Members and the
 * player's own row pass through the same conversion into a Standing, so both can be drawn by
 * CountryPhRender. A tap on a member opens the profile, and the button opens a popup with the
 * rewards by place.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { bandsOf } from '../../core/tables/HDRankRewardDefinition';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { UIComponent } from '../../ui/managers/UIComponent';
import { BandPopup } from '../../ui/rankings/BandPopup';
import type { Standing } from '../../ui/rankings/RankRow';
import { onRecordTap, showRecords } from '../../ui/records';
import { openProfile } from '../../ui/window/openProfile';
import { CountryData } from '../CountryData';
import { CountryJxData, type HonourRow } from './CountryJxData';
import { CountryPhEvent } from './CountryJxEvents';
import { CountryPhRender } from './CountryPhRender';
import { CountryPhPanelSkin } from './skins';

const RANKING = 300;
const ranking = () => CountryJxData.instance;

/**
 * Takes the number out of the row and passes it on as formatted text beside it.
 */
const standing = ({ value, ...row }: HonourRow): Standing => ({
  row: { ...row, show: 1 },
  value: AutoUtil.getNumberStr(value),
});

export interface CountryPhPanel extends Parts<typeof CountryPhPanelSkin> {}

/** The ranking of the members by honour, the player's own place, and the rewards for the places. */
export class CountryPhPanel extends UIComponent {
  static override readonly skin = CountryPhPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = CountryPhRender;
    onRecordTap(this.list, ({ row }: Standing) => openProfile(row.pid));
    this.btn.on('tap', this.showRewards, this);
    watch(this, ranking(), 'rongyUpdate', this.showRanking);
  }

  override create(): void {
    this.bar.scrollV = 0;
    dispatch(new CountryPhEvent());
  }

  private showRanking(): void {
    const { listAll, myRank: rank, rongyUpdate } = ranking();
    SingleRoleData.instance.getsinglexx(listAll.map(({ pid }) => pid));
    // `none` is passed only after a reply has raised the counter, so the list that is empty before
    // loading is not presented as an empty ranking.
    showRecords(this.list, listAll.map(standing), rongyUpdate > 0 ? this.none : undefined);
    const { pid, nickName: name } = RoleData.instance;
    // Built from the player's own data instead of being looked up in listAll, so the row also
    // works for a player without a place, whose rank is -1.
    this.own.data = standing({ rank, pid: Number(pid), name, value: CountryData.instance.totalHonour });
  }

  private showRewards(): void {
    BandPopup.instance.show({
      title: 1006407,
      note: 1006475,
      bands: bandsOf(RANKING),
      // A function, so the rank is read when the popup asks for it.
      own: () => ({ rank: ranking().myRank }),
    });
  }
}
