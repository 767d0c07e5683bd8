import { ActivityData } from '../../../activity/ActivityData';
import { hear } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { turnCard } from '../../../ui/anim/turnCard';
import { thingsOf } from '../../../ui/cells/things';
import { Popup } from '../../../ui/popups/Popup';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { GoodLuckData } from './GoodLuckData';
import { GoodLuckRWEvent } from './GoodLuckEvents';
import { GoodLuckRender } from './GoodLuckRender';
import { isTurning } from './goodLuckCommands';
import { GoodLuckPanelSkin } from './skins';

/** The cards form a frame: three above, three below, two on each side. */
const PLACES = [
  [74, 236],
  [250, 236],
  [426, 236],
  [74, 414],
  [426, 414],
  [74, 592],
  [426, 592],
  [74, 770],
  [250, 770],
  [426, 770],
] as const;

export interface GoodLuckPanel extends Parts<typeof GoodLuckPanelSkin> {}

/** Ten cards, of which the player turns one. */
export class GoodLuckPanel extends Popup {
  static override readonly skin = GoodLuckPanelSkin;

  static get instance(): GoodLuckPanel {
    return only(GoodLuckPanel);
  }

  private kind = 0;
  private isTurned = false;

  private readonly cards = PLACES.map(([x, y]) => {
    const card = Object.assign(new GoodLuckRender(), { x, y });
    card.on('tap', () => this.turn(card));
    return this.addChild(card);
  });

  protected override childrenCreated(): void {
    // When the event ends, the popup closes and the server compensates the player by mail.
    hear(this, ActivityData.instance, 'update', () => {
      if (!GoodLuckData.instance.waits(this.kind)) this.close();
    });
  }

  /** Deals new cards, unless the board is open or the reply for the last card is still on its way. */
  show(kind: number): void {
    if (this.isOpen || isTurning(kind)) return;
    this.kind = kind;
    this.isTurned = false;
    const deck = GoodLuckData.instance.goodsOf(kind).map((goods, back) => ({ goods, back, kind }));
    for (const card of this.cards) {
      const [dealt] = deck.splice(Math.floor(Math.random() * deck.length), 1);
      card.visible = !!dealt;
      card.data = dealt;
    }
    this.open();
  }

  private turn(card: GoodLuckRender): void {
    if (this.isTurned || !card.vo) return;
    if (!card.isClosed) {
      ShowRewardPanel.instance.show(thingsOf(card.vo.goods.reward)[0]);
      return;
    }
    this.isTurned = true;
    turnCard(card, () => {
      this.close();
      dispatch(new GoodLuckRWEvent({ kind: this.kind }));
    });
  }
}
