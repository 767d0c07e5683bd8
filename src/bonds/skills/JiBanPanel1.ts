/*
 * Shows the bonds of the chosen country and opens the popup of a bond when it is tapped. A change
 * of tab goes through showCountry, which scrolls up, draws and animates the rows, while an
 * 'update1' from JiBanData only draws. Each opening starts at the first tab, shows what is already
 * known and then requests fresh data.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import { RoleAllData } from '../../heroes/RoleAllData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { revealRows } from '../../ui/anim/revealRows';
import { UIComponent } from '../../ui/managers/UIComponent';
import { pointBelow } from '../../ui/moreBelow';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { chooseCountry, countryStrip } from '../countryStrip';
import { JiBanData } from '../JiBanData';
import type { JiBanVo } from '../JiBanDefinition';
import { JiBanEvent } from '../JiBanEvents';
import { JiBanPanel4 } from './JiBanPanel4';
import { JiBanRender2 } from './JiBanRender2';
import { JiBanPanel1Skin } from './skins';

const HEROES_MISSING = 100288;
const RULES = { text: 1008254, parts: 3 };

export interface JiBanPanel1 extends Parts<typeof JiBanPanel1Skin> {}

/** The page with all bonds. Complete ones, whose two heroes the player owns, come first. */
export class JiBanPanel1 extends UIComponent {
  static override readonly skin = JiBanPanel1Skin;

  override childrenCreated(): void {
    super.childrenCreated();
    this.list.cellClass = JiBanRender2;
    pointBelow(this.bar);
    // The strip gets a bare function, so the method has to be bound to keep its panel.
    countryStrip(this.tabs, this.showCountry.bind(this));
    onRecordTap(this.list, (bond: JiBanVo) => {
      // A bond that fails jibanBol gives a message instead of the popup.
      if (JiBanData.instance.jibanBol(bond)) JiBanPanel4.instance.show(bond);
      else ErrorCode.addCode(HEROES_MISSING);
    });
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.parts));
    watch(this, JiBanData.instance, 'update1', this.draw);
    // The records stay the same here, but each row works out its canRaise mark when it is drawn.
    whenDotsMayChange(this, () => this.list.refresh());
  }

  override create(): void {
    chooseCountry(this.tabs, 0);
    this.showCountry();
    dispatch(new JiBanEvent());
  }

  private showCountry(): void {
    this.bar.scrollV = 0;
    this.draw();
    // Comes after draw, because the animation needs the rows of the new country.
    revealRows(this.list, { ms: 220, apart: 100, slide: 606, most: 5 });
  }

  private draw(): void {
    showRecords(this.list, JiBanData.instance.getHeros(RoleAllData.instance.countryId), this.none);
  }
}
