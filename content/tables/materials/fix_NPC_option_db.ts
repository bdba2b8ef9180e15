/*
 * Registers the options that the works story's answers can trigger.
 */
import { worksOptions } from '#content/goods/series/works';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', worksOptions);
