import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** From the stop one looks across the road at the shops: their signs stand free under the clock. */
const VIEW = { up: 205, zoom: 1 };
/** How far the stop reaches, to the sides and up and down. */
const REACH = { x: 420, y: 90 };

populate('game', (world) => {
  const stop = game.mgrGame.getPathPointData('role');
  if (!stop) return;
  world.registerCallback(() => {
    const { role, wantedView } = world;
    // Not while driving past, or looking out for puddles.
    const bHere = role?.extraActive && !game.mgrDelivery.isWorking() && Math.abs(role.x - stop.x) < REACH.x && Math.abs(role.y - stop.y) < REACH.y;
    if (bHere) world.wantedView = VIEW;
    else if (wantedView === VIEW) world.lookAsUsual();
  }, 0.3);
});
