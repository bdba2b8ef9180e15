import { person } from '#content/goods/answering';
import { rows } from '@/cfg';

/** Once he has given land to the player, he comes out to see how everybody is doing. */
export default rows('fix_NPC_feedback_db', 'common', [person(59, 'Agronomist', '谷技术员', { Condition: 'PLOTTASK(211001010)>2' })]);
