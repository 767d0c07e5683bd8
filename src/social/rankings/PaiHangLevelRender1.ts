import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { fitText } from '../../ui/placing';
import type { Standing } from '../../ui/rankings/RankRow';
import { openProfile } from '../../ui/window/openProfile';
import { PaiHangLevelRender1Skin } from './cellSkins';

const VACANT = 1003533;

export interface PaiHangLevelRender1 extends Parts<typeof PaiHangLevelRender1Skin> {}

/** One of the three best players, on a block of the podium. A tap opens the profile, if the player has one. */
export class PaiHangLevelRender1 extends ListRenderer<Standing> {
  static override readonly skin = PaiHangLevelRender1Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.touchChildren = false;
    this.on('tap', () => {
      const { pid, show } = this.vo?.row ?? {};
      if (pid && show) openProfile(pid);
    });
  }

  protected override draw({ row, value }: Standing): void {
    const { rank, pid, name, pictureId = 0 } = row;
    const isTaken = !!name && !!pid;
    this.medal.source = `ui_json.ui_8${rank}`;
    this.nameLb.text = isTaken ? name : lang(VACANT);
    fitText(this.nameLb, 20, 14);
    this.value.text = value.replace('\n', ' ');
    fitText(this.value, 17, 13);
    this.ring.show(isTaken ? '' : 'ch_jcxk');
    this.role.show(isTaken ? AutoUtil.getMovieClipStr(pictureId) : '');
    // The third player stands at the right edge and looks to the middle, where a long weapon has room.
    this.role.mirrored = rank === 3;
    this.head.visible = isTaken;
    if (isTaken) this.head.showFace({ ...row, pid });
  }
}
