import { expect, it } from 'vitest';
import type { Node } from '@/engine/node';
import { newGame } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';

it('a shop and the town behind it show the same fullness, also after time has passed', async () => {
  const play = await newGame({ slot: 1, day: 14, hour: 10, gold: 100 });
  await play.open('vGeneralShopDialog', { type: 14 });
  const readings = () => [play.view('vBodyStates').labelFull.string, play.view('vHud').labelFull.string.replace('%', '')];
  const before = readings();
  await play.pass({ hours: 2 });
  await play.step(1);
  const [counter, town] = readings();
  expect(counter).not.toBe(before[0]);
  expect(counter).toBe(town);
});

it('three changes of body values rise one after the other without covering each other', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const { mgrPlayerState } = play.game;
  for (const type of [1, 2, 3] as const) mgrPlayerState.addStateByType(type, -5);
  const seen = new Set<unknown>();
  let nearest = Infinity;
  for (let i = 0; i < 40; i++) {
    await play.live({ seconds: 0.1 });
    const lines = play.world.overlay.children.filter(({ name }) => name === 'stateTip').map((tip) => tip.children[0]!);
    for (const line of lines) seen.add(line);
    const heights = lines.map((line) => line.toWorld({ x: 0, y: 0 }).y).sort((a, b) => a - b);
    for (const [k, y] of heights.entries()) if (k > 0) nearest = Math.min(nearest, y - heights[k - 1]!);
  }
  expect([seen.size, nearest >= 25]).toEqual([3, true]);
});

it('the number for a change of fullness floats up beside the bar of fullness', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  play.body.full = 40;
  await play.open('vGeneralShopDialog', { type: 1 });
  const bars = play.view('vBodyStates');
  play.game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, 7);
  const heightOf = ({ worldBounds: { y, height } }: Node) => y + height / 2;
  const nearest = new Set<string>();
  for (let i = 0; i < 20; i++) {
    await play.step(0.05);
    // The rising number is drawn above the bars.
    const [, sign] = bars.children;
    if (!sign) continue;
    const away = (name: 'Feel' | 'Full' | 'Healthy') => Math.abs(heightOf(sign) - heightOf(bars[`label${name}`].node));
    nearest.add((['Feel', 'Full', 'Healthy'] as const).toSorted((a, b) => away(a) - away(b))[0]!);
  }
  expect([...nearest]).toEqual(['Full']);
});

it('a player may work exactly as long as the fullness on the screen allows it', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const tells = (full: number) => {
    play.body.full = full;
    return [play.body.full, play.game.mgrPlayerState.getStateAnimationData().jobTip];
  };
  expect([tells(14.1), tells(14)]).toEqual([
    [15, ''],
    [14, '太饿了，先吃点东西吧!'],
  ]);
});

it.each([
  ['full', '太饿了，先吃点东西吧!'],
  ['healthy', '身体吃不消了，去街坊诊所买点药吧!'],
] as const)('a player with low %s is told once in the street what helps, and again when it has recovered and falls anew', async (state, says) => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const told = () => play.tips.filter((tip) => tip === says).length;
  const counts: number[] = [];
  for (const level of [16, 13, 8, 60, 13]) {
    play.body[state] = level;
    await play.live({ seconds: 4 });
    counts.push(told());
  }
  expect(counts).toEqual([0, 1, 1, 1, 2]);
});
