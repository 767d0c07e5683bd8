/*
 * Tests how labels break lines, measure themselves, take text in its three forms and answer taps,
 * and how an input tells its changes. Widths are fixed by the kind of character, so the expected
 * sizes can be worked out by hand: a line is 1.2 times as high as its font size. Line breaks are
 * read back by drawing on a fake pen.
 */
import { expect, test } from 'vitest';
import { Group } from '../display/Group';
import { Stage } from '../display/Stage';
import { Label, type LinkEvent } from './Label';
import { TextInput } from './TextInput';

/** The lines of a text of size 10. Without a canvas a Chinese character is 10 wide, any other 5. */
function linesOf(text: string, width: number): string[] {
  const label = new Label(text);
  label.size = 10;
  label.width = width;
  const lines: string[] = [];
  // The fake pen needs only `fillText`, since without stroke or underline the drawing calls no
  // other method.
  label.drawInk({
    fillText: (piece: string, _x: number, y: number) => {
      // Pieces with the same baseline form one line. Blank lines draw nothing and so leave no
      // entry.
      lines[y] = (lines[y] ?? '') + piece;
    },
  } as unknown as CanvasRenderingContext2D);
  return Object.values(lines);
}

test.each([
  ['breaks Chinese anywhere', '天下大势分久必合', 35, ['天下大', '势分久', '必合']],
  ['keeps closing punctuation with its character', '天下大，势', 30, ['天下', '大，势']],
  ['keeps opening punctuation with the character behind it', '天下（大）', 30, ['天下', '（大）']],
  ['breaks words at blanks, which then vanish', 'ab cd ef', 25, ['ab cd', 'ef']],
  ['breaks a word only when it is wider than a line', 'a bcdefgh i', 20, ['a', 'bcde', 'fgh', 'i']],
  ['breaks between words and Chinese', '攻击Lv12级', 35, ['攻击', 'Lv12级']],
  ['keeps line breaks', '一\n\n二', 100, ['一', '二']],
  ['fits a text that is just as wide', '天下', 20, ['天下']],
])('%s', (_, text, width, lines) => {
  expect(linesOf(text, width)).toEqual(lines);
});

test('a label has the right size at once after every change, even off the stage', () => {
  const label = new Label('战力12');
  expect([label.textWidth, label.textHeight, label.width, label.height]).toEqual([60, 24, 60, 24]);
  label.size = 30;
  expect([label.textWidth, label.height]).toEqual([90, 36]);
  // Neither two Chinese characters nor one with the 12 fit into 45, so there are three lines of 30
  // by 36. The line spacing then adds 2 * 2.
  label.width = 45;
  expect([label.textWidth, label.textHeight, label.width]).toEqual([30, 108, 45]);
  label.lineSpacing = 2;
  expect(label.height).toBe(112);
  label.width = undefined;
  label.runs = [
    { text: '大', size: 40 },
    { text: '小', size: undefined },
  ];
  expect([label.width, label.height]).toEqual([70, 48]);
  label.html = '<font size="10">一二</font><br>三';
  expect([label.width, label.height]).toEqual([30, 12 + 36 + 2]);
  label.text = '';
  expect([label.width, label.height]).toEqual([0, 0]);
});

test('text, runs and markup replace each other; reading gives plain text', () => {
  const label = new Label();
  label.text = 12;
  expect(label.text).toBe('12');
  label.text = [{ text: '3', color: '#ff0000' }, { text: '/5' }];
  expect([label.text, label.runs.length]).toEqual(['3/5', 2]);
  // The plain text is the same, but the coloured runs must give way, so this is not skipped as
  // unchanged.
  label.text = '3/5';
  expect(label.runs).toEqual([{ text: '3/5' }]);
  label.html = '<b>x</b>';
  expect([label.text, label.html]).toEqual(['x', '<b>x</b>']);
  label.text = '<b>x</b>';
  expect([label.text, label.html]).toEqual(['<b>x</b>', '']);
  label.html = '<b>x</b>';
  label.html = '';
  expect(label.text).toBe('');
  label.text = undefined;
  expect(label.text).toBe('');
});

test('setting the same text again changes nothing; runs that were changed in place are noticed', () => {
  let told = 0;
  class Counting extends Group {
    override childResized(): void {
      told++;
    }
  }
  const label = new Counting().addChild(new Label('00:01'));
  const runs = [{ text: '红', color: 0xff0000 }];
  // Adding the label may have counted too, so the count starts here.
  told = 0;
  label.text = '00:01';
  label.size = 20;
  label.color = '#ffffff';
  expect(told).toBe(0);
  label.text = runs;
  label.text = [{ text: '红', color: 0xff0000 }];
  expect(told).toBe(1);
  // The label compares with its own copies. Had it kept this array, the change would compare as
  // equal.
  runs[0]!.text = '红红';
  label.text = runs;
  expect([told, label.text]).toEqual([2, '红红']);
});

test('a tap on a link emits `link` and `tap`, in any line and alignment', () => {
  const stage = new Stage();
  const label = stage.addChild(new Label());
  label.html = '去<a href="event:a">甲</a><br><a href="event:b;2">乙</a>';
  label.width = 100;
  label.align = 'right';
  label.height = 60;
  label.valign = 'bottom';
  const told: string[] = [];
  label.on('link', (event: LinkEvent) => told.push(event.text));
  label.on('tap', () => told.push('tap'));
  const tap = (x: number, y: number) => {
    stage.touchBegin(0, x, y);
    stage.touchEnd(0, x, y);
    return told.splice(0);
  };
  // The lines are 40 and 20 wide and together 48 high, so they begin at 60, 12. This tap lands 30
  // into the first line, on 甲, which covers 20 to 40.
  expect(tap(90, 20)).toEqual(['a', 'tap']);
  expect(tap(70, 20)).toEqual(['tap']);
  // The second line is shorter and begins at 80, so 90 hits 乙 and 70 falls before it.
  expect(tap(90, 50)).toEqual(['b;2', 'tap']);
  expect(tap(70, 50)).toEqual(['tap']);
  label.text = '甲乙';
  expect(tap(90, 50)).toEqual(['tap']);
});

test('an input keeps its text without a page, and only tells changes that the player makes', () => {
  const input = new Stage().addChild(new TextInput());
  const told: string[] = [];
  input.on('change', () => told.push(input.text));
  input.prompt = '请输入';
  expect([input.text, input.textWidth]).toEqual(['', 60]);
  input.focus();
  input.entered('12');
  input.entered('12');
  expect([input.text, told]).toEqual(['12', ['12']]);
  // A carriage return with its line feed becomes a single blank, since the input is not multiline.
  input.entered('一\r\n二');
  expect(input.text).toBe('一 二');
});
