/*
 * Checks the translation in both directions: commands of the game on their way to an older host,
 * and answers of such a host on their way back. Each row pairs an input with the expected result.
 */
import { expect, it } from 'vitest';
import { parseRequestToZvsdk5, parseResponseToZvsdk6 } from './olderHost';

// The level's 0 becomes an empty string because falsy values are replaced, and `coinChange` has no
// command of its own, so it passes unchanged.
it.each([
  { asks: ['setVersion', {}], older: ['setVersion', {}] },
  { asks: ['/c/vastlogServer', ['gameLevelComplete', 'day', 0]], older: ['/d/gameLevelComplete', { levelName: 'day', isPass: '', reason: '' }] },
  { asks: ['/c/vastlogServer', ['coinChange', '2', '1', '5']], older: ['/c/vastlogServer', ['coinChange', '2', '1', '5']] },
  {
    asks: ['/c/openAdv', { advId: '30001', layout: { x: 0.5, y: 0.5 } }],
    older: [
      '/adv/openAdv',
      { advId: '30001', layout: { x: 0.5, y: 0.5 }, userData: '{}', displayTime: null, gravity: null, nativeType: null, code: null },
    ],
  },
] as const)('translates $asks for an older host', ({ asks: [cmd, data], older }) => {
  const said = parseRequestToZvsdk5({ cmd, data });
  // `toEqual` ignores fields that are undefined, such as the `type` of slot 30001, which has no
  // older name.
  expect([said.cmd, said.data]).toEqual(older);
});

it.each([
  {
    says: { cmd: '/c/payResult', data: { code: 1, payData: { payInfo: { payId: 'p1' }, userInfo: 'me' } } },
    means: { payId: 'p1', userData: 'me' },
  },
  { says: { cmd: '/c/payResult', data: { code: 1 } }, means: { payId: undefined } },
  { says: { cmd: '/c/channelInfoResult', data: { uuid: '7', configInfo: '{}' } }, means: { uuid: '7', copInfo: '{}' } },
  { says: { cmd: '/adv/openAdvResult', data: { code: 3, userData: 'no json' } }, means: { code: 0, advId: 0 } },
  { says: { cmd: '/c/elsewhere', data: { code: 3 } }, means: { code: 3 } },
])('translates $says.cmd from an older host', ({ says, means }) => {
  // Compares only the fields named in `means`, since a translated answer keeps its original fields
  // as well.
  expect(parseResponseToZvsdk6(says).data).toMatchObject(means);
});
