import { expect, test, vi } from 'vitest';
import { Common } from '../Common';
import { mvcEvent } from '../mvc/MvcEvent';
import { RmList } from './RmList';
import { ServerCommand } from './ServerCommand';

class BuyEvent extends mvcEvent<{ id: number }>('test.BuyEvent') {}

class BuyCommand extends ServerCommand<BuyEvent> {
  command = RmList.WAR_SHOPEXCHANGE;
  override readonly once = true;
  done(): void {}
}

test('what spends something is asked for once before its answer, and again after it', () => {
  const request = vi.spyOn(Common.service, 'request').mockImplementation(() => {});
  const waits = vi.spyOn(Common.service, 'isWaiting').mockReturnValue(false);
  const buy = () => new BuyCommand().execute(new BuyEvent({ id: 7 }));
  buy();
  waits.mockReturnValue(true);
  buy();
  expect(request).toHaveBeenCalledOnce();
  waits.mockReturnValue(false);
  buy();
  expect(request).toHaveBeenCalledTimes(2);
  expect(request.mock.lastCall?.[0]).toMatchObject({ sendData: { id: 7 } });
});
