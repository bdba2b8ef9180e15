import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// It is no work of its own, and leaves all others open; but nobody bursts in with a question. Whoever leaves the town leaves his audience, without a word.
trips.add({
  name: 'ownLive',
  isOn: () => game.mgrOutdoorLive.isInOutdoorLive(),
  bWantsQuiet: true,
  bHoldsNight: true,
  end: (reason) => {
    if (reason === 'leave') game.mgrOutdoorLive.endOutdoorLive(true);
  },
});
