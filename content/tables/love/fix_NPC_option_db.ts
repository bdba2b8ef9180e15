/*
 * Hands the imported `loveOptions` unchanged to `rows` for `fix_NPC_option_db`.
 */
import { loveOptions } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', loveOptions);
