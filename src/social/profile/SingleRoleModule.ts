/*
 * Shows a player's card: a head with name, power, guild and experience, and below it one page at a
 * time. Callers set `pid` and `anNiu` in `SingleRoleData` before `show`, which asks the server for
 * the profile and turns to the chosen tab. `update` redraws the head whenever the profile, the
 * base data or the player's own data change. Which pages and friend buttons appear depends on
 * whether the card is the player's own.
 */
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { copyText } from '../../core/util/copyText';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { CountryData } from '../../guild/CountryData';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { ask } from '../../ui/dialogs/ask';
import type { UIComponent } from '../../ui/managers/UIComponent';
import { Popup } from '../../ui/popups/Popup';
import { ProfileTab } from '../../ui/window/openProfile';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { FriendData } from '../friends/FriendData';
import { FriendApplyEvent, FriendDelEvent, FriendEvent } from '../friends/FriendEvents';
import { SingleAllPanel } from './SingleAllPanel';
import { SingleHeroPanel } from './SingleHeroPanel';
import { SingleRoleController } from './SingleRoleController';
import { SingleRoleData } from './SingleRoleData';
import { SingleRoleEvent } from './SingleRoleEvents';
import { SingleShZhPanel } from './SingleShZhPanel';
import { SingleTitlePanel } from './SingleTitlePanel';
import { SingleRoleModuleSkin } from './skins';

/**
 * `make` holds the class and not an object, so a page is built only when `turnTo` first needs it.
 */
interface Page {
  idx: ProfileTab;
  txt: number;
  make: new () => UIComponent;
  /** Whether the page also shows on other players' cards. */
  open?: boolean;
  /** Whether the page has no tab, so that only links lead to it. */
  hidden?: boolean;
}

/**
 * The order is that of the tabs, and the first page offered is also the fallback in `turnTo`:
 * portraits on the player's own card, heroes on others' cards.
 */
const PAGES: readonly Page[] = [
  { idx: ProfileTab.portraits, txt: 1003903, make: SingleTitlePanel },
  { idx: ProfileTab.heroes, txt: 1003902, make: SingleHeroPanel, open: true },
  { idx: ProfileTab.settings, txt: 1003904, make: SingleShZhPanel },
  { idx: ProfileTab.records, txt: 1003904, make: SingleAllPanel, hidden: true },
];
/**
 * Width of the full experience bar.
 */
const BAR = 528;
const REMOVE = 1003965;
const NO_GUILD = 1003917;
/** The text for a player at the highest level. */
const HIGHEST = 1001758;

export interface SingleRoleModule extends Parts<typeof SingleRoleModuleSkin> {}

/**
 * A player's card with power, guild and heroes. On their own card, players also choose titles and portraits, and
 * change their name and the volumes.
 */
export class SingleRoleModule extends Popup {
  static override readonly skin = SingleRoleModuleSkin;

  static get instance(): SingleRoleModule {
    return only(SingleRoleModule);
  }

  /**
   * Pages already built, kept for as long as this one module lives. They are used again for the
   * next player, so they must read the current `pid` when drawn.
   */
  private readonly made = new Map<ProfileTab, UIComponent>();

  constructor() {
    super();
    SingleRoleController.listen();
    // `place` counts the visible tabs and is no `ProfileTab`. Heroes are at place 1 on the
    // player's own card, but at place 0 on others'.
    onSubTab(this.list, (place) => this.turnTo(this.listed[place]!.idx));
    this.btn.on('tap', () => copyText(String(this.pid)));
    this.btn0.on('tap', this.removeFriend, this);
    this.btn1.on('tap', this.addFriend, this);
    // Takes back the flag that `show` sets. Otherwise gains of power would stay hidden after the
    // card has closed.
    this.on('removed', () => {
      RoleData.instance.powerChangeBol = false;
    });
    const profiles = SingleRoleData.instance;
    hear(this, profiles, ['update', 'told'], this.update);
    hear(this, RoleData.instance, ['pictureId', 'nickName', 'titleId', 'power'], this.update);
    watch(this, FriendData.instance, 'update', this.showFriendship);
  }

