/*
 * Registers the lines spoken in dreams, which dream_db names through wordIds.
 */
import { dreamWords } from '#content/goods/dreams';
import { rows } from '@/cfg';

export default rows('dream_word_db', 'slot2', dreamWords);
