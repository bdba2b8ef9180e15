/*
 * Makes the options that belong to debts and bills. The bills of the town are included here,
 * though `debts.ts` makes no chats for them.
 */
import { sisterBills, sonBills, townBills } from '#content/goods/bills';
import { debtOptions } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', debtOptions([...sonDebts, ...sisterDebts, ...sonBills, ...sisterBills, ...townBills]));
