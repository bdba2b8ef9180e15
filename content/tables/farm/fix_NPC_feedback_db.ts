import { person } from '#content/goods/answering';
import { rows } from '@/cfg';

/** 谷技术员 stands beside the field once he has given land to the player. */
export default rows('fix_NPC_feedback_db', 'common', [person(59, 'Agronomist', '谷技术员', { Condition: 'PLOTTASK(211001010)>2' })]);
