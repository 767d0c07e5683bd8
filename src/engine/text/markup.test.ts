/*
 * Checks that `parseMarkup` turns a string of markup into the expected list of styled runs, for
 * nested, misnested, unclosed and unknown tags alike.
 */
import { expect, test } from 'vitest';
import { parseMarkup } from './markup';

// Each row holds the markup, which also names the test, and its runs. In `<b>1<u>2</b>3</u>`,
// `</b>` takes only the bold entry out of the open tags, so 3 stays underlined. `&amp;amp;` gives
// `&amp;`, since entities are replaced in a single pass.
test.each([
  ['plain', [{ text: 'plain' }]],
  ['', []],
  ["<font color='#148711'>绿</font>白", [{ text: '绿', color: 0x148711 }, { text: '白' }]],
  ['<font color="0xff0000" size="26">红</font>', [{ text: '红', color: 0xff0000, size: 26 }]],
  ['<FONT size=18>a</FONT>', [{ text: 'a', size: 18 }]],
  [
    "<b>粗<font color='#ffffff'>白<i>斜</i></font></b>",
    [
      { text: '粗', bold: true },
      { text: '白', bold: true, color: 0xffffff },
      { text: '斜', bold: true, color: 0xffffff, italic: true },
    ],
  ],
  ["<a href='event:12#名;7'><u>去</u></a>", [{ text: '去', link: '12#名;7', underline: true }]],
  ['一<br>二<br/>三', [{ text: '一' }, { text: '\n' }, { text: '二' }, { text: '\n' }, { text: '三' }]],
  ['&lt;b&gt; &amp;amp;', [{ text: '<b> &amp;' }]],
  // Tags that end in the wrong order, or not at all.
  [
    '<b>1<u>2</b>3</u>',
    [
      { text: '1', bold: true },
      { text: '2', bold: true, underline: true },
      { text: '3', underline: true },
    ],
  ],
  ['<b>1', [{ text: '1', bold: true }]],
  // Text that players type, and markup that we do not know, shows as it stands.
  ['a < b <3 <<b', [{ text: 'a < b <3 <<b' }]],
  ['</b>x<script>y</script>', [{ text: '</b>x<script>y</script>' }]],
  ['<font color="#123456>x', [{ text: '<font color="#123456>x' }]],
  ['<body><bold>', [{ text: '<body><bold>' }]],
  ["<font color='red'>x</font>", [{ text: 'x' }]],
])('%s', (html, runs) => {
  // Compares the whole list, so the order and the splitting into runs count too: a `<br>` must
  // stay a run of its own. `toEqual` ignores keys that are undefined, but a style with an
  // unexpected value fails.
  expect(parseMarkup(html)).toEqual(runs);
});
