import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// No questions or news during a trial, because the player's own life would forget them.
trips.add({ name: 'trial', isOn: () => game.mgrZevEduRovAdido.isOnTrial(), bWantsQuiet: true });
