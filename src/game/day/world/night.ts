import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Nobody calls during the night, and questions wait, because the curtain would hide them.
trips.add({ name: 'night', isOn: () => game.mgrDay.bInLight, bWantsQuiet: true });
