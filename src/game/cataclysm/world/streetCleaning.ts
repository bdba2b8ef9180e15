import { type Companion, roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';

const truck = (which: 'move' | 'idle'): Companion[] => [
  { figure: 'vehicleBack', animation: which === 'move' ? 'shuiche_walk' : 'shuiche_idle', zIndex: -1, pace: 1 },
];
roleWays.add({
  name: 'streetCleaning',
  isOn: () => game.mgrCataclysm2.isInClean(),
  move: 'ty_qiche01',
  idle: 'ty_qiche01',
  beside: 45,
  companions: truck,
});
