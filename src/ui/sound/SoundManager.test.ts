/*
 * Checks which sounds `SoundManager` lets be heard, without real audio or network. The fake
 * download answers with one byte, the position of the name in `SOUNDS`, and the fake `Sound.play`
 * turns it back into the name and records a channel. Loads end later, so a test awaits `loaded`
 * before it looks at a sound that is new.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock, resources, Sound, type SoundChannel } from '../../engine';
import { isQuiet } from '../../engine/resources/download';
import { SoundManager } from './SoundManager';

const SOUNDS = ['snd0_mp3', 'snd1_mp3', 'hit_mp3'];

interface Channel {
  name: string | undefined;
  loops: number;
  volume: number;
  stopped: boolean;
}

let channels: Channel[];
let sounds: SoundManager;
const loaded = () => vi.waitFor(() => expect(isQuiet()).toBe(true));
const music = (name: string) => sounds.play(name, -1, true);
/** The sounds that can be heard, and how loud they are. */
const heard = () => channels.filter(({ stopped }) => !stopped).map(({ name, volume }) => [name, volume]);

beforeEach(() => {
  // Must come before the new manager, which reads its volumes as it is constructed. With nothing
  // saved both are 1.
  localStorage.clear();
  channels = [];
  sounds = new SoundManager();
  resources.network = { ...resources.network, fetch: async (url) => new Uint8Array([SOUNDS.indexOf(url)]) };
  resources.configure({
    groups: [],
    resources: SOUNDS.map((name) => ({ name, type: 'sound', url: name })),
  });
  vi.spyOn(Sound.prototype, 'play').mockImplementation(function (this: Sound, _from, loops = 1) {
    const { data } = this as unknown as { data: Uint8Array };
    const channel = { name: SOUNDS[data[0]!], loops, volume: 1, stopped: false };
    channels.push(channel);
    const stop = () => {
      channel.stopped = true;
    };
    // This is the same object that was pushed, so the volume that `start` sets afterwards shows in
    // `channels`.
    return Object.assign(channel, { stop }) as unknown as SoundChannel;
  });
});

test('one track plays at a time, and goes on if it is asked for again', async () => {
  music('snd0_mp3');
  await loaded();
  music('snd0_mp3');
  expect(channels).toHaveLength(1);
  music('snd1_mp3');
  await loaded();
  expect(heard()).toEqual([['snd1_mp3', 1]]);
  // Already loaded, so it starts without a wait.
  music('snd0_mp3');
  expect(heard()).toEqual([['snd0_mp3', 1]]);
  sounds.play('hit_mp3');
  sounds.play('nothing_mp3');
  await loaded();
  expect(heard()).toEqual([
    ['snd0_mp3', 1],
    ['hit_mp3', 1],
  ]);
});

test('a track that was loading plays at the latest volume, and only if it is still wanted', async () => {
  music('snd0_mp3');
  sounds.bgVolume = 0.5;
  await loaded();
  expect(heard()).toEqual([['snd0_mp3', 0.5]]);
  // `snd0_mp3` becomes the current track again before this one has loaded, so this one is not
  // started.
  music('snd1_mp3');
  music('snd0_mp3');
  await loaded();
  expect(heard()).toEqual([['snd0_mp3', 0.5]]);
});

test('several blows at the same time sound once', async () => {
  // All three wait for the load. The first starts, and the others fall within the 50 ms of
  // `TOGETHER`.
  for (let i = 0; i < 3; i++) sounds.play('hit_mp3');
  await loaded();
  sounds.play('hit_mp3');
  clock.run(100);
  sounds.play('hit_mp3');
  expect(channels).toHaveLength(2);
});

test('nothing plays in the background, and then the track of the current screen begins', async () => {
  music('snd0_mp3');
  sounds.play('hit_mp3');
  await loaded();
  sounds.stopNowBg(true);
  await loaded();
  sounds.play('hit_mp3');
  // Kept as the current track although nothing may start, which is why it begins after the return.
  music('snd1_mp3');
  await loaded();
  expect(heard()).toEqual([]);
  sounds.stopNowBg(false);
  await loaded();
  expect(heard()).toEqual([['snd1_mp3', 1]]);
});

test('with the music off the effects still sound, and with the music on again the current track plays', async () => {
  music('snd0_mp3');
  await loaded();
  sounds.bgVolume = 0;
  sounds.play('hit_mp3');
  music('snd1_mp3');
  await loaded();
  expect(heard()).toEqual([['hit_mp3', 1]]);
  // Both volumes are 0 now, so the switch is saved as off and the effect stops.
  sounds.eftVolume = 0;
  sounds.play('hit_mp3');
  expect([localStorage.getItem('soundOpen'), heard()]).toEqual(['false', []]);
  sounds.bgVolume = 0.7;
  await loaded();
  expect(heard()).toEqual([['snd1_mp3', 0.7]]);
  music('snd0_mp3');
  await loaded();
  expect(heard()).toEqual([['snd0_mp3', 0.7]]);
});

test('a new volume of the effects can be heard at once', async () => {
  sounds.play('hit_mp3');
  await loaded();
  sounds.eftVolume = 0.3;
  // The effect is played anew at 0.3 while the earlier playback is not stopped, so only the last
  // entry counts.
  expect(heard().at(-1)).toEqual(['hit_mp3', 0.3]);
});
