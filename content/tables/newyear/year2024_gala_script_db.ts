import { gala } from '#content/goods/newyear/gala/evenings';
import { rows } from '@/cfg';

export default rows('year2024_gala_script_db', 'later', gala.scripts);
