import { ArenaStepDefinition } from '../../arena/ArenaStepDefinition';
import { BattleDefinition } from '../../campaign/BattleDefinition';
import { hear } from '../../core/mvc/life';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { UIComponent } from '../../ui/managers/UIComponent';
import { showRecords } from '../../ui/records';
import { SingleAllPanelSkin, SingleAllRenderSkin } from './recordSkins';
import { type SingleRole, SingleRoleData } from './SingleRoleData';

/** The names of the four feats, separated by ";". */
const NAMES = 1003912;
const [PLACE, NONE, UNKNOWN] = [1003913, 1003914, 1003915];

const place = (rank: number) => lang(PLACE, rank);

function stage(id: number): string {
  const { chapter_name, level_name } = BattleDefinition.instance.row(id);
  return `${chapter_name} ${level_name}`;
}

/** The feats in the overview, in this order: the field of `SingleRole`, and its text. */
const FEATS: readonly [of: 'dungeonId' | 'arena' | 'dan' | 'msArena', text: (value: number) => string][] = [
  ['dungeonId', stage],
  ['arena', place],
  ['dan', (grade) => ArenaStepDefinition.instance.row(grade).name],
  ['msArena', place],
];

interface Feat {
  name: string;
  value: string;
}

function featsOf(player: SingleRole): Feat[] {
  const names = lang(NAMES).split(';');
  return FEATS.map(([field, text], i) => {
    const value = player[field] ?? 0;
    return {
      name: names[i] ?? '',
      value: value > 0 ? text(value) : lang(value < 0 ? UNKNOWN : NONE),
    };
  });
}

export interface SingleAllRender extends Parts<typeof SingleAllRenderSkin> {}

/** One feat: how far the player has come in a part of the game. */
export class SingleAllRender extends ListRenderer<Feat> {
  static override readonly skin = SingleAllRenderSkin;

  protected override draw({ name, value }: Feat): void {
    this.icon.source = `227_json.227_1_${this.itemIndex + 1}`;
    this.nameLb.text = name;
    this.value.text = value;
  }
}

export interface SingleAllPanel extends Parts<typeof SingleAllPanelSkin> {}

/** How far a player has come: in the campaign and in the arenas. */
export class SingleAllPanel extends UIComponent {
  static override readonly skin = SingleAllPanelSkin;

  constructor() {
    super();
    this.list.cellClass = SingleAllRender;
    hear(this, SingleRoleData.instance, 'update', this.showFeats);
  }

  override create(): void {
    this.showFeats();
  }

  private showFeats(): void {
    const { fristVo } = SingleRoleData.instance;
    showRecords(this.list, fristVo ? featsOf(fristVo) : []);
  }
}
