/*
 * Shows the bosses that can be chosen and turns the player's taps into requests to fight. A tap on
 * a kind dispatches a request, and the kinds are redrawn when `hallUpdate` of `BossData` fires; a
 * tap on a level writes the choice to `BossData` and redraws the boss at once. Playing alone,
 * creating a room and matching all start from the boss chosen there and ask `mayFight` first.
 */
import { hear, watch } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { leaderOf } from '../../core/tables/MonsterGroupDefinition';
import { SkillDefinition } from '../../core/tables/SkillDefinition';
import type { UnitVo } from '../../core/tables/UnitVo';
import { lineBreaks } from '../../core/text/LanguageManager';
import { greenOnDark, lang } from '../../core/text/lang';
import { Component, type Parts, type Picture, tween } from '../../engine';
import { tutorial } from '../../mainscreen/guide/tutorial';
import { RulePanel } from '../../ui/popups/RulePanel';
import { TipManager } from '../../ui/popups/TipManager';
import { onRecordTap, showRecords } from '../../ui/records';
import { showRewards } from '../../ui/rewards';
import { sellTries, triesLeft, watchTries } from '../../ui/tries/tries';
import { BossData, ROOM_FIGHTS } from '../BossData';
import { BossChaxEvent, BossChFjEvent, BossZuDEvent } from '../BossEvents';
import { BossDaTPanel } from './BossDaTPanel';
import { BossFjXzPanel } from './BossFjXzPanel';
import { BossZudTip } from './BossZudTip';
import { RoomType } from './bossRooms';
import { BossNumRender, BossNumRender2, type Kind } from './hallCells';
import { PeopleBossDefinition, type PeopleBossVo } from './PeopleBossDefinition';
import { titleOf } from './roomBattle';
import { BossPanel2Skin } from './skins';

const KINDS = [1, 2, 3, 4];
/**
 * One text with the names of the kinds, separated by semicolons, in the order of `KINDS`.
 */
const NAMES = 1001889;
const LOCKED_KIND = 1001888;
const LOCKED_LEVEL = 1001875;
const TRIES = 1001890;
const RULES = 1001892;
const RULE_NUMBERS = 3;
const MAP = 13;

/** Ids of the skill that stands in for a missing one, and of the title above it. Each is the first of three. */
const NO_SKILL = 4020;
const SKILL_TITLE = 1001175;

/** Distance between two levels in the strip, and how many are in view. */
const STEP = 82;
const IN_VIEW = 6;

export interface BossPanel2 extends Parts<typeof BossPanel2Skin> {}

/** The hall, where the player chooses a boss and fights it alone or looks for a partner. */
export class BossPanel2 extends Component {
  static override readonly skin = BossPanel2Skin;

  private readonly bosses = BossData.instance;

  constructor() {
    super();
    this.land.show(MAP);
    this.list.cellClass = BossNumRender;
    this.list0.cellClass = BossNumRender2;
    onRecordTap(this.list, this.chooseKind, this);
    onRecordTap(this.list0, this.chooseLevel, this);
    this.leftBtn.on('tap', () => this.scroll(-1));
    this.rightBtn.on('tap', () => this.scroll(1));
    this.btn.on('tap', () => this.open(RoomType.alone));
    this.btn0.on('tap', this.match, this);
    this.btn1.on('tap', this.create, this);
    sellTries(this.addBtn, ROOM_FIGHTS);
    this.gmPic.on('tap', () => BossDaTPanel.instance.show());
    this.note.on('tap', () => RulePanel.instance.show(RULES, RULE_NUMBERS));
    watch(this, this.bosses, 'hallUpdate', this.update);
    watchTries(this, ROOM_FIGHTS, this.showTries);
    hear(this, this.bosses, 'zuduiBol', (looks) => {
      if (looks) BossZudTip.instance.show();
      else BossZudTip.instance.close();
    });
  }

