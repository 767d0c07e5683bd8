import { Component } from '../../engine';

// `onTop.ts` recognises popups and screens by these classes. It cannot import `Popup` and `UIComponent`, because they
// import it.

export abstract class PopupBase extends Component {}

export abstract class ScreenBase extends Component {}
