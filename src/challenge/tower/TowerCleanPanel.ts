import { BossData } from '../../campaign/BossData';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { lang } from '../../core/text/lang';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { needTry, sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { onSubTab, showSubTabs } from '../../ui/window/subTabs';
import { TowerCleanPanelSkin } from './skins';
import { type Sweep, TowerCleanRender } from './TowerCleanRender';
import { SWEEPS, TowerData } from './TowerData';
import { MILESTONE, TOWERS, TowerDefinition } from './TowerDefinition';
import { TowerBaZHCleanEvent, TowerEvent } from './TowerEvents';

/** The names of the countries are the texts after this one. */
const COUNTRIES = 1002027;
const ATTEMPTS = 1003376;
const NOTHING_CHOSEN = 100341;
/** The messages when no attempt is left: for one sweep, and for all sweeps at once. */
const [NONE_FOR_ONE, NONE_FOR_ALL] = [100351, 100003];

export interface TowerCleanPanel extends Parts<typeof TowerCleanPanelSkin> {}

/** Sweeps cleared floors, which wins them again without a fight: once, or with all attempts of the day. */
export class TowerCleanPanel extends Popup {
  static override readonly skin = TowerCleanPanelSkin;

  static get instance(): TowerCleanPanel {
    return only(TowerCleanPanel);
  }

  private readonly data = TowerData.instance;
  private tower = 0;
  /** The chosen floor, or 0. */
  private floor = 0;

  constructor() {
    super();
    this.list.cellClass = TowerCleanRender;
    onSubTab(this.tabs, (place) => {
      const tower = TOWERS[place]!;
      this.turnTo(tower);
      dispatch(new TowerEvent({ bossType: tower }));
    });
    onRecordTap(this.list, ({ floor }: Sweep) => {
      this.floor = floor.level;
      this.draw();
    });
    this.btn.on('tap', () => this.sweep(1, NONE_FOR_ONE));
    this.allBtn.on('tap', () => this.sweep(BossData.instance.getWanjNum(SWEEPS), NONE_FOR_ALL));
    sellTries(this.addBtn, SWEEPS);
    hear(this, this.data, 'update', this.draw);
    watchTries(this, SWEEPS, () => {
      this.num.text = `${lang(ATTEMPTS)}${triesLeft(SWEEPS)}`;
    });
  }

  show(): void {
    this.turnTo(this.data.anNiu);
    this.open();
  }

  /** Shows a tower, with its highest cleared milestone chosen. */
  private turnTo(tower: number): void {
    this.tower = tower;
    this.floor = MILESTONE * Math.floor(this.data.getCountryLv(tower) / MILESTONE);
    this.bar.scrollV = 0;
    this.draw();
  }

  private draw(): void {
    const names = TOWERS.map((tower) => COUNTRIES + tower);
    showSubTabs(this.tabs, names, TOWERS.indexOf(this.tower));
    const { data, tower } = this;
    // If no floor of this tower is cleared, the list goes as high as the player has come in the open tower.
    const height = data.getCountryLv(tower) || data.getCountryLv(data.anNiu);
    const floors = TowerDefinition.instance.getCleanArr(tower, height);
    const sweeps = floors.map((floor): Sweep => ({ floor, isChosen: floor.level === this.floor }));
    showRecords(this.list, sweeps, this.none);
  }

  private sweep(sdCnt: number, noneLeft: number): void {
    if (!needTry(SWEEPS, noneLeft)) return;
    if (!this.floor) ErrorCode.addCode(NOTHING_CHOSEN);
    else dispatch(new TowerBaZHCleanEvent({ bossType: this.tower, level: this.floor, sdCnt }));
  }
}
