import { whenGranted } from './allOrNothing';
import { moveTo } from './clock';
import { did } from './deeds';
import { type Feature, refuse } from './Feature';
import { gain, spend } from './goods';
import type { Player } from './Player';

const BAD_COMMAND = 100141;

/** Sets what the client keeps under the same name in its own player. */
const set = (field: 'level' | 'vip' | 'dungeonId') => (player: Player, value: string) => {
  player[field] = Number(value);
  player.push(6024, [{ type: field, number: player[field] }]);
};

/**
 * What developers can type into the console, "stage|149", and tests can order. Features add their own:
 *
 *     commands.boss = (player) => openWorldBoss();
 */
export const commands: Partial<Record<string, (player: Player, value: string) => void>> = {
  /** The stage to be fought next. */
  stage: set('dungeonId'),
  level: set('level'),
  vip: set('vip'),
  /** As if he had done something so often: "did|hero.level 5". */
  did(player, deed) {
    const [what = '', times = 1] = deed.split(' ');
    did(player, what, Number(times));
  },
  /** On to the next such moment, for everybody: "clock|6 20:59" is a Saturday evening, 0 a Sunday. */
  clock(_, moment) {
    const [weekday, time = '0:00'] = moment.split(' ');
    whenGranted(() => moveTo(Number(weekday), time));
  },
  /** Any reward string. */
  addItem: (player, goods) => gain(player, goods.replaceAll(':-1:', ':0:')),
  /** Takes it away: "spend|[gold:0:600000]" makes the veteran poor. */
  spend,
};

/** Carries out one line, or refuses. */
export function command(player: Player, line: string): void {
  const [name = '', value = ''] = line.split('|');
  const act = Object.hasOwn(commands, name) ? commands[name] : undefined;
  if (!act) refuse(BAD_COMMAND);
  else act(player, value);
}

/** Answers the developers' console: F2 shows its button on the main screen. */
export const feature: Feature = {
  replies: {
    CONSOLE_REQUEST(player, { txt }: { txt: string }) {
      command(player, txt);
      return {};
    },
  },
};
