import { everySecond, hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { type Parts, tween } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { GuideData } from '../../mainscreen/guide/GuideData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { OffLineRewardEvent2 } from '../../mainscreen/idle/IdleEvents';
import { TargetData } from '../../tasks/TargetData';
import { AutoUtil } from '../../ui/AutoUtil';
import { type Coming, together } from '../../ui/anim/loadAll';
import { whenBackOn } from '../../ui/popups/Popup';
import { Module } from '../../ui/window/Module';
import { BattleController, endBuilds } from '../BattleController';
import { BattleData } from '../BattleData';
import { BattleEvent } from '../BattleEvents';
import { BattleMangerPanel } from '../stronghold/BattleMangerPanel';
import { BattleStrongHoldPanel, fetchChapter } from '../stronghold/BattleStrongHoldPanel';
import { StoreBar } from '../stronghold/StoreBar';
import { CityRender } from './CityRender';
import { CITIES } from './cities';
import { ShijieDTPanel1 } from './ShijieDTPanel1';
import { BattleModuleSkin } from './skins';
import { TotalRewardPanel } from './TotalRewardPanel';

/** The middle of the gate in a city's picture. `CITIES` has the positions of the gates. */
const GATE = { x: 75, y: 68 };
/** Positions of the lord and of the battle's sign, relative to a city's gate. */
const LORD = { x: 58, y: 20 };
const FIGHT = { x: 0, y: -66 };
const MARCH = 1400;
/** ms in which the player sees the map before the praise for a won chapter. */
const TO_PRAISE = 600;

export interface BattleModule extends Parts<typeof BattleModuleSkin> {}

/** The map of the realm, with a city for each chapter. The chapter that the player is in lies over it. */
export class BattleModule extends Module {
  static override readonly skin = BattleModuleSkin;

  protected override readonly hasTabs = false;
  protected override readonly hasHeader = false;

  private awaitsChapter = false;
  private readonly cells = CITIES.map(([x, y]) =>
    this.cities.addChild(Object.assign(new CityRender(), { x: x - GATE.x, y: y - GATE.y })),
  );

  /** Above the chapter's name, so that the building materials stay visible. */
  override get marqueeTop(): number {
    return 12;
  }

  constructor() {
    super();
    BattleController.listen();
    this.addChild(Object.assign(new StoreBar(), { x: 10, y: 60 }));
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const data = BattleData.instance;
    this.cells.forEach((cell, i) => {
      cell.on('tap', () => this.openChapter(i + 1));
    });
    this.backBtn.on('tap', () => this.openChapter(data.nowId || RoleData.instance.nowChapterId));
    this.btn0.on('tap', () => BattleMangerPanel.instance.show((id) => this.openChapter(id)));
    this.btn1.on('tap', () => {
      data.panpelBol = false;
      TotalRewardPanel.instance.show();
    });
    this.btn2.on('tap', () => dispatch(new OffLineRewardEvent2()));
    watch(this, data, 'update', this.draw);
    watch(this, data, 'noteChange', () => {
      this.btn2.note.visible = data.note;
    });
    hear(this, data, 'ChapterEnd', this.march);
    everySecond(this, endBuilds);
  }

  /** If a chapter is to open, it loads before the window shows. Otherwise the player would see the map first. */
  override furnish(tab?: number): Coming {
    const { toId, isKnown } = BattleData.instance;
    if (!isKnown) dispatch(new BattleEvent());
    return together(super.furnish(tab), toId > 0 ? fetchChapter(toId) : undefined);
  }

  protected override get isWhole(): boolean {
    return super.isWhole && (!this.awaitsChapter || !!BattleStrongHoldPanel.instance.parent);
  }

  override create(): void {
    const data = BattleData.instance;
    this.awaitsChapter = data.toId > 0 && !TargetData.instance.areaChange;
    super.create();
    dispatch(new BattleEvent());
    const target = TargetData.instance;
    const { nowChapterId, isMaxDungeonId } = RoleData.instance;
    const chapter = data.toId;
    data.toId = 0;
    this.bar.scrollH = this.here[0] - 320;
    this.lord.show();
    this.fight.visible = true;
    // The chapter from the last visit would hide the map.
    AutoUtil.remove(BattleStrongHoldPanel.instance);
    if (target.areaChange) {
      target.areaChange = false;
      data.nowId = nowChapterId;
      // After the very last stage there is no chapter to march to.
      if (isMaxDungeonId) this.openChapter(nowChapterId);
      else this.stay();
      // Functions that the stage has opened are announced first, and may lead elsewhere.
      later(this, TO_PRAISE, () => whenBackOn(this, () => ShijieDTPanel1.instance.show()));
    } else if (chapter) this.openChapter(chapter);
    tutorial.did('campaign.open');
  }

  /** The phone's back button leads from the map to the chapter, and from there out. */
  override leaves(button: 'back' | 'main'): boolean {
    if (button === 'main' || BattleStrongHoldPanel.instance.parent) return true;
    this.openChapter(BattleData.instance.nowId || RoleData.instance.nowChapterId);
    return false;
  }

  /** Lets the main screen start a tutorial that is due, or show the hand. */
  override hide(): void {
    super.hide();
    const guide = GuideData.instance;
    guide.update1++;
    guide.isTrueupdate++;
    RoleData.instance.isTrueupdate++;
  }

  private openChapter(chapterId: number): void {
    BattleStrongHoldPanel.instance.show(chapterId, this);
  }

  /** Position of the city of the player's chapter. */
  private get here(): readonly [number, number] {
    return CITIES[RoleData.instance.nowChapterId - 1] ?? [0, 0];
  }

  private draw(): void {
    this.title.text = RoleData.instance.nowBattleVo?.chapter_name ?? '';
    this.cells.forEach((cell, i) => {
      cell.data = i + 1;
    });
    const [x, y] = this.here;
    this.fight.x = x + FIGHT.x;
    this.fight.y = y + FIGHT.y;
  }

  /** Puts the lord beside the city that was just won. */
  private stay(): void {
    const from = CITIES[RoleData.instance.nowChapterId - 2];
    if (!from) return;
    const { lord, fight } = this;
    lord.show(AutoUtil.getMovieClipStr(RoleData.instance.pictureId));
    lord.x = from[0] + LORD.x;
    lord.y = from[1] + LORD.y;
    lord.mirrored = this.here[0] < from[0];
    fight.visible = false;
    this.bar.scrollH = from[0] - 320;
  }

  /** Lets the lord march to the city of the next chapter. */
  private march(): void {
    const [x, y] = this.here;
    tween(this.bar).to({ scrollH: x - 320 }, MARCH);
    this.lord.walk({ x: x + LORD.x, y: y + LORD.y }, MARCH, () => {
      this.lord.show();
      this.fight.visible = true;
    });
  }
}
