import { bandOf } from '../../../core/tables/HDRankRewardDefinition';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { fitText } from '../../../ui/placing';
import { showRank } from '../../../ui/ranks';
import { showRewards } from '../../../ui/rewards';
import type { Racer } from '../KaifuHdData';
import type { RaceRow } from './races';
import { KaifuHd2Render1Skin } from './skins';

/** Players below this rank are shown without a number. */
const LISTED = 50;
/** The x position of the value: without the power icon, and beside it. */
const VALUE = { alone: 192, signed: 248 };

type RacerRecord = Racer & { row: RaceRow };

export interface KaifuHd2Render1 extends Parts<typeof KaifuHd2Render1Skin> {}

/** A player in a race, with rank, value and the reward for that rank. */
export class KaifuHd2Render1 extends ListRenderer<RacerRecord> {
  static override readonly skin = KaifuHd2Render1Skin;

  protected override draw({ rank, name, value, lv, playPic, playPicFrame, row }: RacerRecord): void {
    showRank(this.rankIcon, this.rankNum, rank, { most: LISTED });
    Object.assign(this.pic, { sex: playPic, titleId: playPicFrame, lv });
    this.roleName.text = name;
    fitText(this.roleName, 21);
    this.img.visible = !row.value;
    this.roleStage.x = row.value ? VALUE.alone : VALUE.signed;
    const amount = AutoUtil.getNumberStr(value);
    this.roleStage.text = row.value ? lang(row.value, amount) : amount;
    showRewards(this.list, bandOf(row.bands, rank)?.reward);
  }
}
