/*
 * Compares what suppers and rests promise in their texts with what they do to the player. Numbers
 * are read out of the Chinese texts, while `Promised` sets up a body and an hour before each
 * action and measures the change after it. The second test adds up the changes of whole
 * afternoons, so that many short rests can be weighed against a long one.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { bodies, numberIn, Promised } from '../../../test/Promised';

/**
 * Returns the number between `state` and the next Chinese comma or full stop, or 0 if the text
 * doesn't name that state.
 */
const said = (text: string, state: string) => {
  const [, number] = new RegExp(`${state}([^，。]+)`).exec(text) ?? [];
  return number ? numberIn(number) : 0;
};

it('supper and a rest cost and give exactly what their texts promise', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 18 });
  const { mgrAtHome, mgrBag, mgrGameTimer } = play.game;
  const promised = new Promised(play);
  const tomorrow = () => mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 0);
  for (const { id } of Object.values(play.table('i_cook_cookbook_db')).slice(0, 2)) mgrBag.addItemAmount(id, 9, '');
  for (const who of Object.keys(bodies)) {
    for (const guests of [[], ['NPCBrother'], ['NPCFather', 'NPCMother']])
      for (const i of mgrAtHome.getCourses(guests).keys()) {
        tomorrow();
        promised.begin(bodies[who], 18);
        const course = mgrAtHome.getCourses(guests)[i]!;
        // A text such as "[8块] 30分钟 饱腹…" gives the price '8', compared below as -8. Without the
        // brackets the price falls back to '0'.
        const [, price = '0', full = ''] = /(?:\[(\d+)块\])? 30分钟 饱腹(.*)/.exec(mgrAtHome.tellCourse(course)) ?? [];
        mgrAtHome.eat(course);
        mgrAtHome.clearTable();
        promised.compare(`${course.says} ${guests} ${who}`, -Number(price), undefined, full === '满了' ? 0 : numberIn(full));
      }
    tomorrow();
    // The second rest of a day gives nothing, and makes the player hungry.
    for (const hours of [7, 1]) {
      promised.begin(bodies[who], 10);
      const rest = mgrAtHome.tellRest(hours);
      mgrAtHome.rest(hours);
      promised.compare(`${hours} hours of rest, ${who}`, 0, ...['心态', '饱腹', '健康'].map((state) => said(rest, state)));
    }
  }
  expect(promised.broken).toEqual({});
});

const [BENCH, GRILL, NEW_TOWN] = [503_001_330, 503_001_335, 515_001_030];
it.each([1, 2] as const)('in life %i one long rest gives as much as short ones during the same afternoon', async (slot) => {
  const play = await newGame({ slot, day: 30, hour: 18 });
  const { mgrAtHome, mgrGameTimer, mgrNight, GameProxy } = play.game;
  const promised = new Promised(play);
  const afternoon = async (rest: () => unknown) => {
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 0);
    promised.begin(bodies.hungry, 14);
    // Each rest has to move the clock on, or this loop would never reach 17:00.
    while (mgrGameTimer.getHour() < 17) await rest();
    play.closeAll();
    return promised.done().reduce((sum, change) => sum + change);
  };
  const long = await afternoon(() => {
    mgrNight.tellUntilBed('', '');
    return play.tap('vPromptDialog/歇到傍晚');
  });
  const short = { bed: () => mgrAtHome.rest() } as Record<string, () => unknown>;
  for (const id of [BENCH, GRILL, NEW_TOWN])
    short[id] = () => {
      const row = play.table('fix_NPC_option_db')[id]!;
      // A choice that isn't offered here still lets an hour pass, which keeps the loop in
      // `afternoon` going.
      if (GameProxy.isOffered(row)) GameProxy.useOption(row);
      else mgrGameTimer.trySkipTime(3600);
    };
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 14 * 3600);
  promised.begin(bodies.hungry, 14);
  const gainOf = (hours: number) => said(mgrAtHome.tellRest(hours), '心态');
  expect(gainOf(4), 'and says so').toBeGreaterThan(gainOf(1));
  const better: Record<string, number> = {};
  for (const [where, rest] of Object.entries(short)) {
    const good = await afternoon(rest);
    // Equal sums pass. If short rests gave 12 and the long one 10, the place would be listed with
    // 2.
    if (good > long) better[where] = good - long;
  }
  expect(better).toEqual({});
});
