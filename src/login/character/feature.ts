import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { CreateRoleEvent, LoginEvent, LoginGameEvent, ReLoginEvent } from '../LoginEvents';
import { CreateRoleCommand, LoginCommand, LoginGameCommand, ReLoginCommand } from './enterGame';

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
