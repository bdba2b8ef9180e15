import { cast } from '#art/people/cast';
import { checks } from '#content/checks';
import type { OptionRow } from '@/game/options/rows';

const COUNTER = 'vGeneralShopDialog';

export default checks({
  shop_template_db: {
    priceUnit: 'item_template_db',
    'items[].0': 'item_template_db',
    rule: ({ priceUnit }) => !priceUnit && 'asks for real money, and the game sells nothing for that: name an item in priceUnit',
  },
  npc_shop_db: {
    gives: ['itemId'],
    adEventId: 'ad_event_db',
    rule: ({ type, itemId, price, ticket, dialogParam }, content) => {
      const keeper = dialogParam?.[1][0];
      if (keeper && !(keeper in cast)) return `is kept by ${keeper}, whom nobody draws: people stand in art/people/cast.ts`;
      const opens = ({ effects }: OptionRow) =>
        effects.some((one) => one.do === 'open' && one.view === COUNTER && (one.context as { type: number }).type === type);
      if (!content.rows('fix_NPC_option_db').some(opens)) return `lies on counter ${type}, and nobody offers it: add an option that opens ${COUNTER}`;
      // The lottery has its own test for the worth of tickets.
      if (ticket) return false;
      const back = content.row('item_template_db', itemId)?.sellItemAmount ?? 0;
      return back >= price && `costs ${price} and sells again for ${back}: buying it would be a job`;
    },
  },
});
