/*
 * Registers the chat with the game: which command handles which event, when the dot on the main
 * screen lights, and how its window and panels are loaded and opened. A private push runs through
 * `LiaoTianSingleCommand`, which may show a notice of kind 9 or 12. The entries under `notices`
 * have the same numbers and decide the notice's text and what a tap on it does.
 */
import { Constants } from '../../core/Constants';
import { type Feature, offered } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { lang } from '../../core/text/lang';
import type { Face, Notice, NoticeKind } from '../../ui/prompts/notices';
import { SingleRoleData } from '../profile/SingleRoleData';
import { LiaoTianController } from './LiaoTianController';
import { LiaoTianData } from './LiaoTianData';
import {
  LiaoTianAnyEvent,
  LiaoTianGhEvent,
  LiaoTianShchEvent,
  LiaoTianSingleEvent,
  LiaoTianWordXXEvent,
  LiaoTianXTEvent,
} from './LiaoTianEvents';
import { openChat, openPrivateChat } from './openChat';
import {
  LiaoTianAnyCommand,
  LiaoTianGhCommand,
  LiaoTianShchCommand,
  LiaoTianSingleCommand,
  LiaoTianWordXXCommand,
  LiaoTianXTCommand,
} from './pushCommands';

/** The head of the player who writes. */
function face({ pid }: Notice): Face {
  // `meetWriter` stores a writer who is still unknown before the notice is shown, so there is a
  // record to read. A record without a level counts as level 1.
  const { pictureId, titleId, level = 1 } = SingleRoleData.instance.getsingle(pid);
  return { sex: pictureId, lv: level, titleId };
}

/** The notice of a private line. */
const writes: NoticeKind = {
  face,
  text: ({ name }) => lang(1003625, name),
  go({ pid, name }) {
    openPrivateChat(pid, name);
    return undefined;
  },
};

/** The notice of a friend's invitation into the secret realm. */
const invites: NoticeKind = {
  face,
  text: ({ name }) => lang(1007773, name),
  go({ pid }) {
    // The map keeps one invitation per writer, so a second one replaces the first, and an older
    // notice leads to the newest invitation.
    const invitation = LiaoTianData.instance.bossLiaotianVoList.get(pid);
    // Without a stored invitation, or when no `realm` is offered, the tap does nothing.
    if (invitation) offered('chatLinks').realm?.join(invitation);
    return undefined;
  },
};

/** The chat (`LiaoTian…`): channels, private talks, the ticker and the marquee. */
export const feature: Feature = {
  controllers: [LiaoTianController],
  commands: [
    [LiaoTianSingleEvent, LiaoTianSingleCommand],
    [LiaoTianWordXXEvent, LiaoTianWordXXCommand],
    [LiaoTianGhEvent, LiaoTianGhCommand],
    [LiaoTianShchEvent, LiaoTianShchCommand],
    [LiaoTianAnyEvent, LiaoTianAnyCommand],
    [LiaoTianXTEvent, LiaoTianXTCommand],
  ],
  dots: [['main.chat', () => LiaoTianData.instance.singleBol]],
  notices: { 9: writes, 12: invites },
  windows: {
    [Constants.UI_ID_CHAT]: {
      fun: Fun.chat,
      // Imported at the first opening, so the window's code isn't part of the start.
      load: () => import('./LiaoTianModule').then((m) => m.LiaoTianModule),
    },
  },
  panels: {
    LiaoTianSinglePanel: () => import('./LiaoTianSinglePanel').then((m) => m.LiaoTianSinglePanel),
    LiaoTianWordPanel: () => import('./LiaoTianWordPanel').then((m) => m.LiaoTianWordPanel),
    LiaoTianXTPanel: () => import('./LiaoTianXTPanel').then((m) => m.LiaoTianXTPanel),
  },
  links: {
    [Constants.UI_ID_CHAT](tab) {
      openChat(tab);
      return 'done';
    },
  },
};
