import type { DisplayObject } from '../../engine';
import type { MvcEvent } from '../mvc/MvcEvent';
import { dispatch } from '../mvc/MvcEventDispatcher';

/**
 * What open screens want to know from the server. At midnight it is asked again, and what they watch draws the
 * answers: the player stays where he was. The base classes of windows, popups and scenes see to it.
 */

/** By kind and payload. */
type Questions = Map<string, MvcEvent>;

/** Of each screen, the latest last. */
const open = new Map<DisplayObject, Questions>();
let moment: Questions | undefined;

/** All that is asked until the browser takes a breath. */
function thisMoment(): Questions {
  if (moment) return moment;
  const questions: Questions = new Map();
  moment = questions;
  queueMicrotask(() => {
    if (moment !== questions) return;
    moment = undefined;
    if (![...open.values()].includes(questions)) for (const question of questions.values()) join(question);
  });
  return questions;
}

/** No screen has opened with it. If one has asked of this kind, the player may have turned to another page there. */
function join(question: MvcEvent): void {
  const isAlike = ({ type }: MvcEvent) => type === question.type;
  const screens = [...open.values()].reverse();
  const screen = screens.find((asked) => [...asked.values()].some(isAlike));
  if (screen) note(question, screen);
}

/** The newest comes last, so that its answer is the one that stays. */
function note(question: MvcEvent, questions: Questions): void {
  const { target: _, currentTarget: __, ...said } = question;
  const key = JSON.stringify(said);
  questions.delete(key);
  questions.set(key, question);
}

/** What is asked in this moment, the screen wants to know as long as it is open. */
export function keepAsking(screen: DisplayObject): void {
  open.delete(screen);
  open.set(screen, thisMoment());
  screen.on('removed', closed);
}

function closed({ currentTarget }: { currentTarget: unknown }): void {
  open.delete(currentTarget as DisplayObject);
}

export function noteQuestion(question: MvcEvent): void {
  note(question, thisMoment());
}

let isAgain = false;

/** The player has not asked: an answer draws what is open, and opens nothing. */
export const isAskingAgain = () => isAgain;

/** Asks all of it once more, but what has been asked in this moment anyway. */
export function askAgain(): void {
  const questions: Questions = new Map();
  for (const asked of open.values()) for (const question of asked.values()) note(question, questions);
  for (const key of moment?.keys() ?? []) questions.delete(key);
  isAgain = true;
  for (const question of questions.values()) dispatch(question);
  isAgain = false;
  moment = undefined;
}
