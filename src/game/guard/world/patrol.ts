/*
 * Registers the patrol as a trip, with its tip and the things it seeks, and gives the player the
 * guard's walk and idle animations for as long as the patrol lasts.
 */
import { workWay } from '@/world/role/errands';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({
  name: 'patrol',
  isOn: () => game.mgrSecurityGuard.isWorking(),
  tip: '你正在当保安!',
  hud: 'bSecurityGuard',
  seeks: (whom) => game.mgrSecurityGuard.isCase(whom),
  end: (reason) => {
    // Night and hospital end the patrol; for other reasons it goes on.
    if (reason === 'night' || reason === 'hospital') game.mgrSecurityGuard.endPatrol();
  },
});
roleWays.add(workWay('securityGuard', () => game.mgrSecurityGuard.isWorking(), 'roleMoveAnimSecurity', 'baoan__run', 'baoan_idle'));
