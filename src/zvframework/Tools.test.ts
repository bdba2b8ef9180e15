import { beforeEach, expect, it, vi } from 'vitest';
import { Label } from '@/engine/label';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Tools } from './Tools';
import { Turns } from './tools/random';
import { waitText } from './tools/texts';
import { zv } from './zv';

let machine: NodePlatform;
beforeEach(() => {
  machine = new NodePlatform({ files: {} });
  usePlatform(machine);
});

it.each([
  { bounds: [0, 2], finds: [0, 1, 2] },
  { bounds: [5, 5], finds: [5] },
  { bounds: [-8, -10], finds: [-10, -9, -8] },
  { bounds: [0.4, 2.6], finds: [1, 2] },
])('draws whole numbers between $bounds, both ends included', ({ bounds: [a, b], finds }) => {
  const drawn = new Set(Array.from({ length: 300 }, () => Tools.random(a, b)));
  expect([...drawn].sort((x, y) => x - y)).toEqual(finds);
});

it('draws by weight, never an element without weight, and undefined if none has any', () => {
  const rows = [{ w: 0 }, { w: 1 }, { w: 3 }, { w: 0 }];
  const drawn = Array.from({ length: 4_000 }, () => rows.indexOf(Tools.RoundTableProbability(rows, 'w')!));
  expect(new Set(drawn)).toEqual(new Set([1, 2]));
  expect(drawn.filter((i) => i === 2).length / 4_000).toBeCloseTo(0.75, 1);
  for (const edge of [0, 1 - 2 ** -32]) {
    machine.force(edge);
    expect(rows.indexOf(Tools.RoundTableProbability(rows, 'w')!)).toBe(edge === 0 ? 1 : 2);
  }
  expect(Tools.RoundTableProbability([{ w: 0 }], 'w')).toBeUndefined();
  expect(Tools.RoundTableProbability([] as { w: number }[], 'w')).toBeUndefined();
});

it('draws different elements, and takes them out of the list only on request', () => {
  const list = [1, 2, 3, 4, 5, 6];
  expect(new Set(Tools.randomGotArrayDatas(list, 4)).size).toBe(4);
  expect(Tools.randomGotArrayDatas(list, 9)).toHaveLength(6);
  expect(list).toEqual([1, 2, 3, 4, 5, 6]);
  const taken = Tools.randomGotArrayDatasAndChangeArr(list, 2);
  expect([...taken, ...list].sort()).toEqual([1, 2, 3, 4, 5, 6]);
  expect(Tools.extractOne([])).toBeUndefined();
});

it('`Turns` lets most other elements come before one is repeated', () => {
  const turns = new Turns<number>();
  const ten = Array.from({ length: 10 }, (_, i) => i);
  const drawn = Array.from({ length: 60 }, () => turns.draw(ten));
  expect(drawn.filter((one, i) => drawn.slice(Math.max(0, i - 7), i).includes(one))).toEqual([]);
  expect({ only: turns.draw([5]), onlyAgain: turns.draw([5]), none: turns.draw([]) }).toEqual({ only: 5, onlyAgain: 5, none: undefined });
});

it.each([
  [9_999.9, 1, '9999'],
  [-0.5, 1, '0'],
  [-123.7, 1, '-123'],
  [12_345, 1, '1.2万'],
  [12_999, 2, '1.29万'],
  [20_000, 1, '2万'],
  [-12_345, 2, '-1.3万'],
  [100_000_000, 1, '1亿'],
  [99_999_999, 1, '9999.9万'],
])('shows %d with %d decimals as %s', (amount, decimals, text) => {
  expect(Tools.convertCoinString(amount, decimals)).toBe(text);
});

