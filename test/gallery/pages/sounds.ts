/*
 * Builds a page that plays short effects and looping music at a volume set by a slider. All
 * handlers share one volume variable, and the music that is playing is kept in a map so that it
 * can be stopped or adjusted.
 */
import { Button, Label, resources, Slider, type Sound, type SoundChannel } from '../../../src/engine';
import { Flow, LACQUER } from '../flow';

const EFFECTS = {
  drop_mp3: '掉落',
  strength_mp3: '强化',
  lv_mp3: '升级',
  win_mp3: '胜利',
  lose_mp3: '失败',
  guanyu_mp3: '关羽',
};
const MUSIC = { snd0_mp3: '主城', snd1_mp3: '战斗' };

const newButton = (icon: string, label: string) =>
  Object.assign(new Button(), { icon: `btn_json.${icon}`, width: 130, height: 56, label });

/**
 * Calls back only if a sound arrived. A load without a result ends silently.
 */
const load = (key: string, done: (sound: Sound) => void) =>
  resources.load<undefined, Sound>(key, (sound) => sound && done(sound));

export default () => {
  const flow = new Flow(LACQUER);
  let volume = 0.6;
  flow.heading('音效，可同时播放');
  for (const [key, name] of Object.entries(EFFECTS)) {
    const button = flow.add(newButton('red', name));
    button.on('tap', () =>
      load(key, (sound) => {
        // Each tap starts a channel of its own, so effects can overlap. The channel isn't kept, so
        // the slider affects only later ones.
        sound.play().volume = volume;
      }),
    );
  }

  flow.heading('音乐，循环播放');
  const playing = new Map<string, SoundChannel>();
  for (const [key, name] of Object.entries(MUSIC)) {
    const button = flow.add(newButton('bronze', name));
    // Does no harm if nothing is playing, so it can serve both the second tap and the removal of
    // the button.
    const stop = () => {
      playing.get(key)?.stop();
      playing.delete(key);
      button.label = name;
    };
    button.on('removed', stop);
    button.on('tap', () => {
      if (playing.has(key)) {
        stop();
        return;
      }
      button.label = '停止';
      load(key, (sound) => {
        // The button may have left the page during loading. Its removal has then already run stop,
        // and a channel started now would play on with nothing to end it.
        if (!button.stage) return;
        const channel = sound.play(0, 0);
        channel.volume = volume;
        playing.set(key, channel);
      });
    });
  }

  flow.heading('音量');
  const slider = new Slider();
  Object.assign(slider, {
    trackPicture: 'ui_json.barBg',
    thumbPicture: 'btn_json.plus',
    width: 400,
    height: 40,
  });
  slider.value = volume;
  const number = Object.assign(new Label('60%'), { size: 22 });
  slider.on('change', () => {
    volume = slider.value;
    number.text = `${Math.round(volume * 100)}%`;
    // Reaches the music that is already playing. New sounds read the variable when they start.
    for (const channel of playing.values()) channel.volume = volume;
  });
  flow.add(slider);
  flow.add(number);
};
