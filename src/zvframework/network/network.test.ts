/*
 * Tests the message framing of SeasionWS and the queue of NetworkManager without a network, using
 * a fake connection that keeps what is sent and a fake adapter that keeps the answer callbacks.
 */
import { expect, it, vi } from 'vitest';
import { NetworkManager } from './NetworkManager';
import { NetworkTask } from './NetworkTask';
import { SeasionWS } from './SeasionWS';

it('reads messages that arrive whole, in pieces or together', () => {
  const heard: unknown[] = [];
  const sent: string[] = [];
  const session = new SeasionWS(() => ({ send: (text) => sent.push(text), close: () => {} }));
  session.on('data', (message: unknown) => heard.push(message));
  session.write({ route: 'a', data: '{永}' });
  session.write({ route: 'b', data: 2 });
  const [first, second] = sent as [string, string];
  // The head `{"dataLength":26}` takes 17 characters, so this piece holds the head and 8 of the
  // body's 26.
  session.receive(first.slice(0, 25));
  session.receive(first.slice(25));
  expect(heard).toEqual([{ route: 'a', data: '{永}' }]);
  session.receive(second + first);
  // One call emits at most one message, so the empty piece brings out the one still buffered.
  session.receive('');
  expect(heard.map((message) => (message as { route: string }).route)).toEqual(['a', 'b', 'a']);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The body isn't JSON, but it is cut off before parsing, so the next message is still read.
  session.receive('{"dataLength":3}abc');
  session.receive(second);
  expect(heard.length).toBe(4);
});

it('sends one task after the other, and ignores answers after it was stopped', () => {
  const answers: ((response: unknown) => void)[] = [];
  const manager = new NetworkManager({ request: (_task, answered) => answers.push(answered) });
  const heard: unknown[] = [];
  for (const name of ['a', 'b']) manager.retryTask(new NetworkTask(name, (response) => heard.push([name, response])));
  answers[0]!(1);
  // By now `b` is the current task, so a second answer for `a` is dropped.
  answers[0]!(2);
  expect([heard, manager.getCurrentTask()?.getRequestData()]).toEqual([[['a', 1]], 'b']);
  manager.stopAllTasks();
  answers[1]!(3);
  expect(heard.length).toBe(1);
});
