import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { CreateRoleEvent, LoginEvent, LoginGameEvent, ReLoginEvent } from '../LoginEvents';
import { CreateRoleCommand, LoginCommand, LoginGameCommand, ReLoginCommand } from './enterGame';

/** From the server's list into the game: the login, and the player's character. */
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
  ],
};
