import { BagData } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { hear } from '../../core/mvc/life';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { lang } from '../../core/text/lang';
import { Component, type Parts } from '../../engine';
import { chooseHowMany } from '../../shop/buying';
import { amountOf, firstOf, iconOf } from '../../ui/cells/things';
import { ask } from '../../ui/dialogs/ask';
import { canPay, haveAndNeed, holdingOf } from '../../ui/holdings';
import { centreRow } from '../../ui/placing';
import { RulePanel } from '../../ui/popups/RulePanel';
import { onRecordTap, showRecords } from '../../ui/records';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { type Line, LineRow } from '../LineRow';
import { ShenChongData } from './ShenChongData';
import type { ShenChongVo } from './ShenChongDefinition';
import { ShenChongBaoCEvent, ShenChongSuoEvent, ShenChongXiLEvent } from './ShenChongEvents';
import { ShenChongSkillDefinition, type ShenChongSkillVo } from './ShenChongSkillDefinition';
import { ShenChongJNPanelSkin } from './skillSkin';

const PLACES = [0, 1, 2, 3, 4];
/** Before a skill of this level or higher is lost, the player is asked. */
const HIGH = 7;
/** The price of keeping one locked skill. */
const LOCK = '[item:1102:1]';
/** Shop rows that are offered when something is missing: for new skills, and for locks. */
const LESSONS = 112;
const LOCKS = 113;

/** Requests that change the new skills. */
const REQUESTS = [RmList.WAR_SHENCHONGJINXIL, RmList.WAR_SHENCHONGJIN];

type Skill = Readonly<ShenChongSkillVo> | undefined;

/** The skills by place. An empty place is undefined. */
function skillsIn(list: string): Skill[] {
  const ids = list.split(';');
  return PLACES.map((place) => (ids[place] ? ShenChongSkillDefinition.instance.row(ids[place]) : undefined));
}

export interface ShenChongJNPanel extends Parts<typeof ShenChongJNPanelSkin> {}

/** The skills of a pet. The player can roll new ones, and lock those that should stay. Dormant. */
export class ShenChongJNPanel extends Component {
  static override readonly skin = ShenChongJNPanelSkin;

  private pet: ShenChongVo | undefined;

  constructor() {
    super();
    this.y = 66;
    this.list.cellClass = this.list0.cellClass = LineRow;
    onRecordTap(this.list, (_line: Line, { itemIndex }) => this.lock(itemIndex));
    this.btn0.on('tap', this.reroll, this);
    this.btn1.on('tap', this.keep, this);
    this.addBtn.on('tap', () => chooseHowMany(LOCKS));
    this.addBtn0.on('tap', () => chooseHowMany(LESSONS));
    this.lb.on('tap', () => RulePanel.instance.show(1005749, 12, lang(1005707)));
    const pets = ShenChongData.instance;
    hear(this, pets, 'rolled', () => this.changed(this.list0));
    hear(this, pets, 'kept', () => this.changed(this.list));
    hear(this, pets, 'locked', this.draw);
    hear(this, BagData.instance, 'update', this.draw);
  }

  show(pet: ShenChongVo): void {
    this.pet = pet;
    this.draw();
  }

  private get own(): ShenChongVo | undefined {
    return ShenChongData.instance.getShenchong(this.pet?.itemId ?? 0);
  }

  /** Places of the locked skills. A lock that the player has just tapped counts before the reply, also in the price. */
  private get locks(): readonly number[] {
    const asked = Common.service.awaited<ShenChongSuoEvent['data']>(RmList.WAR_SHENCHONGJINSUO);
    const last = asked.filter(({ petId }) => petId === this.own?.itemId).pop();
    if (last) return last.locks;
    const places = (this.own?.lockInfo ?? '').split(';').filter(Boolean).map(Number);
    return places.filter((place) => place >= 0);
  }

