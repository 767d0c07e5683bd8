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

/** Tuning value: a guild with more members than this can't be dissolved. */
const FEW = 339;
const [IS_ACCUSED, HAS_JOINED, NOT_NOW] = [100296, 100297, 100141];

const guild = () => CountryData.instance;
const isImpeached = () => guild().thTime > serverNow();

export interface MemberAction {
  /** The action's text. */
  name(): number;
  /**
   * The text that asks for confirmation, with a gap for the member's name. Undefined when the action can't be done
   * now.
   */
  question(member: PlayerInfos1): number | undefined;
  event(member: PlayerInfos1): MvcEvent;
}

/** Says why an action can't be done. The menu stays open for another one. */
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

/** What a leader and a deputy can do with other members, by the member's post. */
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

/** What the player can do with a member, or with their own membership. */
export function actionsFor({ pid, type }: PlayerInfos1): MemberAction[] {
  const { post } = guild();
  if (pid === Number(RoleData.instance.pid)) return [post === Post.leader ? dissolve : leave];
  if (type === Post.leader) return [impeach];
  return MAY[post]?.[type] ?? [];
}

/** The current state of a member, who may have got another post. Undefined if the member has left. */
export const memberNow = (pid: number): PlayerInfos1 | undefined =>
  guild()
    .membersOf(guild().countryInfo?.id)
    .find((member) => member.pid === pid);

function carryOut(action: MemberAction, pid: number): void {
  const member = memberNow(pid);
  // While the question was open, the member's post may have changed. An impeachment, for example, needs the current
  // leader.
  if (member && actionsFor(member).includes(action)) dispatch(action.event(member));
  else refuse(NOT_NOW);
}

/** Asks for confirmation and carries out an action. Returns whether the menu can close. */
export function act(action: MemberAction, member: PlayerInfos1): boolean {
  const question = action.question(member);
  // A guild with too many members can't be dissolved. That closes the menu without a message.
  if (!question) return action === dissolve;
  ask(lang(question, escapeMarkup(member.nickname)), { ok: () => carryOut(action, member.pid) });
  return true;
}
