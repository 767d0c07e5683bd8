/*
 * Builds a page that shows what pictures and shapes can do: stretching, mirroring, nine-part
 * slicing, masks, greying and drawn figures. Small helpers assemble the cases that need several
 * objects or a running animation, and the page function places the results under headings. Where a
 * size is given to the flow after the object, it states the space to keep, which helps for groups
 * and shapes that have no size set here.
 */
import { Group, Label, Picture, Rect, Shape } from '../../../src/engine';
import { endless, Flow, LACQUER } from '../flow';

const SLICE = [40, 40, 40, 40] as const;

const picture = (source: string, more: Partial<Picture> = {}) => Object.assign(new Picture(source), more);

/** A bar that is cut by a mask, which grows and shrinks. */
function bar(): Group {
  const group = new Group();
  group.addChild(picture('ui_json.barBg', { width: 240, height: 28, slice: [10, 10, 10, 10] }));
  const filling = group.addChild(
    picture('ui_json.barRed', { width: 240, height: 28, slice: [10, 10, 10, 10] }),
  );
  // The mask sits in the same group at the same origin as the filling, so its width is directly
  // the visible length of the bar.
  const mask = group.addChild(new Rect(240, 28));
  filling.mask = mask;
  // The mask ends at 240, the width it began with, so the next round starts without a jump.
  endless(mask).to({ width: 0 }, 2000).wait(300).to({ width: 240 }, 2000);
  return group;
}

/** A portrait that is cut by another object, which can be transparent itself. */
function portrait<T extends Picture | Shape>(mask: T): Group {
  const group = new Group();
  const face = group.addChild(picture('zhaoyun_png', { width: 90, height: 90 }));
  mask.alpha = 0;
  face.mask = group.addChild(mask);
  return group;
}

/** A small view of a picture that moves behind it. */
function hole(): Group {
  const group = Object.assign(new Group(), { width: 150, height: 90 });
  // The group is its own mask, so its 150 by 90 size is the window through which the land is seen.
  group.mask = group;
  const land = group.addChild(picture('map1_2_jpg', { width: 640, height: 1136, y: -400 }));
  // The land is 640 wide and the window 150, so at -490 its right edge just meets the right edge
  // of the window and no gap appears.
  endless(land).to({ x: -490 }, 6000).to({ x: 0 }, 6000);
  return group;
}

/** A portrait under the shadow of a cooldown. */
function waiting(): Group {
  const group = new Group();
  group.addChild(picture('guanyu_png', { width: 90, height: 90 }));
  const shadow = group.addChild(new Shape());
  // This rectangle is never seen. It only carries the rotation that the tween changes and the
  // shadow reads.
  const turn = Object.assign(new Rect(), { visible: false });
  // Each step clears the old sector first, or the half-transparent layers would pile up and
  // darken. The start angle moves towards the fixed end of 270: rotation 0 gives -90 to 270, a
  // full circle, 180 gives 90 to 270, a half, and 360 leaves nothing.
  endless(group.addChild(turn))
    .to({ rotation: 360 }, 4000)
    .onStep(() => shadow.clear().sector(45, 45, 44, -90 + turn.rotation, 270, 0x000000, 0.6));
  return group;
}

function greyGroup(): Group {
  // Grey is set on the group alone, to show that it reaches the pictures and the coloured label
  // inside.
  const group = Object.assign(new Group(), { grey: true });
  group.addChild(picture('ui_json.ui_54', { width: 90, height: 90 }));
  group.addChild(picture('zhouyu_png', { width: 90, height: 90 }));
  group.addChild(Object.assign(new Label('未获得'), { x: 12, y: 60, size: 20, color: 0xff4040, stroke: 2 }));
  return group;
}

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('图片');
  flow.named('原图', picture('gold_png'), 90, 90);
  flow.named('拉伸', picture('gold_png', { width: 130, height: 60 }));
  // A scale of -1 draws to the left of x, so x is 90 to bring the picture back into the space from
  // 0 to 90.
  flow.named('镜像', picture('zhaoyun_png', { x: 90, width: 90, height: 90, scaleX: -1 }), 90, 90);
  // The pivot of 45 is the middle of the 90 wide picture, so x and y give the centre of the turn.
  // The target of the tween hands the picture back for placing.
  flow.named(
    '绕中心转',
    endless(picture('zhaoyun_png', { x: 55, y: 45, width: 90, height: 90, pivotX: 45, pivotY: 45 })).to(
      { rotation: 360 },
      5000,
    ).target,
    110,
    90,
  );
  flow.named('半透明', picture('zhaoyun_png', { width: 90, height: 90, alpha: 0.4 }));

  flow.heading('九宫格');
  // The height stays at 130 while the width shrinks to 40 and then 12, which shows how slicing
  // copes when there is less room than the slice values ask for.
  for (const [width, height] of [
    [240, 130],
    [130, 130],
    [90, 130],
    [40, 130],
    [12, 130],
  ] as const)
    flow.named(String(width), picture('ui_json.panel', { width, height, slice: SLICE }));

  flow.heading('遮罩');
  flow.named('宽度变化', bar());
  flow.named('图形', portrait(new Shape().circle(45, 45, 40, 0)), 90, 90);
  flow.named('图片', portrait(picture('ui_json.star', { width: 90, height: 90 })), 90, 90);
  flow.named('窗口', hole());

  flow.heading('灰色');
  flow.named('原色', picture('zhouyu_png', { width: 90, height: 90 }));
  flow.named('图片', picture('zhouyu_png', { width: 90, height: 90, grey: true }));
  flow.named('整组', greyGroup(), 90, 90);

  flow.heading('图形');
  flow.named('冷却', waiting(), 90, 90);
  flow.named('圆角', new Shape().rect(0, 0, 90, 90, 0xa03020, 1, 20), 90, 90);
  flow.named('圆', new Shape().circle(45, 45, 45, 0x2f7d5c), 90, 90);
  flow.named('多边形', new Shape().polygon([45, 0, 90, 90, 0, 90], 0xc89b3c), 90, 90);
  flow.named('线', new Shape().line([3, 80, 30, 10, 55, 70, 87, 5], 6, 0xffdf8e), 90, 90);
};
