import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({
  name: 'secondHand',
  isOn: () => game.mgrSecondHand.isInSecondHand(),
  tip: '当前正在收售二手物品中!',
  bubble: 'pink',
  end: (reason) => reason !== 'teleport' && game.mgrSecondHand.stopSecondHandState(),
});
roleWays.add({
  name: 'secondHand',
  isOn: () => game.mgrSecondHand.isInSecondHand(),
  move: 'slc_walk',
  idle: 'slc_idle',
  companions: (which) => [{ figure: 'slc', animation: which === 'move' ? 'slc_walk' : 'slc_idle', zIndex: -1 }],
});
