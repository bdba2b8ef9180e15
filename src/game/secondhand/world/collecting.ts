import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

trips.add({ name: 'secondHand', isOn: () => game.mgrSecondHand.isInSecondHand(), tip: '当前正在收售二手物品中!' });
