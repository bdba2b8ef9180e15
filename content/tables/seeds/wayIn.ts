import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const CENTRE = 145;

export default wayIn({
  offers: {
    mixSeeds: {
      id: 516_224_010,
      name: '种子合成',
      Condition: 'FLOODSTAGE>=4',
      effects: [opens('vCataclysm3SeedSynthesisDialog')],
    },
  },
  talk: [[CENTRE, '', [], ['mixSeeds']]],
  moments: [[CENTRE, 'FLOODSTAGE>=4', '/shy 滚筒又响了。别担心，是里头在翻身。']],
});
