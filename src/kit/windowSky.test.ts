import { expect, it } from 'vitest';
import { newGame } from '@/headless';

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
