import { postbox } from '#content/goods/postbox';
import { rows } from '@/cfg';

// Letters begin when the sister has found work, and not before day 5.
export default rows('postbox_config_db', 'slot2', [postbox('DAY>4&&PLOTTASK(30000010)>2')]);
