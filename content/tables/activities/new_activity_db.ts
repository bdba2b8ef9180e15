import { rows } from '@/cfg';

export default rows('new_activity_db', 'common', [
  { id: 1, tips: ['GAMEVIP'] },
  { id: 2, tips: ['SPARKCAR'] },
  { id: 3, tips: ['SIGIN', 'WARORDER', 'FORECAST'] },
]);
