/*
 * Holds the one row of farm settings; the gene condition and bookBeginTask both come from the
 * book's first step.
 */
import { EXTRACTOR } from '#content/goods/farmTools';
import { bookBegins } from '#content/tables/farm/farm.story';
import { rows } from '@/cfg';

export default rows('farm_base_config_db', 'common', [
  {
    id: 1,
    greenhousePrice: 6000,
    originOrderRefreshCount: 3,
    extractGeneItemId: EXTRACTOR,
    showGeneCondition: `PLOTTASK(${bookBegins})>2`,
    bookBeginTask: bookBegins,
  },
]);
