import { hear } from '../../../core/mvc/life';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { SingleRoleData } from '../../../social/profile/SingleRoleData';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { HaiYuTshRender2Skin } from './skins';

/** A place on a shared island: the id of the player there, or 0, and whether another player can be invited to it. */
export interface MemberPlace {
  pid: number;
  isOpen: boolean;
}

export interface HaiYuTshRender2 extends Parts<typeof HaiYuTshRender2Skin> {}

/** A place for a player on a shared island. */
export class HaiYuTshRender2 extends ListRenderer<MemberPlace> {
  static override readonly skin = HaiYuTshRender2Skin;

  constructor() {
    super();
    this.touchChildren = false;
    hear(this, SingleRoleData.instance, 'told', () => this.vo && this.draw(this.vo));
  }

  protected override draw({ pid, isOpen }: MemberPlace): void {
    this.head.visible = this.nameLb.visible = pid > 0;
    this.empty.visible = !pid;
    this.nobody.visible = !pid && !isOpen;
    this.btn.visible = this.nameLb0.visible = !pid && isOpen;
    if (!pid) return;
    const own = RoleData.instance;
    const isOwn = pid === Number(own.pid);
    const { nickName = '', level = '' } = isOwn ? own : SingleRoleData.instance.getsingle(pid);
    this.head.showFace({ pid, level });
    this.nameLb.text = nickName;
  }
}
