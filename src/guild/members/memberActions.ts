import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { panel } from '../../core/panels';
import { tuning } from '../../core/tables/ConfigDefinition';
import { lang } from '../../core/text/lang';
import { serverNow } from '../../core/time/serverNow';
import { escapeMarkup } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { ask } from '../../ui/dialogs/ask';
import { CountryData, type PlayerInfos1, Post } from '../CountryData';
import {
  CountryGhChyEvent,
  CountryGhChyEvent1,
  CountryGhChyEvent2,
  CountryGhEndEvent1,
  CountryGhThEvent,
  CountryGhZhwEvent,
  Impeachment,
} from '../CountryEvents';

/** Only a guild of no more than so many members can be dissolved. */
const FEW = 339;
const [IS_ACCUSED, HAS_JOINED, NOT_NOW] = [100296, 100297, 100141];

const guild = () => CountryData.instance;
const isImpeached = () => guild().thTime > serverNow();

export interface MemberAction {
  /** The number of its text. */
  name(): number;
  /** The question before it, to which the member's name is given. Nothing: it cannot be done now. */
  question(member: PlayerInfos1): number | undefined;
  event(member: PlayerInfos1): MvcEvent;
}

/** Why it cannot be done: the menu stays, for something else. */
function refuse(code: number): undefined {
  panel('ErrorCode')?.addCode(code);
  return undefined;
}

const action = (name: number, question: number, event: MemberAction['event']): MemberAction => ({
  name: () => name,
  question: () => question,
  event,
});

export const actions = {
  handOver: action(1008433, 1008459, ({ pid }) => new CountryGhChyEvent1({ pid })),
  dissolve: {
    ...action(1008457, 1008460, () => new CountryGhEndEvent1()),
    question: () => (guild().size <= tuning(FEW) ? 1008460 : undefined),
  },
  dismiss: action(1008434, 1008464, ({ pid }) => new CountryGhChyEvent({ pid })),
  promote: action(1008431, 1008461, ({ pid }) => new CountryGhZhwEvent({ pid, type: 1 })),
  demote: action(1008432, 1008462, ({ pid }) => new CountryGhZhwEvent({ pid, type: -1 })),
  impeach: {
    name: () => (isImpeached() ? 1008468 : 1008456),
    question: ({ accuse }) => (accuse === 1 ? refuse(HAS_JOINED) : isImpeached() ? 1008467 : 1008463),
    event: () => new CountryGhThEvent({ type: isImpeached() ? Impeachment.join : Impeachment.begin }),
  },
  leave: {
    ...action(1008458, 1008465, () => new CountryGhChyEvent2()),
    question: () => (isImpeached() ? refuse(IS_ACCUSED) : 1008465),
  },
} satisfies Record<string, MemberAction>;

const { handOver, dissolve, dismiss, promote, demote, impeach, leave } = actions;

/** What a leader and a deputy can do with the members of each post. */
const MAY: Partial<Record<Post, Partial<Record<Post, MemberAction[]>>>> = {
  [Post.leader]: {
    [Post.deputy]: [handOver, dismiss, demote],
    [Post.elder]: [handOver, dismiss, promote, demote],
    [Post.member]: [handOver, dismiss, promote],
  },
  [Post.deputy]: {
    [Post.elder]: [dismiss, demote],
    [Post.member]: [dismiss, promote],
  },
};

/** What the player can do with a member, or with himself. */
export function actionsFor({ pid, type }: PlayerInfos1): MemberAction[] {
  const { post } = guild();
  if (pid === Number(RoleData.instance.pid)) return [post === Post.leader ? dissolve : leave];
  if (type === Post.leader) return [impeach];
  return MAY[post]?.[type] ?? [];
}

/** He may have another post by now, or have left. */
export const memberNow = (pid: number): PlayerInfos1 | undefined =>
  guild()
    .membersOf(guild().countryInfo?.id)
    .find((member) => member.pid === pid);

function carryOut(action: MemberAction, pid: number): void {
  const member = memberNow(pid);
  // An impeachment is about whoever leads.
  if (member && actionsFor(member).includes(action)) dispatch(action.event(member));
  else refuse(NOT_NOW);
}

/** Asks, and does it. Says whether the menu is done with. */
export function act(action: MemberAction, member: PlayerInfos1): boolean {
  const question = action.question(member);
  // Who leads too many to dissolve the guild reads nothing of it, and is done as well.
  if (!question) return action === dissolve;
  ask(lang(question, escapeMarkup(member.nickname)), { ok: () => carryOut(action, member.pid) });
  return true;
}
