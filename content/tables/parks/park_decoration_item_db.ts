/*
 * Registers the decorations for the park, prepared elsewhere, as they are.
 */
import { parkDecorations } from '#content/goods/parks';
import { rows } from '@/cfg';

export default rows('park_decoration_item_db', 'common', parkDecorations);
