import { postbox } from '#content/goods/postbox';
import { rows } from '@/cfg';

// Letters begin when the son has written home once, or has given up his old story line.
export default rows('postbox_config_db', 'slot1', [postbox('PLOTTASK(1057)>2||PLOTTASK(1021)>2')]);
