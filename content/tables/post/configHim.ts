import { postbox } from '#content/goods/postbox';
import { rows } from '@/cfg';

// Letters begin when the son has written home once (1057), or has given up the older story line (1021).
export default rows('postbox_config_db', 'slot1', [postbox('PLOTTASK(1057)>2||PLOTTASK(1021)>2')]);
