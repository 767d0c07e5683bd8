import { Container, type DisplayObject } from '../engine';
import type { Opening } from '../ui/window/openWindow';
import type { ConfigManager } from './boot/ConfigManager';
import type { LoadManager } from './boot/LoadManager';
import type { SocketService } from './net/SocketService';
import { getXML } from './tables/dataFiles';
import type { LanguageManager } from './text/LanguageManager';

/** Opens and closes the full-screen feature windows by id. */
export interface WindowManager {
  /**
   * Opens a window. Call `openWindow` instead: only that and the bars of the main screen use this. `done` runs once
   * the window is there.
   */
  showUI(id: string, opening?: Opening, done?: () => void): void;
  hideUI(id: string): void;
  /** Closes every window except the bars of the main screen. */
  hideAll(): void;
  /** Gives up the window that is still loading, because the player goes elsewhere. Returns whether there was one. */
  stopAwaiting(): boolean;
  /** Whether the window is open, even if others cover it. */
  hasModule(id: string): boolean;
  /** Whether the player sees the window, and that tab of it if one is given. */
  shows(id: string, tab?: number): boolean;
  /**
   * Remembers what the player looks at. The function that it returns tells whether they still look at it, and no
   * battle has begun since.
   */
  whereabouts(): () => boolean;
  /** Handles the phone's back button: closes what lies on top, and returns whether there was anything. */
  hasOtherModule(): boolean;
}

/** Shows one scene at a time. */
export interface SceneManager {
  /** Empty until the first scene is shown. */
  readonly nowSceneId: string;
  readonly lastSceneId: string;
  /** Lies at the bottom of the stage, and shows only while a scene is loading. */
  backdrop?: DisplayObject;
  showScene(id: string): void;
  /** Makes the current scene invisible while a window covers it. */
  hideNowScene(): void;
  showNowScene(): void;
  showLastScene(): void;
}

/** Shows the popups of a battle. */
export interface PopUpManager {
  showPopUp(id: string): void;
  hidePopUp(id: string): void;
}

/** The parts that use `Common` themselves. Importing them here would be circular, so `boot/attach.ts` sets them. */
export interface CoreParts {
  readonly service: SocketService;
  readonly loadManager: LoadManager;
  readonly config: ConfigManager;
  readonly language: LanguageManager;
  initGame(): void;
  startLogin(): void;
  refresh(): void;
}

function layer(): Container {
  const container = new Container();
  container.touchEnabled = false;
  return container;
}

/** The hub through which every part of the game reaches the managers, the stage and its layers. */
export class Common {
  /** Replaced in `app/begin.ts` by the managers of `ui/`. Until then nothing opens. */
  static ui: WindowManager = {
    showUI() {},
    hideUI() {},
    hideAll() {},
    stopAwaiting: () => false,
    hasModule: () => false,
    shows: () => false,
    whereabouts: () => () => true,
    hasOtherModule: () => false,
  };
  static scene: SceneManager = {
    nowSceneId: '',
    lastSceneId: '',
    showScene() {},
    hideNowScene() {},
    showNowScene() {},
    showLastScene() {},
  };
  static popUp: PopUpManager = { showPopUp() {}, hidePopUp() {} };

  /** Dialogs, tips and floating messages are added to the stage itself, above all layers. */
  static stage: Container = new Container();
  static stageWidth = 640;
  static stageHeight = 1136;
  /** On a low screen, the vertical scale of a window or popup: it is squeezed so that each part stays within reach. */
  static get pressed(): number {
    return Common.stageHeight / 1136;
  }
  static readonly sceneLayer = layer();
  static readonly uiLayer = layer();
  static readonly popLayer = layer();

  /** Whether the app is in the foreground. */
  static active = true;

  static parts: CoreParts;

  /** The connection to the game server. Don't keep the object: a broken connection is replaced. */
  static get service(): SocketService {
    return Common.parts.service;
  }
  static get loadManager(): LoadManager {
    return Common.parts.loadManager;
  }
  static get config(): ConfigManager {
    return Common.parts.config;
  }
  static get language(): LanguageManager {
    return Common.parts.language;
  }

  /** The rows of a data table; undefined if no data file holds it. */
  static readonly getXML = getXML;

  /** Runs once for each page, as soon as the stage is there. */
  static initGame(): void {
    Common.parts.initGame();
  }
  static startLogin(): void {
    Common.parts.startLogin();
  }
  /** Starts over: with a new login, or by reloading the page, depending on the channel. */
  static refresh(): void {
    Common.parts.refresh();
  }
}
