import { betaDogs } from '#content/goods/series/chase';
import { rows } from '@/cfg';

export default rows('beta_dog_db', 'common', [...betaDogs]);
