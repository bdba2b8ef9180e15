import { balloonDrop, SPECIAL } from '#content/goods/anniversary/balloons';
import { rows } from '@/cfg';

export default rows('anniversary2024_base_config_db', 'common', [
  {
    id: 1,
    firstDay: 2,
    checkCondition: 'PLOTTASK(19020001)>2',
    costFull: 1,
    shootAngleRange: [40, 0, 80],
    boomOtherRadius: 500,
    costTicket: 10,
    costTicket2: 15,
    specialRewardIds: Object.values(SPECIAL),
    specialAddRatio: 0.2,
    normalRewardDropId: balloonDrop.cards,
  },
]);
