/*
 * Draws one island on the map and, while it is being explored, its crew and the time left. `draw`
 * combines the `Island` with the coordinates of its place, and must set everything anew because
 * the module reuses its cells. The hint is also worked out every second, since it depends on the
 * clock, the events at sea and the mode for replacing. `canReplace` serves the module too, so that
 * hint and tap follow one rule.
 */
import { everySecond } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Parts } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { countdown } from '../../ui/countdown';
import { showRecords } from '../../ui/records';
import { HaiYuData } from './HaiYuData';
import { HaiYuPosDefinition } from './HaiYuDefinition';
import { HaiYuEvent } from './HaiYuEvents';
import { type Island, IslandState } from './IslandVo';
import { HaiYuRender1Skin, HaiYuRenderSkin } from './skins';

/**
 * The width in which `showCrew` centres the crew.
 */
const WIDTH = 240;

export interface HaiYuRender1 extends Parts<typeof HaiYuRender1Skin> {}

/** A hero on an island. */
export class HaiYuRender1 extends ListRenderer<HeroVo> {
  static override readonly skin = HaiYuRender1Skin;

  protected override draw(hero: HeroVo): void {
    AutoUtil.setHero(undefined, this.bg, hero);
    this.pic.source = `${hero.pic}_png`;
  }
}

/** A player on a shared island. */
class Member extends RoleHead1 {
  constructor() {
    super();
    this.scaleX = this.scaleY = 0.46;
  }

  protected override draw(pid: unknown): void {
    this.showFace({ pid: Number(pid) });
  }
}

/** Whether an island can be replaced with another one. */
export const canReplace = ({ state, posID }: Island): boolean =>
  state === IslandState.idle && HaiYuPosDefinition.instance.row(posID).island_type === 0;

export interface HaiYuRender extends Parts<typeof HaiYuRenderSkin> {}

/** An island on the map, with its crew, the time left, and a hint about what can be done. */
export class HaiYuRender extends ListRenderer<Island> {
  static override readonly skin = HaiYuRenderSkin;

  constructor() {
    super();
    // Makes the cell itself the target of a tap, which is where the module listens.
    this.touchChildren = false;
    // An event can end without a message from the server.
    everySecond(this, () => this.vo && this.hint.show(this.hintOf(this.vo)));
  }

  protected override draw(island: Island): void {
    const { posID, look, s_type, type, endTime, state } = island;
    const { coordinate_x: x, coordinate_y: y } = HaiYuPosDefinition.instance.row(posID);
    Object.assign(this, { x, y });
    this.island.show(look);
    this.nameLb.text = island.title;
    this.titleImg.source = s_type === 1 ? `267_json.267_${20 + type}` : `267_json.267_1_${type}`;
    this.hint.show(this.hintOf(island));
    const isRunning = state === IslandState.running;
    this.crew.visible = this.time.visible = this.hourglass.visible = isRunning;
    if (isRunning) this.showCrew(island);
    // A reused cell passes 0 for an island that isn't running, so that it doesn't go on counting
    // for the previous one. At the end the sea is requested, which brings the new state.
    countdown(this.time, isRunning ? endTime : 0, { onEnd: () => dispatch(new HaiYuEvent()) });
  }

  private hintOf(island: Island): string {
    const sea = HaiYuData.instance;
    // Keeps the order of `HaiYuModule.choose`, so that the hint announces what a tap will do:
    // replacing, then an event, then a result or reward.
    if (sea.daoyuBol && canReplace(island)) return 'shuaxintishi';
    if (sea.getInfo(island.posID)) return 'shijiantishi';
    return island.waits ? 'wanchengtishi' : '';
  }

  private showCrew({ isShared, inPid, heroPids }: Island): void {
    this.list.cellClass = isShared ? Member : HaiYuRender1;
    // Ids without a hero in `RoleData` are dropped, because `flatMap` removes the empty arrays.
    const heroes = heroPids.flatMap((id) => RoleData.instance.getHero(id) ?? []);
    const crew = isShared ? inPid.filter(Boolean) : heroes;
    showRecords(this.list, crew);
    // Centres the row by its length. Three heroes give (240 - 147) / 2 = 46.5, and two players
    // give (240 - 116) / 2 = 62.
    this.crew.x = (WIDTH - crew.length * (isShared ? 58 : 49)) / 2;
  }

  /** Plays the effect of a new island. */
  showArrival(): void {
    EffectUtil.playMc('lizi04', this.island.x, this.island.y, this);
  }
}
