/*
 * Supplies a single ending, held back by the limit `CREW==0`.
 */
import { eventsOf } from '#content/goods/producerEvents';
import { rows } from '@/cfg';

const { ends } = eventsOf(0, 14);

export default rows('producer_event_db', 'later', [ends(1, '办公室里只剩一盆绿萝。它也在看招聘启事。', { limits: 'CREW==0' })]);
