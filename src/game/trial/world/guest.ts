import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// No questions or news during a trial: the player's life forgets them.
trips.add({ name: 'trial', isOn: () => game.mgrZevEduRovAdido.isOnTrial(), bWantsQuiet: true });
