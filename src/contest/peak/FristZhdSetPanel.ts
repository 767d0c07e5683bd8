/*
 * Shows the player's line-up beside the heroes that the opponent has left, both redrawn from
 * `FristZhdData` on `duelUpdate`. Dragging a hero changes no position here: it dispatches an event
 * with the hero and the two places, and the grid is drawn again when the data changes. While
 * `isWaiting` is set, heroes can't be moved and the waiting button replaces the normal one.
 */
import { FormationSetRender1 } from '../../battle/lineup/FormationSetRender';
import { ENEMY_ORDER, PositionGrid } from '../../battle/lineup/PositionGrid';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { MAP } from './FristZhdController';
import { FristZhdData } from './FristZhdData';
import { FristZhdEvent2, FristZhdRoleEvent2, FristZhdRoleEvent3 } from './FristZhdEvents';
import { timeLeft } from './FristZhdXzPanel';
import { FristZhdSetPanelSkin } from './skins';

export interface FristZhdSetPanel extends Parts<typeof FristZhdSetPanelSkin> {}

/** The player places the ten heroes that are left, and sees those that the opponent has left. */
export class FristZhdSetPanel extends UIComponent {
  static override readonly skin = FristZhdSetPanelSkin;

  private readonly duel = FristZhdData.instance;
  /**
   * This runs as soon as the base constructor returns, so `this.list` must exist by then.
   */
  private readonly grid = new PositionGrid(this.list, {
    mayMove: () => !this.duel.isWaiting,
    moved: (from, to) => this.move(from, to),
    tapped() {},
  });

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rivals.cellClass = FormationSetRender1;
    this.btn.on('tap', () => dispatch(new FristZhdEvent2()));
    this.countryBtn.on('tap', () => withPanel('RoleCountryPanel', (popup) => popup.show()));
    watch(this, this.duel, 'duelUpdate', this.showDuel);
  }

  override create(): void {
    super.create();
    this.land.show(MAP);
    dispatch(new FristZhdRoleEvent2());
  }

  private heroAt(place: number): HeroVo | undefined {
    const { rolePos } = this.duel;
    // `rolePos` maps hero ids to places, so the search runs backwards through its keys. With `{
    // '12': 3 }`, place 3 finds the key '12', which becomes a number again for `getHero`. A place
    // that no hero holds gives undefined.
    const id = Object.keys(rolePos).find((one) => rolePos[one] === place);
    return (id && RoleData.instance.getHero(Number(id))) || undefined;
  }

  /** A hero dropped outside the grid stays in the line-up. */
  private move(from: number, to?: number): void {
    const hero = this.heroAt(from);
    // A target of 0 is dropped just like a missing one, and so is a move from an empty place. A
    // valid move from 2 to 5 sends `fromId` 2 and `toId` 5.
    if (hero && to) dispatch(new FristZhdRoleEvent3({ heroPid: hero.id, fromId: from, toId: to }));
  }

  private showDuel(): void {
    const { difRole, isWaiting, pptime1, fighting, banned } = this.duel;
    // Without an opponent there is nothing to compare with, so the panel stays as it was.
    if (!difRole) return;
    this.grid.show((place) => ({ unit: this.heroAt(place) }));
    // Filtering closes the gaps: of heroes 11, 12 and 13 with 12 banned, 13 moves up to second.
    // The list below pairs them with `ENEMY_ORDER` by index, so the places shown are not taken
    // from the opponent's line-up, and places left over stay empty.
    const left = (difRole.heros ?? []).filter((heroId) => !banned.includes(heroId));
    showRecords(
      this.rivals,
      ENEMY_ORDER.map((place, i) => ({ place, unit: left[i] ? this.duel.rivalHero(left[i]) : undefined })),
    );
    const { pid = 0, level, pictureId, titleId } = difRole;
    this.lb0.text = lang(1003351);
    this.zdl.text = AutoUtil.getNumberStr(fighting);
    this.head.showFace({ pid, level, pictureId, titleId });
    this.nameLb.text = playerName(difRole);
    this.zdl0.text = AutoUtil.getNumberStr(difRole.fighting);
    this.btn.visible = !isWaiting;
    this.waitBtn.visible = isWaiting;
    countdown(this.time, pptime1, timeLeft);
  }
}
