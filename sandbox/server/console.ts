import { type Feature, refuse } from './Feature';
import { gain } from './goods';
import { heroes } from './roster';

const BAD_COMMAND = 100142;
const MINUTE = 60;

/** Answers the log dialog and the developers' console. */
export const consoles: Feature = {
  replies: {
    RECORD_INFO(player, { logType }: { logType: number }) {
      const now = Math.floor(Date.now() / 1000);
      const line = (state: number, params: string, minutes: number) => ({
        type: logType,
        state,
        timeSec: now - minutes * MINUTE,
        params,
      });
      return {
        allLog: [line(1, '吕布#3', 4), line(2, '赵云', 9)],
        selfLog: [line(1, `${player.name}#12`, 2), line(2, '张辽', 30)],
      };
    },
    CONSOLE_REQUEST(player, { txt }: { txt: string }) {
      const [command, goods = ''] = txt.split('|');
      if (command !== 'addItem' || !goods) refuse(BAD_COMMAND);
      const owned = new Set(heroes(player).map(({ heroId }) => `[hero:${heroId}:`));
      const wanted = goods.replaceAll(':-1:', ':0:').split(';');
      gain(player, wanted.filter((entry) => ![...owned].some((hero) => entry.startsWith(hero))).join(';'));
      return {};
    },
  },
};
