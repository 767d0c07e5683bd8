/*
 * Plays frame clips and skeleton clips in a scrolling layout, with buttons and taps that change
 * their action. Every clip gets an empty group at once, which is laid out straight away, and the
 * clip itself goes in when its resources have arrived. Code that runs later, such as a tap,
 * therefore looks the clip up in its group and has to cope with finding none. Skeletons move
 * through advanceSkeletons, which the last group on the page hooks to the frame while it is on the
 * stage.
 */
import {
  advanceSkeletons,
  Button,
  FrameClip,
  Group,
  offFrame,
  onFrame,
  resources,
  Skeleton,
  SkeletonClip,
} from '../../../src/engine';
import { Flow, LACQUER } from '../flow';

const FILMS = ['dianji', 'out', 'qualityEft6', 'shanguang03', 'baoshi'];
/**
 * The keys are the action names that go to play, and the values are the button labels.
 */
const ACTIONS = {
  daiji: '待机',
  paobu: '奔跑',
  gongji: '攻击',
  shifa: '施法',
  shoushang: '受伤',
  siwang: '倒下',
  shengli: '胜利',
};
const FIGURES = ['guanyu', 'zhaoyun', 'zhouyu', 'zhugeliang', 'nanzhujue'];

/** Calls back when all keys are loaded. */
function whenLoaded(keys: string[], done: () => void): void {
  let left = keys.length;
  // With two keys the count goes 2, 1, 0, and only the load that reaches 0 calls done. An empty
  // list never calls it.
  for (const key of keys) resources.load(key, () => --left === 0 && done());
}

/** A frame clip that starts again whenever it ends. */
function film(name: string): Group {
  const place = new Group();
  whenLoaded([`${name}_json`, `${name}_png`], () => {
    const clip = place.addChild(new FrameClip(name));
    clip.on('complete', () => clip.play());
    clip.play();
  });
  return place;
}

/** A figure that idles until it gets another action. Off the stage it stands still. */
function figure(name: string, change: (clip: SkeletonClip) => void = () => {}): Group {
  const place = new Group();
  whenLoaded([`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`], () => {
    const skeleton = Skeleton.of(name);
    // The group then stays empty, which is one reason why users of clipIn write `?.`.
    if (!skeleton) return;
    const clip = place.addChild(new SkeletonClip(skeleton));
    clip.play('daiji');
    // This comes after the idle action, so that a change such as showAt('gongji', 0.5) has the
    // last word.
    change(clip);
  });
  return place;
}

const clipIn = (place: Group) => place.childAt(0) as SkeletonClip | undefined;

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('帧动画');
  for (const name of FILMS) {
    const place = flow.named(name, film(name), 108, 110);
    // Half of the 108 by 110 given above, so the group's origin is in the middle of that area.
    place.x = 54;
    place.y = 55;
  }

  flow.heading('骨骼动画，点人物看攻击');
  const troop = FIGURES.map((name) => {
    const place = flow.named(name, figure(name), 108, 170);
    place.x = 54;
    place.y = 115;
    place.on('tap', () => clipIn(place)?.play('gongji', 0, 1));
    return place;
  });
  flow.line();
  for (const [action, label] of Object.entries(ACTIONS)) {
    const button = Object.assign(new Button(), { icon: 'btn_json.bronze', width: 76, height: 44, label });
    button.caption.size = 18;
    button.on('tap', () => {
      // The clips are looked up at each tap, as they may not have existed when the button was
      // made.
      for (const place of troop) clipIn(place)?.play(action);
    });
    flow.add(button, 10);
  }

  flow.heading('镜像、变灰、加速、停在半途');
  const looks: [string, (clip: SkeletonClip) => void][] = [
    ['镜像', (clip) => (clip.scaleX = -1)],
    ['变灰', (clip) => (clip.grey = true)],
    ['三倍速', (clip) => (clip.timeScale = 3)],
    ['停住', (clip) => clip.showAt('gongji', 0.5)],
    ['半透明', (clip) => (clip.alpha = 0.4)],
  ];
  for (const [text, change] of looks) {
    const place = flow.named(text, figure('zhangfei', change), 108, 160);
    place.x = 54;
    place.y = 110;
  }

  flow.heading('大图');
  const large = flow.named('', figure('guanyu_l'), 290, 330);
  Object.assign(large, { x: 145, y: 165, scaleX: 0.6, scaleY: 0.6 });
  const ground = flow.add(new Group());
  ground.on('added', () => onFrame(advanceSkeletons));
  ground.on('removed', () => offFrame(advanceSkeletons));
};
