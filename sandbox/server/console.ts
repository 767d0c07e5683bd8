import { whenGranted } from './allOrNothing';
import { moveTo } from './clock';
import { did } from './deeds';
import { type Feature, refuse } from './Feature';
import { gain, spend } from './goods';
import type { Player } from './Player';

const BAD_COMMAND = 100141;

/** Sets a field of the player, and tells the client, which has a field with the same name. */
const set = (field: 'level' | 'vip' | 'dungeonId') => (player: Player, value: string) => {
  player[field] = Number(value);
  player.push(6024, [{ type: field, number: player[field] }]);
};

/**
 * Commands that developers type into the console, such as "stage|149", and that tests can send. Features add their
 * own:
 *
 *     commands.boss = (player) => openWorldBoss();
 */
export const commands: Partial<Record<string, (player: Player, value: string) => void>> = {
  /** Sets the stage to fight next. */
  stage: set('dungeonId'),
  level: set('level'),
  vip: set('vip'),
  /** Acts as if the player had done something so many times: "did|hero.level 5". */
  did(player, deed) {
    const [what = '', times = 1] = deed.split(' ');
    did(player, what, Number(times));
  },
  /** Moves the clock forward for everybody: "clock|6 20:59" is the next Saturday evening, and 0 is a Sunday. */
  clock(_, moment) {
    const [weekday, time = '0:00'] = moment.split(' ');
    whenGranted(() => moveTo(Number(weekday), time));
  },
  /** Gives the player any reward string. */
  addItem: (player, goods) => gain(player, goods.replaceAll(':-1:', ':0:')),
  /** Takes goods away from the player: "spend|[gold:0:600000]" makes the veteran poor. */
  spend,
};

/** Carries out one line. An unknown command is refused. */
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
