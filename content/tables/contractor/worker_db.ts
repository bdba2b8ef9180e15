/*
 * Fills worker_db with `men`, the list from which the workers' options are also made.
 */
import { men } from '#content/goods/crew/men';
import { rows } from '@/cfg';

export default rows('worker_db', 'later', men);
