/*
 * Shows the list of chapters or the map of the run under way, both in one window. `showPanel`
 * sends the requests, while everything on display is read from the shared `MiJingData`: its
 * 'update' calls `draw`, which picks one of the two views by `startNum`. A tap on a chapter goes
 * to `choose`, which either explains why the chapter is closed or hands it to `MiJingXzTip`, where
 * a run begins. Items, buffs and health open in lazy panels of their own.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { withPanel } from '../../core/panels';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { revealRows } from '../../ui/anim/revealRows';
import { type CountdownOptions, countdown } from '../../ui/countdown';
import { flyInto } from '../../ui/feeding/flyInto';
import { tint } from '../../ui/kit';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Module } from '../../ui/window/Module';
import { MiJingController } from './MiJingController';
import { MiJingData, RunEnd } from './MiJingData';
import { MiJingDefinition, MiJingVo } from './MiJingDefinition';
import { MiJingEvent1, MiJingRoleHpEvent } from './MiJingEvents';
import { MiJingMainRender } from './MiJingMainRender';
import { FIRST_CHAPTER } from './MiJingPosDefinition';
import { MiJingXzTip } from './MiJingXzTip';
import { tellEnd } from './runEnd';
import { MiJingModuleSkin } from './skins';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The player's items for the realm. */
    MiJingBagPanel: { show(): void };
    /** The player's buffs. */
    MiJingRzhPanel: { show(): void };
    /** The heroes' health. */
    MiJingSetPanel: { show(): void };
  }
}

const TOO_LOW = 1007701;
const MORE_TO_COME = 1007772;
const RULES = { text: 1007744, count: 4 };
/** `CHAPTERS` and `DIFFICULTIES` are lists of names, separated by ";". */
const [TITLE, CHAPTERS, DIFFICULTIES] = [1007707, 1007727, 1007771];
const timeLeft: CountdownOptions = { before: 1007764, days: 1007502, color: tint.gain };

export interface MiJingModule extends Parts<typeof MiJingModuleSkin> {}

/** The secret realm: its chapters, or the map of the current run. */
export class MiJingModule extends Module {
  static override readonly skin = MiJingModuleSkin;

  protected override readonly hasTabs = false;
  protected override readonly isOutside = true;
  protected override background = '263_bg_jpg';

  constructor() {
    super();
    // Comes before `showPanel` dispatches its requests, because the constructor runs first.
    MiJingController.listen();
    this.topUi.title.source = 'wz_json.60';
    this.topUi.img.width = 280;
  }

  /** The list of chapters fills the page, so notices come as slips above it. */
  override get hasHead(): boolean {
    return this.chapters.visible;
  }

  override childrenCreated(): void {
    super.childrenCreated();
    const realm = MiJingData.instance;
    this.list.cellClass = MiJingMainRender;
    onRecordTap(this.list, this.choose, this);
    this.ruleBtn.on('tap', () => RulePanel.instance.show(RULES.text, RULES.count));
    this.bagBtn.on('tap', () => withPanel('MiJingBagPanel', (popup) => popup.show()));
    this.lvBtn.on('tap', () => withPanel('MiJingRzhPanel', (popup) => popup.show()));
    this.roleBtn.on('tap', () => withPanel('MiJingSetPanel', (popup) => popup.show()));
    watch(this, realm, 'update', this.draw);
    hear(this, realm, 'taken', this.keepBuff);
  }

  protected override get isWhole(): boolean {
    // The map counts only while it is shown. With the list of chapters on the page, figures that
    // have not loaded on the hidden map must not hold the window back.
    return super.isWhole && (!this.run.visible || this.map.isWhole);
  }

  override showPanel(): void {
    dispatch(new MiJingEvent1());
    dispatch(new MiJingRoleHpEvent());
    // Needed only for the list. During a run the list is hidden, and there are no rows to slide
    // in.
    if (this.chapters.visible) revealRows(this.list, { ms: 300, apart: 180, slide: 640 });
    tutorial.did('realm.open');
    // The player left the battle that ended the run, and has not seen its result.
    if (MiJingData.instance.endBol === RunEnd.inBattle) tellEnd();
  }

  private draw(): void {
    const { startNum, type1, endTime } = MiJingData.instance;
    // A `startNum` of 0 means that no run is under way, and then the list of chapters takes the
    // place of the map.
    this.run.visible = startNum > 0;
    this.chapters.visible = !this.run.visible;
    // The names start with chapter 2, so a `startNum` of 2 picks index 0 and 4 picks index 2.
    // Without a run the index is negative, finds nothing, and the name stays empty.
    const name = lang(CHAPTERS).split(';')[startNum - FIRST_CHAPTER] ?? '';
    // Difficulties count from 1 and the names from 0, so a `type1` of 3 picks index 2.
    const difficulty = lang(DIFFICULTIES).split(';')[type1 - 1] ?? '';
    this.nameLb.text = `${lang(TITLE, name)} ${difficulty}`;
    for (const label of [this.time, this.time0]) countdown(label, endTime, timeLeft);
    if (this.run.visible) tutorial.did('realm.map');
    else showRecords(this.list, [...MiJingDefinition.instance.getListVo(), new MiJingVo()]);
  }

  /**
   * The order of the checks matters. The last cell holds an empty record without a name, so it has
   * to be caught first, or it could pass the level check and open the choice of a difficulty for
   * no chapter.
   */
  private choose(chapter: Readonly<MiJingVo>): void {
    const { stage_name, lord_level } = chapter;
    if (!stage_name) ErrorCode.addLanguage(lang(MORE_TO_COME));
    else if (RoleData.instance.level < lord_level) ErrorCode.addLanguage(lang(TOO_LOW, lord_level));
    else MiJingXzTip.instance.show(chapter);
  }

  /** The new buff flies to the button with the player's buffs. */
  private keepBuff(): void {
    const { taken } = MiJingData.instance;
    // The middle of the button, converted to stage coordinates, is where the flight ends. It
    // starts at a fixed place.
    const { x, y } = this.lvBtn.toStage(this.lvBtn.width / 2, this.lvBtn.height / 2);
    if (taken) flyInto(this, [{ source: `${taken.pic}_png`, from: { x: 320, y: 500 } }], { x, y });
  }
}
