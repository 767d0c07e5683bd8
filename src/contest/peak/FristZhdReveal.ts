import { watch } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import { playerName } from '../../core/text/playerName';
import { type Parts, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { FristZhdPic } from './cards';
import { MAP } from './FristZhdController';
import { BANS, FristZhdData } from './FristZhdData';
import { timeLeft } from './FristZhdXzPanel';
import { ownName } from './FristZhdXzPanel1';
import { FristZhdRevealSkin } from './skins';

const SCALE = 0.7;
/**
 * The player's heroes slide in from the right, the opponent's from the left. `SLIDE` and `APART` are how long each
 * takes and how far apart they start, in ms.
 */
const ROWS = [
  { from: 650, y: 468, places: [61, 166, 271, 376, 481] },
  { from: -110, y: 700, places: [481, 376, 271, 166, 61] },
] as const;
const [SLIDE, APART] = [300, 100];

export interface FristZhdReveal extends Parts<typeof FristZhdRevealSkin> {}

/** Shows both players which of their heroes were banned. */
export class FristZhdReveal extends UIComponent {
  static override readonly skin = FristZhdRevealSkin;

  private readonly rows = ROWS.map(() => Array.from({ length: BANS }, () => new FristZhdPic()));

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The player's banned heroes may arrive after the news that both are done.
    watch(this, FristZhdData.instance, 'duelUpdate', this.showDuel);
  }

  override create(): void {
    super.create();
    this.next.show(MAP);
    for (const row of this.rows.keys()) this.slideIn(row);
  }

  private showDuel(): void {
    const duel = FristZhdData.instance;
    this.name0.text = `${lang(1007964)}：${ownName()}`;
    this.name1.text = `${lang(1007963)}：${playerName(duel.difRole ?? {})}`;
    const own = duel.foriHeros.map((id) => RoleData.instance.getHero(Number(id)) ?? undefined);
    const rivals = duel.banned.map((heroId) => duel.rivalHero(heroId));
    for (const [row, heroes] of [own, rivals].entries())
      for (const [i, card] of this.rows[row]!.entries()) card.data = heroes[i];
    countdown(this.time, duel.pptime1, timeLeft);
  }

  private slideIn(row: number): void {
    const { from, y, places } = ROWS[row]!;
    for (const [i, card] of this.rows[row]!.entries()) {
      this.cards.addChild(Object.assign(card, { x: from, y, scaleX: SCALE, scaleY: SCALE }));
      tween(card)
        .wait(APART * i)
        .to({ x: places[i]! }, SLIDE);
    }
  }
}
