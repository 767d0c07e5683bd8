/*
 * Runs the phase in which heroes are banned. A tap on a card sends only its slot, and the hero
 * appears once `FristZhdData` holds it and `duelUpdate` fires. For a new duel, the introduction, a
 * call and the dealing of the cards follow each other. Otherwise the fan is there at once, with
 * the heroes already revealed. When enough are banned, the player confirms through the same event.
 */
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import type { Parts } from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { countdown, wholeSeconds } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { FristZhdPic2, FristZhdPic4 } from './cards';
import { BANS, FristZhdData } from './FristZhdData';
import { CONFIRM, FristZhdEvent1 } from './FristZhdEvents';
import { FristZhdXzPanel1 } from './FristZhdXzPanel1';
import { dealFan, layFan } from './fan';
import { FristZhdXzPanelSkin } from './skins';

const [TOO_FEW, ENOUGH] = [100262, 100263];
/** How much lower the cards lie than in the contest's window. */
const LOWER = 100;
/** ms in which the player is told to ban heroes, before the cards are dealt. */
const CALL = 1600;

/** Options for a countdown such as "剩余时间：45s". */
export const timeLeft = { before: 1007937, write: (ms: number) => `${wholeSeconds(ms)}s` };

export interface FristZhdXzPanel extends Parts<typeof FristZhdXzPanelSkin> {}

/** The player bans five of the opponent's heroes by turning over cards, without knowing who is under them. */
export class FristZhdXzPanel extends UIComponent {
  static override readonly skin = FristZhdXzPanelSkin;

  private readonly duel = FristZhdData.instance;
  private readonly cards = layFan(this.fan, FristZhdPic4, LOWER);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = FristZhdPic2;
    for (const [slot, card] of this.cards.entries()) card.on('tap', () => this.turn(slot));
    this.btn.on('tap', this.confirm, this);
    hear(this, this.duel, 'duelUpdate', this.showBans);
    watch(this, this.duel, 'duelUpdate', this.showDuel);
  }

  override create(): void {
    super.create();
    const { duel } = this;
    for (const [slot, card] of this.cards.entries()) {
      // The cards may be left over from an earlier opening, so the shine is cleared and the data
      // set directly, without the turning animation.
      card.isChosen = false;
      card.data = this.heroAt(slot);
    }
    this.fan.visible = !duel.isNew;
    if (!duel.isNew) return;
    // Cleared before the introduction starts, so that opening the panel again doesn't replay it.
    duel.isNew = false;
    FristZhdXzPanel1.instance.show(() => {
      this.call.show('jinyongtishi');
      later(this, CALL, this.deal);
    });
  }

  private deal(): void {
    this.call.show();
    // `dealFan` sets every card to alpha 0 in the same step, so the fan doesn't flash up whole.
    // The cards start 50 ms apart and take 30 ms each: the fifteenth starts at 700 ms and is there
    // at 730 ms.
    this.fan.visible = true;
    dealFan(this.cards);
  }

  private heroAt(slot: number) {
    // `foriHeros` is indexed by slot, and a missing or zero id means that the card stays face
    // down.
    const heroId = this.duel.difRole?.foriHeros?.[slot];
    return heroId ? this.duel.rivalHero(heroId) : undefined;
  }

  /** Turns over the cards whose heroes the server has revealed. */
  private showBans(): void {
    for (const [slot, card] of this.cards.entries()) {
      const hero = this.heroAt(slot);
      card.isChosen = false;
      // A card that already has a hero is skipped, or each update would turn it over again.
      if (hero && !card.vo) card.show(hero);
    }
  }

  private showDuel(): void {
    const { difRole, banned, isWaiting, pptime1 } = this.duel;
    if (!difRole) return;
    const { pid = 0, level, pictureId, titleId, heros = [] } = difRole;
    this.head.showFace({ pid, level, pictureId, titleId });
    this.nameLb.text = playerName(difRole);
    this.zdl.text = lang(1001713) + AutoUtil.getNumberStr(difRole.fighting);
    this.count.text = lang(1007923, banned.length, BANS);
    const isBanned = (heroId: number) => Number(banned.includes(heroId));
    // Banned heroes come first, and the stable sort keeps the order within both groups: 11, 12, 13
    // with 13 banned becomes 13, 11, 12. The copy protects the shared array, since `sort` works in
    // place.
    const heroes = [...heros].sort((a, b) => isBanned(b) - isBanned(a));
    showRecords(
      this.list,
      heroes.map((heroId) => this.duel.rivalHero(heroId)),
    );
    this.btn.visible = !isWaiting;
    this.waitBtn.visible = isWaiting;
    AutoUtil.setBtnEabled(this.btn, banned.length >= BANS);
    countdown(this.time, pptime1, timeLeft);
  }

  private turn(slot: number): void {
    const { isWaiting, banned } = this.duel;
    const card = this.cards[slot]!;
    // The order of the checks decides the response: while waiting, a tap does nothing, and once
    // the bans are used up even a turned card brings the message.
    if (isWaiting) return;
    if (banned.length >= BANS) {
      ErrorCode.addCode(ENOUGH);
      return;
    }
    if (card.vo) return;
    card.isChosen = true;
    // Nothing is counted here. The card only shines until the next update.
    dispatch(new FristZhdEvent1({ type: slot }));
  }

  private confirm(): void {
    // `CONFIRM` travels in the same field as a slot, so it must stay outside 0 to 14.
    if (this.duel.banned.length < BANS) ErrorCode.addCode(TOO_FEW);
    else dispatch(new FristZhdEvent1({ type: CONFIRM }));
  }
}
