import { everySecond, hear, watch, whileOnStage } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LoginData } from '../../core/net/LoginData';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { Component, group, image, type Parts, skin } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { AutoUtil } from '../../ui/AutoUtil';
import { figure } from '../../ui/anim/Figure';
import { GuideData } from '../guide/GuideData';
import { idleSeconds } from '../idle/hour';
import { OffLineRewardEvent2 } from '../idle/IdleEvents';
import { CHESTS, chestKind } from './chest';
import { IdleFight } from './IdleFight';
import { Landscape } from './Landscape';
import { LordTips } from './LordTips';

/** The y at which the heroes run. */
const GROUND = 652;

const far = { y: 200, width: 1281, height: 520, touchEnabled: false };
const near = { y: 430, width: 1281, height: 706, touchEnabled: false };

const RoadSkin = skin(640, 1136, {
  map1: image('march_far_png', far),
  map2: image('march_far_png', { x: 640, ...far }),
  map3: image('march_near_png', near),
  map4: image('march_near_png', { x: 640, ...near }),
  mapGroup: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      lord: figure('', { x: 156, y: 594, scale: 1.1 }),
      chest: figure('', { x: 372, y: 884, touchEnabled: true }),
    },
  ),
});

export interface Road extends Parts<typeof RoadSkin> {}

/** The lord on the road, and the chest that fills while the heroes fight there. */
export class Road extends Component {
  static override readonly skin = RoadSkin;

  private readonly land = new Landscape([this.map1, this.map2], [this.map3, this.map4]);
  private readonly fight = new IdleFight(this.chest);
  // The lord does not speak during a tutorial.
  private readonly tips = new LordTips(this.lord, () => pays() && !GuideData.instance.isTrue);

  protected override childrenCreated(): void {
    this.fight.y = GROUND;
    this.mapGroup.addChildAt(this.fight, 0);
    this.chest.on('tap', () => dispatch(new OffLineRewardEvent2()));
    const role = RoleData.instance;
    whileOnStage(
      this,
      () => this.showTween(),
      () => this.rest(),
    );
    hear(this, LoginData.instance, 'isTrueupdate1', this.showTween);
    watch(this, role, 'isTrueupdate', () => this.tips.restart());
    watch(this, role, 'pictureId', this.pictureChange);
    hear(this, role, 'rewardChange1', this.boxreward1);
    everySecond(this, this.boxreward1);
  }

  /** Lets the land pass and the heroes fight, but only once idling brings something. */
  showTween(): void {
    this.land.stop();
    this.fight.stop();
    if (!pays()) return;
    const role = RoleData.instance;
    role.mapPos = Math.floor(3 * Math.random());
    this.land.start(role.mapPos);
    this.fight.start();
  }

  private rest(): void {
    this.land.stop();
    this.fight.stop();
    this.tips.stop();
  }

  private pictureChange(): void {
    this.lord.show(AutoUtil.getMovieClipLH(RoleData.instance.pictureId));
  }

  /** Shows how much waits in the chest. It fills while the player looks on. */
  private boxreward1(): void {
    this.chest.show(pays() ? CHESTS[chestKind(idleSeconds())] : '');
  }
}

/** Whether idling brings something. */
const pays = () => FunVo.isOpen(Fun.idleRewards);
