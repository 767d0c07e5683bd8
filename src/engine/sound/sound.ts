/**
 * Sounds longer than this, in seconds, are music. Decoded they take up to 100 times the file, so they are dropped
 * when they stop.
 */
const LONG = 15;

let context: AudioContext | undefined;

/** The browser's audio player, or nothing where there is none. It sleeps until the page is first touched. */
function player(): AudioContext | undefined {
  if (context || typeof globalThis.AudioContext !== 'function') return context;
  context = new AudioContext();
  const wake = () => {
    if (context?.state !== 'running') context?.resume().catch(() => {});
  };
  if (typeof document === 'undefined') return context;
  for (const type of ['touchend', 'click', 'keydown']) document.addEventListener(type, wake, true);
  // Phones also suspend it while the app is in the background.
  document.addEventListener('visibilitychange', wake);
  return context;
}

function awake(player: AudioContext): Promise<void> {
  return new Promise((done) => {
    const look = () => {
      if (player.state !== 'running') return;
      player.removeEventListener('statechange', look);
      done();
    };
    player.addEventListener('statechange', look);
    look();
  });
}

/** A sound of the game. It can play several times at once; where there is no way to play it, it is silent. */
export class Sound {
  private decoded: Promise<AudioBuffer | undefined> | undefined;
  private channels = 0;

  constructor(private readonly data: Uint8Array) {
    player();
  }

  /**
   * Plays from second `from` on, `loops` times, or without end for 0 or less. Browsers allow no sound before the
   * first touch of the page: until then endless sounds wait, and others are dropped.
   */
  play(from = 0, loops = 1): SoundChannel {
    return new SoundChannel(this, player(), from, loops);
  }

  /** Called by a channel that begins. Decodes the sound if need be. */
  open(player: AudioContext): Promise<AudioBuffer | undefined> {
    this.channels++;
    this.decoded ??= new Promise((done) => {
      // The browser takes the buffer away, so it gets a copy.
      const copy = this.data.slice().buffer;
      player.decodeAudioData(copy, done, () => done(undefined))?.catch(() => {});
    });
    return this.decoded;
  }

  /** Called by a channel that has ended. */
  close(buffer: AudioBuffer | undefined): void {
    this.channels--;
    if (this.channels === 0 && buffer && buffer.duration > LONG) this.decoded = undefined;
  }
}

/** One playing of a sound. */
export class SoundChannel {
  private loudness = 1;
  private over = false;
  private buffer: AudioBuffer | undefined;
  private source: AudioBufferSourceNode | undefined;
  private gain: GainNode | undefined;
  /** Time of the audio player at which second 0 of the sound played, or would have played. */
  private zero = 0;

  constructor(
    private readonly sound: Sound,
    private readonly player: AudioContext | undefined,
    private from: number,
    private readonly loops: number,
  ) {
    if (player) this.begin(player);
  }

  /** 0 to 1. */
  get volume(): number {
    return this.loudness;
  }
  set volume(value: number) {
    this.loudness = Math.min(Math.max(value, 0), 1);
    if (this.gain) this.gain.gain.value = this.loudness;
  }

  /** Where the sound is, in seconds. */
  get position(): number {
    if (!this.player || !this.buffer || !this.source) return this.from;
    return (this.player.currentTime - this.zero) % this.buffer.duration;
  }
  set position(value: number) {
    this.from = value;
    if (this.source && this.player) this.start(this.player);
  }

  stop(): void {
    if (this.over) return;
    this.over = true;
    if (this.source) this.sound.close(this.buffer);
    this.halt();
    this.gain?.disconnect();
  }

  private async begin(player: AudioContext): Promise<void> {
    if (player.state !== 'running') {
      if (this.loops > 0) this.over = true;
      else await awake(player);
    }
    if (this.over) return;
    this.buffer = await this.sound.open(player);
    if (this.over || !this.buffer) this.sound.close(this.buffer);
    else this.start(player);
  }

  private start(player: AudioContext): void {
    const { buffer } = this;
    if (!buffer) return;
    this.halt();
    const source = player.createBufferSource();
    source.buffer = buffer;
    source.loop = this.loops !== 1;
    source.onended = () => this.stop();
    this.gain ??= player.createGain();
    this.gain.gain.value = this.loudness;
    source.connect(this.gain).connect(player.destination);
    source.start(0, this.from);
    this.zero = player.currentTime - this.from;
    if (this.loops > 1) source.stop(this.zero + buffer.duration * this.loops);
    this.source = source;
  }

  private halt(): void {
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source.disconnect();
    this.source = undefined;
  }
}
