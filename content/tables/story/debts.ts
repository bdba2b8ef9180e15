import { debtChats } from '#content/goods/series/debts';
import { sisterDebts } from '#content/goods/series/sister';
import { sonDebts } from '#content/goods/series/son';
import { rows } from '@/cfg';

export default rows('chat_db', 'common', debtChats([...sonDebts, ...sisterDebts]));
