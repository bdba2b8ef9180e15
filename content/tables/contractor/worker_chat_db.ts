/*
 * Fills worker_chat_db with `crewTalks`, whose links must not lead round in a circle.
 */
import { crewTalks } from '#content/goods/crew/talks';
import { rows } from '@/cfg';

export default rows('worker_chat_db', 'common', crewTalks);
