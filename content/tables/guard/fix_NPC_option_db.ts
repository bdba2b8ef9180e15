/*
 * Defines the option that sends `MSG_EXPOSE_THIEF` when it takes effect.
 */
import { EXPOSE } from '#content/goods/thieves';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', [{ id: EXPOSE, name: '', effects: [{ do: 'send', message: 'MSG_EXPOSE_THIEF' }] }]);