  private draw(): void {
    const { own, locks } = this;
    this.lb0.visible = !own;
    this.group.visible = !!own;
    if (!own) return;
    const canLearn = (place: number) => own.quality >= place + 2;
    const lines = (skills: Skill[], empty: number) =>
      skills.map((skill, place) => tell(skill, canLearn(place) ? empty : 1005709));
    showRecords(
      this.list,
      lines(skillsIn(own.skillInfo), 1005748).map((line, place) =>
        line.icon ? { ...line, isLocked: locks.includes(place) } : line,
      ),
    );
    showRecords(this.list0, lines(skillsIn(own.newSkillInfo), 1005709));

    const price = firstOf(own.succinct);
    this.qian.source = price ? iconOf(price) : '';
    this.cost.text = price ? String(amountOf(price)) : '';
    this.count0.text = price ? `${lang(1005734)}${holdingOf(price)}` : '';
    const lock = firstOf(LOCK);
    this.count.runs = [{ text: lang(1005706) }, ...(lock ? haveAndNeed(lock, locks.length) : [])];
    this.btn1.visible = !!own.newSkillInfo;
    centreRow([this.btn0, this.btn1]);
  }

  /** Draws again and marks the skills that have changed. */
  private changed(list: ShenChongJNPanel['list']): void {
    this.draw();
    if (ShenChongData.instance.shenchId !== this.pet?.itemId) return;
    for (const cell of list.cellsOf(LineRow)) if (cell.vo?.icon) cell.flash();
  }

  /** Whether the game waits for a reply that will change the new skills. */
  private get isBusy(): boolean {
    const asked = Common.service.awaited<ShenChongXiLEvent['data']>(...REQUESTS);
    return asked.some(({ petId }) => petId === this.pet?.itemId);
  }

  /** Rolls new skills. Asks first if that would lose a good one among the last new skills. */
  private reroll(): void {
    const { own, locks, isBusy } = this;
    if (!own || isBusy) return;
    const canLearn = canPay(own.succinct, 100178, { ways: false });
    if (!canLearn || !canPay(LOCK, 100177, { ways: false, times: locks.length })) {
      chooseHowMany(canLearn ? LOCKS : LESSONS);
      return;
    }
    const next = skillsIn(own.newSkillInfo);
    const kept = locks.map((place) => next[place]?.id);
    const isGood = next.some((skill) => skill && skill.level >= HIGH && !kept.includes(skill.id));
    this.send(new ShenChongXiLEvent({ petId: own.itemId }), isGood ? 1005746 : 0);
  }

  private keep(): void {
    const { own, locks, isBusy } = this;
    if (!own?.newSkillInfo || isBusy) return;
    const next = skillsIn(own.newSkillInfo);
    const isGood = skillsIn(own.skillInfo).some(
      (skill, place) =>
        skill && skill.level >= HIGH && !(locks.includes(place) && next[place]?.id === skill.id),
    );
    this.send(new ShenChongBaoCEvent({ petId: own.itemId }), isGood ? 1005762 : 0);
  }

  private send(event: MvcEvent, question: number): void {
    const ok = () => {
      if (!this.isBusy) dispatch(event);
    };
    if (question) ask(lang(question), { ok });
    else ok();
  }

  /** Locks or unlocks a skill. At least one must stay unlocked. */
  private lock(place: number): void {
    const { own, locks } = this;
    if (!own || !skillsIn(own.skillInfo)[place]) return;
    const isLocked = locks.includes(place);
    if (!isLocked && locks.length >= own.skill_num - 1) {
      ErrorCode.addCode(100179);
      return;
    }
    const changed = isLocked ? locks.filter((one) => one !== place) : [...locks, place];
    dispatch(new ShenChongSuoEvent({ petId: own.itemId, locks: changed }));
    this.draw();
  }
}

/** A skill as a line for `LineRow`, or the text for an empty place. */
function tell(skill: Skill, none: number): Line {
  if (!skill) return { text: lang(none) };
  return {
    text: skill.gain,
    icon: `245_json.${skill.pic}`,
    level: skill.level,
    grade: Math.ceil(skill.level / 2),
  };
}
