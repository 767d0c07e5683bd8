/*
 * Shows buttons, toggles, a slider, text inputs and a card to drag, all of them working. Each
 * component follows one pattern: a skin constant places the parts, an interface with the class's
 * name lends their types to the class, and the constructor adds the behaviour. The constructors
 * use the parts right after super(), so the base class must have made them by then. The page
 * function only stacks the components under headings.
 */
import {
  button,
  Component,
  Group,
  image,
  input,
  label,
  type Parts,
  Rect,
  rect,
  skin,
  slider,
  toggle,
} from '../../../src/engine';
import { Flow, LACQUER } from '../flow';

const caption = { size: 22, bold: true, color: 0xfff1d0, stroke: 2, strokeColor: 0x5a2418 };
/**
 * `as const` keeps this a tuple of four numbers; without it the type would be number[].
 */
const slice = [16, 16, 16, 16] as const;
const red = { width: 140, height: 56, labelStyle: caption };
const tab = { width: 130, height: 50, slice, selected: 'btn_json.tabOn', labelStyle: caption };

/**
 * Properties written after a spread win over those in it. So `wide` keeps the height of 56 from
 * `red` but is 290 wide instead of 140.
 */
const ButtonsSkin = skin(600, 130, {
  plain: button('btn_json.red', { ...red, label: '普通' }),
  pressed: button('btn_json.red', { ...red, x: 150, label: '按下换图', down: 'btn_json.redDown' }),
  chosen: button('btn_json.bronze', { ...red, x: 300, label: '选中', selected: 'btn_json.jade' }),
  locked: button('btn_json.red', { ...red, x: 450, label: '禁用', enabled: false }),
  wide: button('btn_json.jade', { ...red, y: 70, width: 290, slice, label: '拉伸' }),
  marked: button(
    'btn_json.bronze',
    { ...red, x: 300, y: 70, label: '红点' },
    { note: image('ui_json.dot', { x: 120, y: -6, width: 24, height: 24 }) },
  ),
  close: button('btn_json.close', { x: 470, y: 70, width: 52, height: 52 }),
  help: button('btn_json.help', { x: 540, y: 70, width: 52, height: 52 }),
});
/**
 * Merges with the class below, so that `this.plain` and the other parts have types although the
 * class declares no such fields. A part that is added to the skin shows up here by itself.
 */
export interface Buttons extends Parts<typeof ButtonsSkin> {}
/** Buttons in all states. Their labels count the taps. */
export class Buttons extends Component {
  static override readonly skin = ButtonsSkin;

  /**
   * Shared by four buttons: tapping `plain` and then `wide` labels them 1 and 2.
   */
  private taps = 0;

  constructor() {
    super();
    this.chosen.selected = true;
    for (const one of [this.plain, this.pressed, this.wide, this.marked]) {
      one.on('tap', () => {
        one.label = `第 ${++this.taps} 次`;
      });
    }
    this.chosen.on('tap', () => {
      // The button starts disabled, so the first tap on `chosen` enables it. The label is picked
      // afterwards, from the new state.
      this.locked.enabled = !this.locked.enabled;
      this.locked.label = this.locked.enabled ? '可用' : '禁用';
    });
  }
}

const TogglesSkin = skin(600, 50, {
  tab0: toggle('btn_json.tab', { ...tab, label: '武将' }),
  tab1: toggle('btn_json.tab', { ...tab, x: 136, label: '装备' }),
  tab2: toggle('btn_json.tab', { ...tab, x: 272, label: '阵法' }),
  tick: toggle('btn_json.tick', { x: 440, y: 5, width: 40, height: 40, selected: 'btn_json.tickOn' }),
  state: label({ x: 490, y: 12, size: 22 }),
});
export interface Toggles extends Parts<typeof TogglesSkin> {}
/** Three tabs, of which one is chosen, and a box to tick. */
export class Toggles extends Component {
  static override readonly skin = TogglesSkin;

  constructor() {
    super();
    const tabs = [this.tab0, this.tab1, this.tab2];
    const choose = (chosen: (typeof tabs)[number]) => {
      // Sets all the tabs, including the one that was tapped. So a second tap on the chosen tab
      // leaves it chosen, even if the toggle has just switched itself off.
      for (const one of tabs) one.selected = one === chosen;
    };
    for (const one of tabs) one.on('tap', () => choose(one));
    choose(this.tab0);
    this.state.text = '未勾选';
    this.tick.on('tap', () => {
      // The text is right only if the toggle changes `selected` before it calls its tap handlers.
      this.state.text = this.tick.selected ? '已勾选' : '未勾选';
    });
  }
}

