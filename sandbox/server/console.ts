import { type Feature, refuse } from './Feature';
import { gain } from './goods';
import { heroes } from './roster';

const BAD_COMMAND = 100142;

/** Answers the developers' console. */
export const feature: Feature = {
  replies: {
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
