/*
 * Checks when the testers' console opens a connection and in which order its messages leave, with
 * `machine.meet` standing in for the other end and recording urls and texts.
 */
import { expect, it, vi } from 'vitest';
import type { ConnectionEvents } from '@/engine/platform/platform';
import { startHost } from './testHost';
import { CONSOLE_LAN_ID, ZVTools } from './ZVTools';

const start = (address: string) => {
  const { machine, sdk } = startHost();
  const urls: string[] = [];
  const said: string[] = [];
  let events: ConnectionEvents | undefined;
  machine.meet = (url, met) => {
    urls.push(url);
    events = met;
    return { send: (text) => said.push(text), close: () => {} };
  };
  machine.storage.set(CONSOLE_LAN_ID, address);
  const connect = () => ZVTools._start_console_print_LAN(sdk.moduleCheckerManager);
  connect();
  return { machine, urls, said, connect, events: events! };
};

it('connects once to the machine that a tester has named, and to no other kind of text', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { urls, connect, events } = start('192.168.1.7');
  connect();
  expect(urls).toEqual(['ws://192.168.1.7:3002/websocket/test']);
  // A failed connection ends in `onerror`, which clears `socketingWS`. Only then does another call
  // connect again.
  events.closed(true);
  connect();
  expect(urls).toHaveLength(2);
  for (const typed of ['host/path?', 'user@host', 'a b']) expect(start(typed).urls).toEqual([]);
});

it('sends in their order what was said before the connection was open', () => {
  const { machine, said, events } = start('tester');
  const socket = ZVTools.socketingWS!;
  for (const word of ['one', 'two']) socket.send(word);
  machine.pass(100);
  // The drain timer has been running for 100 ms, but it keeps the messages while the connection
  // isn't open.
  expect(said).toEqual([]);
  events.opened();
  // One interval sends one message at most, so 'two' is still waiting when 'three' is added and
  // must not be overtaken.
  machine.pass(30);
  socket.send('three');
  machine.pass(200);
  socket.send('four');
  expect(said).toEqual(['"one"', '"two"', '"three"', '"four"']);
});
