import { townBills } from '#content/goods/bills';
import { billWords } from '#content/goods/series/bills';
import { debtChats } from '#content/goods/series/debts';
import { rows } from '@/cfg';

/** Loaded later, because nobody hears of these debts in the first months. */
export default rows('chat_db', 'later', [...debtChats(townBills), ...billWords(townBills)]);
