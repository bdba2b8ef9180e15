import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({
  name: 'patrol',
  isOn: () => game.mgrSecurityGuard.isWorking(),
  tip: '你正在当保安!',
  hud: 'bSecurityGuard',
  end: (reason) => {
    if (reason === 'night') game.mgrSecurityGuard.endPatrol();
  },
});
