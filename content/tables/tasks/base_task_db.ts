/*
 * Gathers the base tasks of debts, bills, achievements and invites in one table, to which other
 * task tables refer by `baseTaskId`.
 */
import { achievementBases } from '#content/goods/achievements';
import { sisterBills, sonBills, townBills } from '#content/goods/bills';
import { inviteBases } from '#content/goods/invites';
import { billBases } from '#content/goods/series/bills';
import { debtBases } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

/**
 * Bills go through both builders below: once together with the debts, once alone.
 */
const bills = [...sonBills, ...sisterBills, ...townBills];
export default rows('base_task_db', 'common', [
  ...debtBases([...sonDebts, ...sisterDebts, ...bills]),
  ...billBases(bills),
  ...achievementBases,
  ...inviteBases,
]);
