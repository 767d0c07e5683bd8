/*
 * Synthesises the game's sounds from formulas, without recordings. `soundOf` looks a name up among
 * the effects or derives a short call from its hash; `effect` and `melody` create the buffer,
 * `add` mixes voices into it, and `wav` packs the result. Random numbers come from fixed seeds, so
 * a name gives the same sound each time.
 */
import { hash, random } from './draw/pen';
import { records } from './world';

/**
 * Samples per second. It turns seconds into buffer positions and is also written into the WAV
 * header, so both change together.
 */
const RATE = 22_050;

/**
 * Gives the loudness at a time in seconds, counted from the start of the voice and not of the
 * whole sound.
 */
type Wave = (time: number) => number;

/** Adds a voice to the sound, from `start` on. Both times are in seconds. */
function add(into: Float32Array, start: number, length: number, wave: Wave) {
  const from = Math.floor(start * RATE);
  // A voice that outlasts the buffer is cut at its end, and one that starts beyond it adds
  // nothing. Samples are summed, so voices may overlap.
  const count = Math.min(Math.floor(length * RATE), into.length - from);
  for (let i = 0; i < count; i++) into[from + i] = (into[from + i] ?? 0) + wave(i / RATE);
}

const sine = (hertz: number, time: number) => Math.sin(time * hertz * Math.PI * 2);

/** A plucked string, soft at its start. */
const pluck =
  (hertz: number, loud: number, fade: number): Wave =>
  (t) =>
    loud *
    Math.min(1, t * 160) *
    Math.exp(-t * fade) *
    (sine(hertz, t) +
      0.42 * sine(hertz * 2, t) * Math.exp(-t * 3) +
      0.2 * sine(hertz * 3, t) * Math.exp(-t * 6));

/** A bamboo flute: slow to speak, with a little breath. */
const flute =
  (hertz: number, loud: number, length: number): Wave =>
  (t) =>
    loud *
    Math.min(1, t * 7, (length - t) * 5) *
    (sine(hertz + 2.4 * Math.sin(t * 33) * Math.min(1, t), t) + 0.18 * sine(hertz * 2, t));

/**
 * The overtones at 2.76 and 5.4 times the pitch are no whole multiples, which gives the metallic
 * ring. They fade faster than the base tone, so the sound mellows.
 */
const bell =
  (hertz: number, loud: number): Wave =>
  (t) =>
    loud *
    Math.exp(-t * 4.5) *
    (sine(hertz, t) +
      0.6 * sine(hertz * 2.76, t) * Math.exp(-t * 5) +
      0.35 * sine(hertz * 5.4, t) * Math.exp(-t * 9));

/**
 * Each value moves `last` part of the way to a new random one: `low` near 1 hisses, a small `low`
 * rumbles. The wave keeps state between calls, so it has to be sampled in order and made afresh
 * for each use.
 */
function noise(loud: number, fade: number, low: number, seed = 'noise'): Wave {
  const next = random(seed);
  let last = 0;
  return (t) => {
    last += (next() * 2 - 1 - last) * low;
    return last * loud * Math.exp(-t * fade);
  };
}

/** Noise that is the same whenever the same moment is asked for. */
const noiseAt = (time: number) => (random(Math.floor(time * RATE))() - 0.5) * 2;

/**
 * The pitch is the slope of the phase, 64 + 150 · e^(-30t): it starts at 214 hertz and quickly
 * drops to 64, which makes the thump.
 */
const drum =
  (loud: number): Wave =>
  (t) =>
    loud * Math.exp(-t * 9) * Math.sin(Math.PI * 2 * (64 * t + 5 * (1 - Math.exp(-t * 30))));

/** The frequency of a step on the pentatonic scale. Step 0 is middle C. */
const note = (step: number) =>
  261.63 * 2 ** (([0, 2, 4, 7, 9][((step % 5) + 5) % 5] ?? 0) / 12 + Math.floor(step / 5));

/**
 * Composes a tune of four beats to the bar over a plucked accompaniment. With a beat of 0.62 and
 * 16 bars it lasts 39.68 seconds. The seed fixes the whole tune, so adding or moving a call of
 * `next` rewrites all that follows.
 */
