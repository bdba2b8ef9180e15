/*
 * Builds the whole piece from a single badge named labelNone.
 */
import { badge } from '@/kit/controls';

export default badge('labelNone');
