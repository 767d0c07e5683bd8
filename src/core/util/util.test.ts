/*
 * Checks the shortening of numbers and the angles between points. The units come from the language
 * table, so a small one is opened before the first test.
 */
import { beforeAll, expect, test } from 'vitest';
import { openFile } from '../tables/dataFiles';
import { MathUtil } from './MathUtil';
import { getNumberStr, getNumberStr1 } from './numbers';

beforeAll(() => {
  openFile(
    1,
    `<r><t><client_language>
      <row><id>1000110</id><value>万</value></row><row><id>1000111</id><value>亿</value></row>
    </client_language></t></r>`,
  );
});

test('numbers are shortened without rounding up', () => {
  expect([99_999, 100_000, 123_456].map((n) => getNumberStr(n))).toEqual(['99999', '10万', '12.3万']);
  // 99,999 gives floor(99.999) / 10 = 9.9, and 500,000,000 is still below the billion where 亿
  // begins here.
  expect([9_999, 99_999, 500_000_000].map((n) => getNumberStr1(n))).toEqual(['9999', '9.9万', '50000万']);
  // The 5,000 left over make no whole 万, so nothing follows the 亿.
  expect(getNumberStr(300_005_000)).toBe('3亿');
  expect(getNumberStr(250_000_000)).toBe('2亿5000万');
  expect(getNumberStr(250_000_000, true, false)).toBe('2y');
});

test.each([
  [-5, 0, 180],
  [0, 5, 90],
  [0, -5, -90],
  [0, 0, 0],
])('the direction to %i, %i is %i degrees', (x, y, degrees) => {
  expect(MathUtil.getAngle(0, 0, x, y)).toBeCloseTo(degrees);
});
