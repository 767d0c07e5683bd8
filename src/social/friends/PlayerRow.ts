import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { type FriendVo, lastSeen } from './FriendData';
import type { PlayerRowView } from './skins';

export interface PlayerRow<T extends FriendVo = FriendVo> extends ListRenderer<T>, PlayerRowView {}

/**
 * Another player in a list: head, name, power, and when they were last online. The row's skin begins with
 * `...playerRowParts()` and adds its own buttons.
 */
export abstract class PlayerRow<T extends FriendVo = FriendVo> extends ListRenderer<T> {
  protected override draw(player: T): void {
    this.head.show(player.pid, player.level);
    this.nameLb.text = player.nickname;
    this.zdl.text = AutoUtil.getNumberStr(player.fightingScore);
    Object.assign(this.state, lastSeen(player));
  }
}
