/*
 * Sets up a window with a single page and no tabs, and calls the controller's `listen` while the
 * window is built, before the page is listed.
 */
import { Module } from '../../ui/window/Module';
import { TimetaskController } from './TimetaskController';
import { TimetaskPanel } from './TimetaskPanel';

/** The window of the timed tasks. */
export class TimetaskModule extends Module {
  protected override background = 'room_council_jpg';
  protected override readonly hasTabs = false;

  constructor() {
    super();
    TimetaskController.listen();
    this.dataList = [{ idx: 0, page: () => TimetaskPanel }];
    this.topUi.title.source = 'wz_json.98';
    this.topUi.img.width = 280;
  }
}
