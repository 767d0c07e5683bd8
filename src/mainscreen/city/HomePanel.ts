import { ArenaData } from '../../arena/ArenaData';
import { CrossServiceData } from '../../contest/cross/CrossServiceData';
import { SeatData, SeatPhase } from '../../contest/seats/SeatData';
import { Common } from '../../core/Common';
import { offered } from '../../core/features';
import { everySecond, hear, watch } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import {
  after,
  type Button,
  Component,
  cancel,
  type DisplayObject,
  type List,
  type Parts,
  type Picture,
} from '../../engine';
import { AutoUtil } from '../../ui/AutoUtil';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { MovieClip } from '../../ui/anim/MovieClip';
import { GuideManager } from '../../ui/managers/GuideManager';
import { onRecordTap, showRecords } from '../../ui/records';
import { TopIconData, type TopVo } from '../bars/TopIconData';
import { TopIconRender } from '../bars/TopIconRender';
import { waitsAt, whenDotsMayChange } from '../dots';
import { tutorial } from '../guide/tutorial';
import { HongDianData, RedDot } from '../HongDianData';
import { BUILDINGS, type Building, type BuildingName } from './buildings';
import { HomePanelSkin } from './skins';

/** How far the city is scrolled when the player comes in. */
const START = 190;
const ICONS_A_LINE = 7;
/** ms after the city has moved in which taps on buildings do nothing, because the player does not mean them. */
const SETTLING = 500;

const PART = /^(\w+)(?:Btn|Img|Mc)$/;

const isOpen = (id = 0) => FunVo.checkCondition(id, false);
const isEntered = (name: BuildingName) => isOpen(offered('buildings')[name]?.gate);

type Sign = Button & { note: Picture; bg1: Picture };

export interface HomePanel extends Parts<typeof HomePanelSkin> {}

/** The city with its buildings. Each leads to a feature, and shows its name and whether something waits there. */
export class HomePanel extends Component {
  static override readonly skin = HomePanelSkin;

  declare list: List<TopVo>;
  /** Whether the city moves or has just come to rest. */
  isMove = false;
  private tid = 0;
  private readonly mijingMc = new FrameMovieClip('heidongchu_1', undefined, -1);
  private readonly crossEft = still('240_fighting');
  private readonly crossEft1 = still('240_fighting');

  constructor() {
    super();
    this.list.cellClass = TopIconRender;
    AutoUtil.setList(this.list, { type: 2, hgap: 0, cnum: ICONS_A_LINE });
    // The house of the treasures is only decoration.
    this.baowuBtn.enabled = false;
    this.baowuImg.touchEnabled = false;
    this.enliven();
  }

  private signOf(name: BuildingName): Sign {
    return this[`${name}Btn`];
  }

  /** Adds the people, the animals and everything else that moves. */
  private enliven(): void {
    const put = (clip: DisplayObject, x: number, y: number, index = Number.POSITIVE_INFINITY) =>
      this.group2.addChildAt(Object.assign(clip, { x, y }), index);
    const house = (name: string, clip: string) => Object.assign(new MovieClip(clip), { name });

    put(still('lv'), 496, 566, 10);
    put(house('haiyuMc', '5_17'), 828, 982, 3);
    put(still('shichangduihua'), 516, 566, 3);
    put(house('petMc', '5_19'), 586, 590, 3);
    put(still('homemc_1'), 398, 518, 1);
    put(still('fengche'), 582, 766, 1);
    put(house('shopMc', 'jishimentong'), 516, 566);
    put(still('shichangbanhuo'), 488, 572);
    put(Object.assign(this.mijingMc, { scaleX: 0.5, scaleY: 0.5 }), 240, 633);
    AutoUtil.add(still('hua_l'), this, 320, 560);
  }

  protected override childrenCreated(): void {
    for (const part of this.group2.children) {
      const building = offered('buildings')[PART.exec(part.name)?.[1] as BuildingName];
      if (building) part.on('tap', () => this.enter(building));
    }
    onRecordTap(this.list, (icon: TopVo) => TopIconData.instance.onTap(icon));
    this.bar.on('scroll', this.changePos, this);
    hear(this, ArenaData.instance, 'countUpdate', this.arenaNote);
    hear(this, HongDianData.instance, 'iconUpdate', whenDotsMayChange(this, this.notechange));
    watch(this, TopIconData.instance, 'listUpdate', () => showRecords(this.list, TopIconData.instance.list));
    watch(this, CrossServiceData.instance, 'openState', this.contestMarks);
    watch(this, SeatData.instance, 'allType', this.contestMarks);
    everySecond(this, this.countDown);
  }

  /** Runs each time the scene is shown. */
  show(): void {
    for (const name of BUILDINGS) this.signOf(name).bg1.visible = !isEntered(name);
    this.arenaNote();
    tutorial.did('city.open');
    this.bar.scrollH = START;
    this.placeLayers();
  }

  private countDown(): void {
    for (const cell of this.list.cellsOf(TopIconRender)) cell.showTime();
  }

  // Moving the city

  private changePos(): void {
    this.isMove = true;
    cancel(this.tid);
    this.tid = after(SETTLING, () => {
      this.isMove = false;
    });
    this.placeLayers();
  }

  /** Moves the layers. Those that lie farther away move less. */
  private placeLayers(): void {
    const { scrollH } = this.bar;
    this.group1.x = scrollH / 4 - 80;
    this.bg1.x = scrollH / 2;
    this.above.x = -scrollH / 2;
  }

  // Red dots

  notechange(): void {
    for (const name of BUILDINGS) {
      if (name === 'arena') continue;
      this.signOf(name).note.visible = isEntered(name) && waitsAt(`city.${name}`);
    }
    TopIconData.instance.refresh('city');
  }

  /** Shows the red dot of the arena. If the server has lit it, it shows only once. */
  private arenaNote(): void {
    if (!isEntered('arena')) return;
    const dots = HongDianData.instance;
    const called = dots.getState(RedDot.arena);
    this.arenaBtn.note.visible = called || waitsAt('city.arena');
    if (called) dots.delHongdian(RedDot.arena);
  }

  /** Shows marks over the arena while servers fight each other. */
  private contestMarks(): void {
    const { openState } = CrossServiceData.instance;
    const { allType } = SeatData.instance;
    const { x, y } = this.arenaBtn;
    const mark = (clip: MovieClip, fights: boolean, dx: number) =>
      fights ? AutoUtil.add(clip, this.group2, x + dx, y - 60) : AutoUtil.remove(clip);
    mark(this.crossEft, openState > 0 && isOpen(Fun.crossContest), 14);
    mark(this.crossEft1, allType === SeatPhase.fighting && isOpen(Fun.seatBattle), 94);
  }

  private enter({ gate, before, window, scene, guided }: Building): void {
    if (this.isMove || !FunVo.checkCondition(gate)) return;
    before?.();
    if (window) GuideManager.show(`1,${window},0`);
    if (!scene) return;
    Common.ui.hideAll();
    Common.scene.showScene(scene);
    if (guided) tutorial.did('city.scene');
  }
}

/** A clip that nobody can tap. */
function still(name: string): MovieClip {
  return Object.assign(new MovieClip(name), { touchEnabled: false });
}
