import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { offered } from '../../core/features';
import type { Load } from '../../core/load';
import { missing } from '../../core/util/missing';
import { only } from '../../core/util/only';
import { type DisplayObject, resources } from '../../engine';
import { SoundManager } from '../sound/SoundManager';
import { stopAwaiting, whenPicturesAre, whenReady } from './arrival';
import { showTop } from './onTop';
import type { Scene } from './Scene';

declare module '../../core/features' {
  interface Feature {
    /** Scenes for `Common.scene.showScene`, by their ids in `Constants`. */
    scenes?: Readonly<Record<string, { load: Load<new () => Scene> }>>;
  }
}

/** Scenes that are built afresh each time they are shown. */
const FRESH: string[] = [Constants.SCENE_ID_LOGIN, Constants.SCENE_ID_CREATE_ROLE];
const WITH_TOP_BAR: string[] = [Constants.SCENE_ID_MAIN];
const WITH_BOTTOM_BAR: string[] = [Constants.SCENE_ID_MAIN, Constants.SCENE_ID_HOME];

/** Scenes to which nobody returns, because what happened there is over. */
const NO_WAY_BACK: string[] = ['', Constants.SCENE_ID_WAR, Constants.SCENE_ID_CREATE_ROLE];

/** Keeps exactly one scene on the scene layer, with its bars and its music. */
export class SceneManager {
  static getInstance(): SceneManager {
    return only(SceneManager);
  }

  /** Whether the scene shows. It does not while a feature window covers it. */
  static sceneVisible = true;
  static readonly sceneList: Partial<Record<string, Scene>> = {};

  /** The current scene, once it has been made. */
  static get now(): Scene | undefined {
    return SceneManager.sceneList[Common.scene.nowSceneId];
  }

  backdrop?: DisplayObject;
  nowSceneId = '';
  lastSceneId = '';
  private scene: Scene | undefined;

  showScene(id: string, _unused?: unknown, done?: () => void, self?: unknown): void {
    Common.ui.hideAll();
    if (id === this.nowSceneId) return;
    resources.makeWay();
    const before = { nowSceneId: this.nowSceneId, lastSceneId: this.lastSceneId };
    this.lastSceneId = this.nowSceneId;
    this.nowSceneId = id;
    showTop();
    this.hideOtherScene();
    // The last scene may still be loading, and nobody wants it any more.
    stopAwaiting(this.lastSceneId);
    this.scene = undefined;
    if (this.backdrop) this.backdrop.visible = true;

    const known = SceneManager.sceneList[id];
    if (known) {
      whenPicturesAre(id, () => {
        this.take(known);
        done?.call(self);
        this.showUi(id);
        known.create();
        playMusic(id);
      });
      return;
    }
    const offer = offered('scenes')[id];
    if (!offer) {
      if (id !== Constants.SCENE_ID_NULL) missing(`the scene ${id}`);
      return;
    }
    const show = (Scene: new () => Scene) => {
      const scene = new Scene();
      SceneManager.sceneList[id] = scene;
      this.take(scene);
      scene.create();
      done?.call(self);
      this.showUi(id);
      playMusic(id);
    };
    whenReady(id, offer.load, show, { failed: () => this.stayAt(before) });
  }

  /**
   * Runs when the next scene cannot be loaded. The player stays where they were, or goes to the last safe place if
   * there is no way back.
   */
  private stayAt({ nowSceneId, lastSceneId }: Pick<SceneManager, 'nowSceneId' | 'lastSceneId'>): void {
    const { SCENE_ID_LOGIN, SCENE_ID_MAIN } = Constants;
    const safe = this.nowSceneId === SCENE_ID_MAIN ? SCENE_ID_LOGIN : SCENE_ID_MAIN;
    this.showScene(NO_WAY_BACK.includes(nowSceneId) ? safe : nowSceneId);
    this.lastSceneId = lastSceneId;
  }

  private take(scene: Scene): void {
    this.scene = scene;
    // A window may have opened over the scene while it was loading.
    scene.visible = SceneManager.sceneVisible;
    Common.sceneLayer.addChild(scene);
    if (this.backdrop) this.backdrop.visible = false;
  }

  /** Shows the bars that go with a scene, and hides the others. */
  showUi(id: string): void {
    const show = (bar: string, scenes: string[]) =>
      scenes.includes(id) ? Common.ui.showUI(bar) : Common.ui.hideUI(bar);
    show(Constants.UI_ID_BOTTOM_UI, WITH_BOTTOM_BAR);
    show(Constants.UI_ID_TOP_UI, WITH_TOP_BAR);
  }

  hideOtherScene(): void {
    if (Common.sceneLayer.numChildren === 0) return;
    for (const [id, scene] of Object.entries(SceneManager.sceneList)) if (scene?.parent) this.hideScene(id);
  }

  hideScene(id: string, done?: () => void, self?: unknown): void {
    const scene = SceneManager.sceneList[id];
    if (!scene) return;
    if (FRESH.includes(id)) delete SceneManager.sceneList[id];
    scene.reset();
    scene.detach();
    done?.call(self);
  }

  /** Hides the scene while a window covers it. It stays the current one. */
  hideNowScene(): void {
    if (this.scene) this.scene.visible = false;
    SceneManager.sceneVisible = false;
  }

  showNowScene(): void {
    if (this.scene) this.scene.visible = true;
    SceneManager.sceneVisible = true;
  }

  /** Goes back to where the player came from, but never into a battle that is over. */
  showLastScene(): void {
    const back = this.lastSceneId && this.lastSceneId !== Constants.SCENE_ID_WAR;
    this.showScene(back ? this.lastSceneId : Constants.SCENE_ID_MAIN);
  }
}

function playMusic(id: string): void {
  SoundManager.instance.play(id === Constants.SCENE_ID_WAR ? 'snd1_mp3' : 'snd0_mp3', -1, true);
}
