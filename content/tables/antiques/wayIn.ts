/*
 * Opens the dialogs for antiques and treasures at their places. The dealer, at both his spots, and
 * the shop share one list of offers, while the pavilion has its own.
 */
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';
import { RADIO_STATION_EFFECT_TYPE as E } from '@/game/radio/effects';

const [DEALER, DEALER_IN_PARK, SHOP, PAVILION] = [23, 1023, 148, 149];
/**
 * The dealer's line about the locked cabinet uses the opposite, DAY<20, so move both together.
 * Mending also asks for ANTIQUES above 0.
 */
const OPEN = 'DAY>=20';
const deals = ['lookAtAntiques', 'mendAntiques'];

export default wayIn({
  offers: {
    identifyTreasure: { id: 527_020_010, name: '鉴定宝物', effects: [opens('vTreasureIdentifyDialog')] },
    sellTreasure: { id: 527_020_020, name: '出售宝物', effects: [opens('vTreasureSellDialog')] },
    lookAtAntiques: { id: 527_020_030, name: '看古董', Condition: OPEN, effects: [opens('vAntiqueSelectDialog')] },
    mendAntiques: {
      id: 527_020_040,
      name: '修古董',
      Condition: `${OPEN}&&ANTIQUES>0`,
      effects: [opens('vAntiqueRepairSelectDialog')],
    },
  },
  talk: [
    // Without lines here, because 七月 herself answers at the door.
    [PAVILION, '', [], ['identifyTreasure', 'sellTreasure', 'qiyueMeal']],
    [DEALER, '', [], deals],
    [DEALER_IN_PARK, '', [], deals],
    [SHOP, '', [], deals],
  ],
  moments: [
    [DEALER, 'DAY<20', '柜子还锁着。钥匙在……过些日子，我就想起……'],
    [DEALER, `RADIO(${E.ANTIQUE_EARNINGS})==1`, '都说我的东西要涨。我一听，就舍不……'],
  ],
});
