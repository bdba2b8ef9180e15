import { checks } from '#content/checks';

export default checks({
  museum_unknown_relic_db: {
    id: 'item_template_db',
    rule: ({ relicQuality, upLvRatio }, { rows }) =>
      (!rows('museum_relic_db').some((relic) => relic.relicQuality === relicQuality) && 'nothing of its grade can be in it') ||
      (upLvRatio > 0 &&
        !rows('museum_unknown_relic_db').some((other) => other.relicQuality === relicQuality + 1) &&
        'can become something better, and there is nothing better'),
  },
  museum_relic_db: { id: 'item_template_db', type: 'museum_relic_collect_db' },
  museum_relic_collect_db: { 'rewards[].0': 'item_template_db' },
  museum_shop_db: {
    rule: ({ dropId }, { rows }) => !rows('drop2_db').some((row) => row.dropId === dropId) && `gives what is in pool ${dropId}, which is missing`,
  },
  museum_base_config_db: { blindBoxShopId: 'museum_shop_db', ratioSpecialItemId: 'item_template_db' },
});
