/*
 * Shows a hero's attributes in a popup, with attack, defence and health in one list and eleven
 * rates in the other. `show` chooses which record the rates come from, and `showValues` turns both
 * sets into pairs of code and value. `AttributeRow` then draws each pair as a sign, a name and a
 * formatted value. A tap on `intro` opens `RoleTip3` with a text about the `heal` attribute.
 */
import { AttributeDefinition } from '../../core/tables/AttributeDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { attributeSign } from '../../ui/cells/AttributeTile';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { Popup } from '../../ui/popups/Popup';
import { showRecords } from '../../ui/records';
import { RoleAllData } from '../RoleAllData';
import { HeroView } from '../RoleData';
import { RoleTip3 } from './RoleTip3';
import { AttributeRowSkin, RoleTipSkin } from './tipSkins';

declare module '../../core/panels' {
  interface LazyPanels {
    RoleTip: { show(hero: Fighting): void };
  }
}

type Fighting = UnitVo & { atk?: number };

const HEALING = 1001132;

/**
 * Each pair joins the code that finds the sign and the name to the field of `UnitVo` that holds
 * the value. The order here is the order of the rows.
 */
const RATES = [
  ['hit', 'hitRate'],
  ['crt', 'crtRate'],
  ['block', 'blockRate'],
  ['skill_add', 'skillAddRate'],
  ['prd', 'drRate'],
  ['miss', 'missRate'],
  ['cdmg', 'crtDmgRate'],
  ['block_res', 'blockDrRate'],
  ['leech', 'leechRate'],
  ['mrd', 'mdrRate'],
  ['heal', 'healRate'],
] as const;

type Attribute = readonly [code: string, value: number];

export interface AttributeRow extends Parts<typeof AttributeRowSkin> {}

/** An attribute with its value. */
export class AttributeRow extends ListRenderer<Attribute> {
  static override readonly skin = AttributeRowSkin;

  protected override draw([code, value]: Attribute): void {
    this.sign.source = attributeSign(code);
    this.nameLb.text = AttributeDefinition.instance.getName(code);
    this.value.text = AttributeDefinition.instance.getValue1(code, value);
  }
}

export interface RoleTip extends Parts<typeof RoleTipSkin> {}

/** All attributes of a hero. */
export class RoleTip extends Popup {
  static override readonly skin = RoleTipSkin;

  static get instance(): RoleTip {
    return only(RoleTip);
  }

  constructor() {
    super();
    this.list.cellClass = this.list0.cellClass = AttributeRow;
    this.intro.on('tap', () =>
      RoleTip3.instance.show(AttributeDefinition.instance.getName('heal'), lang(HEALING)),
    );
  }

  /** Takes one of the player's heroes, or a hero of the table. */
  show(hero: Fighting): void {
    // A previewed hero has no rates of its own, so the table's are shown.
    const isPreview = RoleAllData.instance.displayType === HeroView.preview;
    const rates = isPreview ? UnitDefinition.instance.getHeroEliteProp(hero.heroId) : hero;
    this.showValues(hero, rates);
    this.open();
  }

  /**
   * `more` lets a subclass add rows below health, in the order given.
   */
  protected showValues(
    { atk, att, def, hp }: Fighting,
    rates: UnitVo,
    more: readonly Attribute[] = [],
  ): void {
    // A missing or zero `atk` falls back to `att`: with `atk` 1200 and `att` 300 the row shows
    // 1200, without `atk` it shows 300.
    showRecords(this.list, [['att', atk || att], ['def', def], ['hp', hp], ...more]);
    showRecords(
      this.list0,
      RATES.map(([code, field]): Attribute => [code, rates[field]]),
    );
  }
}