it('formats durations and hours of the day', () => {
  expect(Tools.formatTime(61.9, '%M:%S')).toBe('01:01');
  expect(Tools.formatTime(3_723, '%H:%M:%S')).toBe('01:02:03');
  expect(Tools.formatTime(3_723, '%Mm%S')).toBe('62m03');
  expect([0, 59.9, 540, 598, 7200, 7523].map(waitText)).toEqual(['0秒', '59秒', '9分钟', '10分钟', '2小时', '2小时6分钟']);
  expect(Tools.convertHour2String(7.5)).toBe('07:30');
  expect(zv.format('第%02d天 %s %d%% %.1f', 7, '晴', 30.9, 2.25)).toBe('第07天 晴 30% 2.3');
});

it.each([
  { a: { a: 1, b: [2] }, b: { b: [2], a: 1 }, data: true, object: false, contains: true },
  { a: { a: 1, b: 2 }, b: { a: 1 }, data: false, object: false, contains: true },
  { a: { a: 1 }, b: { a: 1, b: 2 }, data: false, object: false, contains: false },
  { a: { a: undefined }, b: { b: undefined }, data: false, object: false, contains: true },
  { a: [1, 2], b: [2, 1], data: false, object: false, contains: false },
  { a: 1, b: '1', data: false, object: false, contains: false },
  { a: {}, b: [], data: false, object: false, contains: false },
])('compares $a with $b', ({ a, b, data, object, contains }) => {
  expect({ equalData: Tools.equalData(a, b), equalObject: Tools.equalObject(a, b), containData: Tools.containData(a, b) }).toEqual({
    equalData: data,
    equalObject: object,
    containData: contains,
  });
});

it('finds where lines cross, and which part of a row lies inside a polygon', () => {
  const point = (x: number, y: number) => ({ x, y });
  const square = [point(0, 0), point(10, 0), point(10, 10), point(0, 10)];
  expect(Tools.isLineIntersect(square[0]!, square[2]!, square[1]!, square[3]!)).toBe(true);
  expect(Tools.isLineIntersect(square[0]!, square[1]!, square[1]!, square[2]!)).toBe(false);
  expect(Tools.isLineIntersect(square[0]!, square[1]!, square[3]!, square[2]!)).toBe(false);
  const line = { x: 0, y: 0, z: 0 };
  Tools.soluteStraightLineEquation(point(0, 2), point(0, 5), line);
  expect(line).toEqual({ x: 1, y: 0, z: 0 });
  expect(Tools.pointToSegDist(3, 4, 0, 0, 0, 0)).toEqual({ bInLine: true, px: 0, py: 0, distSq: 25 });
  const notched = [point(0, 0), point(10, 0), point(10, 10), point(5, 4), point(0, 10)];
  expect(Tools.polygonAlgorithm(notched, 7)).toEqual({
    0: [{ x1: 0, x2: 10 }],
    7: [
      { x1: 0, x2: 2.5 },
      { x1: 7.5, x2: 10 },
    ],
  });
});

it('breaks a long text into labels and types them out', () => {
  const labels = Tools.getLabelArr(600, 'ab\nc', 24);
  const shown = () => labels.filter((label) => label.active).map((label) => label.getComponent(Label)!.string);
  for (const label of labels) label.active = false;
  const done = vi.fn();
  Tools.playLabelArr(labels, 0.05, done);
  const seen: string[][] = [];
  for (let tick = 0; tick < 6; tick++) {
    machine.pass(50);
    seen.push(shown());
  }
  expect(seen).toEqual([['a'], ['ab'], ['ab'], ['ab', 'c'], ['ab', 'c'], ['ab', 'c']]);
  expect(done).toHaveBeenCalledTimes(1);
});

it('`httpGet` calls `success` or `fail` exactly once', () => {
  const heard: string[] = [];
  const ask = () =>
    Tools.httpGet({ url: 'x', timeoutMillisecond: 500, success: (text) => heard.push(text), fail: (reason) => heard.push(`no: ${reason}`) });
  for (const answer of ['fine', new Error('status 404'), new Error('cut'), undefined]) {
    machine.answer = () => answer;
    ask();
    machine.pass(1_000);
  }
  expect(heard).toEqual(['fine', 'no: 404', 'no: on error :cut', 'no: timeout']);
});
