import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

it('it rains at the planned hours, and puddles stay for some days', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 11.5 });
  const { mgrWeather, mgrGameTimer } = play.game;
  const puddles = () => Array.from({ length: 12 }, (_, i) => mgrWeather.isWaterPuddles(i + 1)).filter(Boolean).length;
  expect([mgrWeather.isRain(), puddles()]).toEqual([false, 0]);
  mgrGameTimer.trySkipTime(3600);
  expect(mgrWeather.isRain()).toBe(true);
  play.machine.force(0, 0.5, 0, 0.5);
  const wet = puddles();
  expect(wet).toBeGreaterThanOrEqual(2);
  mgrGameTimer.setDayAndTime(10, 30_000);
  expect(puddles()).toBe(wet);
  mgrGameTimer.setDayAndTime(14, 30_000);
  expect([mgrWeather.isRain(), puddles()]).toEqual([false, 0]);
});

it('the player uses an umbrella from the bag while it rains', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 8 });
  const { world } = play;
  const standsLike = async (day: number, hour: number) => {
    play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
    await play.step(1);
    return world.role!.resNode!.spine!.getCurAnimation();
  };
  const without = await standsLike(9, 16);
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_UMBRELLA, 1, '');
  expect({ without, inRain: await standsLike(9, 16.1), dry: await standsLike(14, 9) }).toEqual({ without: 'idle', inRain: 'umbrella', dry: 'idle' });
});

it('a person in the street opens an umbrella when the rain begins, and closes it when it is over', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 9 });
  const who = Object.values(play.world.allNpcs.NPCTony!)[0]!;
  play.world.transmitToPos(who.x - 200, who.y);
  await play.settle();
  const stands = async (day: number, hour: number) => {
    play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
    await play.step(2);
    return who.resNode?.spine?.getCurAnimation();
  };
  expect([await stands(9, 9.1), await stands(9, 16), await stands(14, 9)]).toEqual(['idle', 'umbrella', 'idle']);
});
