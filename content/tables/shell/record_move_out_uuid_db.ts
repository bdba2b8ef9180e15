import { rows } from '@/cfg';

/** The test accounts of the first players' meeting: their saves may be moved. */
export default rows('record_move_out_uuid_db', 'common', [
  { id: 1, uuid: '10001_1' },
  { id: 2, uuid: '10002_1' },
]);
