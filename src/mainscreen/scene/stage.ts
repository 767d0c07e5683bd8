import type { BattleVo } from '../../campaign/BattleDefinition';
import { fightStage } from '../../campaign/fightStage';
import { Channel } from '../../core/boot/Channel';
import { panel } from '../../core/panels';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition, FunVo } from '../../core/tables/FunVo';
import { RoleData } from '../../heroes/RoleData';
import { askShop } from '../../shop/askShop';
import { TargetData } from '../../tasks/TargetData';
import { VipData } from '../../ui/tries/VipData';
import { GuideData, GuideHook } from '../guide/GuideData';
import { GuideDefinition, type GuideVo } from '../guide/GuideDefinition';
import { askOpened } from './queries';

// What the player's progress in the campaign brings about on the main screen.

const ALL_CLEARED = 1759;
const LEVEL_TOO_LOW = 1001043;
/** Stages after which the phone app is told of the player's progress. */
const MILESTONES = [5, 10, 20];

/** The stage to fight next. A player beyond the last stage is put back onto it. */
export function currentStage(): BattleVo | undefined {
  const role = RoleData.instance;
  if (!role.nowBattleVo) role.dungeonId = role.maxdungeonId;
  return role.nowBattleVo;
}

/** Whether the campaign goes on by itself. If the player cannot go on, it stops and says why. */
function fightsOn({ level }: BattleVo): boolean {
  const role = RoleData.instance;
  if (!role.autoFight) return false;
  if (role.isMaxDungeonId) panel('ErrorCode')?.addCode(ALL_CLEARED);
  else if (level > role.level) panel('ErrorCode')?.addLanguage(LEVEL_TOO_LOW, level);
  else return true;
  role.autoFight = false;
  return false;
}

/** Begins the next battle of the campaign with the team as it stands, if the campaign goes on by itself. */
export function fightNext(): void {
  const stage = currentStage();
  if (stage && fightsOn(stage)) fightStage(stage);
}

const count = (counter: number) => () => VipData.instance.reqNum([counter]);
const opened = (id: number) => () => FunVo.isFunPoint(id);
const atLevel = (level: number) => () => RoleData.instance.level === level;
const atStage = (id: number) => () => RoleData.instance.dungeonId === id;

/**
 * Requests after a won stage, because the player may now do new things a number of times a day. Only the first row
 * that fits counts.
 */
const STEPS: [reached: () => boolean, act: () => void][] = [
  [
    opened(Fun.campaign),
    () => {
      count(8)();
      askShop(17);
    },
  ],
  [opened(Fun.arena), count(10)],
  [opened(26), count(11)],
  [opened(Fun.wilds), count(12)],
  [atLevel(26), count(6)],
  [atLevel(50), count(7)],
  [opened(24), count(9)],
  [opened(Fun.shop), count(15)],
  [opened(Fun.campaignChests), count(17)],
  [atStage(4), () => {}],
];

/** Runs when the player comes to the main screen, and acts if a stage was won. */
export function stageWon(): void {
  const target = TargetData.instance;
  if (!target.dungeonChange) return;
  STEPS.find(([reached]) => reached())?.[1]();
  target.dungeonChange = false;
  const { dungeonId } = RoleData.instance;
  if (MILESTONES.includes(dungeonId)) Channel.startFun('getNativeFun', `passPoint_${dungeonId}`);
}

/**
 * Announces the functions that have opened since the last time, because of a new level or stage. Each is announced
 * once. The features then ask for their state.
 */
export function announceFunctions(): void {
  const guide = GuideData.instance;
  const role = RoleData.instance;
  const before = progress(guide);
  guide.level = Math.max(guide.level, role.level);
  guide.dungeonId = Math.max(guide.dungeonId, role.dungeonId);
  const now = progress(guide);
  const fresh = FunDefinition.instance.getAll().filter(({ condition }) => opens(condition, before, now));
  guide.funList.push(...fresh.filter((fun) => fun.win_type === 1));
  guide.funList1.push(...fresh.filter((fun) => fun.win_type !== 1));
  guide.fristBol = true;
  askOpened();
  // The notice stops the campaign, so it shows only if there is something to tell.
  if (fresh.length > 0) panel('FunOpenPanel1')?.show(guide.funList1.length > 0 ? 1 : 2);
}

type Progress = Partial<Record<string, number>>;

/**
 * The player's progress, by the kinds of conditions that open functions: 1 is the level, 3 the number of won stages.
 */
function progress({ level, dungeonId }: { level: number; dungeonId: number }): Progress {
  return { 1: level, 3: dungeonId - 1 };
}

/** Whether a function has opened between `before` and `now`. */
function opens(condition: string, before: Progress, now: Progress): boolean {
  const [kind = '', value] = condition.split('_');
  return (before[kind] ?? 0) < Number(value) && Number(value) <= (now[kind] ?? 0);
}

/** The group of the tutorial with which everybody begins. */
const OPENING = 1;
/** The tutorials of the first stages: the group, and the group and step after which it begins. */
const FIRST_TUTORIALS = [
  [101, 101, 1],
  [103, 102, 2],
  [104, 103, 8],
] as const;

/** Begins a tutorial that is due, unless another one is running. */
export function offerTutorials(): void {
  const guide = GuideData.instance;
  if (!guide.isEnd() && !guide.isTrue) guide.playGuide(OPENING);
  for (const [group, after, step] of FIRST_TUTORIALS)
    if (mayBegin(group) && !guide.isTrue) guide.isGuideStart(after, step, GuideHook.start);
}

/** The stages to which some groups of the tutorial belong. */
const STAGE_OF: Partial<Record<number, number>> = { 101: 1, 104: 2 };

/** Whether a group of the tutorial may begin now. If the player is already past it, it counts as done. */
export function mayBegin(group: number): boolean {
  const { level, dungeonId } = RoleData.instance;
  const last = GuideDefinition.instance.getAll(group).slice(-1)[0];
  const stage = STAGE_OF[group];
  if (stage) {
    if (dungeonId > stage) finish(last);
    return dungeonId === stage;
  }
  if (!last?.function_id) return true;
  const condition = FunDefinition.instance.list[last.function_id]?.condition ?? '';
  const before = progress({ level: level - 1, dungeonId: dungeonId - 1 });
  const opensHere = opens(condition, before, progress({ level, dungeonId }));
  if (opensHere || !FunVo.isOpen(last.function_id)) return true;
  finish(last);
  return false;
}

function finish(step: GuideVo | undefined): void {
  if (step && !step.state) GuideDefinition.instance.completeGuide(step);
}
