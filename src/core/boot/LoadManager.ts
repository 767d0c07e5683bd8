import { type ResourceEvent, resources } from '../../engine';
import { Constants } from '../Constants';
import { only } from '../util/only';
import { Channel } from './Channel';
import { LoadingComponent } from './LoadingComponent';
import { LoadingData } from './LoadingData';
import { isSpinning } from './spinner';

/** The groups of the first load. The phone app is told of their progress. */
const FIRST = ['init', 'init1'];
/** After these groups the loading screen stays up, because the login goes on beneath it. */
const GO_ON = [Constants.SCENE_ID_LOGIN, 'preload1', 'init'];

/** Loads groups of resources, with the loading screen over them. */
export class LoadManager {
  static get instance(): LoadManager {
    return only(LoadManager);
  }

  /** How many tenths of the first load the app has been told of. */
  private tenths = 0;
  private readonly waiting = new Map<string, () => void>();

  constructor() {
    resources.on('groupProgress', this.progress, this);
    resources.on('groupLoaded', this.loaded, this);
    resources.on('groupFailed', this.failed, this);
    resources.on('itemFailed', ({ url }) => console.warn(`Url:${url} has failed to load`));
  }

  /**
   * Loads a group, then runs the callback: at once if there is nothing to load. A later call for the same group
   * replaces the callback.
   */
  loadGroup<S = undefined>(name: string, callback?: (this: S) => void, self?: S): void {
    const inBattle = name === Constants.POP_ID_LOAD_WAR;
    if (resources.isGroupLoaded(name) || resources.groupKeys(name).length === 0) {
      // The group may have been fetched ahead.
      this.tellApp(name, 1);
      callback?.call(self as S);
      if (inBattle) LoadingData.getInstance().update++;
      return;
    }
    this.waiting.set(name, () => callback?.call(self as S));
    LoadingData.getInstance().progress = 0;
    if (inBattle) LoadingData.getInstance().update++;
    else LoadingComponent.instance.show();
    resources.loadGroup(name);
  }

  private progress({ group, loaded, total }: ResourceEvent): void {
    const data = LoadingData.getInstance();
    data.progress = loaded / total;
    this.tellApp(group, data.progress);
    data.update++;
  }

  private tellApp(group: string, progress: number): void {
    if (!FIRST.includes(group)) return;
    const reached = Math.min(10, Math.floor(10 * progress));
    while (this.tenths < reached) Channel.startFun('getNativeFun', `loadPro_${10 * ++this.tenths}`);
  }

  private loaded({ group }: ResourceEvent): void {
    const done = this.waiting.get(group);
    this.waiting.delete(group);
    // While the player still waits for the rest of a screen, the spinner stays.
    if (!GO_ON.includes(group) && !isSpinning()) LoadingComponent.instance.hide();
    done?.();
  }

  private failed(event: ResourceEvent): void {
    console.warn(`Group:${event.group} has failed to load`);
    this.loaded(event);
  }
}
