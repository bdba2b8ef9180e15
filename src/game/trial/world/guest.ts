import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// Whoever asks or tells him something now would find it forgotten.
trips.add({ name: 'trial', isOn: () => game.mgrZevEduRovAdido.isOnTrial(), bWantsQuiet: true });
