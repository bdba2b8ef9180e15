import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('year2024_fireworks_config_db', 'common', [
  {
    id: 1,
    roleEmitCd: 1.2,
    emitCd: 10,
    // 30 fireworks fill the cloud: as many as five full racks. Then it sneezes for a minute.
    cloudMax: 30,
    cloudRedBagDurTime: 60,
    cloudCdTime: 300,
    // `eggSpace`: enough time to find the next firework in the list. `eggPlayWait`: the last burst fades, and for a moment nothing happens.
    eggSpace: 12,
    eggPlayWait: 7,
    eggBigRewardIds: [10_000_250, Item.ITEM_ID_HUB_BG1, Item.ITEM_ID_HUB_BG2, 129_011_201],
    eggBigRewardRatioAbout: [10, 8],
    eggSimpleDropId: 729_011_001,
  },
]);
