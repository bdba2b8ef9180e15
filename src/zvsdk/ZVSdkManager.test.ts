/*
 * Runs the SDK against a simulated host and checks when answers come, in which order and how
 * often. A test sends commands through `host.send` or `ZVSdkMiddleware.request`, moves the clock
 * on by hand with `machine.pass` in milliseconds, and reads what has reached `host.answers`.
 * Timers need that clock, so an answer seen without a `pass` was given inside the call.
 * `host.answers.length = 0` forgets earlier answers, so that the next check sees new ones only.
 */
import { expect, it, vi } from 'vitest';
import { startHost } from './testHost';
import { CMD } from './ZVConsts';
import { ZVSdkMiddleware } from './ZVSdkMiddleware';

const names = (answers: { cmd: string }[]) => answers.map(({ cmd }) => cmd);

it('holds answers back until the channel information has been sent, and keeps their order', () => {
  const host = startHost();
  host.send(CMD.CMD_USER_IS_LOGIN);
  host.machine.pass(500);
  host.send(CMD.CMD_GET_USER_DATA);
  host.send(CMD.CMD_GET_BASE_CHANNEL_INFO);
  host.send(CMD.CMD_GET_USER_CLOUD_STORAGE);
  host.machine.pass(500);
  // Two answers get past the gate because they are sent with `force`. The answers to the login and
  // user data requests stay in the queue, although their delays are over.
  expect(names(host.answers)).toEqual([CMD.CMD_GET_BASE_CHANNEL_INFO_RESULT, CMD.CMD_GET_USER_CLOUD_STORAGE_RESULT]);
  host.answers.length = 0;
  host.send(CMD.CMD_SET_VERSION);
  // The channel information is ready by now, so everything comes inside the call: first the
  // information itself, then the held answers in the order in which they were queued.
  expect(names(host.answers)).toEqual([CMD.CMD_CHANNEL_INFO_RESULT, CMD.CMD_USER_IS_LOGIN_RESULT, CMD.CMD_GET_USER_DATA_RESULT]);
  host.answers.length = 0;
  host.send(CMD.CMD_SET_VERSION);
  // The queue was emptied the first time, so a repeated request brings nothing but the channel
  // information.
  expect(names(host.answers)).toEqual([CMD.CMD_CHANNEL_INFO_RESULT]);
});

it('answers each command of the simulated host once, and never inside the call', async () => {
  const host = startHost();
  host.begin();
  // Keeps the commands that a game sends: answers have `Result` in their name, and the two
  // excluded prefixes are not sent by this test.
  const requests = Object.values(CMD).filter((cmd) => cmd.startsWith('/c/') && !cmd.includes('Result') && !/^\/c\/(sdk|coverLocal)/.test(cmd));
  // Requests without an answer: they only tell something, or show and hide marks.
  const silent = ['advValidCount', 'wxGzhEnter', 'showChannelMask', 'closeChannelMask', 'openAdvancedSetting', 'changePatchInfo'].map(
    (name) => `/c/${name}`,
  );
  // These may answer before `send` returns. For the others that would be an error, since a game
  // may not expect its answer so early.
  const atOnce = ['getBaseChannelInfo', 'vastlogServer', 'postVastlog', 'closeAllAdvByType', 'getAdvState'].map((name) => `/c/${name}`);
  // Errors are collected, so that one run names every failing command instead of stopping at the
  // first.
  const wrong: string[] = [];
  for (const cmd of requests) {
    host.answers.length = 0;
    host.send(cmd, { channel: 'vivo' });
    if (host.answers.length > 0 && !atOnce.includes(cmd)) wrong.push(`${cmd} answers inside the call`);
    host.machine.pass(3000);
    // The system's clipboard answers with a promise.
    await Promise.resolve();
    // The button that asks for the user's data answers twice: for itself and with the data.
    const expected = silent.includes(cmd) ? 0 : cmd === CMD.CMD_OPEN_USERINFO_ACCREDIT_BUTTON ? 2 : 1;
    if (host.answers.length !== expected) wrong.push(`${cmd}: ${host.answers.length} answers`);
  }
  expect(wrong).toEqual([]);
});

