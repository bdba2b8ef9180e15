import { almsRanges } from '#content/goods/series/alms';
import { rows } from '@/cfg';

export default rows('alms_range_db', 'common', almsRanges);
