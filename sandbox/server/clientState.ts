import { Data } from '../../src/core/mvc/Data';
import { LoginData } from '../../src/core/net/LoginData';
import { allMade } from '../../src/core/util/only';

/**
 * Names of fields that tests must not compare:
 * - clocks and what grows with them, such as the counts of the festivals' tasks (`sc`)
 * - questions that wait to be asked, tokens, dice, and counters for watchers
 * - the flags of the day, which belong to the phone
 * - the cities of the realm, which are the same for all players
 * - the number of the push that brought a chat line
 */
const DIFFERENT =
  /^cities$|^query$|^command$|^sc$|^nextShare$|time|offlineReward|token|told|heard|end$|due|mapPos|^_.*(update|change|note)|^isTrue\d/i;

export function plain(data: Data): object {
  const known = (field: string, value: unknown) => {
    if (DIFFERENT.test(field)) return undefined;
    // The order depends on which answer came first.
    return value instanceof Map || value instanceof Set ? [...value].sort() : value;
  };
  return JSON.parse(JSON.stringify({ ...data, listeners: undefined }, known));
}

/** For tests: what the client knows of the player, by data class. */
export function clientState(): Map<new () => Data, object> {
  const ofPlayers = allMade(Data).filter((data) => !(data instanceof LoginData));
  return new Map(ofPlayers.map((data) => [data.constructor as new () => Data, plain(data)]));
}
