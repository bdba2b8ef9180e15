/*
 * Lets the player enter the wood and sell logs. Offers are defined once under a key, and each
 * place lists the keys it shows.
 */
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/**
 * The hours 7 to 18 repeat those in `felling_base_config_db`, so change both together.
 */
export default wayIn({
  offers: {
    fell: {
      id: 523002010,
      name: '伐木',
      Condition: 'AXE>0',
      work: { from: 7, to: 18, clumsy: 40, hour: 65, called: '伐木卖给木材场' },
      effects: [{ do: 'act', verb: 'felling.enter' }],
    },
    sellWood: { id: 523002020, name: '卖木头', effects: [opens('vFellingSellDialog')] },
  },
  talk: [
    [178, '', ['松树林。风从树顶上走过去，没下来。牌子上写着：进山带斧头，有福杂货有卖。'], ['fell']],
    // The lines of the timber yard are in `townTalk.ts`.
    [143, '', [], ['sellWood']],
  ],
});
