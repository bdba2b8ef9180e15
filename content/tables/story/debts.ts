import { debtChats } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('chat_db', 'common', debtChats([...sonDebts, ...sisterDebts]));
