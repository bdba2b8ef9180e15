import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Nobody speaks to the player until he has read it.
trips.add({ name: 'soFar', isOn: () => game.mgrOpening.isRemembering(), bWantsQuiet: true });
