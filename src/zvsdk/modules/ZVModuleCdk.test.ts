import { expect, it } from 'vitest';
import { startHost } from '../testHost';
import { CMD } from '../ZVConsts';

const settings = { s_sdk_cdk_url: 'https://codes/use' };

it.each([
  { from: '{"code":"0","message":"[{"goodsid":2,"count":100}]"}', code: 1, data: [{ goodsid: 2, count: 100 }], message: '兑换成功' },
  { from: '{"code":"5","message":"兑换码已过期"}', code: 0, data: [], message: '兑换码已过期' },
  { from: '<html>502</html>', code: 0, data: [], message: '请求超时' },
  { from: undefined, code: 0, data: undefined, message: '请求超时' },
])('a code answered by $from ends with "$message"', ({ from, ...result }) => {
  const host = startHost({ settings, answer: () => from });
  host.begin();
  host.send(CMD.CMD_USE_CDKEY, { userId: 'me', cdkStr: 'a&b=c', channelId: '0' });
  host.machine.pass(11_000);
  const told = host.answers.filter(({ cmd }) => cmd === CMD.CMD_USE_CDKEY_RESULT);
  expect(told.map(({ data }) => ({ data: undefined, ...data }))).toEqual([result]);
});

it('sends a code with special characters as one value', () => {
  const urls: string[] = [];
  const host = startHost({ settings, answer: ({ url }) => void urls.push(url) });
  host.send(CMD.CMD_USE_CDKEY, { userId: 'me', cdkStr: 'a&b=c', channelId: '0' });
  expect(new URL(urls[0]!).searchParams.get('cdkStr')).toBe('a&b=c');
});
