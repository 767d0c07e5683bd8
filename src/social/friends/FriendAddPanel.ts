/*
 * Lets the player look for new friends and ask them, one by one or all at once. The panel changes
 * no data itself: it dispatches requests, and `FriendData` signals when the answers are in.
 * `update` redraws the whole list from `introList`, while `addupdate` only brings the buttons in
 * line with `appList`, the players already asked.
 */
import { page } from '../../core/boot/page';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { FriendData, type FriendVo } from './FriendData';
import { FriendApplyEvent, FriendFindEvent, FriendIntroEvent } from './FriendEvents';
import { PlayerRow } from './PlayerRow';
import { FriendAddPanelSkin, FriendAddRenderSkin } from './skins';

/** Height of the note that one publisher wants. */
const NOTE = 32;

function apply(players: readonly FriendVo[]): void {
  dispatch(new FriendApplyEvent(players));
}

export interface FriendAddPanel extends Parts<typeof FriendAddPanelSkin> {}

/** Players who may become friends: recommended ones, or the results of a search by name. */
export class FriendAddPanel extends UIComponent {
  static override readonly skin = FriendAddPanelSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = FriendAddRender;
    if (page.JPpf === 'G') {
      this.note.visible = true;
      // The ground and the scroller shrink together, so the list doesn't run under the note.
      for (const part of [this.ground, this.bar]) part.height -= NOTE;
    }
    this.findBtn.on('tap', this.find, this);
    // A tap on the field empties it.
    this.nameLb.on('tap', () => {
      this.nameLb.text = '';
    });
    this.changeBtn.on('tap', this.recommend, this);
    // `free` is read at the tap, so players asked since the list was drawn aren't asked again.
    this.onekeyBtn.on('tap', () => apply(this.free));
    watch(this, FriendData.instance, 'update', this.showPlayers);
    hear(this, FriendData.instance, 'addupdate', this.showAsked);
  }

  override create(): void {
    // Drops the last search, because the list goes back to recommended players.
    this.nameLb.text = '';
    this.recommend();
  }

  /** The players in the list whom the player has not asked yet. */
  private get free(): FriendVo[] {
    const { introList, appList } = FriendData.instance;
    return introList.filter(({ pid }) => !appList.has(pid));
  }

  private recommend(): void {
    dispatch(new FriendIntroEvent());
  }

  private find(): void {
    // A name of nothing but spaces counts as empty and sends no request.
    const roleName = this.nameLb.text.trim();
    if (roleName) dispatch(new FriendFindEvent({ roleName }));
  }

  private showPlayers(): void {
    showRecords(this.list, FriendData.instance.introList, this.none);
    this.showAsked();
  }

  private showAsked(): void {
    // Redraws the rows, since each one chooses its own button in `draw`.
    this.list.refresh();
    // With five players listed and four asked, the button stays for the fifth. After that, or with
    // an empty list, `onekeyBtn0` takes its place.
    this.onekeyBtn.visible = this.free.length > 0;
    this.onekeyBtn0.visible = !this.onekeyBtn.visible;
  }
}

export interface FriendAddRender extends Parts<typeof FriendAddRenderSkin> {}

/** A player who can be asked to become a friend. */
export class FriendAddRender extends PlayerRow {
  static override readonly skin = FriendAddRenderSkin;

  override childrenCreated(): void {
    super.childrenCreated();
    // `vo` is read at the tap, so the request goes to the player whom the row shows at that
    // moment.
    this.btn.on('tap', () => apply([this.vo!]));
  }

  protected override draw(player: FriendVo): void {
    super.draw(player);
    this.btn0.visible = FriendData.instance.appList.has(player.pid);
    this.btn.visible = !this.btn0.visible;
  }
}
