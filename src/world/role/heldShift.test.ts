import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

interface Place {
  view: 'vDrivingTest2Dialog' | 'vPigStoryDialog' | 'vExpressGameDialog';
  /** A number that grows while a key for the right is held. */
  where(play: Play): number;
}
const places: Place[] = [
  { view: 'vDrivingTest2Dialog', where: (play) => -play.view('vDrivingTest2Dialog').nodeSteeringWheel.angle },
  { view: 'vPigStoryDialog', where: (play) => play.view('vPigStoryDialog').nodeRole.x },
  // Behind the counter the player turns, but doesn't walk. Figures are drawn looking to the left.
  { view: 'vExpressGameDialog', where: (play) => -play.view('vExpressGameDialog').gameCtl.role.itemRoot.scaleX },
];

it.each(places.flatMap((place) => ['d', 'arrowright'].map((key) => ({ ...place, key }))))(
  '$view: $key goes to the right, also for a player who holds shift to run',
  async ({ view, where, key }) => {
    const play = await newGame({ slot: 1, day: 60, hour: 10 });
    await play.open(view, { bSimulation: true });
    await play.step(1);
    play.game.mgrGuide.cancelGuide();
    const from = where(play);
    await play.key(['shift', key], 0.4);
    expect(where(play)).toBeGreaterThan(from);
  },
);
