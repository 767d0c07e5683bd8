import { Component } from '../../engine';

// `onTop.ts` knows popups and screens by these. `Popup` and `UIComponent` ask it in turn, so it cannot import them.

export abstract class PopupBase extends Component {}

export abstract class ScreenBase extends Component {}
