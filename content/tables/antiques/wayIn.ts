import { wayIn } from '#content/wayIn';

const PAVILION = 149;

export default wayIn({
  offers: {
    identifyTreasure: { id: 527_020_010, name: '鉴定宝物', effects: [{ do: 'open', view: 'vTreasureIdentifyDialog' }] },
    sellTreasure: { id: 527_020_020, name: '出售宝物', effects: [{ do: 'open', view: 'vTreasureSellDialog' }] },
  },
  talk: [[PAVILION, '', [], ['identifyTreasure', 'sellTreasure']]],
});
