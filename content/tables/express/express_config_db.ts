/*
 * Holds the one row of settings for the station, from staff and training to crowds, waste paper
 * and lost things.
 */
import { rows } from '@/cfg';

/**
 * Days are pairs of month and day, so [6, 18] is 18 June, and hours are pairs of start and end.
 * The two staff skill levels, 2 and 4, have to stay within the five levels of
 * express_staff_level_db.
 */
export default rows('express_config_db', 'common', [
  {
    id: 1,
    defaultGoodsShelvesLv: 1,
    staffMaxCount: 6,
    staffTrainParams: [
      [80, 60, 20],
      [200, 85, 10],
      [0, 100, 5],
    ],
    commentMaxCount: 80,
    specialWeights: [
      [1, 55],
      [2, 45],
    ],
    specialSpace: [60, 90],
    // Singles' day, the one after it, new year's shopping, and the sale in June
    highFlowDays: [
      [11, 11],
      [12, 12],
      [1, 18],
      [6, 18],
    ],
    // In the morning, and on the way home
    highFlowHours: [
      [9, 11],
      [17, 19],
    ],
    highFlowAddNum: 1,
    crazyAddFlow: 3,
    customerSpace: 11,
    customerSpaceRatio: 0.25,
    customerMaxCount: 12,
    crazyDur: 60,
    incomeAddDur: 60,
    maxWorkTime: 4,
    superStaffComeInTime: 60,
    superStaffDur: 60,
    recyclePrice: [1, 2],
    recycleSpace: 40,
    staffGratuityRatio: 30,
    staffLoafSilenceDur: 3,
    staffLoseDur: 20,
    staffUnlockSkill1Lv: 2,
    staffUnlockSkill2Lv: 4,
    staffAddWagesNum: 2,
    staffBoredShifts: 3,
    orderExp: 10,
    cockroachExp: 15,
    lostThings: ['icon/glasses', 'icon/key', 'icon/purse', 'icon/gloves', 'icon/mobile-phone', 'icon/socks'],
  },
]);
