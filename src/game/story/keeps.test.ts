import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { hurry } from '../../../test/hurry';
import { numberIn, states } from '../../../test/Promised';

const AT_HOME = { 1: ['NPCFather', 'NPCMother', 'NPCSister'], 2: ['NPCBrother'] } as const;
const TOWER = 'BuildingZhongLou';
/** Returns the gains that a text promises for each state: 心态+6. */
const gainsIn = (text: string): number[] => states.map((state) => numberIn(new RegExp(`${state}\\+(\\d+)`).exec(text)?.[1] ?? '0'));

/** Reads mood, fullness and health. `enjoy` sets them to 40.2: that leaves room for every gain, and shows half an hour too much. */
const read = ({ body }: Play): number[] => [body.feel, body.full, body.healthy];
function enjoy(play: Play, use: () => void): number[] {
  Object.assign(play.body, { feel: 40.2, full: 40.2, healthy: 40.2 });
  const before = read(play);
  use();
  play.closeAll();
  return read(play).map((now, i) => now - before[i]!);
}
/** Whether the promised gains came. A state without a promise may change by itself. */
const keeps = (promised: readonly number[], done: readonly number[]): boolean => promised.every((gain, i) => !gain || done[i] === gain);

it.each([
  { slot: 1, day: 70 },
  { slot: 2, day: 70 },
  { slot: 2, day: 71 },
] as const)('life $slot, day $day: a thing for the evenings raises the mood as promised, from the first evening on', async ({ slot, day }) => {
  const play = await newGame({ slot, day, hour: 19 });
  hurry(play.game);
  const { mgrBag, mgrGame, mgrOptions, mgrPlot, mgrWeather, GameProxy } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrRentHouse.getRentHoseId = () => 1;
  vi.spyOn(mgrWeather, 'isRain').mockReturnValue(false);
  const near = [...AT_HOME[slot], TOWER].flatMap((who) => (mgrGame.feedbackConditionConfigs.get(who) ?? []).flatMap(({ option }) => option));
  const options = play.table('fix_NPC_option_db');
  const wishes = Object.values(play.table('small_wish_db')).filter(
    ({ brings = '', when }) => /^(傍晚|晴天晚上).*心态\+/.test(brings) && !when.startsWith(`LIFE==${3 - slot}&&`),
  );
  const broken: string[] = [];
  for (const { id, brings } of wishes) {
    const deed = play.table('base_task_db')[play.table('plot_main_task_db')[id]!.baseTaskId!]!;
    mgrBag.addItemAmount(Number(deed.param), 1, '');
    const row = [...new Set(near)]
      .map((one) => options[one]!)
      .find((one) => one.Condition?.includes(`ITEM(${deed.param})`) && GameProxy.isOffered(one));
    const done = row && enjoy(play, () => GameProxy.useOption(row));
    if (!done || !keeps(gainsIn(brings!), done)) broken.push(`${brings}: ${row?.name} ${done}`);
    if (row && !mgrOptions.isUsed(row)) broken.push(`${row.name} again and again`);
    play.game.mgrGameTimer.setDayAndTime(day, 19 * 3600);
  }
  expect(broken).toEqual([]);
  expect(wishes.length).toBeGreaterThan(5);
  const free = near
    .map((id) => options[id]!)
    .filter(({ Condition = '', needCoin, needMins }) => !needCoin && needMins === 30 && !Condition.includes('ITEM('));
  const least = Math.min(...wishes.map(({ brings }) => gainsIn(brings!)[0]!));
  expect(least, 'worth its price').toBeGreaterThan(1.5 * Math.max(...free.map(({ feelNum = 0 }) => feelNum)));
});

it.each([1, 2] as const)('life %i: a gift for a neighbour brings the player what was promised, on the same day and the next', async (slot) => {
  const play = await newGame({ slot, day: 130, hour: 10 });
  const { mgrBuff, mgrGameTimer, mgrPlot, GameProxy } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  const options = Object.values(play.table('fix_NPC_option_db'));
  const gifts = options.filter(({ id, needCoin, deal }) => needCoin && deal && options.some((one) => one.id === id + 1 && one.once === 'day'));
  const broken: string[] = [];
  for (const { Condition: _, deal = '', ...buys } of gifts) {
    mgrGameTimer.setDayAndTime(130, 10 * 3600);
    play.gold = 10_000;
    GameProxy.useOption(buys);
    if (10_000 - play.gold !== numberIn(/(\d+)块/.exec(deal)![1]!)) broken.push(`${deal}: ${play.gold} left`);
    const daily = options.find(({ id }) => id === buys.id + 1)!;
    for (const day of [130, 131]) {
      mgrGameTimer.setDayAndTime(day, 10 * 3600);
      const bOffered = GameProxy.isOffered(daily);
      const done = enjoy(play, () => GameProxy.useOption(daily));
      if (!bOffered || !keeps(gainsIn(deal), done)) broken.push(`${deal}: ${bOffered} ${done}`);
      for (const effect of daily.effects ?? []) if (effect.do === 'buff' && !mgrBuff.isHaveBuffId(effect.id)) broken.push(`${deal}: no boost`);
    }
  }
  expect(broken).toEqual([]);
  expect(gifts.length).toBeGreaterThan(12);
});
