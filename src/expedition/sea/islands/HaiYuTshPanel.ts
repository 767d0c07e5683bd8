/*
 * Shows one of the player's own islands and lets the player choose heroes, set out and follow the
 * time. It keeps only the island's place and looks the island up in the sea for each use, so that
 * it works with the latest answer. The buttons send events, and `update` or `roleUpdate` then runs
 * `showIsland`, which picks the visible buttons by the island's state.
 */
import { hear, watch } from '../../../core/mvc/life';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { lang } from '../../../core/text/lang';
import { only } from '../../../core/util/only';
import type { Parts } from '../../../engine';
import { tutorial } from '../../../mainscreen/guide/tutorial';
import { countdown, leftText } from '../../../ui/countdown';
import { onRecordTap, showRecords } from '../../../ui/records';
import { showCentredRewards } from '../../../ui/rewards';
import { ErrorCode } from '../../../ui/text/ErrorCode';
import { HaiYuChFEvent, HaiYuChFEvent1, HaiYuChFEvent4, HaiYuHeroEvent } from '../HaiYuEvents';
import { type Island, IslandState } from '../IslandVo';
import { HaiYuRolePanel, whatCounts } from './HaiYuRolePanel';
import { HaiYuTshRender, placesOf } from './HaiYuTshRender';
import { IslandPopup, mayDispatch } from './IslandPopup';
import { showProgress } from './progress';
import { HaiYuTshPanelSkin, PLACES } from './skins';

const CHOSEN = 1008124;
const NOBODY_FREE = 100219;
const TOO_FEW = 1008183;

export interface HaiYuTshPanel extends Parts<typeof HaiYuTshPanelSkin> {}

/** An island, with its heroes, the time that it takes, and its reward. */
export class HaiYuTshPanel extends IslandPopup {
  static override readonly skin = HaiYuTshPanelSkin;

  static get instance(): HaiYuTshPanel {
    return only(HaiYuTshPanel);
  }

  private point = 0;

  constructor() {
    super();
    this.list.cellClass = HaiYuTshRender;
    onRecordTap(this.list, this.chooseHeroes, this);
    this.btn0.on('tap', this.fill, this);
    // Replaces the heroes with nobody, which empties the island.
    this.btn7.on('tap', () => this.send([]));
    this.btn4.on('tap', this.setOut, this);
    this.btn6.on('tap', () => dispatch(new HaiYuChFEvent4({ pointId: this.point })));
    this.hearWaiting(this.btn2, this.btn3);
    watch(this, this.sea, 'update', this.showIsland);
    hear(this, this.sea, 'roleUpdate', this.showIsland);
  }

  protected override get island(): Island | undefined {
    return this.sea.at(this.point);
  }

  show({ posID }: Island): void {
    // Must be set before anything is drawn, because `island` finds its record by this place.
    this.point = posID;
    this.open();
    // The popup opens with the data at hand, and this asks for the island's current state.
    dispatch(new HaiYuChFEvent({ pointId: posID, inPid: 0 }));
    tutorial.did('island.open');
  }

  private showIsland(): void {
    const { island } = this;
    if (!island) return;
    const { state, hero_num, endTime, islandTime } = island;
    // The reward is claimed in another popup.
    if (state === IslandState.explored || state === IslandState.done) {
      this.close();
      return;
    }
    // Leaves out places with id 0, so that the length counts heroes: [7, 0, 9] gives 2.
    const heroes = island.heroPids.filter(Boolean);
    this.title.text = island.title;
    this.island0.show(island.look);
    this.lb1.text = whatCounts(island);
    showProgress(this, island);
    this.lb0.text = `${lang(CHOSEN)} ${heroes.length}/${hero_num}`;
    showRecords(this.list, placesOf(hero_num, heroes));
    this.centrePlaces(this.slots, hero_num);
    showCentredRewards(this.list0, island.reward, PLACES.width);
    const isRunning = state === IslandState.running;
    const isIdle = state === IslandState.idle;
    this.btn2.visible = this.btn3.visible = this.hourglass.visible = isRunning;
    // An idle island shows either this button or `btn7`. With `hero_num` 3, two heroes leave room
    // to fill, while three can only be taken off.
    this.btn0.visible = isIdle && heroes.length < hero_num;
    this.btn7.visible = isIdle && heroes.length >= hero_num;
    this.btn4.visible = isIdle;
    this.btn6.visible = state === IslandState.over;
    // Raising `update` runs `showIsland` again. By then `state` has turned to `over` by the clock,
    // so `btn6` appears without an answer from the server.
    countdown(this.time, isRunning ? endTime : 0, { onEnd: () => this.sea.update++ });
    // Comes after `countdown`, which uses the same label. An idle island shows how long the
    // exploration would take.
    if (!isRunning) this.time.text = leftText(isIdle ? islandTime : 0);
  }

  private send(heroPids: number[]): void {
    dispatch(new HaiYuHeroEvent({ pointId: this.point, heroPids }));
  }

  private fill(): void {
    const { island } = this;
    if (!island || !mayDispatch()) return;
    const heroes = this.sea.getHeroIds(island);
    // Sends the proposed heroes only if they are more than the present ones. Two proposed for two
    // present bring the message instead.
    if (heroes.length > island.heroPids.filter(Boolean).length) this.send(heroes);
    else ErrorCode.addCode(NOBODY_FREE);
    tutorial.did('island.fill');
  }

  private chooseHeroes(): void {
    const { island } = this;
    // The heroes can be changed only before they set out.
    if (island?.state === IslandState.idle && mayDispatch()) HaiYuRolePanel.instance.show(island);
  }

  private setOut(): void {
    const { island, point } = this;
    if (!island) return;
    // Needs a full crew: with two heroes of three, a message appears and no request is sent.
    if (island.heroPids.filter(Boolean).length < island.hero_num) ErrorCode.addLanguage(lang(TOO_FEW));
    else if (mayDispatch()) dispatch(new HaiYuChFEvent1({ pointId: point }));
  }
}
