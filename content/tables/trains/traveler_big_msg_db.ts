/*
 * Puts the rumours about the train into `traveler_big_msg_db`.
 */
import { rumours } from '#content/goods/train';
import { rows } from '@/cfg';

export default rows('traveler_big_msg_db', 'common', rumours);
