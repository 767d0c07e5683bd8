/*
 * Checks when panels are fetched and what the player can do meanwhile. Each test registers its own
 * loaders with `setFeatures`, then opens a panel by name or runs a command. The loaders return
 * promises under the test's control, so loading can succeed, fail or hang.
 */
import { expect, test, vi } from 'vitest';
import { clock, Stage } from '../engine';
import { Common } from './Common';
import { setFeatures } from './features';
import { mvcEvent } from './mvc/MvcEvent';
import { RmList } from './net/RmList';
import { ServerCommand } from './net/ServerCommand';
import { offerPanel, withPanel } from './panels';

test('taps wait for a panel that the player opens, but not for ever, and not for one that opens by itself', async () => {
  Common.stage = new Stage();
  const opened: string[] = [];
  const popup = { instance: { show: () => void opened.push('popup') } };
  let arrive: (it: typeof popup) => void = () => {};
  // Each call replaces `arrive`, which therefore settles only the promise of the latest call.
  const slow = () => new Promise<typeof popup>((done) => (arrive = done));
  const load = vi.fn(() => new Promise<never>(() => {}));
  setFeatures([{ panels: { RecruitXzPanel: slow, GongGaoPanel: slow, JadeStarUpPanel: load } }]);
  const takesTaps = () => Common.stage.touchChildren;

  offerPanel('GongGaoPanel', (panel) => panel.show());
  expect(takesTaps()).toBe(true);
  withPanel('RecruitXzPanel', (panel) => panel.show());
  expect(takesTaps()).toBe(false);
  arrive(popup);
  await vi.waitFor(() => expect([opened, takesTaps()]).toEqual([['popup'], true]));
  withPanel('JadeStarUpPanel', () => {});
  // The panel of this loader never arrives, so only a time limit can give the taps back within
  // these ten seconds.
  clock.run(10_000);
  expect(takesTaps()).toBe(true);
});

class StarEvent extends mvcEvent('test.StarEvent') {}

class StarCommand extends ServerCommand<StarEvent> {
  command = RmList.GEM_1234;
  override readonly shows = 'JadeStarUpPanel';
  done(): void {}
}

test('the panel that shows an answer is fetched along with the request', () => {
  const load = vi.fn(() => new Promise<never>(() => {}));
  setFeatures([{ panels: { JadeStarUpPanel: load } }]);
  // The mock calls `taken` at once, so the check below needs no waiting.
  vi.spyOn(Common.service, 'request').mockImplementation(({ taken }) => taken?.());
  new StarCommand().execute(new StarEvent());
  expect(load).toHaveBeenCalledOnce();
});

test('a panel still opens if fetching it has failed once', async () => {
  // Only the first call fails, so `use` can get the panel only from a repeated one.
  const load = vi.fn().mockRejectedValueOnce(new Error('lost')).mockResolvedValue({ instance: 'the panel' });
  setFeatures([{ panels: { JadeStarUpPanel: load } }]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('fetch', async () => ({ ok: true }));
  const [use, failed] = [vi.fn(), vi.fn()];
  offerPanel('JadeStarUpPanel', use, failed);
  await vi.waitFor(() => expect(use).toHaveBeenCalledWith('the panel'));
  expect(failed).not.toHaveBeenCalled();
});
