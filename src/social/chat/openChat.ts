import { page } from '../../core/boot/page';
import { Constants } from '../../core/Constants';
import { withPanel } from '../../core/panels';
import { openWindow } from '../../ui/window/openWindow';
import { LiaoTianData } from './LiaoTianData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** A private talk with the player in `LiaoTianData.pid`. */
    LiaoTianSinglePanel: { show(name: string): void };
  }
}

/** The channels, in the order of the chat's tabs. */
export enum Channel {
  world,
  guild,
  private,
  market,
  system,
}

/** Whether there are private talks. Two publishers in Japan don't allow them. */
export const hasPrivateTalks = (): boolean => page.JPpf !== 'M' && page.JPpf !== 'G';

export function openChat(channel = Channel.world, opened?: () => void): void {
  openWindow(Constants.UI_ID_CHAT, channel, 0, { opened });
}

/** Opens the private talk with a player. */
export function openPrivateChat(pid: number, name: string): void {
  // When the chat opens for the first time, it waits for its pictures. A talk opened before that would lie below it.
  openChat(Channel.private, () => {
    LiaoTianData.instance.talkTo(pid);
    withPanel('LiaoTianSinglePanel', (talk) => talk.show(name));
  });
}
