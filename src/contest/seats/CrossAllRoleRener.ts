import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import { serverNow } from '../../core/time/serverNow';
import { type Parts, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { leftText } from '../../ui/countdown';
import { showRank } from '../../ui/ranks';
import { CrossAllRoleRenerSkin } from './cardSkins';
import { type CrossAllRoleVo, SeatData } from './SeatData';

const TAKE = 1007405;
const COLOR = { held: 0xffffff, free: 0x00ff66 };

export interface CrossAllRoleRener extends Parts<typeof CrossAllRoleRenerSkin> {}

/** A seat during the fight. Its card lies face down, or shows the rank and the holder. */
export class CrossAllRoleRener extends ListRenderer<CrossAllRoleVo> {
  static override readonly skin = CrossAllRoleRenerSkin;

  private canFight = false;

  protected override draw(seat: CrossAllRoleVo): void {
    const { rank, pid, name, picture = 0, battle } = seat;
    const { instance } = SeatData;
    const isOpen = instance.isOpen(seat);
    const isHeld = isOpen && !!Number(pid) && !!name;
    const isOwn = isHeld && Number(pid) === Number(RoleData.instance.pid);
    const isWorse = instance.loc > 0 && rank > instance.loc;
    this.canFight = isHeld && !isOwn && !isWorse;
    this.back.visible = !isOpen;
    this.front.visible = isOpen;
    this.halo.visible = isOwn;
    this.live.visible = isHeld && !!battle;
    this.role.show(isHeld ? AutoUtil.getMovieClipStr(picture) : '');
    this.btn.visible = isOpen && !isHeld && !isWorse;
    this.nameLb.visible = isHeld || this.btn.visible;
    this.nameLb.text = isHeld ? playerName(seat) : lang(TAKE);
    this.nameLb.color = isHeld ? COLOR.held : COLOR.free;
    showRank(this.medal, this.rank, rank);
    this.showTime();
  }

  /** Shows a shield as long as the holder is protected. Otherwise a text says that the player can take this seat. */
  showTime(): void {
    const { vo } = this;
    const left = vo && this.front.visible && vo.name ? (vo.proTime ?? 0) - serverNow() : 0;
    this.shield.visible = left > 0;
    this.time.visible = left > 0 || this.canFight;
    this.time.text = left > 0 ? `${lang(1007425)} ${leftText(left)}` : lang(TAKE);
  }

  /** Turns the card over in a flash of light. Its other side begins to show after `ms`. */
  turn(ms: number): void {
    const { back, front } = this;
    const middle = back.width / 2;
    EffectUtil.showEft('equip_mc_ll', middle, back.height / 2, undefined, undefined, 1, 1, this);
    tween(back).to({ scaleX: 0, x: middle }, ms).set({ scaleX: 1, x: 0 });
    Object.assign(front, { scaleX: 0, x: middle });
    tween(front)
      .wait(ms)
      .to({ scaleX: 1, x: 0 }, ms / 2);
  }
}
