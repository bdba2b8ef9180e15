/*
 * Runs the loading scene in a headless game whose host never answers, and checks that the hub
 * scene is still asked for. Clock and frames are stepped by hand, so the seconds are counted, not
 * waited for. The same game then shows what holds back the upload of the record.
 */
import { expect, it, vi } from 'vitest';
import { gameInPieces } from '@/headless';

const { machine, game, engine, assets, ASSET } = gameInPieces();
for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});

it('the game starts after ten seconds if the host never answers, and leaves the cloud save alone', async () => {
  engine.start();
  game.mgrDirector.openRoots();
  // All screens are loaded, so that only the host is slow.
  const scenes = ['vLoadingScene', 'vHubScene', 'vGameScene', 'vGameScene2'].map((name) => `scene/${name}`);
  const others = ['dialog/vGameRoleSelectDialog', 'dialog/vGameRoleLoadDialog', 'dialog/vPromptDialog', 'node/vWriteCurRecordTip', 'node/vMsgTip'];
  await Promise.all([...scenes, ...others].map((name) => assets.fetch(`view/${name}`, ASSET.prefab)));
  const host = [
    vi.spyOn(game.mgrNative, 'isAllowStartGame').mockReturnValue(false),
    vi.spyOn(game.mgrSdk, 'getBaseChannelInfo').mockImplementation(() => {}),
    vi.spyOn(game.mgrSdk, 'getUserCloudStorage').mockImplementation(() => {}),
  ];
  // The scene change is only recorded, and its first call ends the loop below.
  const begun = vi.spyOn(game.mgrDirector, 'warpSceneWithEffect').mockImplementation(() => {});
  game.mgrDirector.enterScene('vLoadingScene');
  let seconds = 0;
  // The limit of 60 counted seconds turns a start that never comes into a failed check, not an
  // endless loop.
  for (; seconds < 60 && begun.mock.calls.length === 0; seconds += 1 / 30) {
    machine.pass(1000 / 30);
    engine.frame(1 / 30);
    // Loaded files arrive between two frames.
    await new Promise((next) => setImmediate(next));
  }
  expect(begun.mock.calls).toEqual([['vHubScene']]);
  for (const asked of host) expect(asked).toHaveBeenCalled();
  // The refused start uses up the host's 10 seconds. Channel and cloud then get the least wait of
  // 0.1 each, so about 10.2 pass before loading ends and the bar fills.
  expect(seconds).toBeGreaterThan(9.5);
  expect(seconds).toBeLessThan(13);

  Object.assign(game.mgrSdk, { bUserIsLogin: true });
  vi.spyOn(game.mgrSdk, 'isSupportCloudStorage').mockReturnValue(true);
  const sent = vi.spyOn(game.mgrSdk, 'setUserCloudStorage').mockImplementation(() => {});
  // Login and cloud support are given, so only the cloud record not yet received holds the upload
  // back.
  expect(game.mgrRecord.automaticUpload()).toBe(false);
  game.mgrRecord.receiveCloudRecord('', () => {});
  expect(game.mgrRecord.automaticUpload()).toBe(true);
  expect(sent).toHaveBeenCalledTimes(1);
});
