import { BREED, GRASS, pigOf, TRUFFLE } from '#content/goods/pigs';
import { rows } from '@/cfg';
import { GARBAGE_TYPE } from '@/zvframework/Const';

export default rows('pig_config_db', 'common', [
  {
    id: 1,
    fullDefault: 0.5,
    eatTime: 40,
    estrusWaitTime: 2,
    eastrusDurTime: 2,
    pregnantDurTime: 3,
    nurturingDurTime: 3,
    meatQualityInit: 50,
    garbageCd: 5,
    garbages: [
      // Grass and truffles are drawn once a minute until one of them grows. Grass must be rare enough to leave time for truffles.
      [GRASS, 0.005, GARBAGE_TYPE.pigGrass, 6],
      // One truffle every few days, worth three hours of simple work.
      [TRUFFLE, 0.0003, GARBAGE_TYPE.pigHeiSongLu, 2],
    ],
    breedCapacity: 3,
    matingPassTime: 4,
    initPigId: pigOf(BREED.white),
    initChildPigRange: [3, 4],
    initChildPigIds: [pigOf(BREED.white), pigOf(BREED.white, 'boar')],
    wildBordPigId: pigOf(BREED.wild, 'boar'),
    wildBordPigMatingCd: 168,
    wildBordPigMatingHourMin: 15,
    wildBordPigMatingHourMax: 19,
    orderMax: 4,
    orderCd: 30,
    troughFoodsLimit: 160,
    noHomeLeaveRatio: 0.5,
    noHomeLeaveMax: 2,
    hungerLeaveTime: 24,
    hungerLeaveRatio: 0.8,
    hungerLeaveMax: 2,
  },
]);
