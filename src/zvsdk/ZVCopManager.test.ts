/*
 * Runs the SDK on a test host to check how online parameters are layered, converted, requested
 * again after failures and addressed in debug mode. Each test passes its own `answer` function,
 * which stands in for the server.
 */
import { expect, it, vi } from 'vitest';
import { startHost } from './testHost';
import { ZVConfig } from './ZVConfig';
import { CMD } from './ZVConsts';

const server = { s_sdk_cop_game_id: '7', s_sdk_cop_addr: 'https://cop/getdata/' };

it("lays the server's values over the local ones and a strategy over both, and converts each by its name", () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  const host = startHost({
    settings: { ...server, t_sdk_cop_default_cop: { s_a: 'local', s_b: 'local', t_list: [1] } },
    answer: () =>
      '{"s_b":"server","s_c":"server","i_n":"12px","i_word":"x","t_good":"[2]","t_bad":"{","s_sdk_licence_info":"nil","__proto__":{"x":1}}',
  });
  host.machine.pass(100);
  host.sdk.copManager.copStrategySetting = {};
  // "12px" becomes 12, "x" has no number and stays a text, and the local list stays the text "[1]"
  // because just the upper layer is converted.
  expect(host.sdk.copManager.cop).toMatchObject({ s_a: 'local', s_b: 'server', i_n: 12, i_word: 'x', t_good: [2], t_bad: '', t_list: '[1]' });
  expect(complain).toHaveBeenCalledWith('processCop error --key:', 't_bad');
  // `JSON.parse` makes `__proto__` an ordinary key, which `updateValueByCop` has to drop;
  // assigning it would make `x` readable through the config's prototype.
  expect({ licence: ZVConfig.get('s_sdk_licence_info'), onObjects: ({} as { x?: number }).x, unknown: ZVConfig.get('x') }).toEqual({
    licence: '',
    onObjects: undefined,
    unknown: undefined,
  });

  host.sdk.copManager.serverCop = { ...host.sdk.copManager.serverCop, t_sdk_cop_strategy_setting: '{"test":{"s_c":"tester"}}' };
  host.sdk.copManager.setUseStrategyName('test');
  host.sdk.copManager.processCop();
  expect(ZVConfig.get('s_c')).toBe('tester');
});

it('asks again until the server answers, and tells the game once', () => {
  let tries = 0;
  // Two failures come first; then "null" counts as an answer without parameters.
  const host = startHost({ settings: server, answer: () => (++tries < 3 ? new Error('down') : 'null') });
  host.begin();
  host.machine.pass(10);
  // The first failure already lifts the "cop" flag, so the game doesn't wait for the retries.
  expect(host.sdk.channelInfo.isReady()).toBe(true);
  host.machine.pass(100_000);
  expect([tries, host.answers.filter(({ cmd }) => cmd === CMD.CMD_COP_INFO_RESULT).length]).toEqual([3, 1]);
});

it('asks the debug address for another city, and leaves out user ids that servers refuse', () => {
  const urls: string[] = [];
  const host = startHost({ settings: server, answer: ({ url }) => void urls.push(url) });
  host.sdk.channelInfo._sdkUserId = 'a-b';
  host.sdk.copManager.setSimulateCityId('12');
  // The sign "&" must arrive encoded, or the rest would become a parameter of its own.
  host.sdk.copManager.setSimulateTemplateId('7&x=1');
  host.sdk.copManager.requestServerCop(true);
  expect(urls.at(-1)).toBe('https://cop/getdatadebug?gameid=7&qudao=0&version=1&uid=&carrierid=0&zoneid=12&templateId=7%26x%3D1');
});