  private update(): void {
    const { typeList, anNiu } = this.bosses;
    const names = lang(NAMES).split(';');
    const kinds = KINDS.map((kind): Kind => {
      // Before the first answer no kind counts as closed.
      const isOpen = anNiu === undefined || typeList.includes(kind);
      return { kind, name: names[kind - 1] ?? '', isOpen, isChosen: kind === anNiu };
    });
    showRecords(this.list, kinds);
    // Undefined while no kind is chosen; then neither `fights` nor `closed` is visible.
    const chosen = kinds.find(({ isChosen }) => isChosen);
    this.fights.visible = !!chosen?.isOpen;
    this.closed.visible = !!chosen && !chosen.isOpen;
    this.lb1.html = lang(LOCKED_KIND, greenOnDark(` ${chosen?.name} `));
    this.showBoss();
    const levels = PeopleBossDefinition.instance.getVo1(anNiu);
    // Puts the chosen level near the middle and jumps there without a tween. At index 7 the first
    // level in view is 7 - 3 = 4, so the strip moves to 4 * 82 = 328 if it is long enough. A level
    // that is not found gives -1 - 3 = -4, which `scrollTo` raises to 0.
    this.scrollTo(levels.findIndex(({ id }) => id === this.bosses.chosen?.id) - IN_VIEW / 2, 0);
  }

  private showBoss(): void {
    const boss = this.bosses.chosen;
    // Comes before the check, so the strip follows the kind even when no boss is chosen.
    showRecords(this.list0, PeopleBossDefinition.instance.getVo1(this.bosses.anNiu));
    if (!boss) return;
    const monster = leaderOf(boss.monster_group);
    this.bossMc.show(monster.pic);
    this.num.text = titleOf(boss);
    this.lb.text = lineBreaks(boss.intro);
    // Read after the text is set, because the height depends on the new intro.
    this.introBg.height = this.lb.textHeight + 20;
    showRewards(this.list1, boss.reward_show);
    this.showSkills(monster);
  }

  private showSkills({ skill_hero, skill_mq, skill_yoke }: UnitVo): void {
    const icons: Picture[] = [this.skillPic0, this.skillPic1, this.skillPic2];
    const skills = SkillDefinition.instance;
    [skill_hero, skill_mq, skill_yoke].forEach((id, i) => {
      // An id without an entry in the table gets the replacement of its own slot, so a missing
      // second skill shows row 4020 + 1 = 4021.
      const { icon, name, intro } = skills.row(skills.list[id] ? id : NO_SKILL + i);
      icons[i]!.source = icon ? `${icon}_png` : '';
      TipManager.instance.addTip(icons[i], lang(SKILL_TITLE + i), name, ' Lv.1', intro);
    });
  }

  private showTries(): void {
    this.num1.text = lang(TRIES) + triesLeft(ROOM_FIGHTS);
  }

  private chooseKind({ kind }: Kind): void {
    dispatch(new BossChaxEvent(kind));
  }

  private chooseLevel(boss: PeopleBossVo): void {
    if (boss.open_level > this.bosses.maxLv) {
      panel('ErrorCode')?.addLanguage(LOCKED_LEVEL, boss.open_level);
      return;
    }
    // The level is kept, not the id, and it must be written before `showBoss` reads the boss back
    // from `BossData`.
    this.bosses.anNiu1 = boss.boss_level;
    this.showBoss();
  }

  private scroll(by: 1 | -1): void {
    // Rounds to the nearest level first, so a strip resting at 300 counts as level 4 (300 / 82 =
    // 3.66) and one step on goes to 5 * 82 = 410.
    this.scrollTo(Math.round(this.bar0.scrollH / STEP) + by);
  }

  private scrollTo(level: number, ms = 240): void {
    // The last position that still fills the view. With 4 levels it is 4 - 6 = -2, so the outer
    // `Math.max` has to be applied last to give 0.
    const most = PeopleBossDefinition.instance.getVo1(this.bosses.anNiu).length - IN_VIEW;
    const scrollH = STEP * Math.max(0, Math.min(level, most));
    if (ms) tween(this.bar0).to({ scrollH }, ms);
    else this.bar0.scrollH = scrollH;
  }

  private open(roomType: RoomType): void {
    const bossId = this.bosses.chosen?.id;
    if (bossId && this.bosses.mayFight(roomType === RoomType.alone))
      dispatch(new BossChFjEvent({ roomType, bossId }));
  }

  private create(): void {
    // Checked before the question is asked, and again in `open` after the answer, which also takes
    // the boss that is chosen by then.
    if (this.bosses.mayFight()) BossFjXzPanel.instance.show((roomType) => this.open(roomType));
  }

  private match(): void {
    const bossId = this.bosses.chosen?.id;
    if (!bossId || !this.bosses.mayFight()) return;
    // Reported to the tutorial only once a boss is chosen and `mayFight` has agreed.
    tutorial.did('boss.match');
    dispatch(new BossZuDEvent({ bossId }));
  }
}
