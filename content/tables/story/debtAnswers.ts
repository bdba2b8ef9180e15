import { debtOptions } from '#content/goods/series/debts';
import { sisterDebts } from '#content/goods/series/sister';
import { sonDebts } from '#content/goods/series/son';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', debtOptions([...sonDebts, ...sisterDebts]));
