import type { Thing } from '../cells/things';
import { only } from '../../core/util/only';
import { Popup } from './Popup';

export class ShowRewardPanel extends Popup {
  static get instance(): ShowRewardPanel {
    return only(ShowRewardPanel);
  }
  constructor() {
    super('ShowRewardPanlSkin');
  }
  protected get closers() {
    return [];
  }
  show(_vo: Thing | undefined, _route = true): void {}
}
