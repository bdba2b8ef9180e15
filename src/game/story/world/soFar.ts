import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Who wants to speak to him waits until he has read it.
trips.add({ name: 'soFar', isOn: () => game.mgrOpening.isRemembering(), bWantsQuiet: true });
