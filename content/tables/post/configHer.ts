import { postbox } from '#content/goods/postbox';
import { rows } from '@/cfg';

// The two of them have found work, and a few days have passed.
export default rows('postbox_config_db', 'slot2', [postbox('DAY>4&&PLOTTASK(30000010)>2')]);
