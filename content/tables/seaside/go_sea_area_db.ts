import { SEA } from '#content/goods/seaCreatures';
import { rows } from '@/cfg';

// The lower an area lies on the beach, the better its creatures.
export default rows('go_sea_area_db', 'common', [
  {
    id: 1,
    pathPoint: 'goSeaArea1',
    width: 260,
    height: 120,
    creatureAmountRange: [6, 9],
    creatureWeights: [
      [SEA.clam, 34],
      [SEA.whelk, 22],
      [SEA.starfish, 14],
      [SEA.hermit, 14],
      [SEA.crab, 16],
    ],
  },
  {
    id: 2,
    pathPoint: 'goSeaArea2',
    width: 320,
    height: 140,
    creatureAmountRange: [8, 12],
    creatureWeights: [
      [SEA.clam, 30],
      [SEA.whelk, 20],
      [SEA.hermit, 12],
      [SEA.crab, 20],
      [SEA.razorClam, 14],
      [SEA.scallop, 4],
    ],
  },
  {
    id: 3,
    pathPoint: 'goSeaArea3',
    width: 240,
    height: 120,
    creatureAmountRange: [6, 9],
    creatureWeights: [
      [SEA.clam, 24],
      [SEA.whelk, 18],
      [SEA.starfish, 10],
      [SEA.crab, 24],
      [SEA.razorClam, 20],
      [SEA.octopus, 4],
    ],
  },
  {
    id: 4,
    pathPoint: 'goSeaArea4',
    width: 260,
    height: 70,
    creatureAmountRange: [7, 11],
    creatureWeights: [
      [SEA.clam, 20],
      [SEA.crab, 24],
      [SEA.scallop, 18],
      [SEA.shrimp, 18],
      [SEA.octopus, 10],
      [SEA.cucumber, 7],
      [SEA.lobster, 3],
    ],
  },
  {
    id: 5,
    pathPoint: 'goSeaArea5',
    width: 260,
    height: 70,
    creatureAmountRange: [3, 5],
    creatureWeights: [
      [SEA.blowfish, 46],
      [SEA.jellyfish, 40],
      [SEA.octopus, 10],
      [SEA.lobster, 4],
    ],
    bPool: true,
  },
]);
