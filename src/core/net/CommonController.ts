import { Common } from '../Common';
import { Constants } from '../Constants';
import { SocketDataProcessEvent } from '../CoreEvents';
import { FrontController } from '../mvc/FrontController';
import type { ICommand } from '../mvc/ICommand';
import { takePush } from './earlyPushes';
import { FrameState } from './frames';

/** Hands each frame from the server to the request that it answers, or to the pushes. */
export class SocketDataProcessCommand implements ICommand<SocketDataProcessEvent> {
  execute({ data: frame }: SocketDataProcessEvent): void {
    if (!frame) return;
    const { commond, token, state } = frame;
    const payload = frame.data?.data;
    if (state === FrameState.push) takePush(commond, payload);
    else if (state === FrameState.ignored) Common.service.ignored(commond, token);
    else Common.service.callback(state === FrameState.success, payload, commond, token);
  }
}

/** Listens for the frames from the server. */
export class CommonController extends FrontController {
  constructor() {
    super(Constants.COMMON);
    this.addCommand(SocketDataProcessEvent, SocketDataProcessCommand);
  }
}
