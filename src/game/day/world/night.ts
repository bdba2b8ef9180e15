import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Behind the curtain nobody calls, and no question would be seen.
trips.add({ name: 'night', isOn: () => game.mgrDay.bInLight, bWantsQuiet: true });
