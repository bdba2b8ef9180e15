import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** Camera view at the bus stop. It shows the shops across the road, with their signs below the clock of the screen. */
const VIEW = { up: 205, zoom: 1 };
/** Map units from the stop within which this view holds. */
const REACH = { x: 420, y: 90 };

populate('game', (world) => {
  const stop = game.mgrGame.getPathPointData('role');
  if (!stop) return;
  world.registerCallback(() => {
    const { role, wantedView } = world;
    // Not while the player drives past, or delivers meals and has to look out for puddles.
    const bHere = role?.extraActive && !game.mgrDelivery.isWorking() && Math.abs(role.x - stop.x) < REACH.x && Math.abs(role.y - stop.y) < REACH.y;
    if (bHere) world.wantedView = VIEW;
    else if (wantedView === VIEW) world.lookAsUsual();
  }, 0.3);
});
