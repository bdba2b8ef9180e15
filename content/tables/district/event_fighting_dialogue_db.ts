import { fightShouts } from '#content/goods/districtEvents';
import { rows } from '@/cfg';

export default rows('event_fighting_dialogue_db', 'common', fightShouts);
