import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Nobody speaks to the player until he has read it, and his day begins afterwards.
trips.add({ name: 'soFar', isOn: () => game.mgrOpening.isRemembering(), bWantsQuiet: true, bHoldsClock: true });
trips.add({ name: 'backInTown', isOn: () => game.mgrOpening.isLookingRound(), bUnderWay: true });
