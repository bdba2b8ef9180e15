/*
 * Registers the ranges of sums, each with the id of the talk that answers it.
 */
import { almsRanges } from '#content/tables/invest/alms.story';
import { rows } from '@/cfg';

export default rows('alms_range_db', 'common', almsRanges);
