import { expect, it } from 'vitest';
import { startHost } from '../testHost';
import { CMD } from '../ZVConsts';

const now = 1_700_000_000_000;

it.each([
  { server: 'five minutes off', answer: String(now - 300_000), bChange: false, serverTime: now - 300_000 },
  { server: 'a little more than that', answer: String(now + 300_001), bChange: true, serverTime: now + 300_001 },
  { server: 'out of reach', answer: new Error('down'), bChange: false, serverTime: 0 },
])('tells the game before anything else whether its clock is right (server: $server)', ({ answer, bChange, serverTime }) => {
  const host = startHost({ now, settings: { s_sdk_common_checktime_url: 'https://clock/' }, answer: () => answer });
  expect(host.ask(CMD.CMD_CHECK_TIME_CHANGE)).toEqual({ bChange, serverTime, timeDeferenceLimit: 300_000 });
  expect(host.answers).toHaveLength(1);
});
