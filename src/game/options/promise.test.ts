/*
 * Holds every option of the table against the words on its button, in two kinds of life. For each
 * one `Promised` sets up the start, the words are turned into numbers, the option is used, and the
 * real changes are compared with them. Deviations gather in `promised.broken`, so one run lists
 * them all instead of stopping at the first.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { hurry } from '../../../test/hurry';
import { bodies, numberIn, Promised, states } from '../../../test/Promised';
import type { OptionRow } from './rows';

/** The price on a button: 坐到新区[2块]. */
const priceIn = (words: string): number => Number(/\[([\d.]+)块\]/.exec(words)?.[1] ?? 0);
/**
 * 30分钟 gives 30; words without minutes give 0.
 */
const minutesIn = (words: string): number => Number(/(\d+)分钟/.exec(words)?.[1] ?? 0);
const HOUR = 10;

it.each([1, 2] as const)('in life %s every choice costs the money and time on its button, and none is too expensive', async (slot) => {
  const play = await newGame({ slot, day: 40, hour: HOUR });
  const { GameProxy, mgrDirector, mgrGameTimer } = play.game;
  const promised = new Promised(play);
  hurry(play.game);
  // No offer may end the life or leave the town.
  mgrDirector.warpSceneWithEffect = () => {};
  mgrGameTimer.gameFailed = () => {};
  const options = play.table('fix_NPC_option_db');
  const take = (what: string, row: OptionRow, words: string) => {
    promised.begin(undefined, HOUR);
    const refusals = play.tips.length;
    const price = priceIn(words);
    GameProxy.useOption(row);
    // An offer that is refused costs nothing.
    const gained = promised.done()[0]! > 0 ? undefined : -price;
    promised.compare(what, play.tips.length > refusals && promised.done()[0] === 0 ? 0 : gained);
    const minutes = Math.round(60 * (mgrGameTimer.getHour() - HOUR));
    // Compared only if the clock has moved: 10.5 after a start at 10 makes 30 minutes.
    if (minutes && minutes !== minutesIn(words)) promised.broken[`${what}: time`] = `${minutes} minutes`;
    play.closeAll();
  };
  for (const row of Object.values(options)) take(`${row.id} ${row.name}`, row, GameProxy.pricedName(row));

  // Answers in a story name the price of the offer behind them, and are left out when the purse is too small.
  play.gold = 0;
  for (const { id, textOptions = [], optionEffects = [] } of Object.values(play.table('story_db')))
    for (const [i, says] of textOptions.entries()) {
      // An answer without an offer falls back to 0 and is skipped if the table has no such row.
      const row = options[optionEffects[i] ?? 0];
      if (row && GameProxy.priceOf(row) > 0 && GameProxy.isOfferedToday(row)) promised.broken[`${id} ${says}`] = 'offered to an empty purse';
    }
  expect(promised.broken).toEqual({});
});

it.each([1, 2] as const)('in life %s each treat changes the body as its button says, also the third time', async (slot) => {
  const play = await newGame({ slot, day: 40, hour: HOUR });
  const { GameProxy, mgrDirector } = play.game;
  const promised = new Promised(play);
  hurry(play.game);
  mgrDirector.warpSceneWithEffect = () => {};
  const treats = Object.values(play.table('fix_NPC_option_db')).filter(
    ({ work, feelNum = 0, fullNum = 0, healthNum = 0 }) => !work && Math.max(feelNum, fullNum, healthNum) > 0,
  );
  let told = 0;
  // The third round repeats the first on a body that is hungry again, so a treat that has become
  // weaker must say so.
  for (const row of treats)
    for (const who of ['hungry', 'content', 'hungry']) {
      promised.begin(bodies[who], HOUR);
      const [, below = ''] = GameProxy.tellOption(row).split('\n');
      // A state that the button doesn't mention counts as 0, so an unannounced change is found as
      // well.
      const said = states.map((state) => numberIn(new RegExp(`${state}(\\S+)`).exec(below)?.[1] ?? '0'));
      const refusals = play.tips.length;
      GameProxy.useOption(row);
      if (play.tips.length === refusals || promised.done().some(Boolean)) {
        promised.compare(`${row.id} ${row.name} ${who}`, undefined, ...said);
        told++;
      }
      play.closeAll();
    }
  expect(promised.broken).toEqual({});
  // Refused treats aren't counted. With three rounds for each treat, more than a third must really
  // have been compared.
  expect(told).toBeGreaterThan(treats.length);
});
