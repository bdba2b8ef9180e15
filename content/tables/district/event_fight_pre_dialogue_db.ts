import { fightOpenings } from '#content/goods/districtEvents';
import { rows } from '@/cfg';

export default rows('event_fight_pre_dialogue_db', 'common', fightOpenings);
