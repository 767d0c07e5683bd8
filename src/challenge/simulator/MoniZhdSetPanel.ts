/*
 * Lets the player pick the fighters of one side, on tabs for heroes, monsters and groups. Heroes
 * go into MoniZhdData as soon as they are tapped, while ids of monsters and groups are read from
 * their fields and stored on confirming. Heroes added since opening are kept in `placed`, so that
 * `back` can take them off again. Confirming, clearing and going back each raise `update2`, which
 * makes the main window redraw.
 */
import { MonsterGroupDefinition } from '../../core/tables/MonsterGroupDefinition';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { drawHeroCard } from '../../heroes/cards/heroCard';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { centreRow } from '../../ui/placing';
import { Popup } from '../../ui/popups/Popup';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Kind, MoniZhdData, Side } from './MoniZhdData';
import { Tabs } from './MoniZhdRender';
import { type NumberEntry, NumberRow, numbersOf } from './NumberRow';
import { IdRowSkin, MoniZhdChooseRenderSkin, MoniZhdSetPanelSkin } from './skins';

const MONSTERS = 24;
const GROUPS = 3;

class IdRow extends NumberRow {
  static override readonly skin = IdRowSkin;
}

export interface MoniZhdChooseRender extends Parts<typeof MoniZhdChooseRenderSkin> {}

/** A hero to choose, marked when the hero is on this side. */
export class MoniZhdChooseRender extends ListRenderer<UnitVo> {
  static override readonly skin = MoniZhdChooseRenderSkin;

  constructor() {
    super();
    this.touchChildren = false;
  }

  protected override draw(hero: UnitVo): void {
    drawHeroCard(this, hero);
    this.lv.visible = false;
    // A cell knows no side of its own and takes it from the panel, so `side` must be set before
    // the list is drawn, as `show` does.
    const { side } = MoniZhdSetPanel.instance;
    this.fight.visible = this.dim.visible = MoniZhdData.instance.isInTeam(hero.heroId, side);
  }
}

/**
 * Reads the groups from a text such as "12;15". If one of them does not exist, a message says so, and the result is
 * undefined.
 */
function readGroups(text: string): number[] | undefined {
  // Empty parts are dropped, so "12;15;" gives two ids, and an empty text gives an empty list,
  // which is accepted.
  const ids = text.split(';').filter(Boolean);
  const isGroup = (id: string) => /^\d+$/.test(id) && !!MonsterGroupDefinition.instance.row(id).group1;
  const wrong = ids.length > GROUPS ? '超过三个' : ids.every(isGroup) ? '' : '报错';
  if (!wrong) return ids.map(Number);
  ErrorCode.addLanguage(`输入的怪物组表ID${wrong}`);
  return undefined;
}

export interface MoniZhdSetPanel extends Parts<typeof MoniZhdSetPanelSkin> {}

/** Chooses who fights on a side: heroes, monsters by their ids, or groups of monsters. */
export class MoniZhdSetPanel extends Popup {
  static override readonly skin = MoniZhdSetPanelSkin;

  static get instance(): MoniZhdSetPanel {
    return only(MoniZhdSetPanel);
  }

  side = Side.own;
  private kind = Kind.heroes;
  /** The heroes added since the popup opened. `back` removes them again. */
  private placed: number[] = [];
  /**
   * The order of the names matches Kind, so a tab's index is used as the kind.
   */
  private readonly tabs = new Tabs(this.list1, ['武将', '怪物ID', '怪物组ID'], (kind) => this.turnTo(kind));

  constructor() {
    super();
    this.list.cellClass = MoniZhdChooseRender;
    this.ids.cellClass = IdRow;
    onRecordTap(this.list, this.choose, this);
    this.btn.on('tap', this.confirm, this);
    this.btn1.on('tap', this.clear, this);
  }

  show(side: Side): void {
    this.side = side;
    this.placed = [];
    this.bar.scrollV = 0;
    // Kind.nobody is -1, so an emptied side opens on the heroes' tab like one that was never set.
    this.turnTo(Math.max(Kind.heroes, this.info.type ?? Kind.heroes));
    this.open();
  }

  private get info() {
    return MoniZhdData.instance.infoOf(this.side);
  }

  private turnTo(kind: Kind): void {
    this.kind = kind;
    this.heroes.visible = kind === Kind.heroes;
    this.group.visible = kind === Kind.monsters;
    this.group1.visible = kind === Kind.groups;
    this.btn1.visible = kind !== Kind.heroes;
    centreRow([this.btn1, this.btn], 60);
    this.showTabs();
    if (kind === Kind.heroes) showRecords(this.list, UnitDefinition.instance.getHeroList(), this.none);
    else this.showIds();
  }

  private showTabs(): void {
    const { type = Kind.nobody } = this.info;
    // A side holds one kind of fighter. Once it has a kind, the other tabs stay closed until its
    // type is Kind.nobody again.
    this.tabs.show(this.kind, (kind) => type === Kind.nobody || kind === this.kind);
  }

  private showIds(): void {
    const isKnown = (id: number) => UnitDefinition.instance.getMonster(id).country > 0;
    const army = this.info.type === this.kind ? MoniZhdData.instance.armyOf(this.side) : [];
    showRecords(
      this.ids,
      Array.from({ length: MONSTERS }, (_, i): NumberEntry => {
        return { name: `第${i + 1}个输入的怪物表ID`, label: `${i + 1}`, value: army[i], exists: isKnown };
      }),
    );
    this.groupID.text = army.filter(Boolean).join(';');
  }

  private choose({ heroId }: UnitVo): void {
    const stands = MoniZhdData.instance.addTeam(heroId, this.side);
    // Dropped first and added back only if the hero now stands there, so an id is listed once at
    // most, and a hero added and then removed is not listed.
    this.placed = this.placed.filter((id) => id !== heroId);
    if (stands) this.placed.push(heroId);
    this.list.refresh();
    this.showTabs();
  }

  private confirm(): void {
    if (this.kind !== Kind.heroes) {
      const ids = this.kind === Kind.monsters ? numbersOf(this.ids) : readGroups(this.groupID.text);
      // The reader has already shown a message; the popup stays open for a correction.
      if (!ids) return;
      MoniZhdData.instance.addTeam1(ids, this.kind, this.side);
    }
    // addTeam and addTeam1 do not raise this themselves.
    MoniZhdData.instance.update2++;
    this.close();
  }

  private clear(): void {
    MoniZhdData.instance.clear(this.side);
    // The emptied side may become any kind, so the other tabs open again.
    this.showTabs();
    this.showIds();
  }

  override back(): void {
    // addTeam toggles. Each id in `placed` still stands on the side, so this call removes it.
    for (const id of this.placed) MoniZhdData.instance.addTeam(id, this.side);
    MoniZhdData.instance.update2++;
    this.close();
  }
}
