import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { playerName } from '../../core/text/playerName';
import { Component, type Parts } from '../../engine';
import { fitText } from '../../ui/placing';
import { CrossTeamEvent } from './CrossEvents';
import type { CrossRankVo } from './CrossServiceData';
import { HeadPicSkin } from './headSkins';

export interface HeadPic extends Parts<typeof HeadPicSkin> {}

/** A player of the contest, or an empty place. A tap asks for the player's teams. */
export class HeadPic extends Component {
  static override readonly skin = HeadPicSkin;

  private vo: CrossRankVo | undefined;

  constructor() {
    super();
    this.touchChildren = false;
    this.on('tap', (event) => {
      if (!this.vo) return;
      event.handled = true;
      dispatch(new CrossTeamEvent({ pid: this.vo.pid }));
    });
  }

  set data(player: CrossRankVo | undefined) {
    this.vo = player;
    this.head.visible = this.nameLb.visible = !!player;
    this.vacant.visible = !player;
    if (!player) return;
    const { pid, level, pictureId, titleId } = player;
    this.head.showFace({ pid, level, pictureId, titleId });
    this.nameLb.text = playerName(player);
    fitText(this.nameLb, 32, 18);
  }

  /** Like `data`, but without the name, for places where it is written beside the head. */
  set noNameData(player: CrossRankVo | undefined) {
    this.data = player;
    this.nameLb.visible = false;
  }
}
