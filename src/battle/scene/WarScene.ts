import { spin } from '../../core/boot/spinner';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { loadAhead } from '../../core/load';
import { hear, later } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Scene } from '../../ui/managers/Scene';
import { cover, isCovered, showOut } from '../../ui/window/cover';
import { battleKind } from '../BattleKindVo';
import { fetchPrizes, prepareResult } from '../result/prizes';
import { WarData } from '../WarData';
import { WarInfoEvent } from '../WarEvents';
import { WarType } from '../WarType';
import { MapBgPanel } from './MapBgPanel';
import { overlays } from './overlays';
import { gather, prepareField } from './prepare';
import { WarLayer } from './WarLayer';

/** Where matches between servers are watched. */
const MATCH_MAP = 2;
/** So long a land waits for those who fight there. Then the player sees it without them, and can leave. */
const PATIENCE = 3000;

/** Shows a battle: the land, the fighters, and what lies over them. */
export class WarScene extends Scene {
  private readonly land = this.addChild(new MapBgPanel());
  /** Made anew for every battle, so that nothing of the last one can go on. */
  private layer: WarLayer | undefined;
  /** Counts its battles: what was loading for one must not begin another. */
  private visits = 0;
  private hasLand = false;
  private hasArmies = false;
  private stopSpinning = () => {};
  private readonly overlays = overlays.map((Overlay) => this.addChild(new Overlay()));

  constructor() {
    super();
    const war = WarData.instance;
    hear(this, war, 'begun', this.next);
    hear(this, war, 'warStart', this.play);
    hear(this, war, 'pauseChange', () => this.layer?.resume());
    hear(this, war, 'warEndChange', () => {
      this.layer?.end();
      prepareResult();
    });
    hear(this, war, 'deadUnit2', () => this.layer?.leave());
  }

  /**
   * The server is asked for those who fight while their land comes. Both appear together: a land that is there already
   * lies below the window from which the player goes to war, which stays so long, and any other one below a cover.
   */
  override create(): void {
    const { warType, mapId, isPvp } = WarData.instance;
    this.visits++;
    Object.assign(this, { touchChildren: false, hasLand: false, hasArmies: false });
    for (const overlay of this.overlays) overlay.visible = false;
    this.land.show(warType === WarType.TYPEd1 ? MATCH_MAP : mapId, this.inThisBattle(this.landed));
    if (isPvp) this.land.arrive();
    // `visible` belongs to the windows that cover a scene.
    this.alpha = this.hasLand && !isCovered() ? 1 : 0;
    if (this.alpha === 0) {
      WarData.instance.isComing = false;
      cover();
    }
    this.stopSpinning = spin();
    prepareField();
    const { page } = battleKind(warType);
    if (page) loadAhead(page);
    dispatch(new WarInfoEvent());
  }

  private inThisBattle(then: (this: WarScene) => void): () => void {
    const { visits } = this;
    return () => {
      if (visits === this.visits) then.call(this);
    };
  }

  private landed(): void {
    this.hasLand = true;
    later(this, PATIENCE, this.inThisBattle(this.appear));
    this.begin();
  }

  private appear(): void {
    if (this.touchChildren) return;
    const isHidden = this.alpha === 0;
    Object.assign(this, { alpha: 1, touchChildren: true });
    for (const overlay of this.overlays) {
      overlay.visible = true;
      overlay.begin?.();
    }
    // Teams take a breath before they come.
    if (isHidden) showOut(() => !this.layer || WarData.instance.fighters.length > 0);
  }

  /** There is something to play. */
  private play(): void {
    const gathered = this.inThisBattle(() => {
      if (this.hasArmies) return;
      this.hasArmies = true;
      this.begin();
    });
    gather(WarData.instance.newcomers, gathered);
    later(this, PATIENCE, gathered);
  }

  private begin(): void {
    if (!this.hasLand || !this.hasArmies) return;
    this.stopSpinning();
    this.clear();
    this.layer = this.addChildAt(new WarLayer(this.land, this.overlays), 1);
    this.appear();
    this.layer.start();
    fetchPrizes();
  }

  private clear(): void {
    if (this.layer) this.removeChild(this.layer);
    this.layer = undefined;
  }

  /** A notice may have led away while the result showed. */
  override reset(): void {
    const war = WarData.instance;
    this.empty();
    war.stop();
    battleKind(war.warType).left?.();
  }

  private empty(): void {
    this.visits++;
    this.stopSpinning();
    Common.popUp.hidePopUp(Constants.POP_ID_WARRESULT);
    Common.popUp.hidePopUp(Constants.POP_ID_COUNTRY_WARRESULT);
    this.clear();
  }

  /** One battle follows the other. */
  private next(): void {
    this.empty();
    this.create();
  }
}
