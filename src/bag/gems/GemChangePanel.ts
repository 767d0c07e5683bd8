/*
 * Shows the gems of one type that could go into one hole of a hero, with tabs to change the type.
 * `show` fixes the hero, the hole, the worn gem and the type, and the lists are derived from
 * these. Putting on and taking off only dispatch events; the commands of `GemController` and
 * pushes from the server change `GemData`. Its `Chaangeupdate` then leads back to `changed`, which
 * reads everything again.
 */
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { attributesIn } from '../../core/tables/attributes';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import { list, type Parts, skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { WearPopup, WearPopupSkin } from '../../ui/popups/WearPopup';
import type { WearOption } from '../../ui/popups/WearRow';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { EquipData } from '../equipment/EquipData';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import { GemChangeTabRender, type GemTab } from './GemChangeTabRender';
import { canWear, GemController } from './GemController';
import { GemData } from './GemData';
import { Gem1951Event, Gem1952Event } from './GemEvents';

const TYPE_IS_WORN = '不能装备已有类型的宝石';

/** The tabs for the types stand in rows of `COLUMNS`, each `ROW` high. */
const COLUMNS = 4;
/**
 * The height of a tab, 54, plus the gap of 2. Change it together with the skin of the tab.
 */
const ROW = 56;
const MARGIN = 4;

/**
 * `tabs` has no y here, because `showTabs` derives it from the bar. Four tabs of 136 with three
 * gaps of 2 make a row 550 wide.
 */
const GemChangePanelSkin = skin(640, 1136, {
  ...WearPopupSkin.parts,
  tabs: list({ x: 44, layout: { type: 'tile', columns: COLUMNS, gapX: 2, gapY: 2 } }),
});

/**
 * Merges with the class below, so that the parts of the skin are typed as its members. It adds
 * nothing at run time.
 */
export interface GemChangePanel extends Parts<typeof GemChangePanelSkin> {}

/** Lets the player put a gem into a hole of a hero. A hero wears only one gem of each type. */
export class GemChangePanel extends WearPopup {
  static override readonly skin = GemChangePanelSkin;

  static get instance(): GemChangePanel {
    return only(GemChangePanel);
  }

  /**
   * The height kept free above the bar: 9 types need 3 rows, so 4 + 56 * 3 = 172. The base
   * constructor cannot see this value, since fields of a subclass are set after `super()` returns.
   */
  protected override readonly room = MARGIN + ROW * Math.ceil(this.types.length / COLUMNS);
  private hero = 0;
  /**
   * Counts from 1, as `s_hole` does.
   */
  private hole = 0;
  private worn: EquipjewelVo | undefined;
  /** The current type, and the type that the panel opened with. */
  private type = 1;
  /**
   * Its tab stays on even if the hero wears the type, since a gem may replace one of its own type.
   */
  private first = 1;

  constructor() {
    super();
    GemController.listen();
    this.title.text = lang(1009719);
    this.lb.text = lang(1009720);
    this.tabs.cellClass = GemChangeTabRender;
    onRecordTap(this.tabs, this.turnTo, this);
    hear(this, GemData.instance, 'Chaangeupdate', this.changed);
  }

  /** `type` counts from 0; -1 is the first type that the hero does not wear. `id` is the worn gem to replace. */
  show(type: number, hero: number, id = 0): void {
    const gems = GemData.instance;
    this.hero = hero;
    // The hole comes from `EquipData`, so it must be selected there before `show` is called.
    this.hole = EquipData.instance.xuanzEquipId + 1;
    this.worn = id ? gems.getGem(hero, id) : undefined;
    // `freeType` reads `hero`, so that has to be set first. A `type` of 2 becomes type 3 here.
    this.type = this.first = type < 0 ? this.freeType : type + 1;
    this.present(this.worn && this.optionOf(this.worn), this.others);
    this.showTabs();
  }

  private changed(): void {
    if (!this.isOpen) return;
    const gems = GemData.instance;
    // The list counts holes from 0; an empty one holds null, which becomes undefined.
    this.worn = gems.getRoleGemList(this.hero)[this.hole - 1] ?? undefined;
    this.first = this.worn?.type ?? this.freeType;
    // Leaves a type that the hero now wears in another hole, whose tab is off. Any type still free
    // stays selected, so browsing is not interrupted.
    if (gems.getGemTypeExist(this.hero, this.type)) this.type = this.first;
    this.showAll(this.worn && this.optionOf(this.worn), this.others);
    this.showTabs();
  }

  private get types(): number[] {
    return Array.from({ length: EquipjewelDefinition.instance.getGemTypeNum() }, (_, i) => i + 1);
  }

  /** The first type that the hero does not wear. */
  private get freeType(): number {
    // Falls back to type 1 if the hero wears every type.
    return this.types.find((type) => !GemData.instance.getGemTypeExist(this.hero, type)) ?? 1;
  }

  private showTabs(): void {
    this.tabs.y = this.bar.y - this.room;
    const tabs = this.types.map((type): GemTab => {
      const isChosen = type === this.type;
      return {
        type,
        isChosen,
        isOff: type !== this.first && GemData.instance.getGemTypeExist(this.hero, type),
      };
    });
    showRecords(this.tabs, tabs);
  }

  private turnTo({ type, isOff }: GemTab): void {
    if (isOff) {
      ErrorCode.addLanguage(TYPE_IS_WORN);
      return;
    }
    // Must precede `fill`, which builds both the tabs and the list from it.
    this.type = type;
    this.fill();
    this.bar.scrollV = 0;
  }

  private fill(): void {
    this.showTabs();
    this.showOthers(this.others);
  }

  /** The best gems first. Of equal ones, those in the bag come first. */
  private get others(): WearOption[] {
    const gems = GemData.instance.getGemsByType(this.type, this.hero);
    // Sorting in place is fine, as the query returns a new array. The bag has holder 0 and so
    // precedes any hero: level 6 on a hero, level 5 in the bag, level 5 on a hero.
    return gems.sort((a, b) => b.level - a.level || a.s_heroId - b.s_heroId).map((gem) => this.optionOf(gem));
  }

  /**
   * A worn gem has no count, and a wearer is named only if it is another hero.
   */
  private optionOf(gem: EquipjewelVo): WearOption {
    return {
      thing: gem,
      power: gem.getZdl(),
      count: gem.s_heroId > 0 ? undefined : gem.num,
      attributes: attributesIn(gem.rdmAttr),
      wearer: gem.s_heroId && gem.s_heroId !== this.hero ? RoleData.instance.getHero(gem.s_heroId) : null,
      explain: () => ShowRewardPanel.instance.show(gem),
      wear: () => this.wear(gem),
    };
  }

  private wear(gem: EquipjewelVo): void {
    if (!canWear(gem)) return;
    const { hero: heroPid, hole } = this;
    // `oldHeroPid` is 0 for a gem from the bag; otherwise it names the hero who loses the gem.
    const event = new Gem1951Event({ heroPid, hole, jewelPid: gem.s_Id, oldHeroPid: gem.s_heroId });
    dispatch(event);
    this.close();
  }

  /**
   * The popup stays open, unlike after `wear`, and `changed` redraws it once the store has the
   * news. With an empty hole nothing is sent.
   */
  protected takeOff(): void {
    const { worn, hero } = this;
    if (!worn) return;
    const event = new Gem1952Event({ heroPid: hero, jewelPid: worn.s_Id });
    dispatch(event);
  }
}
