import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

// All jobs stay possible during a stream, but no dialog interrupts it with a question. Leaving the town ends it without a summary.
trips.add({
  name: 'ownLive',
  isOn: () => game.mgrOutdoorLive.isInOutdoorLive(),
  bWantsQuiet: true,
  bHoldsNight: true,
  end: (reason) => {
    if (reason === 'leave') game.mgrOutdoorLive.endOutdoorLive(true);
  },
});
