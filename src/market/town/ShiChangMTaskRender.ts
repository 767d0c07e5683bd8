import { everySecond, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { serverNow } from '../../core/time/serverNow';
import { SECOND } from '../../core/time/units';
import { Component, type Parts, stopTweens, tween } from '../../engine';
import { ShiChangTask6548Event } from '../ShiChangEvents';
import { Caravan, type ShiChangTaskVo } from '../ShiChangTaskDefinition';
import { cartAt, getTaskMacheMC } from './carts';
import { ShiChangModuleTaskRenderSkin } from './markerSkin';
import { Facing, mcPosArr } from './roads';

const FADE = 300;
/** A cart farther than this from its place, in points, has been out of sight. It jumps there. */
const NEAR = 60;

export interface ShiChangMTaskRender extends Parts<typeof ShiChangModuleTaskRenderSkin> {}

/** Somebody on the roads who needs help: a customer, a merchant attacked by robbers, or a cart on its way. */
export class ShiChangMTaskRender extends Component {
  static override readonly skin = ShiChangModuleTaskRenderSkin;

  /** The animation that plays, so that it does not begin anew. */
  private pose = '';
  private wasOnRoad = false;
  private isLeaving = false;

  constructor(private vo: ShiChangTaskVo) {
    super();
    this.show(vo);
    everySecond(this, this.drive);
  }

  get taskIndex(): number {
    return this.vo.taskIndex;
  }

  /** Takes a new record of the same task. Each answer of the server brings one. */
  show(task: ShiChangTaskVo): void {
    this.vo = task;
    const { type, difficulty, NPC_PIC, taskSite, isDone } = task;
    const isCart = type === Caravan.escort;
    this.who.show(isCart ? getTaskMacheMC(difficulty) : `${NPC_PIC}_lubian`);
    this.hint.show(isDone ? 'lingqutishi' : task.isOnRoad ? '' : `${NPC_PIC}tishi`);
    this.hint.y = isCart ? -96 : -116;
    this.fight.show(type === Caravan.fight && !isDone ? 'zhandouzhong' : '');
    this.wasOnRoad = task.isOnRoad;
    if (isCart) this.drive();
    else Object.assign(this, mcPosArr[type]?.[taskSite]);
  }

  /** Puts a cart where it is by the server's clock, and drives it to where it will be in a second. */
  private drive(): void {
    const { vo } = this;
    if (vo.type !== Caravan.escort || this.isLeaving) return;
    stopTweens(this);
    const now = serverNow();
    const { x, y } = cartAt(vo, now);
    if (!vo.isOnRoad || Math.hypot(this.x - x, this.y - y) > NEAR) Object.assign(this, { x, y });
    const next = cartAt(vo, now + SECOND);
    this.face(next.facing);
    if (vo.isOnRoad) tween<ShiChangMTaskRender>(this).to({ x: next.x, y: next.y }, SECOND);
    else if (this.wasOnRoad) this.arrive();
  }

  private arrive(): void {
    this.show(this.vo);
    later(this, SECOND, () => dispatch(new ShiChangTask6548Event()));
  }

  private face(facing: Facing): void {
    const isUp = facing === Facing.northWest || facing === Facing.northEast;
    const stands = !this.vo.isOnRoad;
    const pose = stands ? (isUp ? 'daiji5' : 'daiji') : `daiji${facing}`;
    this.who.mirrored = stands && (facing === Facing.southWest || facing === Facing.northWest);
    if (pose === this.pose) return;
    this.pose = pose;
    this.who.repeat(pose);
  }

  /** Fades out when the task is over. */
  leave(): void {
    this.isLeaving = true;
    stopTweens(this);
    this.touchEnabled = this.touchChildren = false;
    tween<ShiChangMTaskRender>(this)
      .to({ alpha: 0 }, FADE)
      .call(() => this.detach());
  }
}
