/*
 * Shows the bond battles and, when the player has chosen to repeat, starts the next one without a
 * tap. On opening, the page takes the battle just fought from `JiBanData`, expands its bond again
 * and requests both the day's tries and the heroes' battles. The two replies can come in either
 * order; whichever is second lets `goOn` start the battle. Without a battle just fought, the list
 * opens from the beginning.
 */
import { BossData } from '../../campaign/BossData';
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, triesLeft } from '../../ui/tries/tries';
import { BATTLES, type BondBattle, JiBanData } from '../JiBanData';
import type { JiBanVo } from '../JiBanDefinition';
import { JiBanMingqEvent } from '../JiBanEvents';
import { fightOn, mayFight } from './bondBattle';
import { FightersPage } from './FightersPage';
import type { BondRow } from './FightersRow';
import { JiBanRender4 } from './JiBanRender4';
import { JiBanPanel3Skin } from './skins';

const HEROES_MISSING = 100288;
const TODAY = 1001823;

export interface JiBanPanel3 extends Parts<typeof JiBanPanel3Skin> {}

/** The page with the bond battles. */
export class JiBanPanel3 extends FightersPage {
  static override readonly skin = JiBanPanel3Skin;

  protected override readonly row = JiBanRender4;
  protected override readonly rules = { text: 1008263, parts: 3 };
  /** The battle to repeat automatically. It waits until the server has sent how many are left. */
  private next: BondBattle | undefined;
  private isHeroKnown = false;
  private isDayKnown = false;

  override childrenCreated(): void {
    super.childrenCreated();
    sellTries(this.addBtn, BATTLES);
    this.tabs.on('tap', () => tutorial.did('bondBattles.country'));
    const data = JiBanData.instance;
    watch(this, data, 'numChange', this.showCount);
    hear(this, data, 'numChange', () => {
      this.isDayKnown = true;
      this.goOn();
    });
    hear(this, data, 'update3', () => {
      this.isHeroKnown = true;
      this.draw();
      this.goOn();
    });
    // Closing the page drops the waiting battle, so a late reply cannot start it.
    this.on('removed', () => {
      this.next = undefined;
    });
  }

  /** After a battle, the list opens as the player left it. */
  override create(): void {
    tutorial.did('bondBattles.open');
    const data = JiBanData.instance;
    const fought = data.isZhdouXX;
    // The record is used up here, so opening the page again later does not count as coming back
    // from a battle.
    data.isZhdouXX = undefined;
    // Replies from an earlier visit do not count, because the battle just fought has changed the
    // numbers.
    this.isHeroKnown = this.isDayKnown = false;
    this.next = data.isZhdou ? fought : undefined;
    // Repeating ends if the player did not come here from a battle.
    data.isZhdou &&= !!fought;
    BossData.instance.reqNum([BATTLES]);
    if (!fought) {
      this.beginAnew();
      return;
    }
    this.opened = fought.bond;
    this.draw();
    // The bond is already expanded by the draw above, but its numbers are old. The reply also sets
    // `isHeroKnown`, without which `goOn` would wait forever.
    this.ask(fought.bond);
  }

  private goOn(): void {
    const { next } = this;
    if (!next || !this.isHeroKnown || !this.isDayKnown) return;
    // Cleared before the battle starts, so that a further update cannot start it a second time.
    this.next = undefined;
    // No message is shown if the tries have run out; repeating simply stops.
    if (mayFight(next, false)) fightOn(next);
    else JiBanData.instance.isZhdou = false;
  }

  protected override toggle(row: BondRow): void {
    tutorial.did('bondBattles.choose');
    // A tap on a bond cancels the waiting battle, even if that bond cannot be expanded.
    this.next = undefined;
    super.toggle(row);
  }

  protected override mayOpen(bond: JiBanVo): boolean {
    if (JiBanData.instance.jibanBol(bond)) return true;
    ErrorCode.addCode(HEROES_MISSING);
    return false;
  }

  protected override ask(bond: number): void {
    dispatch(new JiBanMingqEvent({ yokeMainId: bond }));
  }

  private showCount(): void {
    this.num.text = `${lang(TODAY)}${triesLeft(BATTLES)}`;
  }
}
