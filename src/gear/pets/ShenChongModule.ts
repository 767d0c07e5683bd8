/*
 * Runs the pets window, where two of the three tabs share a strip of groups, a list of the chosen
 * group's pets and a panel for one pet. The choice lives in ShenChongData, the group in `anNiu2`
 * and the place within it in `anNiu3`; taps write it through `choose`, and `draw` reads it back.
 * The adventure tab has its own page, so `draw` hides the shared parts there and stops early.
 * Updates of the store and possible changes of dots run the same `draw`, which therefore has to
 * work on any tab and at any time.
 */
import { watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { type Parts, tween } from '../../engine';
import { MaoXianData } from '../../expedition/adventure/MaoXianData';
import { RoleData } from '../../heroes/RoleData';
import { whenDotsMayChange } from '../../mainscreen/dots';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { onRecordTap, showRecords } from '../../ui/records';
import { Module } from '../../ui/window/Module';
import type { TabRender } from '../../ui/window/TabRender';
import { ShenChongController } from './ShenChongController';
import { type Raised, ShenChongData } from './ShenChongData';
import { ShenChongDefinition, type ShenChongVo } from './ShenChongDefinition';
import { ShenChongEvent } from './ShenChongEvents';
import { type PetPlace, ShenChongRender } from './ShenChongRender';
import { type PetGroup, ShenChongRender1 } from './ShenChongRender1';
import { ShenChongModuleSkin } from './skins';

/**
 * The values serve as `idx` in `dataList` and are compared with `this.tab` and with the `idx` of
 * the tab cells, so these must stay in step.
 */
enum Tab {
  adventure = 0,
  cultivation = 1,
  level = 2,
}

/** Distance from one group of the strip to the next, and how many fit on the screen. */
const PITCH = 135;
const IN_VIEW = 4;
const SCROLL = 240;

/**
 * Merges with the class of the same name, which gives the parts of the skin their types without
 * declaring them as fields.
 */
export interface ShenChongModule extends Parts<typeof ShenChongModuleSkin> {}

/** The pets window: which pets have joined the player, and how to raise them. */
export class ShenChongModule extends Module {
  protected override isOutside = true;

  static override readonly skin = ShenChongModuleSkin;

  constructor() {
    super();
    ShenChongController.listen();
    const background = '245_bg_jpg';
    // The two raising tabs name no page, because the strip, list and panel of this window serve
    // both of them.
    this.dataList = [
      {
        idx: Tab.adventure,
        txt: 1005631,
        fun: Fun.pets,
        background: '244_bg_jpg',
        // The import runs only when the page is asked for, so the adventure panel is not loaded
        // together with this window.
        page: () => import('../../expedition/adventure/MaoXianPanel').then((m) => m.MaoXianPanel),
      },
      { idx: Tab.cultivation, txt: 1005702, fun: Fun.petRaising, background },
      { idx: Tab.level, txt: 1005701, fun: Fun.petRaising, background },
    ];
    this.topUi.title.source = 'wz_json.49';
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.list0.cellClass = ShenChongRender1;
    this.list.cellClass = ShenChongRender;
    // A tap on the group that is already chosen does nothing, so the place within it is kept.
    // Another group starts at its first pet.
    onRecordTap(this.list0, ({ id, chosen }: PetGroup) => {
      if (!chosen) this.choose(id, 1);
    });
    // The record may hold the player's own object instead of the table's row, so the pet is found
    // by `itemId` and not by identity. Places count from 1: the third pet has index 2 and place 3.
    onRecordTap(this.list, ({ pet }: PetPlace) => {
      const place = this.pets.findIndex(({ itemId }) => itemId === pet.itemId) + 1;
      this.choose(ShenChongData.instance.anNiu2, place);
    });
    this.leftBtn.on('tap', () => this.scrollBy(-1));
    this.rightBtn.on('tap', () => this.scrollBy(1));
    // The dot on the right arrow depends on how far the strip is scrolled, so it is worked out
    // again while the strip moves.
    this.bar0.on('scroll', this.showArrow, this);
    watch(this, ShenChongData.instance, 'update', this.draw);
    whenDotsMayChange(this, this.draw);
  }

  override create(): void {
    // A message of this window already says how much power was gained, so the common banner stays hidden.
    RoleData.instance.powerChangeBol = true;
    // A group without pets means that the stored choice is of no use yet. A choice that does lead
    // to pets is kept when the window is created.
    if (this.pets.length === 0) ShenChongData.instance.chooseFirst();
    super.create();
  }

  /**
   * Takes back the flag that `create` sets. Without this the common banner would stay hidden after
   * the window is gone.
   */
  override hide(): void {
    RoleData.instance.powerChangeBol = false;
    super.hide();
  }

  /**
   * Asks for the pets only if raising is open, then draws what the store holds at that moment. A
   * later 'update' of the store draws again.
   */
  override showPanel(): void {
    if (FunVo.isOpen(Fun.petRaising)) dispatch(new ShenChongEvent());
    tutorial.did('pets.tab');
    if (this.tab === Tab.adventure) tutorial.did('pets.adventures');
    this.draw();
  }

  /**
   * Every tab but the level tab gives 'enhance', the adventure tab included.
   */
  private get what(): Raised {
    return this.tab === Tab.level ? 'level' : 'enhance';
  }

  /** The pets of the chosen group. */
  private get pets(): readonly ShenChongVo[] {
    return ShenChongDefinition.instance.getType(ShenChongData.instance.anNiu2);
  }

  /**
   * `place` counts from 1. Both values are stored before drawing, because `draw` takes the pets
   * from the group and then one of them by its place.
   */
  private choose(group: number, place: number): void {
    Object.assign(ShenChongData.instance, { anNiu2: group, anNiu3: place });
    this.draw();
  }

  private draw(): void {
    const isBoard = this.tab === Tab.adventure;
    this.panel.visible = this.group.visible = !isBoard;
    // Stands before the early return so that the dots on the tabs are also refreshed while the
    // adventure tab is open.
    this.markRaising();
    if (isBoard) return;
    const { what } = this;
    const store = ShenChongData.instance;
    const kinds = ShenChongDefinition.instance;
    const groups = kinds.getGroup().map(
      ([id, name]): PetGroup => ({
        id,
        name,
        chosen: id === store.anNiu2,
        waits: store.canRaise(kinds.getType(id), what),
      }),
    );
    showRecords(this.list0, groups);
    this.showArrow();

    // A pet that has joined is shown from the player's record, which has its own level and stage;
    // for the others the row of the table stands in.
    const places = this.pets.map((kind, i): PetPlace => {
      const own = store.getShenchong(kind.itemId);
      return {
        pet: own ?? kind,
        isOwn: !!own,
        chosen: i + 1 === store.anNiu3,
        waits: store.canRaise([kind], what),
      };
    });
    showRecords(this.list, places);
    // Place 1 is index 0. If the group has no pet at that place, the panel keeps what it showed
    // before.
    const shown = this.pets[store.anNiu3 - 1];
    if (shown) this.panel.show(shown, what);
  }

  /**
   * The raising tabs ask about all pets of the table and not just the chosen group, so a tab can
   * have a dot while no pet in the list has one.
   */
  private markRaising(): void {
    const store = ShenChongData.instance;
    const { rows } = ShenChongDefinition.instance;
    for (const tab of this.tabList.cells as readonly TabRender[]) {
      if (tab.idx === Tab.adventure) tab.show(MaoXianData.instance.isRested);
      else tab.show(store.canRaise(rows, tab.idx === Tab.level ? 'level' : 'enhance'));
    }
  }

  /** Puts a red dot on the right arrow if a pet that can be raised or can join lies beyond the end of the strip. */
  private showArrow(): void {
    const store = ShenChongData.instance;
    const { rows } = ShenChongDefinition.instance;
    const isOwn = ({ itemId }: ShenChongVo) => !!store.getShenchong(itemId);
    const last = rows.filter((pet) => isOwn(pet) && store.canRaise([pet], this.what)).pop();
    const first = this.tab === Tab.cultivation ? rows.find((pet) => store.canJoin(pet)) : undefined;
    // Scrolled by 270, the strip starts at group 270 / 135 = 2, so the first 2 + 4 = 6 groups are
    // passed or in view, and `slice(6)` leaves those beyond the right edge.
    const hidden = ShenChongDefinition.instance
      .getGroup()
      .slice(Math.round(this.bar0.scrollH / PITCH) + IN_VIEW)
      .map(([id]) => id);
    this.rightBtn.note.visible = [last, first].some((pet) => pet && hidden.includes(pet.group));
  }

  /** Scrolls the strip by one group. */
  private scrollBy(step: number): void {
    // The greatest index that the first visible group can have: 7 groups give 7 - 4 = 3, an offset
    // of 405. With fewer than 4 groups it is negative, and the outer `Math.max` below brings the
    // target back to 0.
    const most = ShenChongDefinition.instance.getGroup().length - IN_VIEW;
    // Rounding makes a tap end on the edge of a group even if the strip stood between two: from
    // 200, one step right gives 1 + 1 = 2 and so 270.
    const first = Math.round(this.bar0.scrollH / PITCH) + step;
    tween(this.bar0).to({ scrollH: PITCH * Math.max(0, Math.min(first, most)) }, SCROLL);
  }
}
