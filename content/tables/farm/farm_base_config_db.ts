import { EXTRACTOR } from '#content/goods/farmTools';
import { rows } from '@/cfg';

export default rows('farm_base_config_db', 'common', [
  {
    id: 1,
    greenhousePrice: 6000,
    originOrderRefreshCount: 3,
    extractGeneItemId: EXTRACTOR,
    showGeneCondition: 'PLOTTASK(10004000)>2',
    bookBeginTask: 10_004_000,
  },
]);
