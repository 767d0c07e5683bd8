import { Common } from '../../core/Common';
import { only } from '../../core/util/only';
import { Component, type Parts } from '../../engine';
import { AlertNotePanelSkin } from './skins';

export interface AlertNotePanel extends Parts<typeof AlertNotePanelSkin> {}

/** A note with a title; any tap closes it. */
export class AlertNotePanel extends Component {
  static override readonly skin = AlertNotePanelSkin;

  static get instance(): AlertNotePanel {
    return only(AlertNotePanel);
  }

  constructor() {
    super();
    this.on('tap', () => this.parent?.removeChild(this));
  }

  show(title?: string, note?: string): void {
    if (title) this.title.text = title;
    if (note) this.note.html = note;
    Common.stage.addChild(this);
  }
}
