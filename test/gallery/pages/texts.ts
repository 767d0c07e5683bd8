/*
 * Builds a page that shows the text features: styles, alignment, wrapping, mixed runs, links,
 * scaling and bitmap fonts. Short helpers create labels from plain values or from markup, and one
 * sets a box behind a text so that its bounds can be seen. Most samples stand still, but two are
 * animated to test changes of scale and of content.
 */
import {
  BitmapLabel,
  Group,
  Label,
  Rect,
  type TextAlign,
  type TextValign,
  type TextValue,
} from '../../../src/engine';
import { endless, Flow, LACQUER } from '../flow';

const label = (text: TextValue, more: Partial<Label> = {}): Label => Object.assign(new Label(text), more);
/**
 * The markup goes through the html property and not the constructor, which label uses for plain
 * text and runs.
 */
const markup = (html: string, more: Partial<Label> = {}): Label =>
  Object.assign(new Label(), { html, ...more });

const STORY =
  '建安十三年，曹操率军南下。The army of 800,000 men camps at the river；周瑜与诸葛亮定计火攻，大破曹军于赤壁。';

/** Puts a dark box behind a text, to show where it ends. */
function boxed(text: Label): Group {
  const box = new Group();
  // The box takes the size of the text at this moment and is added first, so it lies behind. A
  // later change of the text would not resize it.
  box.addChild(Object.assign(new Rect(text.width, text.height, 0x000000), { alpha: 0.35 }));
  box.addChild(text);
  return box;
}

export default () => {
  const flow = new Flow(LACQUER);
  flow.heading('样式');
  for (const size of [14, 20, 28]) flow.add(label(`${size} 号字`, { size }));
  flow.add(label('粗体', { bold: true, size: 24 }));
  flow.add(label('斜体', { italic: true, size: 24 }));
  flow.add(label('下划线', { underline: true, size: 24 }));
  flow.add(label('描边', { stroke: 3, strokeColor: 0x8a1c10, size: 24 }));
  flow.add(label('细描边', { stroke: 1, strokeColor: 0x000000, size: 24, color: 0xffd700 }));

  flow.heading('对齐');
  const places: [TextAlign, TextValign][] = [
    ['left', 'top'],
    ['center', 'middle'],
    ['right', 'bottom'],
  ];
  // The labels are larger than their two lines, so the space left over in the box shows the
  // alignment.
  for (const [align, valign] of places)
    flow.add(boxed(label('三国\n英雄传', { width: 190, height: 80, align, valign })));

  flow.heading('换行与行距');
  // Only the width is set, so the height of the box shows how many lines the wrapped text takes.
  flow.add(boxed(label(STORY, { width: 290 })));
  flow.add(boxed(label(STORY, { width: 290, lineSpacing: 10, size: 17 })));

  flow.heading('多种样式');
  // The runs without a colour of their own take the one of the label, while size and outline apply
  // to all three.
  flow.add(
    label([{ text: '强化石 ' }, { text: '3', color: 0xff5040 }, { text: '/12' }], { size: 24, stroke: 2 }),
  );
  // Mixes both ways to write a colour, and adds an escaped sign, a lone closing bracket and a bare
  // less-than sign that must appear as text.
  flow.add(
    markup(
      "<font color='#72df37'>绿色</font><font color='0xff9a3c' size='30'>大字</font><b>粗</b><i>斜</i><u>线</u> &lt;原样> 1 < 2",
      { size: 22 },
    ),
  );
  flow.line();
  const answer = label('点一点链接', { size: 20, color: 0xffdf8e });
  const links = markup(
    "军情：<a href='event:洛阳'><u><font color='#72df37'>洛阳</font></u></a>告急，请速往<a href='event:许昌'><u><font color='#72df37'>许昌</font></u></a>求援。",
    { size: 22 },
  );
  // The handler uses the visible text of the link and not its href, so a tap on the first link
  // writes 前往洛阳.
  links.on('link', ({ text }) => {
    answer.text = `前往${text}`;
  });
  flow.add(links);
  flow.add(answer);

  flow.heading('缩放后依然清晰');
  const small = flow.named('0.6', label('清晰', { size: 40, stroke: 2 }), 60, 40);
  // Scaled after placing, while the flow was given the space that the scaled text needs.
  small.scaleX = small.scaleY = 0.6;
  const large = flow.named('2.5', label('清晰', { size: 20, stroke: 1 }), 110, 60);
  large.scaleX = large.scaleY = 2.5;
  // Two characters of size 20 are about 40 wide, so a pivot of 20 is their middle. With x at 70,
  // half of the 140 wide space, the text grows evenly to both sides.
  const pulse = flow.named('变化', label('清晰', { size: 20, stroke: 1, pivotX: 20, x: 70 }), 140, 60);
  endless(pulse).to({ scaleX: 3, scaleY: 3 }, 1500).to({ scaleX: 1, scaleY: 1 }, 1500);
  const count = flow.named('每帧变化', label('0', { size: 30, stroke: 2, bold: true }), 150, 60);
  let frames = 0;
  // The alpha is 1 already, so this tween changes nothing visible. It only supplies nine seconds
  // of steps, and each one writes a new number. The count goes on if the animation repeats, as
  // frames is never reset.
  endless(count)
    .wait(1000)
    .to({ alpha: 1 }, 9000)
    .onStep(() => {
      count.text = ++frames;
    });

  flow.heading('位图字体');
  const numbers: [font: string, text: string, letterSpacing?: number][] = [
    ['font1_fnt', '+1280'],
    ['font2_fnt', '-9527'],
    ['font3_fnt', '+360'],
    ['font4_fnt', '暴击'],
    ['font6_fnt', 'l85'],
    ['font8_fnt', '128d560'],
    ['font8_fnt', '128d560', -6],
  ];
  for (const [font, text, letterSpacing = 0] of numbers) {
    // Texts of more than five characters get the wider space: +1280 has five and gets 130, 128d560
    // has seven and gets 240.
    const width = text.length > 5 ? 240 : 130;
    const digits = Object.assign(new BitmapLabel(text), { font, letterSpacing, width, align: 'center' });
    // A spacing of 0 is left out of the caption, so the two samples of font8_fnt can be told apart
    // by the -6.
    flow.named(letterSpacing ? `${font} ${letterSpacing}` : font, digits, width, 60);
  }
};
