/*
 * Lets the player pick material for the workshop, under rules that depend on the mode. The popup
 * takes the current choice from LianLuData when it is shown, works on its own copy in picked, and
 * writes that back on confirming. The cells have no ticks of their own: they look themselves up in
 * picked, so the list has to be refreshed after each change to it.
 */
import { LifeStarVo } from '../../../bonds/stars/LifeStarDefinition';
import { ConfigManager } from '../../../core/boot/ConfigManager';
import { UnitDefinition } from '../../../core/tables/UnitDefinition';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts, Words } from '../../../engine';
import { HeroVo } from '../../../heroes/HeroVo';
import { AutoUtil } from '../../../ui/AutoUtil';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { Popup } from '../../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../../ui/records';
import { EquipVo } from '../../equipment/EquipDefinition';
import { LianLuData } from '../LianLuData';
import { LianLuChooseRenderSkin } from './cellSkins';
import { LianLuChoosePanelSkin } from './popupSkins';
import { Kind, type Material, MOST, Mode } from './WorkshopData';

/** Heroes from this quality on show the names of the heroes that they share a skill with. */
const HAS_PARTNERS = 5;

/**
 * Conversion has no titles by kind, so show falls back to HERO_TO_CONVERT for it, as it does for
 * any pair that is not listed here.
 */
const TITLES: Record<Mode, Partial<Record<Kind, Words>>> = {
  [Mode.decompose]: {
    [Kind.hero]: '选择要遣散的武将',
    [Kind.equipment]: 1003237,
    [Kind.treasure]: 1003252,
    [Kind.pet]: 1003257,
    [Kind.blueprint]: 1003296,
  },
  [Mode.rebirth]: {
    [Kind.hero]: '选择要重生的武将',
    [Kind.equipment]: '选择要重生的装备',
    [Kind.lifeStar]: '选择要重生的命星',
    [Kind.treasure]: 1003253,
  },
  [Mode.conversion]: {},
};
const HERO_TO_CONVERT = 1003259;

export interface LianLuChooseRender extends Parts<typeof LianLuChooseRenderSkin> {}

/** A hero or thing to choose, with two lines about it. */
export class LianLuChooseRender extends ListRenderer<Material> {
  static override readonly skin = LianLuChooseRenderSkin;

  protected override draw(one: Material): void {
    // In rebirth one tap settles the choice, so the cell shows a button. The other modes show a
    // tick that can be taken back.
    const isSingle = LianLuData.instance.anNiu1 === Mode.rebirth;
    this.icon.data = one;
    this.icon.nameLb.text = '';
    AutoUtil.setHero(this.nameLb, undefined, one);
    const [first, second] = notesOf(one);
    this.note0.text = first;
    this.note1.text = second;
    this.btn.visible = isSingle;
    this.tick.visible = !isSingle;
    // Compares by identity, so the candidates must be the very objects that were picked, not equal
    // copies.
    this.tick.selected = LianLuChoosePanel.instance.picked.includes(one);
  }
}

/**
 * Gives the two lines of a cell. Heroes show their type and partners, equipment and life stars
 * their level and the result of getZdl, and the rest how many there are, with an empty second
 * line.
 */
function notesOf(one: Material): [string, string] {
  if (one instanceof HeroVo) return [lang(1001135) + ConfigManager.getHeroJobTypeRange(one), partnersOf(one)];
  if (one instanceof EquipVo || one instanceof LifeStarVo) {
    const level = one instanceof EquipVo ? one.enhanceLv : one.level;
    return [`${lang(1003233)}${level}`, `${lang(1003234)} ${one.getZdl()}`];
  }
  return [`${lang(1003258)}${one.num}`, ''];
}

/**
 * The partners come as unit ids with semicolons between them. For '12;34' the line names the hero
 * itself first, then the units 12 and 34. Heroes below the quality limit or without partners get
 * an empty line.
 */
function partnersOf({ quality, name, comb_hero_id }: HeroVo): string {
  if (quality < HAS_PARTNERS || !comb_hero_id) return '';
  const partners = comb_hero_id.split(';').map((id) => UnitDefinition.instance.getHero(Number(id)).name);
  return `${lang(1003232)} ${[name, ...partners].join('、')}`;
}

export interface LianLuChoosePanel extends Parts<typeof LianLuChoosePanelSkin> {}

/** Lets the player choose what the workshop works on: one thing, or several to take apart. */
export class LianLuChoosePanel extends Popup {
  static override readonly skin = LianLuChoosePanelSkin;

  static get instance(): LianLuChoosePanel {
    return only(LianLuChoosePanel);
  }

  /** The ticked heroes or things, in the order in which they were ticked. */
  picked: Material[] = [];

  constructor() {
    super();
    this.list.cellClass = LianLuChooseRender;
    onRecordTap(this.list, this.pick, this);
    this.btn0.on('tap', this.pickFirst, this);
    this.btn1.on('tap', this.confirm, this);
  }

  /** Lists the candidates of the current kind. */
  show(): void {
    // The two fields have similar names: anNiu is the kind of thing, anNiu1 the mode of the
    // workshop.
    const { anNiu: kind, anNiu1: mode } = LianLuData.instance;
    const isConversion = mode === Mode.conversion;
    // A copy, because pick pushes into this array. Without it, ticks would change the shared
    // choice before the player confirms.
    this.picked = [...LianLuData.instance.chosen()];
    this.title.text = lang(TITLES[mode][kind] ?? HERO_TO_CONVERT);
    this.btn0.visible = mode === Mode.decompose;
    this.btn1.visible = mode !== Mode.rebirth;
    // Without the automatic button beside it, the confirm button moves from 350 to 240.
    this.btn1.x = isConversion ? 240 : 350;
    this.note.visible = isConversion;
    showRecords(this.list, LianLuData.instance.candidates(), this.none);
    this.bar.scrollV = 0;
    this.open();
  }

  /**
   * Ticks or unticks one thing. Taking apart allows up to MOST, conversion a single one. At the
   * limit a tap on another thing is ignored, so in conversion the old tick has to be removed
   * before a new one can be set. In rebirth the tap replaces the choice and confirms at once.
   */
  private pick(one: Material): void {
    const { anNiu1: mode } = LianLuData.instance;
    const most = mode === Mode.decompose ? MOST : 1;
    if (mode === Mode.rebirth) {
      this.picked = [one];
      this.confirm();
    } else if (this.picked.includes(one)) this.picked = this.picked.filter((other) => other !== one);
    else if (this.picked.length < most) this.picked.push(one);
    // Draws the cells again, which is what makes the ticks follow picked.
    this.list.refresh();
  }

  /** Chooses the first ones of the list, which are the least valuable. */
  private pickFirst(): void {
    // Replaces what was ticked before, and takes fewer than MOST if the list is shorter. The
    // choice is handed on at once, but the popup stays open for changes.
    this.picked = LianLuData.instance.candidates().slice(0, MOST);
    LianLuData.instance.choose([...this.picked]);
    this.list.refresh();
  }

  /**
   * Hands over a copy, so that later ticks cannot reach the choice that the workshop works with.
   */
  private confirm(): void {
    LianLuData.instance.choose([...this.picked]);
    this.close();
  }
}
