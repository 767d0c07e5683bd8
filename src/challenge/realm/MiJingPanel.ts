import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { everySecond, hear, later, laterOrLeaving, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import {
  cancel,
  closest,
  offFrame,
  onFrame,
  type Parts,
  type Point,
  stopTweens,
  type TouchInput,
  tween,
} from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { AutoUtil } from '../../ui/AutoUtil';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { Figure } from '../../ui/anim/Figure';
import { UIComponent } from '../../ui/managers/UIComponent';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { arrive } from './arrive';
import { type MapPoint, MiJingData } from './MiJingData';
import { MiJingMoveEvent } from './MiJingEvents';
import { MiJingPosDefinition, POINTS } from './MiJingPosDefinition';
import { MiJingRender } from './MiJingRender';
import { PointKind } from './MiJingWfDefinition';
import { MiJingPanelSkin } from './mapSkins';

/** How far the player's figure stands above its point. */
const ABOVE = 30;
/** Where the camera keeps the player's figure on the screen. */
const VIEW: Point = { x: 353, y: 560 };
/** ms from point to point. */
const STEP = 300;
const CAMERA = 300;
/** The share of the distance that the camera covers in each frame, while it follows a walk. */
const FOLLOW = 0.16;
const SEARCH = 600;
const SMOKE = { after: 300, for: 600 };

const standAt = (id: number): Point => {
  const { x, y } = MiJingPosDefinition.instance.row(id).place;
  return { x, y: y - ABOVE };
};

export interface MiJingPanel extends Parts<typeof MiJingPanelSkin> {}

/** The map of a chapter, on which the player walks from point to point. */
export class MiJingPanel extends UIComponent {
  static override readonly skin = MiJingPanelSkin;

  private readonly cells = Array.from({ length: POINTS }, () => new MiJingRender());
  private readonly lord = new Figure();
  private readonly smoke = new Figure();
  private isWalking = false;
  private searching = 0;

  override childrenCreated(): void {
    super.childrenCreated();
    const realm = MiJingData.instance;
    // Points further north lie behind the others.
    for (const cell of [...this.cells].reverse()) {
      this.clouds.addChild(cell.cloud);
      this.points.addChild(cell);
    }
    this.lord.scale = 0.8;
    this.points.addChild(this.lord);
    this.points.addChild(this.smoke);
    this.points.on('tap', this.goTo, this);
    watch(this, realm, 'update1', this.stand);
    watch(this, realm, 'update', this.draw);
    hear(this, realm, 'moveChange', this.walk);
    hear(this, realm, 'effChange', this.beat);
    everySecond(this, () => {
      for (const cell of this.cells) cell.showYY();
    });
    this.on('removed', this.stop, this);
  }

  /** Whether all figures near the player have loaded. */
  get isWhole(): boolean {
    const { x, y } = this.lord;
    const isNear = (cell: MiJingRender) => Math.abs(cell.x - x) < VIEW.x && Math.abs(cell.y - y) < VIEW.y;
    return (
      this.lord.isThere && this.cells.every((cell) => !cell.visible || !isNear(cell) || cell.pic.isThere)
    );
  }

  private draw(): void {
    const { allList, chapter, myPos } = MiJingData.instance;
    for (const land of [this.bg, this.above, this.below]) land.source = `${chapter.map}_jpg`;
    // Points near the player are drawn first, so that their figures load first.
    const { x, y } = standAt(myPos);
    const away = ({ pos: { place } }: MapPoint) => Math.hypot(place.x - x, place.y - y);
    const cells = this.cells.map((cell, i) => ({ cell, point: allList[i] }));
    cells.sort((a, b) => (a.point && b.point ? away(a.point) - away(b.point) : 0));
    for (const { cell, point } of cells) cell.data = point;
  }

  /** Puts the player's figure where the server says it stands. */
  private stand(): void {
    if (this.isWalking) return;
    const place = standAt(MiJingData.instance.myPos);
    this.lord.show(AutoUtil.getMovieClipStr(RoleData.instance.pictureId));
    Object.assign(this.lord, place);
    this.lookAt(place);
  }

  private lookAt(place: Point): void {
    stopTweens(this.bar);
    tween(this.bar).to(this.cameraFor(place), CAMERA);
  }

  private cameraFor({ x, y }: Point) {
    const { maxH, maxV } = this.bar;
    return {
      scrollH: Math.max(0, Math.min(maxH, x - VIEW.x)),
      scrollV: Math.max(0, Math.min(maxV, y + ABOVE - VIEW.y)),
    };
  }

  private goTo({ target }: TouchInput): void {
    const point = closest(target, MiJingRender)?.vo;
    if (!point || point.pos.id === MiJingData.instance.myPos) return;
    tutorial.did('realm.move');
    dispatch(new MiJingMoveEvent({ endPoint: point.pos.id }));
  }

  /** Starts a walk. It replaces the one that is under way. */
  private walk(): void {
    const { pos1, posID } = MiJingData.instance;
    this.draw();
    this.stop();
    stopTweens(this.bar);
    this.isWalking = true;
    onFrame(this.follow, this);
    const way = pos1.map(standAt).filter(({ x, y }) => x !== this.lord.x || y !== this.lord.y);
    this.lord.walk(way, STEP * way.length, () => {
      this.stop();
      this.lookAt(this.lord);
      this.lord.mirrored = standAt(posID).x < this.lord.x;
      this.come();
    });
  }

  private stop(): void {
    this.isWalking = false;
    cancel(this.searching);
    offFrame(this.follow, this);
  }

  private follow(): void {
    const { scrollH, scrollV } = this.cameraFor(this.lord);
    this.bar.scrollH += (scrollH - this.bar.scrollH) * FOLLOW;
    this.bar.scrollV += (scrollV - this.bar.scrollV) * FOLLOW;
  }

  private come(): void {
    const { posID, posTypeID } = MiJingData.instance;
    const cell = this.cells.find(({ vo }) => vo?.pos.id === posID);
    if (!cell || posTypeID !== PointKind.search) {
      this.meet();
      return;
    }
    EffectUtil.showOver(cell, 'tanchawpcx', 50, 83);
    // Walking on ends the search without a result.
    this.searching = later(this, SEARCH, this.meet);
  }

  /** Nothing happens if the player has closed the window on the way. */
  private meet(): void {
    if (Common.ui.shows(Constants.UI_ID_COPY)) arrive();
  }

  /** The monster disappears in a cloud of dust. */
  private beat(): void {
    const { posID, reward } = MiJingData.instance;
    later(this, SMOKE.after, () => {
      Object.assign(this.smoke, standAt(posID));
      this.smoke.show('gongdayanwu');
      later(this, SMOKE.for, () => {
        this.smoke.show();
        this.draw();
      });
    });
    laterOrLeaving(this, SMOKE.after + SMOKE.for, () => ShowRwPanel.instance.show(reward));
  }
}
