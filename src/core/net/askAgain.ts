import type { DisplayObject } from '../../engine';
import type { MvcEvent } from '../mvc/MvcEvent';
import { dispatch } from '../mvc/MvcEventDispatcher';

/**
 * Repeats the questions of open screens at midnight. The answers redraw what the screens watch, so the player can
 * stay where they are. A screen needs no code for it: the base classes of windows, popups and scenes call
 * `keepAsking`, and each `ServerQuery` calls `noteQuestion`.
 */

/** Events that ask the server for something, by their type and data. */
type Questions = Map<string, MvcEvent>;

/** The questions of each open screen. The screen that opened last comes last. */
const open = new Map<DisplayObject, Questions>();
let moment: Questions | undefined;

/** The questions of this moment: all that are asked before the running code has finished. */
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

/**
 * Adds a question that was asked without a screen opening. The player may have turned to another page, so it belongs
 * to the latest screen that has asked for the same kind of thing.
 */
function join(question: MvcEvent): void {
  const isAlike = ({ type }: MvcEvent) => type === question.type;
  const screens = [...open.values()].reverse();
  const screen = screens.find((asked) => [...asked.values()].some(isAlike));
  if (screen) note(question, screen);
}

/** Adds a question at the end, so that its answer comes last and stays. */
function note(question: MvcEvent, questions: Questions): void {
  const { target: _, currentTarget: __, ...said } = question;
  const key = JSON.stringify(said);
  questions.delete(key);
  questions.set(key, question);
}

/** Repeats the questions of this moment at midnight, as long as the screen is open. Call it when the screen opens. */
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

/**
 * Whether questions are being repeated. The player has not asked for them, so an answer may redraw what is open, but
 * must not open anything.
 */
export const isAskingAgain = () => isAgain;

/** Repeats the questions of all open screens, except those that were asked just now anyway. */
export function askAgain(): void {
  const questions: Questions = new Map();
  for (const asked of open.values()) for (const question of asked.values()) note(question, questions);
  for (const key of moment?.keys() ?? []) questions.delete(key);
  isAgain = true;
  for (const question of questions.values()) dispatch(question);
  isAgain = false;
  moment = undefined;
}
