import { CLEANING } from '#content/tables/anniversary/anniversary.story';
import { rows } from '@/cfg';

const [SWEET_POTATO, POPSICLE, TANGERINE] = [104001008, 104001303, 104001703];

// The tickets for a won game are worth at least half an hour of work. Each stall pays them once a day.
export default rows('anniversary_config_db', 'common', [
  {
    id: 1,
    happyStart: [14, 0],
    dinnerStart: [27, 20],
    buyTicketCost: 5,
    parkGarbageReplyTaksId: CLEANING,
    garbageItems: [SWEET_POTATO, POPSICLE, TANGERINE],
    garbageCount: [1, 2],
    rewardChess: 10,
    rewardGobang: 8,
    rewardDoudizhu: 6,
  },
]);
