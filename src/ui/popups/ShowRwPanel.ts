import { only } from '../../core/util/only';
import { Popup } from './Popup';

export class ShowRwPanel extends Popup {
  static get instance(): ShowRwPanel {
    return only(ShowRwPanel);
  }
  callBack: (() => void) | undefined;
  constructor() {
    super('ShowRwPanelSkin');
  }
  protected get closers() {
    return [];
  }
  show(_rewards: string, _title = '', _subtitle = '', _multiplier = 1, _row = true, _rewardCells = false): void {}
}
