/*
 * Adds the park's items, prepared elsewhere, to the item templates.
 */
import { parkItems } from '#content/goods/parks';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', parkItems);
