import { Common } from '../../core/Common';
import { lang } from '../../core/text/lang';
import type { Words } from '../../engine';
import { openWindow } from '../window/openWindow';

/** What a notice is about. */
export interface Notice {
  id: number;
  type: number;
  /** A player or a room. */
  pid: number;
  name: string;
  pos: number;
}

/** A player's head: the id of his portrait, his level, and his title. */
export interface Face {
  sex: number;
  lv: number;
  titleId: number;
}

/** How one kind of notice looks, and where its button leads. */
export interface NoticeKind {
  icon?: string | ((notice: Notice) => string);
  /** If not the panel's usual ones. */
  title?: Words;
  button?: Words;
  /** Styled text; the name in it is made safe for that. */
  text(notice: Notice): string;
  /** A player's head in place of the icon. */
  face?(notice: Notice): Face;
  /** Level of the boss that waits. */
  level?(notice: Notice): number;
  /** The player is already where it would lead him: he need not be told. */
  isThere?(): boolean;
  /** What the button does; 'stay' keeps the notice. */
  go?(notice: Notice): 'stay' | undefined;
}

/** By the notice's type. */
export type NoticeKinds = Readonly<Record<number, NoticeKind>>;

declare module '../../core/features' {
  interface Feature {
    /** What has begun or is finished: notices of `GetGameTishiPanel`. */
    notices?: NoticeKinds;
    /** Invitations of friends, of `GetGameTishiPanel1`. */
    invitations?: NoticeKinds;
    /** News from the islands, of `GetGameTishiPanel2`. */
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
