/*
 * Fills the force tasks of slot2 from the sister's debts and lines, then from her bills and the
 * town's.
 */
import { sisterBills, townBills } from '#content/goods/bills';
import { billForce } from '#content/goods/series/bills';
import { debtForce } from '#content/goods/series/debts';
import { sisterDebts, sisterLines } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';

export default rows('force_task_db', 'slot2', [...debtForce(sisterDebts, sisterLines), ...billForce([...sisterBills, ...townBills])]);
