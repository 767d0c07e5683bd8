/*
 * Draws one lord's seat in the list of `TowerBZHPanel`. It brings the player and other holders
 * into one shape first, so that the portrait, name and power need no separate cases. The buttons
 * depend on whether the player has climbed high enough in this tower. It handles no taps itself;
 * the panel finds the row and its button.
 */
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { SmallGoodRender } from '../../ui/cells/SmallGoodRender';
import { tint } from '../../ui/kit';
import { showRewards } from '../../ui/rewards';
import { TowerBaZHRenderSkin } from './cellSkins';
import { type Seat, TowerData } from './TowerData';

const POWER = 1003301;
const OWN = 1003306;
const LORD = 1003312;
const [CLEAR, FLOOR] = [1003314, 1003315];
const CHALLENGE = 1003311;
const VACANT = '虚位以待';

export interface TowerBaZHRender extends Parts<typeof TowerBaZHRenderSkin> {}

/** A lord's seat, with its holder, its daily reward, and a button to take it. */
export class TowerBaZHRender extends ListRenderer<Seat> {
  static override readonly skin = TowerBaZHRenderSkin;

  protected override draw({ type, need_level, reward, lord, isOwn }: Seat): void {
    const data = TowerData.instance;
    const { pid, level, nickName: roleName } = RoleData.instance;
    this.bg.source = isOwn ? '226_json.own' : 'ui_json.slip';
    this.seatLb.text = `${need_level}${lang(LORD)}`;
    showRewards(this.list, reward, SmallGoodRender);

    // For the player's own seat the data comes from `RoleData`, not from `lord`. A free seat
    // leaves `holder` undefined, which brings up the empty throne.
    const holder = isOwn ? { pid, grade: level ?? '', roleName } : lord;
    // The player's power here is the score stored with the tower's seats, not the current power
    // that the panel shows.
    const power = isOwn ? data.seatsIn(type).fightingScore : lord?.fighting;
    this.head.visible = !!holder;
    this.throne.visible = !holder;
    if (holder) this.head.show(holder.pid ?? 0, holder.grade);
    this.nameLb.text = holder?.roleName ?? VACANT;
    this.nameLb.color = holder ? tint.ink : tint.inkSoft;
    this.zdl.text = holder ? `${lang(POWER)} ${AutoUtil.getNumberStr(power ?? 0)}` : '';

    // With 90 floors cleared, a seat that needs 100 shows neither button, and a red text names the
    // floor to clear. From 100 on, exactly one button shows, unless the seat is the player's own.
    const isReached = need_level <= data.getCountryLv(type);
    this.btn.visible = isReached && !isOwn && !!lord;
    this.btn.label = lang(CHALLENGE);
    this.btn0.visible = isReached && !isOwn && !lord;
    this.lb.text = isOwn ? lang(OWN) : isReached ? '' : `${lang(CLEAR)}${need_level}${lang(FLOOR)}`;
    this.lb.color = isOwn ? tint.good : tint.bad;
  }
}
