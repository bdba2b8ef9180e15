/*
 * Registers the option that installs the app, under the id to which the beggar's advice points.
 */
import { GET_APP } from '#content/goods/series/alms';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', [{ id: GET_APP, name: '装上合伙人', effects: [{ do: 'act', verb: 'invest.app' }] }]);
