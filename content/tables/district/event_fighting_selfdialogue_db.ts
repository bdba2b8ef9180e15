import { ownWords } from '#content/goods/districtEvents';
import { rows } from '@/cfg';

export default rows('event_fighting_selfdialogue_db', 'common', ownWords);
