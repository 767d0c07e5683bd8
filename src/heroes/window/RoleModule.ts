import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import { loadAhead, whenFetched } from '../../core/load';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HeroPfDefinition } from '../../core/tables/HeroPfDefinition';
import { type Parts, resources } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { HongDianData } from '../../mainscreen/HongDianData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import type { Coming } from '../../ui/anim/loadAll';
import { showTop } from '../../ui/managers/onTop';
import { onSwipe } from '../../ui/swipes';
import { Module } from '../../ui/window/Module';
import { openProfile, ProfileTab } from '../../ui/window/openProfile';
import { TabRender, type TabVo } from '../../ui/window/TabRender';
import type { HeroPage } from '../cards/HeroPage';
import { RoleAllData } from '../RoleAllData';
import { RoleController } from '../RoleController';
import { HeroTab, HeroView, RoleData } from '../RoleData';
import { RoleModuleSkin } from './skins';

const TABS = [
  { tab: HeroTab.level, txt: 1001101, fun: Fun.heroes },
  { tab: HeroTab.equipment, txt: 1001102, fun: Fun.equipment },
  { tab: HeroTab.weapon, txt: 1001103, fun: Fun.weaponPage },
  { tab: HeroTab.lifeStars, txt: 1001104, fun: Fun.lifeStars },
];

enum Turn {
  previous = 1,
  next = 2,
}

export interface RoleModule extends Parts<typeof RoleModuleSkin> {}

/**
 * The window of one hero, the one of `RoleAllData.vo`; see `openHero`. It shows the player's own heroes, with arrows
 * from one to the next; another player's, to look at; or any hero at his best. The features bring its pages, see
 * `HeroPage`.
 */
export class RoleModule extends Module {
  static override readonly skin = RoleModuleSkin;

  protected override background = '203bg1_jpg';
  private readonly pages = new Map<HeroTab, HeroPage>();
  /** The tabs of this opening, in their order. */
  private tabs: readonly HeroTab[] = [];
  private shown: HeroTab = HeroTab.level;
  /** The player's own hero who showed last, while the window is open. */
  private own: { id: number; tab: number } | undefined;
  private isReturning = false;

  constructor() {
    super();
    RoleController.instance;
    // The page says whom it is about.
    this.topUi.img.visible = false;
    this.topUi.img.width = 136;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.leftBtn.on('tap', () => this.turn(Turn.previous));
    this.rightBtn.on('tap', () => {
      tutorial.did('hero.next');
      this.turn(Turn.next);
    });
    // To the left is the way back.
    onSwipe(this, (to) => this.turn(to === 'left' ? Turn.previous : Turn.next));
    whenDotsMayChange(this, this.showDots);
  }

  override furnish(tab = 0): Coming {
    const land = HeroPfDefinition.instance.landOf(RoleAllData.instance.vo?.model ?? 0);
    return this.fetchTab({ page: offered('heroPages')[tab as HeroTab], background: land || this.background });
  }

  override create(): void {
    const isPreview = RoleData.instance.fromFlag;
    // What a hero wears whom nobody has, nobody can see.
    const tabs = TABS.filter(
      ({ tab }) => offered('heroPages')[tab] && !(isPreview && tab === HeroTab.equipment),
    );
    this.tabs = tabs.map(({ tab }) => tab);
    this.dataList = tabs.map(({ txt, fun }, idx): TabVo => ({ idx, txt, fun }));
    if (this.tabListData) this.tabListData.source = this.dataList;
    if (!isPreview) Module.curIdx = Math.max(0, this.tabs.indexOf(Module.curIdx ?? 0));
    super.create();
  }

  protected override get isWhole(): boolean {
    return super.isWhole && !!this.pages.get(this.shown)?.parent;
  }

  override showPanel(): void {
    const role = RoleData.instance;
    role.displayType = role.fromFlag ? HeroView.preview : role.isForeign ? HeroView.foreign : HeroView.own;
    role.fristBol2 = !this.isReturning;
    tutorial.did('hero.open');
    this.shown = this.tabs[this.tab] ?? HeroTab.level;
    const { shown } = this;
    if (shown === HeroTab.level) {
      RoleAllData.instance.danqArr = [];
      tutorial.did('hero.level');
    }
    const load = offered('heroPages')[shown];
    if (load) whenFetched(load, (Page) => this.showPage(shown, this.pages.get(shown) ?? new Page()));
    if (role.displayType === HeroView.own)
      this.topUi.callBack ??= () => {
        HongDianData.instance.update++;
      };
  }

