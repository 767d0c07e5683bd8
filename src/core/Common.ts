import { Container, type DisplayObject } from '../engine';
import type { Opening } from '../ui/window/openWindow';
import type { ConfigManager } from './boot/ConfigManager';
import type { LoadManager } from './boot/LoadManager';
import type { SocketService } from './net/SocketService';
import { getXML } from './tables/dataFiles';
import type { LanguageManager } from './text/LanguageManager';

/** Opens and closes the full-screen feature windows by id. */
export interface WindowManager {
  /** For `openWindow`, and for the bars of the main screen. `done` runs when the window is there. */
  showUI(id: string, opening?: Opening, done?: () => void): void;
  hideUI(id: string): void;
  /** Closes every window but the bars of the main screen. */
  hideAll(): void;
  /** The player goes elsewhere: gives up the window that is on its way, and tells whether there was one. */
  stopAwaiting(): boolean;
  /** Whether the window is open, also below others. */
  hasModule(id: string): boolean;
  /** Whether the player looks at the window, on that tab if one is named. */
  shows(id: string, tab?: number): boolean;
  /** Notes what the player looks at. The function tells whether he still does, and no battle has begun since. */
  whereabouts(): () => boolean;
  /** The phone's back button: closes what lies on top and tells whether there was anything. */
  hasOtherModule(): boolean;
}

/** Shows one scene at a time. */
export interface SceneManager {
  /** Empty until the first scene is shown. */
  readonly nowSceneId: string;
  readonly lastSceneId: string;
  /** Lies at the bottom of the stage, and shows only while a scene is on its way. */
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

/** The parts that use `Common` themselves. Importing them here would close a circle: `boot/attach.ts` hands them over. */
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
  /** Higher floors put their managers here; until then nothing opens. */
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

  /** Dialogs, tips and floating messages go onto it, above all layers. */
  static stage: Container = new Container();
  static stageWidth = 640;
  static stageHeight = 1136;
  /** A low screen shows all of a window or popup, pressed together by this: each part must be within reach. */
  static get pressed(): number {
    return Common.stageHeight / 1136;
  }
  static readonly sceneLayer = layer();
  static readonly uiLayer = layer();
  static readonly popLayer = layer();

  /** Whether the app is in the foreground. */
  static active = true;

  static parts: CoreParts;

  /** The connection to the game server. Ask for it at each use: a broken one is replaced. */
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

  /** The rows of a data table, or nothing when no data file holds it. */
  static readonly getXML = getXML;

  /** Runs once a page, as soon as the stage stands. */
  static initGame(): void {
    Common.parts.initGame();
  }
  static startLogin(): void {
    Common.parts.startLogin();
  }
  /** Starts over: a new login, or the page anew, as the channel wants it. */
  static refresh(): void {
    Common.parts.refresh();
  }
}
