import { startBattle } from '../../../battle/startBattle';
import { WarType } from '../../../battle/WarType';
import { hear, later } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { only } from '../../../core/util/only';
import { type Parts, Picture } from '../../../engine';
import { turnCard } from '../../../ui/anim/turnCard';
import { Popup } from '../../../ui/popups/Popup';
import { ChinaHdData } from './ChinaHdData';
import { ChinaHdFPZEvent } from './ChinaHdEvents';
import { CARDS, ChinaLuckPanelSkin } from './skins';

const BACK = '256_json.256_4';
/** How long the turned card is shown before the battle starts, in ms. */
const LOOK = 1500;

export interface ChinaLuckPanel extends Parts<typeof ChinaLuckPanelSkin> {}

/** Nine cards. The one that the player turns affects the battle for the floor. */
export class ChinaLuckPanel extends Popup {
  static override readonly skin = ChinaLuckPanelSkin;

  static get instance(): ChinaLuckPanel {
    return only(ChinaLuckPanel);
  }

  /** The card that the player has tapped. */
  private chosen: Picture | undefined;

  private readonly cards = CARDS.map(([x, y]) => {
    const card = Object.assign(new Picture(), { x, y, width: 146, height: 170, source: BACK });
    card.touchEnabled = true;
    card.on('tap', () => this.turn(card));
    return this.addChild(card);
  });

  protected override childrenCreated(): void {
    hear(this, ChinaHdData.instance, 'pzupdate', this.reveal);
  }

  show(): void {
    this.reset();
    this.open();
  }

  private reset(): void {
    this.chosen = undefined;
    for (const card of this.cards) Object.assign(card, { source: BACK, alpha: 1 });
  }

  /** While a card turns, the popup can't be closed, because the battle is about to start. */
  override back(): void {
    if (!this.chosen) super.back();
  }

  private turn(card: Picture): void {
    if (this.chosen) return;
    this.chosen = card;
    for (const other of this.cards) if (other !== card) other.alpha = 0.6;
    turnCard(card, () => dispatch(new ChinaHdFPZEvent()));
  }

  private reveal(): void {
    const { pzNum } = ChinaHdData.instance;
    if (!this.chosen || pzNum === undefined) {
      this.reset();
      return;
    }
    this.chosen.source = `256_json.256_1${pzNum}`;
    later(this, LOOK, () => {
      this.chosen = undefined;
      this.close();
      startBattle(WarType.TYPE21);
    });
  }
}
