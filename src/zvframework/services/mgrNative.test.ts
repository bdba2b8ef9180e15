import { afterEach, expect, it } from 'vitest';
import { newGame } from '@/headless';
import { CMD } from '@/zvsdk/ZVConsts';

const play = await newGame();
const { mgrNative, mgrSdk } = play.game;
afterEach(() => void Reflect.deleteProperty(globalThis, 'ZVNativeController'));

/** Apps that run the game in a web page of their own. */
it.each([
  { app: 'Android', ends: '', callback: 'JAVACALLBACK', told: ['JAVACALLBACK'] },
  { app: 'Apple', ends: ':', callback: 'OCCALLBACK', told: [] },
])('inside an app for $app the game talks to the app, which answers in Base64', async ({ app, ends, callback, told }) => {
  const named: string[] = [];
  const sendMsgToSdk = (text: string) => {
    const { cmd } = JSON.parse(text) as { cmd: string };
    const answer = { cmd: cmd === CMD.CMD_GET_BASE_CHANNEL_INFO && CMD.CMD_GET_BASE_CHANNEL_INFO_RESULT, data: { gameName: `永兴 ${app}` } };
    (Reflect.get(globalThis, callback) as (text: string) => void)(Buffer.from(JSON.stringify(answer)).toString('base64'));
    return '{"ret":true}';
  };
  // `mgrNative` recognises the kind of app by these names: `setCallFuncName` for Android,
  // `sendMsgToSdk:` with its colon for Apple.
  const lent = { [`sendMsgToSdk${ends}`]: sendMsgToSdk, ...(ends ? {} : { setCallFuncName: (name: string) => named.push(name) }) };
  Object.assign(globalThis, { ZVNativeController: lent });
  // Called directly because `init` registers only once, and the app has only now appeared.
  mgrNative.registerNativeCallback();
  mgrSdk.getBaseChannelInfo();
  expect(mgrSdk.baseChannelInfo.gameName, 'never inside the call').not.toContain(app);
  await play.step(0.1);
  expect([named, mgrSdk.baseChannelInfo.gameName]).toEqual([told, `永兴 ${app}`]);
});

it('without an app `callNative` returns undefined, and the game can start', () => {
  Object.assign(globalThis, { ZVNativeController: {} });
  expect([mgrNative.callNative('sendMsgToSdk'), mgrNative.isAllowStartGame()]).toEqual([undefined, true]);
});

it('reads a rank board whose uids and scores are numbers instead of texts', async () => {
  const sendMsgToSdk = (text: string) => {
    const { cmd } = JSON.parse(text) as { cmd: string };
    // The score is below 2 ** 53, so it is exact as a number and keeps all its digits as a text.
    // The entry's key, 1, differs from its uid, 7.
    const data = { code: 1, rankId: '1', userInfoList: { 1: { uid: 7, score: 1_000_001_234_999_998, rank: 1 } } };
    const answer = { cmd: cmd === CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST && CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST_RESULT, data };
    (Reflect.get(globalThis, 'JAVACALLBACK') as (text: string) => void)(Buffer.from(JSON.stringify(answer)).toString('base64'));
    return '{"ret":true}';
  };
  Object.assign(globalThis, { ZVNativeController: { sendMsgToSdk, setCallFuncName: () => {} } });
  mgrNative.registerNativeCallback();
  let board: object[] | null = null;
  play.game.mgrRank.readBoard((entries) => {
    board = entries;
  });
  await play.step(0.1);
  expect(board).toEqual([{ uid: '7', score: '1000001234999998', rank: '1' }]);
});

it('understands answers whose code is a text, or whose data is null', async () => {
  const known: boolean[] = [];
  // The order matters: the first answer sets the login to true, so false afterwards shows that the
  // null answer was handled too.
  for (const data of [{ code: '1' }, null]) {
    mgrNative.onNativeCallback({ cmd: CMD.CMD_USER_IS_LOGIN_RESULT, data });
    await play.step(0.1);
    known.push(mgrSdk.bUserIsLogin);
  }
  expect(known).toEqual([true, false]);
});
