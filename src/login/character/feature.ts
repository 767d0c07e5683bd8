/*
 * Ties the events of the login, the character and the reconnect to the commands that carry them
 * out, and registers the scene for creating a character. That scene's code sits behind a dynamic
 * import, so it is requested when `load` runs.
 */
import { Constants } from '../../core/Constants';
import { LoginChlianEvent } from '../../core/CoreEvents';
import type { Feature } from '../../core/features';
import { CreateRoleEvent, LoginEvent, LoginGameEvent, ReLoginEvent } from '../../core/net/LoginEvents';
import { CreateRoleCommand, LoginCommand, LoginGameCommand, ReLoginCommand } from './enterGame';
import { LoginChlianCommand } from './takeUpSession';

/** The login at a game server, and the player's character. */
export const feature: Feature = {
  scenes: {
    [Constants.SCENE_ID_CREATE_ROLE]: {
      load: () => import('./CreateRoleScene').then((m) => m.CreateRoleScene),
    },
  },
  commands: [
    [LoginEvent, LoginCommand],
    [CreateRoleEvent, CreateRoleCommand],
    [LoginGameEvent, LoginGameCommand],
    [ReLoginEvent, ReLoginCommand],
    [LoginChlianEvent, LoginChlianCommand],
  ],
};
