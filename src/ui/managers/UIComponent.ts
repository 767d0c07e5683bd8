import { Component } from '../../engine';

/** What the managers show and hide: feature windows, the bars of the main screen, battle popups. */
export class UIComponent extends Component {
  /** Runs each time a manager shows the component. */
  create(): void {}

  destroy(): void {}

  hide(): void {
    this.parent?.removeChild(this);
  }
}
