import type { Effect, OptionRow } from '@/game/options/rows';
import { RANCH_ANIM_TYPE } from '@/game/ranch/codes';
import { LEASE } from './series/ranch';
import { shutDoors } from './shutDoors';

const { cattle, sheep, chicken } = RANCH_ANIM_TYPE;
const open = (view: string, context?: object): Effect[] => [{ do: 'open', view, ...(context && { context }) }];
const graze = (id: number, name: string, animType: number): OptionRow => ({
  id,
  name,
  Condition: `RANCHIN(${animType})>0`,
  effects: [{ do: 'act', verb: 'ranch.open', animType }],
});
const gather = (id: number, name: string, animType: number): OptionRow => ({
  id,
  name,
  Condition: `RANCHOUT(${animType})>0`,
  effects: [{ do: 'act', verb: 'ranch.gather', animType }],
});
/** After the flood the ranch has been built again: one big pasture, which wants looking after. */
const REBUILT = 'SINCEFLOOD>0&&RUINED(36)==0';
/** No sheds there, and so no signs to let the animals out at: 穆伯 does it. */
const letOut = (id: number, name: string, animType: number): OptionRow => {
  const row = graze(id, name, animType);
  return { ...row, Condition: `${REBUILT}&&${row.Condition}` };
};
const boost = (id: number, name: string, which: 'dog' | 'phonograph' | 'pool'): OptionRow => ({
  id,
  name,
  Condition: 'RANCH==1',
  needCoin: 20,
  effects: [{ do: 'act', verb: 'ranch.boost', which }],
});

/** What can be done at the ranch, at its signs and in the breeding station. */
export const ranchOffers: Record<string, OptionRow> = {
  ranchLease: {
    id: 519_001_010,
    name: '承包牧场',
    Condition: 'DAY>=32&&RANCH==0',
    needCoin: 1000,
    effects: [{ do: 'act', verb: 'ranch.lease' }, { do: 'items', list: [[LEASE, 1]] }, ...shutDoors.cow.offer.effects],
  },
  ranchSell: { id: 519_001_020, name: '卖奶卖毛', Condition: 'RANCH==1', effects: open('vRanchSellDialog') },
  ranchRegister: { id: 519_001_030, name: '牲畜名册', Condition: 'RANCHANIMALS>0', effects: open('vRanchDetailedInforDialog') },
  ranchBook: { id: 519_001_040, name: '牧场手册', Condition: 'RANCH==1', effects: open('vRanchBookDialog') },
  buyAnimals: { id: 519_001_050, name: '买牲口', Condition: 'RANCH==1', effects: open('vFarmStoreDialog', { list: 1 }) },
  grazeCattle: graze(519_001_110, '放牧', cattle),
  gatherCattle: gather(519_001_120, '收牧', cattle),
  letCattleOut: letOut(519_001_140, '放牛', cattle),
  growCowshed: { id: 519_001_130, name: '扩建牛棚', Condition: 'RANCH==1', effects: open('vRanchCowshedUpDialog', { animType: cattle }) },
  grazeSheep: graze(519_001_210, '放牧', sheep),
  gatherSheep: gather(519_001_220, '收牧', sheep),
  letSheepOut: letOut(519_001_240, '放羊', sheep),
  growSheepfold: { id: 519_001_230, name: '扩建羊圈', Condition: 'RANCH==1', effects: open('vRanchCowshedUpDialog', { animType: sheep }) },
  grazeHens: graze(519_001_310, '放鸡', chicken),
  gatherHens: gather(519_001_320, '收鸡', chicken),
  breed: { id: 519_002_010, name: '繁育', Condition: 'RANCHGROWN>0', effects: open('vRanchBreedDialog') },
  experiment: { id: 519_002_020, name: '实验', Condition: 'RANCHGROWN>0', effects: open('vRanchExperimentDialog') },
  /** It does nothing for the herd: it is there, and that is nice. */
  dogBoost: { ...boost(519_003_010, '给狗买根骨头', 'dog'), feelNum: 15 },
  musicBoost: boost(519_003_020, '放张唱片', 'phonograph'),
  poolBoost: boost(519_003_030, '换一池清水', 'pool'),
  grassHand: {
    id: 519_003_040,
    name: '请人看草',
    Condition: `${REBUILT}&&RANCH==1`,
    needCoin: 20,
    effects: [{ do: 'act', verb: 'ranch.assist' }],
  },
};
