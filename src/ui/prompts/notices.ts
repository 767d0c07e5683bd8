import { Common } from '../../core/Common';
import { lang } from '../../core/text/lang';
import type { Words } from '../../engine';
import { openWindow } from '../window/openWindow';

/** What a notice is about. */
export interface Notice {
  id: number;
  type: number;
  /** Id of a player or a room. */
  pid: number;
  name: string;
  pos: number;
}

/** A player's head: the id of the portrait, the level, and the id of the title. */
export interface Face {
  sex: number;
  lv: number;
  titleId: number;
}

/** How one kind of notice looks, and where its button leads. */
export interface NoticeKind {
  icon?: string | ((notice: Notice) => string);
  /** Texts that replace the panel's usual title and button. */
  title?: Words;
  button?: Words;
  /** The text, which can contain markup. The name in `notice` is already escaped. */
  text(notice: Notice): string;
  /** A player's head, to show in place of the icon. */
  face?(notice: Notice): Face;
  /** Level of the boss that waits. */
  level?(notice: Notice): number;
  /** Whether the player is already where the notice leads. Then it does not show. */
  isThere?(): boolean;
  /** Runs when the player taps the button. Returns 'stay' to keep the notice open. */
  go?(notice: Notice): 'stay' | undefined;
}

/** Kinds of notices by their `type`. */
export type NoticeKinds = Readonly<Record<number, NoticeKind>>;

declare module '../../core/features' {
  interface Feature {
    /** Notices of `GetGameTishiPanel`: what has begun or is finished. */
    notices?: NoticeKinds;
    /** Notices of `GetGameTishiPanel1`: invitations of friends. */
    invitations?: NoticeKinds;
    /** Notices of `GetGameTishiPanel2`: news from the islands. */
    islandNews?: NoticeKinds;
  }
}

/** A notice whose button leads to a window. */
export function noticeOf(icon: string, text: Words, window: string, tab = 0): NoticeKind {
  return {
    icon: `tipBtn_json.${icon}`,
    text: ({ name }) => lang(text, name),
    isThere: () => Common.ui.shows(window, tab),
    go() {
      openWindow(window, tab);
      return undefined;
    },
  };
}
