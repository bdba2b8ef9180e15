/*
 * Checks the museum's tables against each other: which items are given and wanted, and whether the
 * grades, collections and drop pools that rows refer to exist.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { wants: [Item.ITEM_ID_CULTURAL_RELIC_DETECTOR, Item.ITEM_ID_MUSEUM_INTEGRAL] },
  drop2_db: { gives: (row) => Object.entries(row).flatMap(([column, value]) => (column.startsWith('dropItem') ? [value[0] as number] : [])) },
  museum_unknown_relic_db: {
    gives: ['id'],
    wants: ['id'],
    // A lump of grade 2 needs a relic of grade 2. If its `upLvRatio` is above 0, there must also
    // be a lump of grade 3.
    rule: ({ relicQuality, upLvRatio }, { rows }) =>
      (!rows('museum_relic_db').some((relic) => relic.relicQuality === relicQuality) && 'nothing of its grade can be in it') ||
      (upLvRatio > 0 &&
        !rows('museum_unknown_relic_db').some((other) => other.relicQuality === relicQuality + 1) &&
        'can become something better, and there is nothing better'),
  },
  museum_relic_db: { gives: ['id'], wants: ['id'], type: 'museum_relic_collect_db' },
  museum_relic_collect_db: { gives: ['rewards[].0'] },
  museum_shop_db: {
    // Compares `dropId` instead of the row id, as several rows may belong to one pool.
    rule: ({ dropId }, { rows }) => !rows('drop2_db').some((row) => row.dropId === dropId) && `gives what is in pool ${dropId}, which is missing`,
  },
  museum_base_config_db: { blindBoxShopId: 'museum_shop_db', ratioSpecialItemId: 'item_template_db' },
});
