import { only } from '../../core/util/only';
import type { Parts } from '../../engine';
import { Popup } from '../popups/Popup';
import { AlertNotePanelSkin } from './skins';

export interface AlertNotePanel extends Parts<typeof AlertNotePanelSkin> {}

/** A note with a title. Any tap closes it. Dormant: no screen opens it. */
export class AlertNotePanel extends Popup {
  static override readonly skin = AlertNotePanelSkin;

  static get instance(): AlertNotePanel {
    return only(AlertNotePanel);
  }

  show(title?: string, note?: string): void {
    if (title) this.title.text = title;
    if (note) this.note.html = note;
    this.open();
  }

  protected override onTap(): void {
    this.close();
  }
}
