import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('year2024_fireworks_config_db', 'common', [
  {
    id: 1,
    roleEmitCd: 1.2,
    emitCd: 10,
    // A rack of six five times, and a minute of sneezing.
    cloudMax: 30,
    cloudRedBagDurTime: 60,
    cloudCdTime: 300,
    // Enough to look for the next one in the list. Then the last picture goes out, and nothing happens for a moment.
    eggSpace: 12,
    eggPlayWait: 7,
    eggBigRewardIds: [10_000_250, Item.ITEM_ID_HUB_BG1, Item.ITEM_ID_HUB_BG2, 129_011_201],
    eggBigRewardRatioAbout: [10, 8],
    eggSimpleDropId: 729_011_001,
  },
]);
