import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from './readStory';
import { Townsman } from './Townsman';

it.each([1, 2] as const)(
  'a newcomer of life %i works, eats and sleeps his way to the third day',
  async (slot) => {
    const play = await newGame();
    await play.tap(`vGameRoleSelectDialog/buttonNewGame${slot}`);
    await readStory(play);
    await readStory(play, 'vChatDialog');
    const player = new Townsman(play);
    await player.followGuide();
    if (slot === 2) await player.sleep();
    while (player.day < 3) {
      await player.ask('BuildingBath', '看澡堂');
      await player.ask('BuildingRestaurantChina', '吃顿热的[16块]');
      await player.ask('BuildingHotel', '订今晚的房');
      await play.tap('room1/buttonBook');
      await play.tap('vHotelDialog/buttonClose');
      await player.sleep();
    }
    expect(player.gold).toBeGreaterThan(20);
  },
  120_000,
);