function melody(seed: string, beat: number, bars: number, lively: boolean): Float32Array {
  const next = random(seed);
  const length = beat * 4 * bars;
  const sound = new Float32Array(Math.floor(length * RATE));
  let step = 4;
  for (let bar = 0; bar < bars; bar++) {
    const start = bar * 4 * beat;
    // The accompaniment shifts its root in a cycle of four bars. Subtracting 5 below lowers it by
    // one octave, since the scale has five steps.
    const root = [0, -2, 1, -1][bar % 4] ?? 0;
    for (let i = 0; i < (lively ? 8 : 4); i++)
      add(
        sound,
        start + (i * beat * 4) / (lively ? 8 : 4),
        2.2,
        pluck(note(root - 5 + [0, 2, 4, 2][i % 4]!), 0.09, 2.2),
      );
    // The tune wanders by small steps and returns to its keynote at the end of every second bar.
    for (let i = 0; i < 4; ) {
      // A note of two beats is allowed only while it still fits into the bar.
      const long = next() < 0.35 && i < 3 ? 2 : 1;
      // Moves by at most two steps and stays between 2 and 10. Step 5 is the C an octave above
      // middle C.
      step =
        bar % 2 === 1 && i + long >= 4 ? 5 : Math.max(2, Math.min(10, step + Math.round(next() * 4 - 2)));
      // About one note in seven is left out. The step and the time still advance, so the rest
      // keeps its place in the bar.
      if (next() < 0.86) {
        add(sound, start + i * beat, 2.6, pluck(note(step), 0.15, 1.9));
        // The flute doubles the tune in the third and fourth bar of every four, in the calm piece
        // only.
        if (!lively && bar % 4 > 1)
          add(sound, start + i * beat, beat * long, flute(note(step), 0.07, beat * long));
      }
      i += long;
    }
    if (lively) {
      for (const at of [0, 2, 2.5]) add(sound, start + at * beat, 0.5, drum(0.3));
      add(sound, start + 3 * beat, 0.2, noise(0.12, 22, 0.8, 'brush'));
    }
  }
  return sound;
}

/**
 * Mixes voices given as start time and wave. Each runs to the end of the sound, so `length` must
 * leave time for the last one to fade or it breaks off.
 */
function effect(length: number, ...voices: [number, Wave][]): Float32Array {
  const sound = new Float32Array(Math.floor(length * RATE));
  for (const [start, wave] of voices) add(sound, start, length - start, wave);
  return sound;
}

/**
 * Functions rather than finished buffers, so a sound is computed only when asked for. The keys are
 * the names that `soundOf` accepts.
 */
