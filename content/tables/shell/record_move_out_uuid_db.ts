import { rows } from '@/cfg';

/** The trial accounts of the first town meeting. */
export default rows('record_move_out_uuid_db', 'common', [
  { id: 1, uuid: '10001_1' },
  { id: 2, uuid: '10002_1' },
]);
