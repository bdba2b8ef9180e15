import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// A live leaves all other work possible, but keeps away interruptions with questions. Leaving the town ends it without a summary.
trips.add({
  name: 'ownLive',
  isOn: () => game.mgrOutdoorLive.isInOutdoorLive(),
  bWantsQuiet: true,
  bHoldsNight: true,
  end: (reason) => {
    if (reason === 'leave') game.mgrOutdoorLive.endOutdoorLive(true);
  },
});
