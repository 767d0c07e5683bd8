/*
 * Gives `DataFile` short XML texts, to pin down how cells are read and which texts are refused.
 */
import { expect, test } from 'vitest';
import { DataFile } from './DataFile';

const file = (tables: string) =>
  new DataFile(`<?xml version="1.0"?>\n<!-- 1 --><root><tables>${tables}</tables></root>`);

test('rows hold the text of their columns', () => {
  const data = file(`
    <goods/>
    <item>
      <!-- <row><id>0</id></row> -->
      <row><id> 7 </id><name>a &lt;b&gt; &amp;lt; &#36213;&#x4e91;</name><item>inner</item><name>second</name></row>
      <row><id>8</id><name/><intro></intro><txt><![CDATA[<font color="red">]]></txt></row>
      <row/>
    </item>
    <item><row><id>9</id></row></item>
    <shop type="1"><r><id>10</id></r></shop>`);
  const at = (table: string) => data.rows(table);
  expect(at('goods')).toEqual([]);
  // The first column of a name wins, so `second` is lost, and `&amp;lt;` is decoded once, to
  // `&lt;`.
  expect(at('item')).toEqual([
    { id: ' 7 ', name: 'a <b> &lt; 赵云', item: 'inner' },
    { id: '8', name: '', intro: '', txt: '<font color="red">' },
    {},
  ]);
  expect(at('shop')).toEqual([{ id: '10' }]);
  expect(at('lord')).toBeUndefined();
});

// The constructor steps over every table, so an unclosed one fails before `rows` is called.
test.each(['', 'not found', '<root/>', '<root><tables><item><row>', '<html><body>'])(
  '%j is not a data file',
  (text) => {
    expect(() => new DataFile(text)).toThrow();
  },
);
