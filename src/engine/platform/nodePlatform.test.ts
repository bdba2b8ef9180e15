import { expect, it } from 'vitest';
import { NodePlatform } from './nodePlatform';

it('timers are called in their order, even if others are added or cancelled meanwhile', () => {
  const machine = new NodePlatform({ now: 1000 });
  const seen: string[] = [];
  const note = (name: string) => seen.push(`${name}${machine.now() - 1000}`);
  const stop = machine.every(30, () => {
    note('a');
    if (machine.ticks() === 60) stop();
  });
  machine.after(60, () => {
    note('b');
    machine.after(0, () => note('c'));
  });
  const never = machine.after(61, () => note('never'));
  machine.after(45, () => {
    never();
    expect(() => machine.pass(1)).toThrow('already');
  });
  machine.after(0, () => note('d'));
  expect(seen).toEqual([]);
  machine.pass(1000);
  expect(seen).toEqual(['d0', 'a30', 'b60', 'a60', 'c60']);
  expect(machine.ticks()).toBe(1000);
});

it('time goes on after a call that failed', () => {
  const machine = new NodePlatform();
  let calls = 0;
  machine.every(10, () => {
    if (++calls === 1) throw new Error('once');
  });
  expect(() => machine.pass(100)).toThrow('once');
  machine.pass(90);
  expect(calls).toBe(10);
});

it('a request is answered once: as the test says, or with a timeout', () => {
  const machine = new NodePlatform();
  const answers: string[] = [];
  machine.answer = ({ url }) => (url === 'good' ? 'text' : url === 'bad' ? new Error('refused') : undefined);
  for (const url of ['good', 'bad', 'silent']) {
    machine.request({ method: 'GET', url, timeout: 500, done: (error, text) => answers.push(`${url}: ${error ?? text}`) });
  }
  machine.request({ method: 'GET', url: 'silent', timeout: 10, done: () => answers.push('aborted') }).abort();
  expect(answers).toEqual([]);
  machine.pass(2000);
  expect(answers).toEqual(['good: text', 'bad: refused', 'silent: timeout']);
});

it('the same seed draws the same numbers, after any forced ones', () => {
  const draws = (machine: NodePlatform) => Array.from({ length: 5 }, () => machine.random());
  const machine = new NodePlatform({ seed: 7 });
  machine.force(0, 0.99);
  expect([machine.random(), machine.random()]).toEqual([0, 0.99]);
  const first = draws(machine);
  expect(first).toEqual(draws(new NodePlatform({ seed: 7 })));
  machine.beginAnew();
  expect(draws(machine)).toEqual(first);
});
