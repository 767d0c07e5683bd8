import { ArenaData } from '../../arena/ArenaData';
import { LianLuData } from '../../bag/forge/LianLuData';
import { BossData } from '../../campaign/BossData';
import { CrossServiceData } from '../../contest/CrossServiceData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { everySecond, hear, watch } from '../../core/mvc/life';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { VipData } from '../../core/time/VipData';
import { AutoUtil } from '../../core/util/AutoUtil';
import {
  after,
  type Button,
  type Collection,
  Component,
  cancel,
  type DisplayObject,
  type List,
  type Parts,
  type Picture,
} from '../../engine';
import { FrameMovieClip } from '../../ui/anim/FrameMovieClip';
import { MovieClip } from '../../ui/anim/MovieClip';
import { GuideManager } from '../../ui/managers/GuideManager';
import { onRecordTap } from '../../ui/records';
import { TopIconData, type TopVo } from '../bars/TopIconData';
import { TopIconRender } from '../bars/TopIconRender';
import { waitsAt, whenDotsMayChange } from '../dots';
import { tutorial } from '../guide/tutorial';
import { HongDianData, RedDot } from '../HongDianData';
import { refreshIcons } from './cityIcons';
import { HomePanelSkin } from './skins';

/** Where the city stands when the player comes in. */
const START = 190;
/** ms after the city has moved in which nobody means to tap a building. */
const SETTLING = 500;
const ARENA_TRIES = 10;

interface Building {
  /** The function that must be open. */
  gate: number;
  enter(): void;
}

const inWindow = (id: string) => () => GuideManager.show(`1,${id},0`);

function inScene(id: string): void {
  Common.ui.hideAll();
  Common.scene.showScene(id);
}

/** The tutorial may be waiting for the player to go there. */
const inGuidedScene = (id: string) => () => {
  inScene(id);
  tutorial.did('city.scene');
};

function intoForge(): void {
  LianLuData.instance.anNiu = 1;
  inWindow(Constants.UI_ID_LIANLU)();
}

const BUILDINGS = {
  baowu: { gate: Fun.treasures, enter: inWindow(Constants.UI_ID_BAOWU) },
  jiban: { gate: Fun.courtyard, enter: inWindow(Constants.UI_ID_JIBAN) },
  mijing: { gate: Fun.worldBoss, enter: inGuidedScene(Constants.SCENE_ID_EVERYDAYMIJ) },
  shop: { gate: Fun.shop, enter: inWindow(Constants.UI_ID_SHOP) },
  arena: { gate: Fun.arena, enter: inGuidedScene(Constants.SCENE_ID_PVPZHDOU) },
  hero: { gate: Fun.recruiting, enter: inWindow(Constants.UI_ID_RECRUIT) },
  haiyu: { gate: Fun.islands, enter: inWindow(Constants.UI_ID_YUANZHHAIYU) },
  daozao: { gate: Fun.forgeBuilding, enter: intoForge },
  siege: { gate: Fun.guild, enter: () => inScene(Constants.SCENE_ID_COUNTRY) },
  pet: { gate: Fun.pets, enter: inWindow(Constants.UI_ID_SHENCHONG) },
  shchang: { gate: Fun.market, enter: inWindow(Constants.UI_ID_SHICHANG) },
} satisfies Record<string, Building>;
type CityBuilding = keyof typeof BUILDINGS;
const NAMES = Object.keys(BUILDINGS) as CityBuilding[];
/** What belongs to a building is named after it: heroBtn its sign, heroImg its picture, petMc its clip. */
const PART = /^(\w+)(?:Btn|Img|Mc)$/;

const isOpen = (id: number) => FunVo.checkCondition(id, false);

type Sign = Button & { note: Picture; bg1: Picture };

export interface HomePanel extends Parts<typeof HomePanelSkin> {}

/** The city with its buildings: each leads to a feature, shows its name and whether something waits there. */
export class HomePanel extends Component {
  static override readonly skin = HomePanelSkin;

  declare list: List<TopVo>;
  /** The city moves, or has just come to rest. */
  isMove = false;
  private tid = 0;
  private readonly icons: Collection<TopVo>;
  private readonly mijingMc = new FrameMovieClip('heidongchu_1', undefined, -1);
  private readonly crossEft = still('240_fighting');
  private readonly crossEft1 = still('240_fighting');

  constructor() {
    super();
    this.list.cellClass = TopIconRender;
    this.icons = AutoUtil.setList(this.list, { type: 0, hgap: 0 }, TopIconData.instance.list);
    // The treasures are kept elsewhere; their house only stands here.
    this.baowuBtn.enabled = false;
    this.baowuImg.touchEnabled = false;
    this.enliven();
  }

  private signOf(name: CityBuilding): Sign {
    return this[`${name}Btn`];
  }

  /** People, animals and all else that moves. */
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
      const building = BUILDINGS[PART.exec(part.name)?.[1] as CityBuilding] as Building | undefined;
      if (building) part.on('tap', () => this.enter(building));
    }
    onRecordTap(this.list, (icon: TopVo) => TopIconData.instance.onTap(icon));
    this.bar.on('scroll', this.changePos, this);
    hear(this, ArenaData.instance, 'countUpdate', this.arenaNote);
    hear(this, BossData.instance, 'numChange', whenDotsMayChange(this, this.notechange));
    hear(this, TopIconData.instance, 'listUpdate', () => this.icons.refresh());
    watch(this, CrossServiceData.instance, ['openState', 'allType'], this.contestMarks);
    everySecond(this, this.countDown);
    VipData.instance.reqNum([ARENA_TRIES]);
  }

  /** Runs on every showing of the scene. */
  show(): void {
    for (const name of NAMES) this.signOf(name).bg1.visible = !isOpen(BUILDINGS[name].gate);
    this.icons.refresh();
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

  /** What lies farther away moves less. */
  private placeLayers(): void {
    const { scrollH } = this.bar;
    this.group1.x = scrollH / 4 - 80;
    this.bg1.x = scrollH / 2;
  }

  // Red dots

  notechange(): void {
    for (const name of NAMES) {
      if (name === 'arena') continue;
      this.signOf(name).note.visible = isOpen(BUILDINGS[name].gate) && waitsAt(`city.${name}`);
    }
    refreshIcons();
  }

  /** The server's own dot shows once. */
  private arenaNote(): void {
    if (!isOpen(BUILDINGS.arena.gate)) return;
    const dots = HongDianData.instance;
    const called = dots.getState(RedDot.arena);
    this.arenaBtn.note.visible = called || waitsAt('city.arena');
    if (called) dots.delHongdian(RedDot.arena);
  }

  /** Over the arena, while servers fight each other. */
  private contestMarks(): void {
    const { openState, allType } = CrossServiceData.instance;
    const { x, y } = this.arenaBtn;
    const mark = (clip: MovieClip, fights: boolean, dx: number) =>
      fights ? AutoUtil.add(clip, this.group2, x + dx, y - 60) : AutoUtil.remove(clip);
    mark(this.crossEft, openState > 0 && isOpen(Fun.crossContest), 14);
    mark(this.crossEft1, allType === 3 && isOpen(Fun.seatBattle), 94);
  }

  private enter({ gate, enter }: Building): void {
    if (!this.isMove && FunVo.checkCondition(gate)) enter();
  }
}

/** A clip that nobody can tap. */
function still(name: string): MovieClip {
  return Object.assign(new MovieClip(name), { touchEnabled: false });
}
