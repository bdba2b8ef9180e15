import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

// Updates the festival's features while the town is loaded and the festival lasts.
populate('game', (world) => {
  const { mgrNewYear2024: feast } = game;
  feast.forgetTown();
  world.registerCallback((seconds) => {
    // Also called after the festival, so that the town's music comes back outside the street.
    const bHere = feast.isInYear2024Area();
    if (feast.isOpen()) feast.update(seconds, bHere);
    else if (feast.isPerforming()) feast.endPerformance();
  });
});
