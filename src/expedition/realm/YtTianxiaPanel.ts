/*
 * Lays out the cities and the mists over closed areas, and sends taps on to a siege, the posts
 * popup or a message. Cities and mists are built once from the tables and redrawn when the realm
 * or the season changes. `YtTianxiaData` is the shared state: it tells which cities are open, how
 * many incomes wait and where the map was last scrolled to.
 */
import { ActivityData } from '../../activity/ActivityData';
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { closest, type Parts, type TouchInput } from '../../engine';
import { countdown } from '../../ui/countdown';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { AreaMist } from './AreaMist';
import { YtTianxiaPanelSkin } from './mapSkins';
import { ATTACKS, besiege } from './realmBattles';
import { isVillage, SEASON, YtTianxiaData } from './YtTianxiaData';
import { FIRST_AREA, YtTianxiaDefinition, YtTianxiaMainDefinition } from './YtTianxiaDefinition';
import { YtTianxiaCityChxEvent, YtTianxiaRwEvent } from './YtTianxiaEvents';
import { YtTianxiaRender } from './YtTianxiaRender';

const [TIME, DAYS, ENDED, TRIES, VILLAGE, NOTHING_YET] = [
  1009301, 1009302, 1009303, 1009304, 1009339, 1009344,
];

export interface YtTianxiaPanel extends Parts<typeof YtTianxiaPanelSkin> {}

/** The map of the realm. A tap on a city opens the line-up against it, or its posts. */
export class YtTianxiaPanel extends UIComponent {
  static override readonly skin = YtTianxiaPanelSkin;

  private readonly realm = YtTianxiaData.instance;
  /**
   * Each cell keeps its row in `vo` from the start, so that `showCities` can pass it to `data`
   * again for a redraw.
   */
  private readonly cells = YtTianxiaMainDefinition.instance.rows.map((city) => {
    const cell = new YtTianxiaRender();
    return Object.assign(cell, { ...city.place, vo: city });
  });
  /**
   * The first area is open from the start and needs no mist. The callback lets a mist redraw the
   * whole map.
   */
  private readonly mists = YtTianxiaDefinition.instance.rows
    .filter(({ id }) => id > FIRST_AREA)
    .map((area) => Object.assign(new AreaMist(() => this.showCities()), { vo: area }));

  override childrenCreated(): void {
    super.childrenCreated();
    for (const part of [...this.cells, ...this.mists]) this.cities.addChild(part);
    this.cities.on('tap', this.tapMap, this);
    sellTries(this.buyBtn, ATTACKS);
    this.collect.on('tap', this.takeIncome, this);
    watch(this, this.realm, ['update', 'cityschange'], this.showCities);
    watch(this, this.realm, ['notechange', 'cityschange'], this.showIncome);
    watch(this, ActivityData.instance, 'update', this.showSeason);
    watchTries(this, ATTACKS, () => {
      this.triesLb.runs = [{ text: lang(TRIES) }, { text: triesLeft(ATTACKS), color: 0xffffff }];
    });
  }

  /** Shows the map at the place where the player last tapped a city. */
  show(): void {
    [this.bar.scrollH, this.bar.scrollV] = this.realm.barPos;
    dispatch(new YtTianxiaCityChxEvent());
  }

  /**
   * The season decides which areas are open, so the cities and mists are redrawn along with the
   * countdown.
   */
  private showSeason(): void {
    countdown(this.seasonLb, ActivityData.instance.endOf(SEASON), { before: TIME, days: DAYS, ended: ENDED });
    this.showCities();
  }

  private showCities(): void {
    for (const part of [...this.cells, ...this.mists]) part.data = part.vo as never;
  }

  private showIncome(): void {
    const { gzhRwBol, gzhRwTime, officials } = this.realm;
    // Without a post there is no income, so the marks stay hidden and the countdown gets 0,
    // whatever the realm still holds.
    const earns = officials.length > 0;
    this.dot.visible = this.halo.visible = earns && gzhRwBol > 0;
    countdown(this.timeLb, earns ? gzhRwTime : 0, { ended: '' });
  }

  private takeIncome(): void {
    if (this.realm.gzhRwBol > 0) dispatch(new YtTianxiaRwEvent());
    else ErrorCode.addLanguage(NOTHING_YET);
  }

  private tapMap({ target }: TouchInput): void {
    const city = closest(target, YtTianxiaRender)?.vo;
    // A tap can hit a city under a mist. For a city of area 2, the visible mist with id 2 is found
    // and its words are shown, so the city can't be attacked yet.
    const mist =
      closest(target, AreaMist) ?? this.mists.find(({ vo, visible }) => visible && vo?.id === city?.area_id);
    if (mist) ErrorCode.addLanguage(mist.words);
    if (mist || !city) return;
    // Saved before anything opens, since `show` scrolls back to this place.
    this.realm.barPos = [this.bar.scrollH, this.bar.scrollV];
    // The order matters: an unopened village has to be besieged like any other city, and only an
    // opened one gets the message.
    if (!this.realm.isOpenCity(city.id)) besiege(city.id);
    else if (isVillage(city)) ErrorCode.addLanguage(VILLAGE);
    else withPanel('YtTianxiaGzhPanel', (popup) => popup.show(city.id));
  }
}
