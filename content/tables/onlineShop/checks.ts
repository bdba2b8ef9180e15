import { checks } from '#content/checks';
import { dealerPrice, FLASH, WHOLESALE } from '@/game/onlineShop/prices';

const PAGE = 12;

export default checks({
  stall_item_db: {
    gives: ['id'],
    wants: ['id'],
    consumeStatisId: 'item_reason_db',
    rule: (item, content) => {
      const levels = content.rows('stall_level_db');
      const privilege = Math.min(
        ...content
          .rows('game_vip_db')
          .flatMap(({ effects, params }) => effects.map((effect, i) => (effect === 'BUY_GOODS' ? 1 + params[i]! / 100 : 1))),
      );
      const usual = (item.minPrice + item.maxPrice) / 2;
      const onPage = (Math.ceil(usual * WHOLESALE[0]) * Math.min(...levels.map(({ discount }) => discount))) / 10;
      const inSale = item.type === 1 ? (Math.ceil(usual * FLASH[0]) * Math.min(...levels.map(({ limitDiscount }) => limitDiscount))) / 10 : onPage;
      const cheapest = Math.min(onPage, inSale) * privilege;
      const back = Math.max(dealerPrice(item), content.row('item_template_db', item.id)?.sellItemAmount ?? 0);
      return back > cheapest && `can cost ${cheapest.toFixed(1)} and sells again for ${back}: buying it would be a job`;
    },
  },
  stall_level_db: {
    rule: (level, content) => {
      const count = (...ratios: number[]) =>
        content.rows('stall_item_db').filter(({ quality, bBanTaoBao }) => !bBanTaoBao && ratios[quality - 1]! > 0).length;
      const { ratioLevel1, ratioLevel2, ratioLevel3, ratioLevel4, ratioLevel21, ratioLevel22, ratioLevel23, ratioLevel24 } = level;
      const least = Math.min(
        count(ratioLevel1, ratioLevel2, ratioLevel3, ratioLevel4),
        count(ratioLevel21, ratioLevel22, ratioLevel23, ratioLevel24),
      );
      return (least < PAGE && `has ${least} goods for a page of ${PAGE}`) || (level.limitOpentTime.length === 0 && 'has no hour for the flash sale');
    },
  },
});
