import { thanks } from '#content/goods/thanks';
import { rows } from '@/cfg';

export default rows('plot_thanks_db', 'later', [...thanks]);
