import { only } from '../../core/util/only';
import { Popup } from './Popup';

export class GetFromPanel extends Popup {
  static get instance(): GetFromPanel {
    return only(GetFromPanel);
  }
  constructor() {
    super('GetFromPanelSkin');
  }
  protected get closers() {
    return [];
  }
  show(_guide?: string, _name = ''): void {}
}
