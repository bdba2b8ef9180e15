import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';

it('what falls on the town is seen through its windows, also where a story brings it', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 12 });
  const { mgrWeather, mgrCataclysm } = play.game;
  await play.open('vSecurityParkingGuideDialog');
  const bRainy = () => play.view('vSecurityParkingGuideDialog').find('sky')!.children[0]!.opacity > 0;
  const seen = [[mgrWeather.isRainOrSnow(), bRainy()]];
  mgrCataclysm.isRainstorm = () => true;
  await play.step(0.1);
  expect([...seen, [mgrWeather.isRainOrSnow(), bRainy()]]).toEqual([
    [false, false],
    [true, true],
  ]);
  // The phone shows the same weather.
  expect(mgrWeather.getWeatherName()).toBe('大雨');
});

it('a rainy night has no stars behind the window', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 20, gold: 100 });
  play.game.mgrHotel.book(2);
  play.game.mgrCataclysm.isRainstorm = () => true;
  await play.open('vLightEventHotelDialog', { bIsThere: true });
  await play.step(1);
  const [rain, , night] = play.view('vLightEventHotelDialog').spriteRoom.node.find('sky')!.children;
  expect([rain!.opacity, night!.opacity]).toEqual([255, 0]);
});

it('a place under the open sky turns red before the evening, as the street does', async () => {
  const play = await newGame({ slot: 1, day: 70, hour: 12 });
  const green = async (hour: number) => {
    play.game.mgrGameTimer.setDayAndTime(70, hour * 3600);
    await play.open('vOddJobDialog', { jobId: E_JOB_ID.disFlyer });
    const [place] = play.view('vOddJobDialog').nodePlace.children;
    const light = (Reflect.get(place!, 'components') as { color?: number }[]).find(({ color }) => color !== undefined)!;
    play.closeAll();
    return (light.color! >> 8) & 255;
  };
  expect(await green(12)).toBe(255);
  expect(await green(18)).toBeLessThan(220);
});
