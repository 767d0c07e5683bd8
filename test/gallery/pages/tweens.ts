/*
 * Shows each entry of the engine's ease table as a dot running on its own line, then squares that
 * tween rotation, scale, alpha and width. Everything that moves goes into one array, which the
 * button at the bottom pauses or resumes.
 */
import { Button, type Ease, ease, Label, pauseTweens, Rect, resumeTweens } from '../../../src/engine';
import { endless, Flow, LACQUER } from '../flow';

const WAY = 400;
const TIME = 1500;

/** A dot that runs along a line and back. */
function runner(curve: Ease): Rect {
  const dot = new Rect(24, 24, 0xffdf8e);
  endless(dot).to({ x: WAY }, TIME, curve).wait(300).to({ x: 0 }, TIME, curve).wait(300);
  return dot;
}

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('缓动');
  const moving: Rect[] = [];
  for (const [name, curve] of Object.entries(ease)) {
    flow.add(Object.assign(new Label(name), { size: 18, width: 130, height: 24 }));
    const dot = runner(curve);
    moving.push(dot);
    // The dot is 24 wide and its left edge travels to 400, so the line needs 424.
    flow.place(dot, WAY + 24, 24);
    flow.line(10);
  }

  flow.heading('属性');
  const card = (more: Partial<Rect>) => Object.assign(new Rect(80, 80, 0xc89b3c), more);
  // The pivot is the middle of the 80 by 80 square and sits in the middle of its 100 by 100 place,
  // so turning and scaling don't shift it.
  const centred = { x: 50, y: 50, pivotX: 40, pivotY: 40 };
  const turning = flow.named('旋转', card(centred), 100, 100);
  endless(turning).to({ rotation: 360 }, 3000);
  const growing = flow.named('缩放', card(centred), 100, 100);
  endless(growing)
    .to({ scaleX: 0, scaleY: 0 }, 1000, ease.backIn)
    .to({ scaleX: 1, scaleY: 1 }, 1000, ease.backOut);
  const fading = flow.named('透明', card({ x: 10, y: 10 }), 100, 100);
  endless(fading).to({ alpha: 0 }, 1000).to({ alpha: 1 }, 1000);
  const widening = flow.named('宽度', card({ x: 10, y: 10 }), 100, 100);
  endless(widening).to({ width: 0 }, 1000).to({ width: 80 }, 1000);
  moving.push(turning, growing, fading, widening);

  flow.line(20);
  const pause = Object.assign(new Button(), { icon: 'btn_json.red', width: 140, height: 56, label: '暂停' });
  pause.on('tap', () => {
    // Flipped first, since the label and the choice below both read the new state.
    pause.selected = !pause.selected;
    pause.label = pause.selected ? '继续' : '暂停';
    for (const one of moving) (pause.selected ? pauseTweens : resumeTweens)(one);
  });
  flow.add(pause);
};
