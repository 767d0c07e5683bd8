import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import {
  CheckLoginEvent,
  GetMainServiceEvent,
  GetSignEvent,
  SendRequestEvent,
} from '../core/net/LoginEvents';
import { CheckLoginCommand, GetSignCommand, SendRequestCommand } from './accountCheck';
import { LoginScene } from './LoginScene';
import { GetMainServiceCommand } from './serverList';

/** The way from the start of the client to a game server. What follows is in `character/`. */
export const feature: Feature = {
  scenes: {
    [Constants.SCENE_ID_LOGIN]: { load: () => LoginScene },
  },
  commands: [
    [CheckLoginEvent, CheckLoginCommand],
    [GetMainServiceEvent, GetMainServiceCommand],
    [GetSignEvent, GetSignCommand],
    [SendRequestEvent, SendRequestCommand],
  ],
};
