import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

// The festival's features have their turns while somebody is in the town, and only as long as it lasts.
populate('game', (world) => {
  const { mgrNewYear2024: feast } = game;
  feast.forgetTown();
  world.registerCallback((seconds) => {
    // The town's music comes back with the way out of the street, also when the festival is over.
    const bHere = feast.isInYear2024Area();
    if (feast.isOpen()) feast.update(seconds, bHere);
    else if (feast.isPerforming()) feast.endPerformance();
  });
});
