import { only } from '../../core/util/only';
import { Popup } from './Popup';

export class RulePanel extends Popup {
  static get instance(): RulePanel {
    return only(RulePanel);
  }
  constructor() {
    super('RulePanelSkin');
  }
  protected get closers() {
    return [];
  }
  show(_id = 0, _count = 0, _title?: string, _content?: string): void {}
}
