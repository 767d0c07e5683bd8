import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { CheckLoginCommand, GetSignCommand, SendRequestCommand } from './accountCheck';
import { CreateRoleScene } from './CreateRoleScene';
import { CreateRoleCommand, LoginCommand, LoginGameCommand, ReLoginCommand } from './enterGame';
import {
  CheckLoginEvent,
  CreateRoleEvent,
  GetMainServiceEvent,
  GetSignEvent,
  LoginEvent,
  LoginGameEvent,
  ReLoginEvent,
  SendRequestEvent,
} from './LoginEvents';
import { LoginScene } from './LoginScene';
import { GetMainServiceCommand } from './serverList';

export const feature: Feature = {
  scenes: {
    [Constants.SCENE_ID_LOGIN]: { load: () => LoginScene },
    [Constants.SCENE_ID_CREATE_ROLE]: { load: () => CreateRoleScene },
  },
  commands: [
    [CheckLoginEvent, CheckLoginCommand],
    [GetMainServiceEvent, GetMainServiceCommand],
    [LoginEvent, LoginCommand],
    [CreateRoleEvent, CreateRoleCommand],
    [LoginGameEvent, LoginGameCommand],
    [ReLoginEvent, ReLoginCommand],
    [GetSignEvent, GetSignCommand],
    [SendRequestEvent, SendRequestCommand],
  ],
};
