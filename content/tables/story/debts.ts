/*
 * Makes the chats about the debts and bills of both lives.
 */
import { sisterBills, sonBills } from '#content/goods/bills';
import { billWords } from '#content/goods/series/bills';
import { debtChats } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

/**
 * Bills go through both makers and get chats as well as words of their own; debts go only through
 * `debtChats`.
 */
const bills = [...sonBills, ...sisterBills];
export default rows('chat_db', 'common', [...debtChats([...sonDebts, ...sisterDebts, ...bills]), ...billWords(bills)]);
