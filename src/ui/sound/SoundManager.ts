import { only } from '../../core/util/only';
import { storage } from '../../core/util/storage';
import { clock, resources, Sound, type SoundChannel } from '../../engine';

/** Key in the local storage. "false" means that the player wants neither music nor effects. Anything else means on. */
const SWITCH = 'soundOpen';
const ENDLESS = 0;
/** Keys in the local storage for the two volumes, from 0 to 1. */
const VOLUMES = { bgVolume: 'soundOpenBG', eftVolume: 'soundOpenRole' } as const;
/** Reads a saved volume. The first start saves it as full. */
function savedVolume(which: keyof typeof VOLUMES): number {
  const saved = storage.get(VOLUMES[which]);
  if (saved === null) storage.set(VOLUMES[which], '1');
  return Number(saved ?? 1);
}

/** An effect that begins again within this many ms sounds only once. Several at once would only be louder. */
const TOGETHER = 50;

interface Loaded {
  sound: Sound;
  /** When it last began to play. */
  began: number;
  /** The last playback, if there was one. */
  soundChannel: SoundChannel | undefined;
  isbg: boolean;
}

/** Plays one music track at a time, and effects over it. */
export class SoundManager {
  static get instance(): SoundManager {
    return only(SoundManager);
  }

  readonly list: Partial<Record<string, Loaded>> = {};
  /** Whether the app is in the background. Nothing starts then. */
  isStop = false;
  private _bgVolume = savedVolume('bgVolume');
  private _eftVolume = savedVolume('eftVolume');
  /** Name of the current track, even while nothing plays. */
  private _nowBg = '';

  /**
   * Plays a sound `loops` times, or without end if that is 0 or less. Music that is already playing goes on, and an
   * effect that has just begun is not doubled. With `force` both begin anew.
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
        // The player may have left the screen or turned the sound off while it loaded.
        const wanted = this.isOn(music) && (!music || name === this._nowBg);
        if (wanted && clock.now - this.list[name].began > TOGETHER) this.start(this.list[name], loops);
      };
      if (music) resources.loadLast(name, take);
      else resources.load(name, take);
    }
    return known;
  }

  private start(loaded: Loaded, loops: number): void {
    // A track that was asked for twice while it loaded would otherwise play twice.
    if (loaded.isbg) stop(loaded);
    loaded.began = clock.now;
    const channel = loaded.sound.play(0, loops);
    channel.volume = loaded.isbg ? this._bgVolume : this._eftVolume;
    loaded.soundChannel = channel;
  }

  /** Whether music, or else effects, may be heard. The player can turn off one and keep the other. */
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

  /** Sets a volume, and keeps it for the next start of the game. */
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

  /**
   * Runs with `pause` when the app goes to the background, where everything is silent. Runs without it when the app
   * is back: then the track of the screen begins anew.
   */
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
