import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Until a returning player has read how their life stands, nobody speaks to them and the day doesn't begin.
trips.add({ name: 'soFar', isOn: () => game.mgrOpening.isRemembering(), bWantsQuiet: true, bHoldsClock: true });
trips.add({ name: 'backInTown', isOn: () => game.mgrOpening.isLookingRound(), bUnderWay: true });
