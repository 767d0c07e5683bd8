import { BossData } from '../../campaign/BossData';
import { Constants } from '../../core/Constants';
import { hear, watch } from '../../core/mvc/life';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { revealRows } from '../../ui/anim/revealRows';
import { UIComponent } from '../../ui/managers/UIComponent';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { buyTries, triesLeft } from '../../ui/tries';
import { chooseCountry, countryStrip } from '../countryStrip';
import { BATTLES, type BondBattle, JiBanData } from '../JiBanData';
import { JiBanMingqEvent } from '../JiBanEvents';
import { fightOn, mayFight } from './bondBattle';
import { type BondRow, JiBanRender4 } from './JiBanRender4';
import { JiBanPanel3Skin } from './skins';

const HEROES_MISSING = 100288;
const RULES = { text: 1008263, parts: 3 };
const TODAY = 1001823;

export interface JiBanPanel3 extends Parts<typeof JiBanPanel3Skin> {}

/** The battles that heroes fight for their bonds. A tap on a bond opens those of its heroes. */
export class JiBanPanel3 extends UIComponent {
  static override readonly skin = JiBanPanel3Skin;

  /** The bond whose battles show. */
  private opened = 0;
  /** The player fights on: the next battle waits until the server has told how many are left. */
  private next: BondBattle | undefined;
  private isHeroKnown = false;
  private isDayKnown = false;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = JiBanRender4;
    countryStrip(this.tabs, this.showCountry.bind(this));
    onRecordTap(this.list, this.toggle, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    this.addBtn.on('tap', () => buyTries(BATTLES));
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
    this.on('removed', () => {
      this.next = undefined;
    });
  }

  /** Who comes back from a battle finds the list as he has left it. */
  override create(): void {
    const data = JiBanData.instance;
    const fought = data.isZhdouXX;
    data.isZhdouXX = undefined;
    this.isHeroKnown = this.isDayKnown = false;
    this.next = data.isZhdou ? fought : undefined;
    data.isZhdou &&= !!fought;
    BossData.instance.reqNum([BATTLES]);
    if (fought) this.ask(fought.bond);
    else {
      chooseCountry(this.tabs, 0);
      this.showCountry();
    }
  }

  private goOn(): void {
    const { next } = this;
    if (!next || !this.isHeroKnown || !this.isDayKnown) return;
    this.next = undefined;
    if (mayFight(next, false)) fightOn(next);
    else JiBanData.instance.isZhdou = false;
  }

  private toggle({ bond, isOpen }: BondRow): void {
    this.next = undefined;
    if (!JiBanData.instance.jibanBol(bond)) ErrorCode.addCode(HEROES_MISSING);
    else if (isOpen) {
      this.opened = 0;
      this.draw();
    } else this.ask(bond.id);
  }

  /** Opens a bond as soon as the server has told of its battles. */
  private ask(bond: number): void {
    this.opened = bond;
    MvcEventDispatcher.dispatch(Constants.UI_ID_JIBAN, new JiBanMingqEvent({ yokeMainId: bond }));
  }

  private showCountry(): void {
    this.opened = 0;
    this.bar.scrollV = 0;
    this.draw();
    revealRows(this.list, { ms: 300, apart: 100, slide: 606 });
  }

  private draw(): void {
    const bonds = JiBanData.instance.getHeros(RoleAllData.instance.countryId);
    const rows = bonds.map((bond): BondRow => ({ bond, isOpen: bond.id === this.opened }));
    showRecords(this.list, rows, this.none);
  }

  private showCount(): void {
    this.num.text = `${lang(TODAY)}${triesLeft(BATTLES)}`;
  }
}
