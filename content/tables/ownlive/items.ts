/*
 * Makes an item of each stream effect, under the same id that outdoor_live_effect_db uses.
 */
import { goods } from '#content/goods/goods';
import { effects } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  goods(
    'daily',
    '亮相：户外直播',
    effects.map(({ id, name, icon, price, desc }) => [id, name, icon, price, desc]),
  ),
);
