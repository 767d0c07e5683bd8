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
import type { Coming } from '../../ui/anim/loadAll';
import { onSwipe } from '../../ui/swipes';
import { Module } from '../../ui/window/Module';
import { openProfile, ProfileTab } from '../../ui/window/openProfile';
import { TabRender } from '../../ui/window/TabRender';
import type { HeroPage } from '../cards/HeroPage';
import { RoleAllData } from '../RoleAllData';
import { RoleController } from '../RoleController';
import { HeroTab, HeroView, RoleData } from '../RoleData';
import { RoleModuleSkin } from './skins';

const TABS = [
  { idx: HeroTab.level, txt: 1001101, fun: Fun.heroes },
  { idx: HeroTab.equipment, txt: 1001102, fun: Fun.equipment },
  { idx: HeroTab.weapon, txt: 1001103, fun: Fun.weaponPage },
  { idx: HeroTab.lifeStars, txt: 1001104, fun: Fun.lifeStars },
];

enum Turn {
  previous = 1,
  next = 2,
}

export interface RoleModule extends Parts<typeof RoleModuleSkin> {}

/**
 * The window of one hero; `openHero` opens it. The player's own heroes have arrows from one to the next. Another
 * player's hero, or the preview of a hero at its best, can only be looked at. The features provide the pages, see
 * `HeroPage`.
 */
export class RoleModule extends Module {
  static override readonly skin = RoleModuleSkin;

  protected override background = '203bg1_jpg';
  private readonly pages = new Map<HeroTab, HeroPage>();

  constructor() {
    super();
    RoleController.listen();
    // The page has a heading of its own.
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
    // A swipe to the left turns to the previous hero.
    onSwipe(this, (to) => this.turn(to === 'left' ? Turn.previous : Turn.next));
    whenDotsMayChange(this, this.showDots);
  }

  override furnish(tab = 0): Coming {
    const land = HeroPfDefinition.instance.landOf(RoleAllData.instance.vo?.model ?? 0);
    return this.fetchTab({ page: offered('heroPages')[tab as HeroTab], background: land || this.background });
  }

  private get isOwn(): boolean {
    return RoleAllData.instance.displayType === HeroView.own;
  }

  override create(): void {
    const isPreview = RoleAllData.instance.displayType === HeroView.preview;
    // A previewed hero wears no equipment, so that tab is left out.
    this.dataList = TABS.filter(
      ({ idx }) => offered('heroPages')[idx] && !(isPreview && idx === HeroTab.equipment),
    );
    if (this.tabListData) this.tabListData.source = this.dataList;
    super.create();
  }

  protected override settled(tab: number): number {
    return this.dataList.some(({ idx }) => idx === tab) ? tab : HeroTab.level;
  }

  protected override get isWhole(): boolean {
    return super.isWhole && !!this.pages.get(this.tab)?.parent;
  }

  override showPanel(): void {
    // The hero does not speak while another window covers this one.
    RoleData.instance.fristBol2 = this.visible;
    tutorial.did('hero.open');
    const { tab } = this;
    if (tab === HeroTab.level) {
      RoleAllData.instance.danqArr = [];
      tutorial.did('hero.level');
    }
    const load = offered('heroPages')[tab as HeroTab];
    if (load) whenFetched(load, (Page) => this.showPage(tab, this.pages.get(tab) ?? new Page()));
    if (this.isOwn)
      this.topUi.callBack ??= () => {
        HongDianData.instance.update++;
      };
  }

  protected override showAgain(): void {
    this.showHero();
  }

  private showPage(tab: HeroTab, page: HeroPage): void {
    this.pages.set(tab, page);
    // The player may have turned to another tab while the page was loading.
    if (tab !== this.tab) return;
    // The previous page stays until the new one has loaded.
    this.pageGroup.removeChildren();
    this.pageGroup.addChild(page);
    this.showHero();
  }

  protected override async fetchPages(): Promise<void> {
    for (const { idx } of this.dataList) {
      const load = offered('heroPages')[idx as HeroTab];
      if (load) await loadAhead(load);
    }
    // The pictures of the page for life stars are listed under a window of their own.
    if (FunVo.isOpen(Fun.lifeStars)) resources.loadAhead(Constants.UI_ID_LIFESTAR);
  }

  private showHero(): void {
    const { isOwn } = this;
    const { vo } = RoleAllData.instance;
    const page = this.pages.get(this.tab);
    // The list of heroes is empty for a moment after a lost connection.
    if (page) page.visible = !!vo;
    if (vo) page?.showRole(vo, RoleAllData.instance.displayType);
    const turns = (to: Turn) => !!vo && isOwn && RoleAllData.instance.getHero(vo, to).id !== vo.id;
    this.leftBtn.visible = turns(Turn.previous);
    this.rightBtn.visible = turns(Turn.next);
    this.showDots();
  }

  private turn(to: Turn): void {
    const heroes = RoleAllData.instance;
    const { vo } = heroes;
    if (!vo || !this.isOwn) return;
    const next = heroes.getHero(vo, to);
    if (next.id === vo.id) return;
    heroes.shown.vo = next;
    heroes.danqArr = [];
    RoleData.instance.fristBol2 = true;
    this.showHero();
  }

  private showDots(): void {
    const heroes = RoleAllData.instance;
    const hero = heroes.vo && this.isOwn ? RoleData.instance.getHero(heroes.vo.id) : null;
    const rules = [heroes.setNote1, heroes.setNote2, heroes.setNote3, heroes.setNote4];
    for (const cell of this.tabList.cellsOf(TabRender))
      cell.show(!!hero && !!rules[cell.idx]?.call(heroes, hero));
  }

  /** For a hero that was opened from a player's profile, "back" returns to that profile. */
  override leaves(button: 'back' | 'main'): boolean {
    const { owner } = RoleAllData.instance.shown;
    if (button === 'main') tutorial.did('hero.main');
    if (button === 'main' || !owner) return true;
    Common.ui.hideUI(Constants.UI_ID_ROLE);
    openProfile(owner.pid, ProfileTab.heroes);
    return false;
  }

  override hide(): void {
    RoleAllData.instance.shown = {};
    super.hide();
  }
}
