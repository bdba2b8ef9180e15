import { rows } from '@/cfg';

export default rows('stall_base_config_db', 'common', [
  {
    id: 1,
    // An afternoon's worth of small things: socks, a disc, a hairpin, a rose, a cookbook, wool, a screwdriver
    giveItemIds: [201, 104002108, 104002206, 104002001, 104002402, 104003112, 104003002],
    adPosIds: [4, 5],
    stallOnlineGridCount: 8,
    stallOnlineNeedAdUnlockGrids: [4, 5, 6, 7],
    stallOnlineSellCount: 3,
    stallOnlineSellSpace: [90, 240],
    stallOnlineSellMinRatio: 0.05,
    // The online shop should earn by goods that were bought cheaply, not by high prices.
    stallOnlinePriceParam: [5, -20, 5],
    stallRentTime: 168,
    stallRentTime1: 24,
  },
]);
