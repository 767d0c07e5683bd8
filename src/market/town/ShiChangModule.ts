import { BossData } from '../../campaign/BossData';
import { hear, watch, whileOnStage } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { lang } from '../../core/text/lang';
import { Container, closest, type Parts, resources } from '../../engine';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { openChat } from '../../social/chat/openChat';
import { RulePanel } from '../../ui/popups/RulePanel';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { showCurrencies } from '../../ui/window/currency';
import { Module } from '../../ui/window/Module';
import { gameTries, MarketGame } from '../MarketGame';
import { marketMoney } from '../MarketPopup';
import { CARAVANS, ShiChangController } from '../ShiChangController';
import { ShiChangData } from '../ShiChangData';
import { ShiChangEvent, ShiChangTask6548Event } from '../ShiChangEvents';
import type { ShiChangTaskVo } from '../ShiChangTaskDefinition';
import { announce } from './announce';
import { Patrol } from './Patrol';
import { games, type Place, places, stall, supplies, warehouse, workshops } from './places';
import { ShiChangMTaskRender } from './ShiChangMTaskRender';
import { ShiChangModuleSkin } from './skins';
import { TownPlace } from './TownPlace';
import { townsfolk } from './townsfolk';

const [RULES, RULE_LINES] = [1008987, 9];
const [TRIES, NEW_GOODS] = [1008979, 1008976];
/**
 * Where the map opens, so that no sign is cut off or below a button. `ADVERTISED`: the chance that somebody then
 * advertises the player's stall.
 */
const VIEW = { scrollH: 410, scrollV: 354 };
const ADVERTISED = 0.21;

/** Id of the market's tutorial, and the building that each of its steps on the map points at. */
const TUTORIAL = 121;
const LED_TO: Readonly<Record<number, Place | undefined>> = {
  3: games[MarketGame.lasso],
  6: workshops[0],
  10: supplies,
  12: stall,
};
/** Where on the screen a building stands after the map has moved to it, unless the edge of the map is in the way. */
const MIDDLE = { x: 320, y: 640 };

export interface ShiChangModule extends Parts<typeof ShiChangModuleSkin> {}

/** The market town: a land with workshops, shops and games, and with caravans on its roads. */
export class ShiChangModule extends Module {
  static override readonly skin = ShiChangModuleSkin;

  protected override background = '';
  protected override readonly hasTabs = false;
  private readonly market = ShiChangData.instance;
  private readonly buildings = places.map((place) => new TownPlace(place));
  private readonly roads = new Container();
  /** The people and carts on the roads, by the index of their task. */
  private readonly markers = new Map<number, ShiChangMTaskRender>();

  constructor() {
    super();
    ShiChangController.listen();
    this.topUi.title.source = 'wz_json.79';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    resources.loadAhead('marketGames');
    showCurrencies(this, undefined, marketMoney);
    this.addChild(this.money);
    const buildings = [...this.buildings].sort((a, b) => a.y - b.y);
    for (const building of buildings) this.lift(building, building.sign, building.call);
    for (const part of [...buildings, ...townsfolk(), new Patrol(), this.roads]) this.town.addChild(part);
    this.roads.on('tap', ({ target }) => {
      const marker = closest(target, ShiChangMTaskRender);
      if (marker) withPanel('ShiChangRandomTaskPanel', (task) => task.show(marker.taskIndex));
    });
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES, RULE_LINES));
    this.recordBtn.on('tap', () => withPanel('ShiChangRzhPanel', (log) => log.show()));
    this.taskTshi.on('tap', () => withPanel('ShiChangTaskPanel', (tasks) => tasks.show()));
    sellTries(this.addMore, CARAVANS);
    this.btn.on('tap', () => {
      if (FunVo.checkCondition(Fun.chat)) openChat();
    });
    watch(this, this.market, 'rTaskUpdate', this.showTasks);
    hear(this, this.market, 'rTaskUpdate', this.showWon);
    hear(this, this.market, 'raised', this.celebrate);
    watchTries(this, CARAVANS, this.showTries);
    watch(this, GuideData.instance, 'isTrueupdate', this.lead);
    whenDotsMayChange(this, () => {
      this.taskTshi.note.visible = this.market.setNote();
    });
  }

  override create(): void {
    Object.assign(this.bar, VIEW);
    super.create();
    this.at(stall)?.say(Math.random() < ADVERTISED ? lang(NEW_GOODS) : '');
    const sought = places.find(({ id }) => id === this.tab);
    if (!sought) return;
    this.lookAt(sought);
    this.at(sought)?.enter();
  }

  override showPanel(): void {
    dispatch(new ShiChangEvent());
    if (FunVo.isOpen(Fun.caravan)) dispatch(new ShiChangTask6548Event());
    const open = games.filter(({ fun = 0 }) => FunVo.isOpen(fun));
    BossData.instance.reqNum(open.map(({ game = MarketGame.woodcutting }) => gameTries[game]));
    tutorial.did('market.open');
  }

  /** Shows the building that the tutorial points at, and holds the map still. */
  private lead(): void {
    const { guideId, shown, isTrue } = GuideData.instance;
    const isLed = isTrue && guideId === TUTORIAL;
    this.bar.canH = this.bar.canV = !isLed;
    const place = isLed && LED_TO[shown?.step ?? 0];
    if (place) this.lookAt(place);
  }

  private lookAt({ x, y }: Place): void {
    Object.assign(this.bar, { scrollH: x - MIDDLE.x, scrollV: y - MIDDLE.y });
  }

  private at(place: Place): TownPlace | undefined {
    return this.buildings.find(({ site }) => site === place);
  }

  private showTries(): void {
    this.caravans.visible = FunVo.isOpen(Fun.caravan);
    this.num0.runs = [{ text: lang(TRIES) }, { text: triesLeft(CARAVANS), color: 0xffffff }];
  }

  /** Removes the markers of tasks that are over, and updates or adds those of the others. */
  private showTasks(): void {
    for (const [index, marker] of this.markers) {
      if (this.market.getMarketTask(index)) continue;
      this.markers.delete(index);
      marker.leave();
    }
    for (const [index, task] of this.market.RTaskList) {
      const marker = this.markers.get(index);
      if (marker) marker.show(task);
      else this.markers.set(index, this.addMarker(task));
    }
  }

  private addMarker(task: ShiChangTaskVo): ShiChangMTaskRender {
    const marker = new ShiChangMTaskRender(task);
    this.lift(marker, marker.hint);
    return this.roads.addChild(marker);
  }

  /** Draws parts above carts and soldiers: the signs, and everything that calls the player. */
  private lift(owner: Container, ...parts: Container[]): void {
    whileOnStage(owner, () => {
      for (const part of parts) this.town.showAbove(part);
    });
  }

  /** Shows the reward when the player comes back from beating robbers. */
  private showWon(): void {
    const { wonTask } = this.market;
    this.market.wonTask = undefined;
    if (wonTask === undefined || !this.market.getMarketTask(wonTask)?.isDone) return;
    withPanel('ShiChangRandomTaskPanel', (task) => {
      task.show(wonTask);
      announce('shijianwancheng');
    });
  }

  private celebrate(): void {
    const { raised } = this.market;
    if (!raised) return;
    const { build, level } = raised;
    const building = this.buildings.find(({ site }) => (build ? site.build === build : site === warehouse));
    building?.build(() => withPanel('ShiChangLvPanel', (popup) => popup.show(build, level)));
  }
}
