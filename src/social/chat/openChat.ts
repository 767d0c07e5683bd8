import { page } from '../../core/boot/page';
import { Constants } from '../../core/Constants';
import { withPanel } from '../../core/panels';
import { openWindow } from '../../ui/window/openWindow';
import { LiaoTianData } from './LiaoTianData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The talk with the player whom `LiaoTianData` names. */
    LiaoTianSinglePanel: { show(name: string): void };
  }
}

/** The channels of the chat, as its tabs stand. */
export enum Channel {
  world,
  guild,
  private,
  market,
  system,
}

/** Two publishers in Japan allow no private words. */
export const hasPrivateTalks = (): boolean => page.JPpf !== 'M' && page.JPpf !== 'G';

export function openChat(channel = Channel.world, opened?: () => void): void {
  openWindow(Constants.UI_ID_CHAT, channel, 0, { opened });
}

/** Lets the player talk with another one alone. */
export function openPrivateChat(pid: number, name: string): void {
  // The chat waits for its pictures at its first opening, and would lie over the talk.
  openChat(Channel.private, () => {
    LiaoTianData.instance.talkTo(pid);
    withPanel('LiaoTianSinglePanel', (talk) => talk.show(name));
  });
}
