/*
 * Shows one workshop at a time and redraws it from the market data whenever that data, the bag or
 * the market material changes. `show` and `change` set `workshop` first and then call `update`,
 * which looks everything up by that id. Between updates, a timer moves on the progress in the
 * recipe cells once a second. Raising a level is a request: the panel sends it and closes when the
 * market data reports `raised`.
 */
import { BagData } from '../../../bag/inventory/BagData';
import { everySecond, hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { tuningText } from '../../../core/tables/ConfigDefinition';
import { FunVo } from '../../../core/tables/FunVo';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../../ui/AutoUtil';
import { firstOf, iconOf } from '../../../ui/cells/things';
import { haveAndNeedOnDark, holdingOf } from '../../../ui/holdings';
import { onRecordTap, showRecords } from '../../../ui/records';
import { MarketPopup } from '../../MarketPopup';
import { ShiChangController } from '../../ShiChangController';
import { ShiChangData } from '../../ShiChangData';
import { ShiChangDefinition } from '../../ShiChangDefinition';
import { ShiChangLvEvent } from '../../ShiChangEvents';
import type { Place } from '../../town/places';
import { gainText } from './gains';
import { craftOf, siblingsOf, titleOf } from './groups';
import { ShiChangBtnRender3 } from './ShiChangBtnRender3';
import { ShiChangRender1 } from './ShiChangRender1';
import { ShiChangPanelSkin } from './skins';

/**
 * The tuning value with the raw material of a workshop has this number plus the workshop's id: 472 for workshop 101.
 */
const MATERIAL = 371;
const LEVEL = 1008959;

export interface ShiChangPanel extends Parts<typeof ShiChangPanelSkin> {}

/** A workshop: its recipes, what its next level brings, and the two others of its kind. */
export class ShiChangPanel extends MarketPopup {
  static override readonly skin = ShiChangPanelSkin;

  static get instance(): ShiChangPanel {
    return only(ShiChangPanel);
  }

  private readonly market = ShiChangData.instance;
  /**
   * Id of the workshop on display, 0 until the first `show`. For 0, `craftOf` falls back to the
   * pasture.
   */
  private workshop = 0;

  constructor() {
    super();
    ShiChangController.listen();
    this.list.cellClass = ShiChangRender1;
    this.list0.cellClass = ShiChangBtnRender3;
    onRecordTap(this.list0, ({ place }: { place: Place }) => this.change(place));
    this.btn.on('tap', this.raise, this);
    watch(this, this.market, ['update', 'machupdate', 'rTaskUpdate'], this.update);
    watch(this, BagData.instance, 'update', this.update);
    watch(this, RoleData.instance, 'market_material', this.update);
    hear(this, this.market, 'raised', this.close);
    // Refreshes the progress inside the existing cells, so the list is not filled anew each
    // second.
    everySecond(this, () => {
      for (const recipe of this.list.cellsOf(ShiChangRender1)) recipe.showWork();
    });
  }

  show(build: number): void {
    this.workshop = build;
    this.bar.scrollV = 0;
    this.update();
    this.open();
    tutorial.did('workshop.open');
  }

  private change({ build = 0, fun = 0 }: Place): void {
    // A tap on the workshop already shown keeps the scroll position, and one whose `fun` condition
    // fails is ignored.
    if (build === this.workshop || !FunVo.checkCondition(fun)) return;
    this.workshop = build;
    this.bar.scrollV = 0;
    this.update();
  }

  private update(): void {
    const { workshop: build } = this;
    // A workshop without an entry in `marketList` gets empty lists, so the panel can be drawn
    // before the data is there.
    const { ids = [], goods = [] } = this.market.marketList[build] ?? {};
    const { land, worker } = craftOf(build);
    this.title.source = titleOf(build);
    this.bg.source = this.roof.source = land.place;
    this.floor.source = land.below;
    this.worker.show(worker);
    // Products that were begun by an earlier recipe still have to be collected.
    const shown = new Set([...ids, ...goods.map(({ id }) => id)]);
    // The set drops duplicates and keeps the order of insertion: ids 1 and 2 with goods 2 and 3
    // give 1, 2, 3. Rows without a positive id are left out.
    const recipes = [...shown].map((id) => ShiChangDefinition.instance.row(id)).filter(({ id }) => id > 0);
    showRecords(this.list, recipes);
    showRecords(
      this.list0,
      siblingsOf(build).map((place) => ({ place, isShown: place.build === build })),
    );
    this.showNextLevel();
  }

  private showNextLevel(): void {
    const { workshop: build } = this;
    const rows = ShiChangDefinition.instance;
    const level = this.market.levelOf(build);
    // Until the server has answered, the level is 0.
    const next = level > 0 ? rows.getVo1(build, level + 1) : undefined;
    // The price of a raise stands in the row of the current level, while the gain is read from the
    // row of the next one.
    const cost = firstOf(rows.getVo1(build, level)?.consume);
    const material = firstOf(tuningText(MATERIAL + build));
    this.lv.text = level > 0 ? `${lang(LEVEL)} ${level}` : '';
    this.img0.source = material ? iconOf(material) : '';
    this.num1.text = material ? AutoUtil.getNumberStr(holdingOf(material)) : '';
    this.next.visible = this.num0.visible = !!next;
    // Appears when the level is known and has no row after it. At level 0 both this text and the
    // `next` group stay hidden.
    this.num2.visible = level > 0 && !next;
    if (next) this.num0.text = gainText(next);
    if (!cost) return;
    this.img1.source = iconOf(cost);
    this.count.runs = haveAndNeedOnDark(cost);
  }

  /** Asks for the next level. The server checks the price, and the player reads its refusal. */
  private raise(): void {
    // The request carries the `id` of the market entry, which is not the workshop id used as the
    // key.
    const { id = 0 } = this.market.marketList[this.workshop] ?? {};
    dispatch(new ShiChangLvEvent({ id }));
  }

  override back(): void {
    super.back();
    tutorial.did('workshop.close');
  }
}