const SliderSkin = skin(600, 40, {
  bar: slider({ track: 'ui_json.barBg', thumb: 'btn_json.plus', width: 400, height: 40 }),
  number: label({ x: 420, y: 8, size: 22 }),
});
export interface Volume extends Parts<typeof SliderSkin> {}
/** A slider with its value, which is gold while the player holds the slider. */
export class Volume extends Component {
  static override readonly skin = SliderSkin;

  constructor() {
    super();
    this.bar.value = 0.3;
    this.show();
    // The last argument is the `this` for show, which is an ordinary method and would lose it when
    // passed alone.
    this.bar.on('change', this.show, this);
    this.bar.on('changeEnd', () => {
      // The next change makes the number gold again through show.
      this.number.color = 0xffffff;
    });
  }

  private show(): void {
    // The value is a fraction, so 0.3 gives 30%. Rounding also hides floating-point tails: 0.07 *
    // 100 is 7.000000000000001.
    this.number.text = `${Math.round(this.bar.value * 100)}%`;
    this.number.color = 0xffdf8e;
  }
}

const writing = { size: 22, valign: 'middle', color: 0xfff1d0 } as const;
const ground = { color: 0x000000, alpha: 0.45 };
/**
 * Each input lies inside its own rect with a margin. The name is 270 wide in 290, which leaves 10
 * on both sides, and the notice is 114 high in 130, which leaves 8 above and below.
 */
const InputsSkin = skin(600, 190, {
  bg0: rect({ ...ground, width: 290, height: 44 }),
  nameLb: input({ ...writing, x: 10, width: 270, height: 44, prompt: '请输入名字', maxLength: 6 }),
  bg1: rect({ ...ground, x: 310, width: 290, height: 44 }),
  fixed: input({ ...writing, x: 320, width: 270, height: 44, text: '只读', editable: false }),
  bg2: rect({ ...ground, y: 60, width: 600, height: 130 }),
  notice: input({ ...writing, valign: 'top', x: 10, y: 68, width: 580, height: 114, multiline: true }),
});
export interface Inputs extends Parts<typeof InputsSkin> {}
/** A name of up to six characters, whose prompt goes when the player types, and a notice of several lines. */
export class Inputs extends Component {
  static override readonly skin = InputsSkin;

  constructor() {
    super();
    this.notice.text = '军团公告：今晚八点城战，请各位将军准时集合。\n可以换行。';
  }
}

/** A card that the finger can drag. */
function dragging(): Group {
  const ground = Object.assign(new Group(), { width: 600, height: 150 });
  ground.addChild(Object.assign(new Rect(600, 150, 0x000000), { alpha: 0.3 }));
  const card = ground.addChild(new Rect(70, 90, 0xc89b3c));
  Object.assign(card, { x: 30, y: 30 });
  // The point on the card where the finger took hold. Undefined means that no drag is going on,
  // and moves are then ignored.
  let grip: { x: number; y: number } | undefined;
  card.on('begin', (touch) => {
    grip = { x: touch.localX, y: touch.localY };
  });
  // The ground listens, not the card, so the drag goes on when a quick finger leaves the card
  // behind.
  ground.on('move', (touch) => {
    const place = grip && ground.fromStage(touch.stageX, touch.stageY);
    if (!place || !grip) return;
    // Keeps the whole card on the ground: 530 is 600 - 70, and the 60 below is 150 - 90. With a
    // grip at x = 20, a finger at 300 puts the card at 280, and a finger at 10 gives -10, which
    // becomes 0.
    card.x = Math.min(Math.max(place.x - grip.x, 0), 530);
    card.y = Math.min(Math.max(place.y - grip.y, 0), 60);
  });
  // Letting go outside the ground has to end the drag too. Otherwise the grip would stay, and the
  // card would follow the next move without being touched.
  for (const type of ['end', 'endOutside'] as const)
    ground.on(type, () => {
      grip = undefined;
    });
  return ground;
}

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('按钮');
  flow.add(new Buttons());
  flow.heading('开关');
  flow.add(new Toggles());
  flow.heading('滑块');
  flow.add(new Volume());
  flow.heading('输入');
  flow.add(new Inputs());
  flow.heading('拖动');
  flow.add(dragging());
};
