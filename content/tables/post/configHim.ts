import { postbox } from '#content/goods/postbox';
import { rows } from '@/cfg';

// The player has written home once, or has given up the old line of his life.
export default rows('postbox_config_db', 'slot1', [postbox('PLOTTASK(1057)>2||PLOTTASK(1021)>2')]);
