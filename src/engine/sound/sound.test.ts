/*
 * Checks `Sound` and `SoundChannel` against a fake audio player that records what it is told and
 * plays nothing. Each test calls `start`, which imports the sound module afresh, so that it builds
 * a new `Player`, found in `Player.made`. The player sleeps until `touch`, and time stands still
 * unless a test sets `currentTime`. After `play`, tests wait for `settle`, because channels begin
 * through promises.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

class Gain {
  gain = { value: 1 };
  connect() {}
  disconnect() {}
}

class Source {
  loop = false;
  /**
   * Stays at -1 until `start` is called.
   */
  from = -1;
  playing = false;
  end = Number.POSITIVE_INFINITY;
  gain: Gain | undefined;
  onended: (() => void) | null = null;

  constructor(private readonly player: Player) {}

  connect(gain: Gain) {
    this.gain = gain;
    // Returned as in the browser, because the channel chains a second `connect` to it.
    return gain;
  }
  disconnect() {}
  start(_when: number, from: number) {
    this.from = from;
    this.playing = true;
  }
  stop(when = 0) {
    // A time in the future is only noted as the planned end, and the source goes on playing.
    if (when > this.player.currentTime) this.end = when;
    else this.playing = false;
  }
}

/** Stands in for the browser's audio player and keeps what it was told to do. */
class Player extends EventTarget {
  static made: Player;
  state = 'suspended';
  currentTime = 0;
  destination = {};
  decodings = 0;
  /** Length of the sounds that it decodes; 0 for a broken file. */
  seconds = 2;
  readonly sources: Source[] = [];

  constructor() {
    super();
    Player.made = this;
  }

  touch() {
    this.state = 'running';
    // A channel with endless music listens for this event before it begins.
    this.dispatchEvent(new Event('statechange'));
  }

  decodeAudioData(_data: ArrayBuffer, done: (buffer: unknown) => void, failed: () => void) {
    this.decodings++;
    if (this.seconds > 0) done({ duration: this.seconds });
    else failed();
  }

  createGain() {
    return new Gain();
  }

  createBufferSource() {
    const source = new Source(this);
    this.sources.push(source);
    return source;
  }
}

let sounds: typeof import('./sound');

async function start() {
  // The module keeps its audio player in a variable, so without this reset tests would share one.
  vi.resetModules();
  sounds = await import('./sound');
  return new sounds.Sound(new Uint8Array(8));
}
const settle = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  vi.stubGlobal('AudioContext', Player);
});
afterEach(() => {
  vi.unstubAllGlobals();
});

test('before the first touch of the page, music waits, effects are dropped, and stopped music stays silent', async () => {
  const sound = await start();
  sound.play(0, 1);
  sound.play(0, 0).stop();
  const music = sound.play(0, -1);
  // There is no gain node yet. The channel remembers the value and applies it when the music
  // starts.
  music.volume = 0.3;
  await settle();
  const player = Player.made;
  expect(player.sources).toHaveLength(0);
  player.touch();
  await settle();
  expect(player.sources).toMatchObject([{ loop: true, playing: true, gain: { gain: { value: 0.3 } } }]);
});

test('one sound plays on several channels, each with its own volume, loops and end', async () => {
  const sound = await start();
  const player = Player.made;
  player.touch();
  const first = sound.play();
  const second = sound.play(0.5, 3);
  await settle();
  first.volume = 0.5;
  first.stop();
  player.currentTime = 1;
  expect(player.decodings).toBe(1);
  // The second channel began at 0.5 s of a sound that lasts 2 s, so its second 0 lies at -0.5, and
  // three rounds end at -0.5 + 3 × 2 = 5.5. At time 1 its position is 1.5.
  expect(player.sources).toMatchObject([
    { playing: false, loop: false, gain: { gain: { value: 0.5 } } },
    { playing: true, loop: true, from: 0.5, end: 5.5, gain: { gain: { value: 1 } } },
  ]);
  expect(second.position).toBe(1.5);
  second.position = 0;
  // A source cannot be started twice, so a jump stops the old one and makes a third.
  expect(player.sources.map((source) => source.playing)).toEqual([false, false, true]);
  second.stop();
  second.stop();
  expect(player.sources.some((source) => source.playing)).toBe(false);
});

test('music frees its memory when it stops; a broken file is silent', async () => {
  const music = await start();
  const player = Player.made;
  player.touch();
  // Length and expected number of decodings for two plays. At 60 s the sound is above the limit of
  // 15 and is decoded anew after each stop. A short one is kept, and so is the failure of a broken
  // one.
  for (const [seconds, expected] of [
    [60, 2],
    [2, 1],
    [0, 1],
  ] as const) {
    player.decodings = 0;
    player.seconds = seconds;
    const sound = seconds === 60 ? music : new sounds.Sound(new Uint8Array(8));
    for (let i = 0; i < 2; i++) {
      const channel = sound.play(0, 0);
      await settle();
      channel.stop();
    }
    expect(player.decodings, `${seconds} s`).toBe(expected);
  }
});

test('without an audio player everything is silent', async () => {
  vi.stubGlobal('AudioContext', undefined);
  const channel = (await start()).play(1, 0);
  channel.volume = 2;
  // The volume is limited to the range from 0 to 1 even when nothing can play.
  expect(channel.volume).toBe(1);
  // Without a source the position is simply the starting point given to `play`.
  expect(channel.position).toBe(1);
  channel.position = 0;
  channel.stop();
});
