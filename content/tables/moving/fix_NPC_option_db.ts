import { answersAtTheDoor } from '#content/goods/moving';
import { SIGNS_UP } from '#content/goods/series/moving';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', [...answersAtTheDoor, { id: SIGNS_UP, name: '', effects: [{ do: 'act', verb: 'moving.join' }] }]);
