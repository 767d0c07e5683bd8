import { later } from '../../core/mvc/life';
import { playerName } from '../../core/text/playerName';
import { only } from '../../core/util/only';
import { type Parts, tween } from '../../engine';
import { CountryData } from '../../guild/CountryData';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { Popup } from '../../ui/popups/Popup';
import { FristZhdData } from './FristZhdData';
import { FristZhdXzPanel1Skin } from './popupSkins';

/** ms that the introduction lasts, and ms in which the two players step in. */
const [SHOWN, STEPS_IN] = [4600, 300];
/** x at which each player starts and stops. */
const WAYS = [
  [-280, 170],
  [920, 470],
] as const;

/** The player's name with their server. */
export const ownName = () => playerName({ sid: CountryData.instance.msid, name: RoleData.instance.nickName });

export interface FristZhdXzPanel1 extends Parts<typeof FristZhdXzPanel1Skin> {}

/** Introduces the two players of a duel. */
export class FristZhdXzPanel1 extends Popup {
  static override readonly skin = FristZhdXzPanel1Skin;

  static get instance(): FristZhdXzPanel1 {
    return only(FristZhdXzPanel1);
  }

  private goOn: (() => void) | undefined;

  /** `then` runs when the introduction is over, or when the player closes it. */
  show(then: () => void): void {
    const { difRole } = FristZhdData.instance;
    this.goOn = then;
    this.name0.text = ownName();
    this.name1.text = playerName(difRole ?? {});
    this.role0.show(AutoUtil.getMovieClipLH(RoleData.instance.pictureId));
    this.role1.show(AutoUtil.getMovieClipLH(difRole?.pictureId ?? 0));
    this.open();
    for (const [i, role] of [this.role0, this.role1].entries()) {
      const [from, to] = WAYS[i]!;
      role.x = from;
      tween(role).to({ x: to }, STEPS_IN);
    }
    this.vs.show('vsmc');
    later(this, SHOWN, this.close);
  }

  override close(): void {
    super.close();
    this.vs.show();
    const { goOn } = this;
    this.goOn = undefined;
    goOn?.();
  }
}