const effects: Record<string, () => Float32Array> = {
  snd0: () => melody('palace garden', 0.62, 16, false),
  snd1: () => melody('march to the river', 0.4, 16, true),
  drop: () => effect(0.7, [0, bell(1318, 0.25)], [0.07, bell(1760, 0.25)], [0.14, bell(2093, 0.22)]),
  strength: () =>
    effect(
      0.9,
      [0, noise(0.5, 20, 0.7)],
      [0, bell(520, 0.4)],
      [0.16, bell(784, 0.3)],
      [0.3, bell(1046, 0.25)],
    ),
  stone: () => effect(0.6, [0, bell(1568, 0.3)], [0.09, bell(2093, 0.25)], [0, noise(0.3, 40, 0.5)]),
  lv: () =>
    effect(1.4, ...[5, 7, 8, 10, 12].map((step, i): [number, Wave] => [i * 0.1, pluck(note(step), 0.24, 3)])),
  // The games of the market: their clock, the axe, the lasso and the pickaxe.
  tick: () => effect(0.16, [0, pluck(1200, 0.2, 34)], [0, noise(0.12, 60, 0.8)]),
  gong: () => effect(1.6, [0, bell(196, 0.34)], [0, bell(294, 0.2)], [0, drum(0.5)]),
  chop: () => effect(0.3, [0, noise(0.75, 34, 0.5)], [0, pluck(170, 0.5, 20)], [0.02, pluck(320, 0.24, 28)]),
  // The squared sine swells from silence to its peak at 0.18 seconds and back to silence at 0.36,
  // like a rope passing by.
  throw: () => effect(0.42, [0, (t) => noiseAt(t) * 0.34 * Math.sin(Math.min(1, t / 0.36) * Math.PI) ** 2]),
  catch: () => effect(0.6, [0, noise(0.3, 26, 0.4)], [0.03, pluck(523, 0.3, 7)], [0.11, pluck(784, 0.3, 6)]),
  miss: () => effect(0.5, [0, noise(0.3, 18, 0.12)], [0.02, pluck(196, 0.3, 9)], [0.12, pluck(147, 0.3, 8)]),
  pick: () => effect(0.34, [0, noise(0.4, 50, 0.8)], [0, bell(1480, 0.2)], [0, pluck(240, 0.3, 26)]),
  crumble: () => effect(0.7, [0, noise(0.6, 8, 0.14)], [0.05, noise(0.4, 11, 0.3, 'stones')], [0, drum(0.4)]),
  perfect: () =>
    effect(
      1,
      [0, noise(0.4, 50, 0.8)],
      [0, bell(1568, 0.26)],
      [0.07, bell(2093, 0.24)],
      [0.14, bell(2637, 0.2)],
    ),
  // A star lights up.
  starlight: () =>
    effect(
      2.6,
      [0, flute(note(7), 0.1, 1.6)],
      ...[10, 12, 14, 17].map((step, i): [number, Wave] => [0.1 + i * 0.16, bell(note(step), 0.15)]),
      [0.1, pluck(note(2), 0.16, 1.4)],
    ),
  win: () =>
    effect(
      2.2,
      [0, drum(0.6)],
      [0.2, drum(0.6)],
      ...[5, 7, 9, 10, 12].map((step, i): [number, Wave] => [0.4 + i * 0.14, pluck(note(step), 0.26, 1.8)]),
    ),
  lose: () =>
    effect(2, ...[6, 5, 3, 0].map((step, i): [number, Wave] => [i * 0.28, pluck(note(step), 0.25, 2)])),
  die: () => effect(0.6, [0, drum(0.6)], [0, noise(0.5, 12, 0.14)]),
  atk__daobing: () => effect(0.4, [0, noise(0.45, 15, 0.55)], [0.06, bell(1900, 0.16)]),
  // The frequency is multiplied by time again inside `sine`, so the heard pitch climbs at twice
  // the written rate: at 0.1 seconds it is 680 hertz, not 590.
  atk_fashubing: () =>
    effect(0.7, [0, (t) => 0.2 * Math.exp(-t * 5) * sine(500 + 900 * t, t)], [0.1, noise(0.25, 7, 0.3)]),
};

/**
 * Lists the effects and the names of records from the two hero tables. The latter have no entry
 * above unless their names coincide, so `soundOf` makes up their calls.
 */
export function soundNames(): string[] {
  const voices = [...records()]
    .filter(([, { table }]) => table === 'hero_skin' || table === 'hero_list')
    .map(([name]) => name);
  return [...Object.keys(effects), ...voices];
}

/** The sound for a name. Names without an effect of their own, such as heroes, get a short call on a plucked string. */
export function soundOf(name: string): Uint8Array {
  const made = effects[name];
  if (made) return wav(made());
  // Three shifts of the hash choose three steps from 3 to 9. A hash of 100 gives the remainders 2,
  // 6 and 0, hence steps 5, 9 and 3.
  const seed = hash(name);
  return wav(
    effect(
      1.1,
      ...[0, 1, 2].map((i): [number, Wave] => [
        i * 0.16,
        pluck(note(3 + ((seed >>> (i * 4)) % 7)), 0.22, 3.2),
      ]),
    ),
  );
}

/** Makes a WAV file with one channel of 16 bits. */
function wav(sound: Float32Array): Uint8Array {
  // 44 bytes of header, then two bytes per sample. The numbers are little-endian, as WAV requires,
  // hence `true` in each call.
  const bytes = new Uint8Array(44 + sound.length * 2);
  const view = new DataView(bytes.buffer);
  const text = (at: number, letters: string) => {
    for (let i = 0; i < letters.length; i++) view.setUint8(at + i, letters.charCodeAt(i));
  };
  text(0, 'RIFF');
  // The size of the file without its first 8 bytes. It must agree with the data size written at
  // 40.
  view.setUint32(4, 36 + sound.length * 2, true);
  text(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, RATE, true);
  view.setUint32(28, RATE * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  text(36, 'data');
  view.setUint32(40, sound.length * 2, true);
  sound.forEach((value, i) => {
    // Summed voices can pass 1, and `setInt16` would wrap them round: 1.2 would become 38400 and
    // be stored as -27136, a loud crack. Clamping flattens the peak instead.
    view.setInt16(44 + i * 2, Math.max(-1, Math.min(1, value)) * 32_000, true);
  });
  return bytes;
}
