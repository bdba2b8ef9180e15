import { expect, it, vi } from 'vitest';
import type { Graphics } from '@/engine/graphics';
import { newGame, type Play } from '@/headless';
import type { Tools } from '@/zvframework/Tools';
import type { vStatisticsInfo } from './views/vStatisticsInfo';

const channel = (play: Play, name: string): void => {
  Object.defineProperty(play.game.mgrChannel, '_channelName', { value: name, configurable: true });
};

it("ctrl and q open the testers' page, but only on the test channel", async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrDebug } = play.game;
  const press = (...keys: string[]) => {
    for (const key of keys) mgrDebug.onSystemKeyDown(key);
    for (const key of keys) mgrDebug.onSystemKeyUp(key);
  };
  expect(play.game.mgrDebug.isTester()).toBe(true);
  channel(play, 'elsewhere');
  press('control', 'q');
  expect(play.dialogs()).toEqual([]);
  channel(play, 'davirivuv');
  press('control', 'q');
  await play.settle();
  expect(play.dialogs()).toEqual(['vDebugInfoDialog']);

  await play.tap('vDebugInfoDialog/快捷测试');
  await play.tap('vDebugDouyinDialog/下一日早上');
  expect([play.game.mgrGameTimer.getCurDayIndex(), play.game.mgrGameTimer.getHour()]).toEqual([4, 7]);
});

it('testers can read versions and parameters on the title, before a life is chosen', async () => {
  const play = await newGame();
  await play.open('vDebugInfoDialog');
  expect(play.texts()).toEqual(expect.arrayContaining(['uid = []', 'cop:']));
});

it('held modifier keys are always named in the same order', async () => {
  const play = await newGame();
  channel(play, 'davirivuv');
  const { mgrDebug } = play.game;
  const pressed = vi.spyOn(mgrDebug, 'onKeyDown');
  for (const key of ['shift', 'alt', 'control', 's']) mgrDebug.onSystemKeyDown(key);
  expect(pressed.mock.calls).toEqual([['ctrl_alt_shift_s']]);
});

it('the diagram shows the distribution of the last random number, or draws a number if there was none', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vDebugNormalDistributionDialog', {});
  const { nodeMaskMain } = play.view('vDebugNormalDistributionDialog');
  const drawn = () => JSON.stringify((Reflect.get(nodeMaskMain, 'components') as Graphics[]).flatMap(({ painted = [] }) => painted));
  const first = drawn();
  expect(first.length).toBeGreaterThan(1000);
  await play.tap('打印用法');
  (Reflect.get(globalThis, 'Tools') as typeof Tools).randomNormal(10, 20, 2, 1);
  expect(drawn()).not.toBe(first);
});

it("the testers' overlay lists the videos and buttons that are counted on the screen opened last", async () => {
  const play = await newGame({ slot: 1 });
  await play.scene('counting');
  const counted = async (view: string) => {
    await play.open(view);
    return (play.game.mgrDebug.uiTipInfoDialog as unknown as vStatisticsInfo).labelCurrViewPoints.string.split('\n').filter(Boolean);
  };
  expect(await counted('vAntiqueSelectDialog')).toEqual(['当前界面打点', 'video', 'video_refresh_antique', 'button', '76201', '76203']);
  expect(await counted('vAgeTipDialog')).toEqual(['当前界面打点']);
});
