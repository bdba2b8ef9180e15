import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

// Updates all parts of the festival while the town is open and the festival is on.
populate('game', (world) => {
  const { mgrNewYear2024: feast } = game;
  feast.forgetTown();
  world.registerCallback((seconds) => {
    // The place is checked even after the festival, because the check also brings back the town's music.
    const bHere = feast.isInYear2024Area();
    if (feast.isOpen()) feast.update(seconds, bHere);
    else if (feast.isPerforming()) feast.endPerformance();
  });
});