  show(): void {
    const { pid } = SingleRoleData.instance;
    // Drops the previous player's profile, so that their name and power don't appear on this card
    // until the server answers.
    SingleRoleData.instance.fristVo = { pid };
    this.open();
    // While the card is open, gains of power don't float over it.
    RoleData.instance.powerChangeBol = true;
    dispatch(new SingleRoleEvent({ pid }));
    if (FunVo.isOpen(Fun.friends)) dispatch(new FriendEvent());
    this.update();
    later(this, 0, () => this.turnTo(SingleRoleData.instance.anNiu));
  }

  private get pid(): number {
    return SingleRoleData.instance.pid;
  }

  private get isOwn(): boolean {
    return this.pid === Number(RoleData.instance.pid);
  }

  /**
   * Pages that may be turned to on this card. The hidden one is among them on the player's own
   * card, while `listed` leaves it out of the tabs.
   */
  private get offered(): readonly Page[] {
    return PAGES.filter(({ open }) => open || this.isOwn);
  }

  private get listed(): readonly Page[] {
    return this.offered.filter(({ hidden }) => !hidden);
  }

  private update(): void {
    const { fristVo, pid } = SingleRoleData.instance;
    const known = SingleRoleData.instance.getsingle(pid);
    const own = this.isOwn ? RoleData.instance : undefined;
    // The sources go from the freshest to the weakest: own data, the loaded profile, the base
    // data, then 1. If the profile has no level yet but the base data says 37, the card shows 37.
    const level = own?.level ?? fristVo?.level ?? known.level ?? 1;
    this.head.show(pid, level);
    this.lb.text = own?.nickName ?? fristVo?.name ?? known.nickName ?? '';
    const power = own?.power ?? fristVo?.fighting;
    // An unknown power and a power of 0 both leave the text empty.
    this.zdl.text = power ? AutoUtil.getNumberStr(power) : '';
    const guild = own ? CountryData.instance.countryInfo?.name : known.countryName;
    this.lb0.text = `${lang(1003916)}${guild || lang(NO_GUILD)}`;
    this.lb6.text = `${lang(1003946)}${pid}`;
    const exp = own?.exp ?? known.playerExp ?? 0;
    const { needed } = LordDefinition.instance.row(level);
    this.lb5.text = needed > 0 ? `${exp}/${needed}` : lang(HIGHEST);
    // With 300 of 400 points, the bar is 528 * 0.75 = 396 wide. More points than needed stop at
    // the full 528, and so does the highest level, where `needed` isn't above 0 and a division
    // would make no sense.
    this.hp.width = needed > 0 ? BAR * Math.min(1, exp / needed) : BAR;
    this.showFriendship();
  }

  private turnTo(tab: number): void {
    // A tab that this card doesn't offer, such as portraits on another player's card, falls back
    // to the first page. There is one on every card, because heroes are open to all.
    const page = this.offered.find(({ idx }) => idx === tab) ?? this.offered[0]!;
    // Stores the page really shown, which may differ from the tab asked for.
    SingleRoleData.instance.anNiu = page.idx;
    const labels = this.listed.map(({ txt }) => txt);
    // For the hidden page `indexOf` gives -1, so none of the tabs is named as the chosen one.
    showSubTabs(this.list, labels, this.listed.indexOf(page));
    const shown = this.made.get(page.idx) ?? new page.make();
    this.made.set(page.idx, shown);
    this.pages.removeChildren();
    this.pages.addChild(shown);
    // Runs at each turn, also for a page built earlier, because its content may belong to another
    // player by now.
    shown.create();
  }

  private showFriendship(): void {
    // On the player's own card, or while friends are locked, both buttons are hidden. Otherwise
    // exactly one of them shows.
    const mayBe = FunVo.isOpen(Fun.friends) && !this.isOwn;
    const isFriend = !!FriendData.instance.find(this.pid);
    this.btn0.visible = mayBe && isFriend;
    this.btn1.visible = mayBe && !isFriend;
  }

  private removeFriend(): void {
    // The id is taken before the question appears, so the answer removes this player even if the
    // card has moved on to another.
    const pidArr = [this.pid];
    ask(lang(REMOVE), {
      ok: () => dispatch(new FriendDelEvent({ pidArr })),
    });
  }

  private addFriend(): void {
    const { fristVo } = SingleRoleData.instance;
    // `openid` comes with the loaded profile, so it is undefined if the tap comes before the
    // server's answer.
    const player = { pid: this.pid, openid: fristVo?.openid };
    dispatch(new FriendApplyEvent([player]));
  }
}
