import { news, newsId } from '#content/goods/news';
import { rows } from '@/cfg';

const allBut = (...keys: string[]) => Object.keys(news).filter((key) => !keys.includes(key));

export default rows('radio_station_news_pool_db', 'common', [
  { id: 1, bMinimumGuarantee: 1, newIds: Object.keys(news).map(newsId) },
  // A newcomer has no cattle and hardly a field, so the news is about early jobs. The rain of money is left out, because it would pay more than those
  // jobs.
  { id: 2, condition: 'DAY<15', newIds: ['fish', 'chess', 'tailwind', 'headwind', 'scrap', 'hands', 'growth'].map(newsId) },
  // After the flood no money rains. Until the town has enough food again, fields and sheds are empty, so there is no news about them.
  { id: 3, condition: 'FLOODSTAGE>=3', newIds: allBut('rain').map(newsId) },
  { id: 4, condition: 'FLOODSTAGE==3', newIds: allBut('rain', 'growth', 'harvest', 'blessing').map(newsId) },
]);
