/*
 * Checks the weighted draws, the reading of named-call answers and the cutting and coding of
 * texts, on a host whose chance, clock and answers the test sets.
 */
import { expect, it } from 'vitest';
import { startHost } from './testHost';
import { ZVBase64 } from './ZVBase64';
import { ZVTools } from './ZVTools';

it('draws by weight, and a cap takes the chance from the last ones first', () => {
  const { machine } = startHost();
  const items = [{ w: 1 }, { w: 2 }, { w: 3 }];
  // The first two draws give floor(2.1) + 1 = 3 and 4 against the running sums 1, 3, 6. With the
  // cap, 0.83 * 60 = 49.8 stays below 50, and 0.84 * 60 = 50.4 doesn't.
  machine.force(2.1 / 6, 3.1 / 6, 0.83, 0.84);
  expect([ZVTools.calcWheelTarget(items, 'w'), ZVTools.calcWheelTarget(items, 'w')]).toEqual([items[1], items[2]]);
  expect([ZVTools.calcWheelTargetByArray([50, 50], 60), ZVTools.calcWheelTargetByArray([50, 50], 60)]).toEqual([0, 1]);
  expect(ZVTools.calcWheelTargetByArray([0, 0])).toBeUndefined();
});

it('reads the answer of a named call as data, and never runs it', () => {
  const answers: string[] = [];
  let body = (name: string) => `${name}({"a":[1,"(x)"]});`;
  const ask = (): unknown => {
    const { machine } = startHost({ answer: ({ url }) => body(new URL(url).searchParams.get('callback')!) });
    let got: unknown;
    ZVTools.httpJsonp({
      url: 'https://host/x',
      data: { q: 'a&b' },
      timeoutMillisecond: 100,
      success: (value) => (got = value),
      fail: (reason) => answers.push(reason),
    });
    machine.pass(200);
    return got;
  };
  expect(ask()).toEqual({ a: [1, '(x)'] });
  // This text fits the pattern of a call, but its argument is no JSON, so `fail` is called and
  // `got` stays undefined.
  body = (name) => `${name}(globalThis.ranIt = true)`;
  expect({ answer: ask(), ranIt: 'ranIt' in globalThis, answers: answers.length }).toEqual({ answer: undefined, ranIt: false, answers: 1 });
});

it('cuts texts only between characters, and decodes Base64 to the same text', () => {
  // Each of these characters takes 3 bytes in UTF-8, so a limit of 4 has room for one.
  expect(ZVTools.substrFromByte('永兴', 4)).toEqual({ cutStr: '永', remainStr: '兴' });
  for (const text of ['', 'a', 'ab', 'abc', '永兴 2023!']) expect(ZVBase64.decode(ZVBase64.encode(text))).toBe(text);
  expect(ZVBase64.encode('ab')).toBe('YWI=');
});
