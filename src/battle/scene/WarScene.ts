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

/** The land for replays of matches between servers. */
const MATCH_MAP = 2;
/** ms that a land waits for its fighters. After that it shows without them, so that the player can leave. */
const PATIENCE = 3000;

/** Shows a battle: the land, the fighters, and the overlays. */
export class WarScene extends Scene {
  private readonly land = this.addChild(new MapBgPanel());
  /** Created anew for each battle, so that nothing of the last one goes on. */
  private layer: WarLayer | undefined;
  /** Numbers the battles. Something that loads for one battle must not start another. */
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
   * Asks the server for the fighters while the land loads, and shows both together. If the land is there at once, it
   * waits below the window from which the player started the battle. Otherwise a cover hides the scene.
   */
  override create(): void {
    const { warType, mapId, isPvp } = WarData.instance;
    this.visits++;
    Object.assign(this, { touchChildren: false, hasLand: false, hasArmies: false });
    for (const overlay of this.overlays) overlay.visible = false;
    this.land.show(warType === WarType.TYPEd1 ? MATCH_MAP : mapId, this.inThisBattle(this.landed));
    if (isPvp) this.land.arrive();
    // `visible` cannot be used here, because windows that cover a scene set it.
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
    // Waits for the first fighters, because several teams enter only after a pause.
    if (isHidden) showOut(() => !this.layer || WarData.instance.fighters.length > 0);
  }

  /** Begins the battle once its first fighters have loaded. */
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

  /** Also closes the result: a notice may have led the player away from it. */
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

  /** Starts the next battle in the same scene. */
  private next(): void {
    this.empty();
    this.create();
  }
}
