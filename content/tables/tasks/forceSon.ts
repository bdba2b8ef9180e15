/*
 * Fills the force tasks of slot1 from the son's side; the town's bills go into both slots.
 */
import { sonBills, townBills } from '#content/goods/bills';
import { billForce } from '#content/goods/series/bills';
import { debtForce } from '#content/goods/series/debts';
import { sonDebts, sonLines } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('force_task_db', 'slot1', [...debtForce(sonDebts, sonLines), ...billForce([...sonBills, ...townBills])]);
