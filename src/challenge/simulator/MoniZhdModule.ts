/*
 * Runs the window in which two sides are set up and sent into a simulated battle. Both sides go
 * through the same methods, each described by a Half that names its grid, level fields and
 * buttons. The popups change MoniZhdData and raise `update2`, on which both halves are drawn again
 * from that data. Levels typed here stay in their fields until `save` copies them, so `fight`
 * saves both sides before it musters the fighters and starts the battle.
 */
import { ENEMY_ORDER, PositionGrid } from '../../battle/lineup/PositionGrid';
import { startBattle } from '../../battle/startBattle';
import { WarType } from '../../battle/WarType';
import { hear, later, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import { Button, closest, type DisplayObject, type List, type Parts } from '../../engine';
import { showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Module } from '../../ui/window/Module';
import { capOf } from './levels';
import { MoniZhdController } from './MoniZhdController';
import { Kind, MoniZhdData, Side } from './MoniZhdData';
import { MoniZhdHeroEvent } from './MoniZhdEvents';
import { MoniZhdSetPanel } from './MoniZhdSetPanel';
import { MoniZhdSetRender, MoniZhdSetRender1 } from './MoniZhdSetRender';
import { MoniZhdShzPanel } from './MoniZhdShzPanel';
import { type NumberEntry, NumberRow, numbersOf } from './NumberRow';
import { LevelRowSkin, MoniZhdModuleSkin } from './skins';

const FIGHT = 1001200;
const MAP = 2;

/** The levels that the heroes of a side share. Monsters only have the first. */
const LEVELS = [
  { of: 'level', name: '武将等级', cap: 0 },
  { of: 'starLv', name: '武将星级', cap: 1 },
  { of: 'qmLv', name: '名器等级', cap: 4 },
  { of: 'jbLv', name: '羁绊等级', cap: 2 },
] as const;

class LevelRow extends NumberRow {
  static override readonly skin = LevelRowSkin;
}

/** The parts of the window for one side. */
interface Half {
  side: Side;
  name: string;
  grid: PositionGrid;
  levels: List;
  setup: DisplayObject;
  save: Button;
  more: Button;
}

export interface MoniZhdModule extends Parts<typeof MoniZhdModuleSkin> {}

/** Lets any heroes and monsters fight each other, and shows what each of them did. */
export class MoniZhdModule extends Module {
  static override readonly skin = MoniZhdModuleSkin;
  protected override readonly hasTabs = false;

  /**
   * Initialisers run after super() returns and before the rest of the constructor, so the skin's
   * parts have to exist by then.
   */
  private readonly halves: readonly Half[] = [
    {
      side: Side.own,
      name: '我方',
      grid: this.gridOf(this.list, Side.own),
      levels: this.levels,
      setup: this.group,
      save: this.shzhBtn,
      more: this.btn,
    },
    {
      side: Side.enemy,
      name: '敌方',
      grid: this.gridOf(this.list2, Side.enemy),
      levels: this.levels1,
      setup: this.group1,
      save: this.shzhBtn1,
      more: this.btn1,
    },
  ];

  constructor() {
    super();
    MoniZhdController.listen();
    this.topUi.title.source = 'wz_json.19';
    this.fireBtn.label = [...lang(FIGHT)].join(' ');
  }

  override childrenCreated(): void {
    super.childrenCreated();
    this.land.show(MAP);
    for (const half of this.halves) {
      half.levels.cellClass = LevelRow;
      half.save.on('tap', () => {
        if (this.save(half)) ErrorCode.addLanguage(`${half.name}设置成功`);
      });
      half.more.on('tap', () => MoniZhdShzPanel.instance.show(half.side));
    }
    this.addBtn.on('tap', () => withPanel('RoleCountryPanel', (popup) => popup.show()));
    this.fireBtn.on('tap', this.fight, this);
    watch(this, MoniZhdData.instance, 'update2', () => this.halves.forEach(this.showHalf, this));
    hear(this, MoniZhdData.instance, 'update2', () => later(this, 100, this.flash));
  }

  override showPanel(): void {
    for (const { grid } of this.halves) grid.settle();
  }

  /** Highlights the fighters who have moved to a new place. */
  private flash(): void {
    for (const { grid } of this.halves) grid.flash();
  }

  private gridOf(list: List, side: Side): PositionGrid {
    const simulator = MoniZhdData.instance;
    const isOwn = side === Side.own;
    list.on('tap', ({ target }) => {
      const place = closest(target, MoniZhdSetRender)?.vo?.place;
      // Places count from 1, so a missing place is falsy. A tap beside the button is no request
      // for attributes.
      if (place && closest(target, Button)) this.askStrength(side, place);
    });
    return new PositionGrid(list, {
      cell: isOwn ? MoniZhdSetRender : MoniZhdSetRender1,
      ...(!isOwn && { order: ENEMY_ORDER }),
      // changePos marks the side as heroes, so a side of monsters or groups must not get that far.
      mayMove: () => simulator.infoOf(side).type === Kind.heroes,
      moved: (from, to) => to && simulator.changePos(from, to, side),
      tapped: () => MoniZhdSetPanel.instance.show(side),
    });
  }

  private showHalf({ side, name, grid, levels, setup, save, more }: Half): void {
    const simulator = MoniZhdData.instance;
    const info = simulator.infoOf(side);
    // A side that was never set is drawn as one of heroes, unlike an emptied side, whose type is
    // Kind.nobody.
    const { type = Kind.heroes } = info;
    grid.show((place) => ({ unit: simulator.getHero(place, side) }));
    // Groups of monsters have levels of their own.
    setup.visible = save.visible = type !== Kind.groups;
    more.visible = type === Kind.heroes;
    // Heroes get 4 rows and monsters 1. Kind.nobody (-1) and Kind.groups (2) are not in the map
    // and fall back to 0.
    const shown = { [Kind.heroes]: LEVELS.length, [Kind.monsters]: 1 }[type as number] ?? 0;
    showRecords(
      levels,
      LEVELS.slice(0, shown).map(
        (one): NumberEntry => ({
          name: `${name}${one.name}`,
          label: one.name,
          cap: capOf(one.cap),
          value: info[one.of] || 1,
        }),
      ),
    );
  }

  /** Stores the levels that were entered for a side. Returns false if one is wrong. */
  private save({ side, levels }: Half): boolean {
    const info = MoniZhdData.instance.infoOf(side);
    // Groups bring their own levels, so there is nothing to read. The empty array still counts as
    // success below, since an array is truthy and undefined is not.
    const numbers = info.type === Kind.groups ? [] : numbersOf(levels);
    // Rows were made from the start of LEVELS, so row i belongs to LEVELS[i]. For monsters there
    // is one number, and the other three levels stay as they were.
    numbers?.forEach((value, i) => {
      info[LEVELS[i]!.of] = value;
    });
    return !!numbers;
  }

  private fight(): void {
    // `every` stops at the first side with a wrong number, so one message appears and no battle
    // starts.
    if (!this.halves.every(this.save, this)) return;
    // muster also writes the army text of each side it visits. When no side is empty, both have
    // been written before the battle starts.
    const empty = this.halves.find(({ side }) => !MoniZhdData.instance.muster(side));
    if (empty) ErrorCode.addLanguage(`${empty.name}没有上阵武将`);
    else startBattle(WarType.TYPE31, { map: MAP });
  }

  private askStrength(side: Side, place: number): void {
    const simulator = MoniZhdData.instance;
    const { type = 0, level, starLv, qmLv, jbLv, ext } = simulator.infoOf(side);
    const unit = simulator.getHero(place, side);
    if (!unit) return;
    // Members of a group have levels of their own; other fighters take the level of their side.
    // Unset or 0 becomes 1.
    const lv = (type === Kind.groups ? unit.level : level) || 1;
    const type1 = Math.max(0, type);
    dispatch(new MoniZhdHeroEvent({ heroId: unit.heroId, lv, starLv, qmLv, jbLv, ext, type1 }));
  }
}
