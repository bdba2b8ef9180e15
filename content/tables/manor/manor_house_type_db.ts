/*
 * Names the two house types; their ids are plain literals here.
 */
import { rows } from '@/cfg';

export default rows('manor_house_type_db', 'common', [
  { id: 1, name: '踏实' },
  { id: 2, name: '好玩' },
]);
