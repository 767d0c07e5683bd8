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

/** In ms: how long it shows, and how long the two take to step in. */
const [SHOWN, STEPS_IN] = [4600, 300];
/** From where they come, and where they stand. */
const WAYS = [
  [-280, 170],
  [920, 470],
] as const;

/** The player, with his server. */
export const ownName = () => playerName({ sid: CountryData.instance.msid, name: RoleData.instance.nickName });

export interface FristZhdXzPanel1 extends Parts<typeof FristZhdXzPanel1Skin> {}

/** Introduces the two who meet. */
export class FristZhdXzPanel1 extends Popup {
  static override readonly skin = FristZhdXzPanel1Skin;

  static get instance(): FristZhdXzPanel1 {
    return only(FristZhdXzPanel1);
  }

  private goOn: (() => void) | undefined;

  /** `then` runs when the player has seen them, or does not want to. */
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
