/*
 * Draws a page of shared skills, one quality of heroes at a time. `create` and a tap on a tab both
 * go through `show`, which rebuilds the tabs and the list together, so the marked tab and the
 * skills below it agree. Each skill cell then fills its own row of heroes and fits its height to
 * the text.
 */
import { withPanel } from '../../core/panels';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { LanguageManager } from '../../core/text/LanguageManager';
import type { Parts } from '../../engine';
import { GoodRender } from '../../ui/cells/GoodRender';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { frameOf } from '../../ui/cells/things';
import { UIComponent } from '../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../ui/records';
import { TuJianRender1Skin, TuJianSkillPanelSkin, TuJianSkillRenderSkin } from './skins';
import { type SharedSkill, TuJianData } from './TuJianData';

/**
 * Adds the key to the panel types so that `withPanel('RoleTip', …)` compiles. It does nothing at
 * run time: the loader is registered under the same name in the feature's `panels`.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    RoleTip: { show(hero: UnitVo & { atk?: number }): void };
  }
}

const WIDTH = 624;
/**
 * Room for one hero in a row, including the gap of 8 that the skin's list sets.
 */
const PITCH = 98;

/** The qualities of heroes that can share a skill. */
const QUALITIES = [6, 5];

interface QualityTab {
  quality: number;
  selected: boolean;
}

export interface TuJianRender1 extends Parts<typeof TuJianRender1Skin> {}

/** A tab for the heroes of one quality. */
export class TuJianRender1 extends ListRenderer<QualityTab> {
  static override readonly skin = TuJianRender1Skin;

  protected override draw({ quality, selected }: QualityTab): void {
    this.pic.source = `ui_json.ui_q${quality}`;
    this.btn.selected = selected;
  }
}

/** One of the heroes that share a skill. */
class Member extends GoodRender<UnitVo> {
  protected override draw({ name, pic, quality }: UnitVo): void {
    this.nameLb.text = name;
    this.pic.source = `${pic}_png`;
    this.bg.source = frameOf(quality);
  }
}

export interface TuJianSkillRender extends Parts<typeof TuJianSkillRenderSkin> {}

/** A skill that several heroes share, with these heroes. */
export class TuJianSkillRender extends ListRenderer<SharedSkill> {
  static override readonly skin = TuJianSkillRenderSkin;

  constructor() {
    super();
    this.list.cellClass = Member;
    onRecordTap(this.list, (hero: UnitVo) => withPanel('RoleTip', (panel) => panel.show(hero)));
  }

  protected override draw({ skill, heroes }: SharedSkill): void {
    const { name, intro, act_percent } = SkillDefinition.instance.row(skill);
    const shares = act_percent.split(';');
    // Two values go into the text as they are. Otherwise the first one is divided by 100 and
    // rounded down, so '2550' is shown as 25.
    const values = shares.length === 2 ? shares : [Math.floor(Number(shares[0]) / 100)];
    this.nameLb.text = name;
    this.lb.text = `${name} : ${LanguageManager.getInstance().getReplaceString(intro, ...values)}`;
    showRecords(this.list, heroes);
    // Centres the row: three heroes take 294, so it starts at 165, and two start at 214.
    this.list.x = (WIDTH - PITCH * heroes.length) / 2;
    // The text must be set before this line, because its measured height decides where the row
    // goes, and the row decides where the background ends.
    this.list.y = this.lb.y + this.lb.textHeight + 16;
    this.bg.height = this.list.y + 130 - this.bg.y;
  }
}

export interface TuJianSkillPanel extends Parts<typeof TuJianSkillPanelSkin> {}

/** The skills that heroes share. Dormant. */
export class TuJianSkillPanel extends UIComponent {
  static override readonly skin = TuJianSkillPanelSkin;

  constructor() {
    super();
    this.touchThrough = true;
    this.tabs.cellClass = TuJianRender1;
    this.list.cellClass = TuJianSkillRender;
    onRecordTap(this.tabs, ({ quality }: QualityTab) => this.show(quality));
  }

  override create(): void {
    this.show(QUALITIES[0]!);
  }

  private show(chosen: number): void {
    // The chosen quality is not kept in a field; it lives only in the `selected` flags of these
    // records.
    showRecords(
      this.tabs,
      QUALITIES.map((quality): QualityTab => ({ quality, selected: quality === chosen })),
    );
    showRecords(this.list, TuJianData.instance.getHeroSkill(chosen), this.none);
  }
}