  private showPage(tab: HeroTab, page: HeroPage): void {
    this.pages.set(tab, page);
    // The player may have gone on to another tab meanwhile.
    if (tab !== this.shown) return;
    // The last one stays until then.
    this.pageGroup.removeChildren();
    this.pageGroup.addChild(page);
    this.showHero();
  }

  protected override async fetchPages(): Promise<void> {
    for (const tab of this.tabs) {
      const load = offered('heroPages')[tab];
      if (load) await loadAhead(load);
    }
    // That page has a sky and stars of its own.
    if (FunVo.isOpen(Fun.lifeStars)) resources.loadAhead(Constants.UI_ID_LIFESTAR);
  }

  private showHero(): void {
    const { vo } = RoleAllData.instance;
    const { displayType } = RoleData.instance;
    const page = this.pages.get(this.shown);
    // After a lost connection there is nobody to show for a moment.
    if (page) page.visible = !!vo;
    if (vo) page?.showRole(vo, displayType === HeroView.preview);
    if (vo && displayType === HeroView.own) this.own = { id: vo.id, tab: this.tab };
    const turns = (to: Turn) =>
      !!vo && displayType === HeroView.own && RoleAllData.instance.getHero(vo, to).id !== vo.id;
    this.leftBtn.visible = turns(Turn.previous);
    this.rightBtn.visible = turns(Turn.next);
    this.showDots();
  }

  private turn(to: Turn): void {
    const heroes = RoleAllData.instance;
    if (!heroes.vo || RoleData.instance.displayType !== HeroView.own) return;
    const next = heroes.getHero(heroes.vo, to);
    if (next.id === heroes.vo.id) return;
    heroes.vo = next;
    heroes.danqArr = [];
    RoleData.instance.fristBol2 = true;
    this.showHero();
  }

  private showDots(): void {
    const role = RoleData.instance;
    const { vo } = RoleAllData.instance;
    const hero = vo && role.displayType === HeroView.own ? role.getHero(vo.id) : null;
    const rules = [role.setNote1, role.setNote2, role.setNote3, role.setNote4];
    for (const cell of this.tabList.cellsOf(TabRender))
      cell.show(!!hero && !!rules[this.tabs[cell.idx] ?? 0]?.call(role, hero));
  }

  /** From a hero on somebody's card the way leads back to that card. */
  override leaves(button: 'back' | 'main'): boolean {
    const { singleBol, fristVo } = SingleRoleData.instance;
    if (button === 'main') {
      tutorial.did('hero.main');
      return true;
    }
    if (!singleBol) return !this.returnToOwn();
    Common.ui.hideUI(Constants.UI_ID_ROLE);
    openProfile(fristVo?.pid, ProfileTab.heroes);
    return false;
  }

  /**
   * The compendium was opened from one of the player's heroes, and a hero from there: this window shows the first one
   * again, below the compendium.
   */
  private returnToOwn(): boolean {
    const { own, parent } = this;
    const role = RoleData.instance;
    const hero = own && role.displayType === HeroView.preview && role.getHero(own.id);
    if (!hero || !parent) return false;
    parent.addChildAt(this, parent.children.indexOf(this) - 1);
    role.fromFlag = false;
    RoleAllData.instance.vo = hero;
    Module.curIdx = own.tab;
    this.isReturning = true;
    this.create();
    this.isReturning = false;
    showTop();
    return true;
  }

  /** However the window closes, the next one to open it shows a hero of the player unless it says otherwise. */
  override hide(): void {
    const role = RoleData.instance;
    const { isForeign } = role;
    role.fromFlag = false;
    role.displayType = HeroView.own;
    SingleRoleData.instance.singleBol = false;
    // Beside somebody else's heroes the player's own have no dots.
    if (isForeign) HongDianData.instance.update++;
    this.own = undefined;
    super.hide();
  }
}
