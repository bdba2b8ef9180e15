/*
 * Checks that the shop shows exactly one ticket sign, and none once the host's setting forbids
 * tickets.
 */
import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';

it('有福杂货 has a sign for tickets, unless the host forbids them', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 10 });
  const plates = async () => {
    play.world.transmitToFunc('BuildingStore');
    await play.settle();
    const store = play.world.allDecorates.find(({ name }) => name === 'BuildingStore')!;
    return store.resNode!.children.filter(({ name }) => name === 'art07').length;
  };
  expect(await plates()).toBe(1);
  // Answers 1 for whatever key is asked. The scene has to be entered again afterwards, so that the
  // shop is built under this setting.
  vi.spyOn(play.game.mgrSdk, 'getCopNumberValueByKey').mockReturnValue(1);
  play.game.mgrGame.enterGameScene();
  await play.step(3);
  expect(await plates()).toBe(0);
});
