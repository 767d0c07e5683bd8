/*
 * Follows one verdict from before the texts are loaded until the player has confirmed it. It needs
 * a start in which file 1 is not open yet, so the order of the steps matters.
 */
import { expect, test, vi } from 'vitest';
import { registerPanels } from '../../../test/registerPanels';
import { Stage } from '../../engine';
import { Common } from '../Common';
import { Constants } from '../Constants';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { GetMainServiceEvent } from '../net/LoginEvents';
import { openFile } from '../tables/dataFiles';
import { Main } from './Main';

test('before the texts are loaded, the back button asks nothing and a verdict that ends the game is held back', () => {
  const show = vi.fn();
  registerPanels({ Alert: { instance: { show } } });
  const asked = vi.fn();
  MvcEventDispatcher.getInstance(Constants.CORE).on(GetMainServiceEvent.EVENT_ID, asked);
  Common.stage = new Stage();

  Main.onBackPressed();
  Main.verifiedInfo(2, 'time is up');
  expect(show).not.toHaveBeenCalled();

  // From here `isOpen(1)` holds. The verdict kept from before must now show once, and neither
  // `startLogin` nor `login` may go on to ask for the main service.
  openFile(1, '<root><tables/></root>');
  Common.startLogin();
  Main.login();
  expect(show.mock.calls.map(([text]) => text)).toEqual(['time is up']);
  expect(asked).not.toHaveBeenCalled();

  // The app does not close, so the player reads the reason again.
  show.mock.lastCall![1].ok();
  expect(show.mock.calls.map(([text]) => text)).toEqual(['time is up', 'time is up']);
});
