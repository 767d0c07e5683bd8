import { only } from '../../core/util/only';
import { storage } from '../../core/util/storage';
import { clock, resources, Sound, type SoundChannel } from '../../engine';

/** Local storage: "false" when the player wants neither music nor effects; anything else is on. */
const SWITCH = 'soundOpen';
const ENDLESS = 0;
/** Local storage: how loud they are, from 0 to 1. */
const VOLUMES = { bgVolume: 'soundOpenBG', eftVolume: 'soundOpenRole' } as const;
/** The first start notes them as full. */
function savedVolume(which: keyof typeof VOLUMES): number {
  const saved = storage.get(VOLUMES[which]);
  if (saved === null) storage.set(VOLUMES[which], '1');
  return Number(saved ?? 1);
}

/** Blows that fall together, within so many ms, sound like one: as many at once would only be louder. */
const TOGETHER = 50;

interface Loaded {
  sound: Sound;
  /** When it has last begun. */
  began: number;
  /** The latest playing, if any. */
  soundChannel: SoundChannel | undefined;
  isbg: boolean;
}

/** Plays one music track at a time, and effects over it. */
export class SoundManager {
  static get instance(): SoundManager {
    return only(SoundManager);
  }

  readonly list: Partial<Record<string, Loaded>> = {};
  /** The app is in the background: nothing starts. */
  isStop = false;
  private _bgVolume = savedVolume('bgVolume');
  private _eftVolume = savedVolume('eftVolume');
  /** The current track, also while nothing plays. */
  private _nowBg = '';

  /**
   * Plays a sound; 0 loops or fewer never end. Music that is playing already goes on, and an effect that has just
   * begun is not doubled, unless forced to begin anew.
   */
  play(name: string, loops = 1, music = false, force = false): Loaded | undefined {
    if (!resources.has(name)) return undefined;
    if (music) {
      if (name === this._nowBg && !force) return undefined;
      this.stopOtherBg();
      this._nowBg = name;
    }
    if (!this.isOn(music)) return undefined;
    const known = this.list[name];
    if (known) {
      if (music || force || clock.now - known.began > TOGETHER) this.start(known, loops);
    } else {
      const take = (content: unknown) => {
        if (!(content instanceof Sound)) return;
        this.list[name] ??= {
          sound: content,
          soundChannel: undefined,
          isbg: music,
          began: Number.NEGATIVE_INFINITY,
        };
        // What the player has left or switched off meanwhile stays silent.
        const wanted = this.isOn(music) && (!music || name === this._nowBg);
        if (wanted && clock.now - this.list[name].began > TOGETHER) this.start(this.list[name], loops);
      };
      if (music) resources.loadLast(name, take);
      else resources.load(name, take);
    }
    return known;
  }

  private start(loaded: Loaded, loops: number): void {
    // A track that was asked for twice while it loaded would play twice.
    if (loaded.isbg) stop(loaded);
    loaded.began = clock.now;
    const channel = loaded.sound.play(0, loops);
    channel.volume = loaded.isbg ? this._bgVolume : this._eftVolume;
    loaded.soundChannel = channel;
  }

  /** Who wants no music still hears the effects, and the other way round. */
  private isOn(music: boolean): boolean {
    return !this.isStop && this.bgState && (music ? this._bgVolume : this._eftVolume) > 0;
  }

  get bgState(): boolean {
    return storage.get(SWITCH) !== 'false';
  }
  set bgState(on: boolean) {
    storage.set(SWITCH, String(on));
    if (on) this.play(this._nowBg, ENDLESS, true, true);
    else this.stopOtherBg();
  }

  get eftState(): boolean {
    return this.bgState;
  }
  set eftState(on: boolean) {
    storage.set(SWITCH, String(on));
  }

  /** Keeps it for the next time as well. */
  saveVolume(which: keyof typeof VOLUMES, volume: number): void {
    storage.set(VOLUMES[which], String(volume));
    this[which] = volume;
  }

  get bgVolume(): number {
    return this._bgVolume;
  }
  set bgVolume(volume: number) {
    this._bgVolume = volume;
    this.bgState = volume > 0 || this._eftVolume > 0;
  }

  get eftVolume(): number {
    return this._eftVolume;
  }
  set eftVolume(volume: number) {
    this._eftVolume = volume;
    for (const [name, loaded] of Object.entries(this.list)) {
      if (!loaded?.soundChannel || loaded.isbg) continue;
      if (volume === 0) loaded.soundChannel.stop();
      else this.play(name, 1, false, true);
    }
    this.eftState = volume > 0 || this._bgVolume > 0;
  }

  stopOtherBg(): void {
    for (const loaded of Object.values(this.list)) if (loaded?.isbg) stop(loaded);
  }

  /** The app went to the background, where all is silent, or came back: then the track of the screen begins anew. */
  stopNowBg(pause = false): void {
    this.isStop = pause;
    for (const loaded of Object.values(this.list)) if (loaded) stop(loaded);
    this.play(this._nowBg, ENDLESS, true, true);
  }
}

function stop(loaded: Loaded): void {
  loaded.soundChannel?.stop();
  loaded.soundChannel = undefined;
}
