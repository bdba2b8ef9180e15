import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';

const states = [E_PLAYER_STATE.feel, E_PLAYER_STATE.full, E_PLAYER_STATE.healthy] as const;
const PROMISE = /心态(\S+)　饱腹(\S+)　健康(\S+)/;
const spanOf = (text: string): [least: number, most: number] => {
  const ends = text.split('到').map((end) => Number(end.replace('−', '-').replace(/[+±]/, '')));
  return [ends[0]!, ends.at(-1)!];
};

it.each([
  { slot: 1, hour: 17.2, grade: 1, night: 'quiet', chance: 0.99 },
  { slot: 1, hour: 20.5, grade: 3, night: 'sleepless', chance: 0 },
  { slot: 2, hour: 18, grade: 2, night: 'quiet', chance: 0.99 },
] as const)('who ends the day of life $slot at $hour wakes up after a $night night as he was told', async ({ slot, hour, grade, night, chance }) => {
  const play = await newGame({ slot, day: 5, hour, gold: 400 });
  const { mgrHotel, mgrNight, mgrPlayerState, mgrGameTimer, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  mgrHotel.book(grade);
  const before = states.map((state) => mgrPlayerState.getStateNumByType(state));
  const promised = PROMISE.exec(mgrNight.tellTonight())!.slice(1).map(spanOf);
  mgrGameTimer.tryEndToday();
  await play.until(
    'the next morning',
    () => {
      play.machine.force(chance, chance, chance, chance);
      // Whoever looks on may have a bad night; whoever skips it never has.
      const ways = night === 'quiet' ? ['vPromptDialog/确定', 'buttonSkip'] : ['vPromptDialog/确定'];
      const way = ways.find((button) => play.shows(button));
      if (way) void play.tap(way);
      return mgrGameTimer.getCurDayIndex() === 6;
    },
    120,
  );
  const changes = states.map((state, i) => mgrPlayerState.getStateNumByType(state) - before[i]!);
  expect(
    changes.every((change, i) => promised[i]![0] <= change && change <= promised[i]![1]),
    `${changes} of ${promised.join(' ')}`,
  ).toBe(true);
  if (night === 'sleepless') expect(changes).toEqual(promised.map(([least]) => least));
});
