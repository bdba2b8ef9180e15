import { debtForce } from '#content/goods/series/debts';
import { sonDebts, sonLines } from '#content/goods/series/son';
import { rows } from '@/cfg';

export default rows('force_task_db', 'slot1', debtForce(sonDebts, sonLines));