it('says at once that a request has no listener, so that the game waits for no answer', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  startHost();
  // One text for each way out of `onRequest`: unreadable JSON, JSON that is `null`, no `cmd`, a
  // command without a listener, and one that is taken.
  const texts = ['{', 'null', '{"data":1}', '{"cmd":"/c/nobody"}', '{"cmd":"/c/getBaseChannelInfo"}'];
  expect(texts.map((text) => ZVSdkMiddleware.request(text))).toEqual([false, false, false, false, true]);
});

it('waits for the first online parameters, but not for ever', () => {
  const settings = { s_sdk_cop_game_id: '7', s_sdk_cop_addr: 'https://cop/getdata/', t_sdk_cop_default_cop: { click_speed: 0.2 } };
  const quick = startHost({ settings, answer: () => '{"s_greeting":"早"}' });
  quick.send(CMD.CMD_SET_VERSION);
  // The parameters have not arrived yet, so the request for the channel information is still
  // polling.
  expect(quick.answers).toEqual([]);
  quick.machine.pass(100);
  const told = quick.answers.find(({ cmd }) => cmd === CMD.CMD_CHANNEL_INFO_RESULT)!;
  // `copInfo` is itself a JSON text inside the answer. Its values are texts too: the default 0.2
  // arrives as '0.2'.
  expect(JSON.parse(told.data.copInfo)).toMatchObject({ s_greeting: '早', cop_game_id: '7', click_speed: '0.2' });

  const silent = startHost({ settings, answer: () => undefined });
  silent.send(CMD.CMD_SET_VERSION);
  silent.machine.pass(2900);
  // With no reply at all, only the time limit ends the wait. It has to fall between 2900 and 3100
  // ms.
  expect(silent.answers).toEqual([]);
  silent.machine.pass(200);
  expect(names(silent.answers)).toEqual([CMD.CMD_CHANNEL_INFO_RESULT]);
});

it('soon lets the game start, and knows the same user in the next run', () => {
  const first = startHost();
  // False even with nothing to wait for, because the first check comes one timer step of 50 ms
  // after the start.
  expect(first.sdk.isAllowStartGame()).toBe(false);
  first.machine.pass(100);
  expect(first.sdk.isAllowStartGame()).toBe(true);
  const user = first.sdk.channelInfo._sdkUserId;
  expect(user).toMatch(/^0_[A-Za-z0-9]{22}_0$/);
  expect(startHost({ seed: 2 }).sdk.channelInfo._sdkUserId).not.toBe(user);
  // Only the storage is handed on. The user is found again there, while the permission to start is
  // gained anew in each run.
  const again = startHost({ storage: first.machine.storage });
  expect({ user: again.sdk.channelInfo._sdkUserId, newUser: again.sdk.channelInfo.isNewUser, canStart: again.sdk.isAllowStartGame() }).toEqual({
    user,
    newUser: false,
    canStart: false,
  });
});

it('keeps saves and codes out of the messages that testers can read', () => {
  const host = startHost();
  host.begin();
  host.ask(CMD.CMD_SET_USER_CLOUD_STORAGE, { data: 'secret' });
  host.ask(CMD.CMD_GET_USER_CLOUD_STORAGE);
  host.ask(CMD.CMD_USE_CDKEY, { cdkStr: 'secret' });
  // This command isn't private. Its two million characters exceed the log's limit for one text, so
  // only name and length are kept.
  host.ask(CMD.CMD_POST_VASTLOG, ['commonEvent', 99999, 'x'.repeat(2_000_000)]);
  const log = host.sdk.getSdkCommunicationLog().join('\n');
  expect({ secret: log.includes('secret'), command: log.includes(CMD.CMD_USE_CDKEY), short: log.length < 20_000 }).toEqual({
    secret: false,
    command: true,
    short: true,
  });
});

it('starts anew for a page around the game, which names no modules, and goes on answering', () => {
  const host = startHost();
  host.begin();
  expect(ZVSdkMiddleware.initZvsdk()).toBe(true);
  host.machine.pass(1000);
  // The game has not sent its version again; the restart did that for it.
  expect(host.ask(CMD.CMD_SET_USER_CLOUD_STORAGE, { data: '{}' })).toMatchObject({ code: 1 });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const broken = () => {
    throw new Error('no modules');
  };
  // The module list is made before the old run is ended. If that throws, the start returns false
  // and the earlier run still answers with code 1.
  expect([ZVSdkMiddleware.initZvsdk(broken), host.ask(CMD.CMD_SET_USER_CLOUD_STORAGE, { data: '{}' })?.code]).toEqual([false, 1]);
});
