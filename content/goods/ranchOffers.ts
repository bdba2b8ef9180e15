import { opens } from '#content/goods/opens';
import { LEASE } from '#content/tables/ranch/ranch.story';
import type { OptionRow } from '@/game/options/rows';
import { RANCH_ANIM_TYPE } from '@/game/ranch/codes';
import { shutDoors } from './shutDoors';

const { cattle, sheep, chicken } = RANCH_ANIM_TYPE;
/** The sheds exist only before the flood. On the pasture that is built afterwards animals graze day and night. */
const SHEDS = 'SINCEFLOOD==0';
const graze = (id: number, name: string, animType: number): OptionRow => ({
  id,
  name,
  Condition: `${SHEDS}&&RANCHIN(${animType})>0`,
  effects: [{ do: 'act', verb: 'ranch.open', animType }],
});
const gather = (id: number, name: string, animType: number): OptionRow => ({
  id,
  name,
  Condition: `${SHEDS}&&RANCHOUT(${animType})>0`,
  effects: [{ do: 'act', verb: 'ranch.gather', animType }],
});
const grow = (id: number, name: string, animType: number): OptionRow => ({
  id,
  name,
  Condition: `${SHEDS}&&RANCH==1`,
  effects: [opens('vRanchCowshedUpDialog', { animType })],
});
const boost = (id: number, name: string, which: 'dog' | 'phonograph' | 'pool'): OptionRow => ({
  id,
  name,
  Condition: 'RUINED(36)==0&&RANCH==1',
  needCoin: 20,
  effects: [{ do: 'act', verb: 'ranch.boost', which }],
});

/** Options at the ranch, at its signs, and in the breeding station. */
export const ranchOffers: Record<string, OptionRow> = {
  ranchLease: {
    id: 519_001_010,
    name: '承包牧场',
    // Not while the sheds are in ruins
    Condition: 'DAY>=32&&RANCH==0&&RUINED(36)==0',
    needCoin: 1000,
    effects: [{ do: 'act', verb: 'ranch.lease' }, ...shutDoors.cow.offer.effects, { do: 'items', list: [[LEASE, 1]] }],
  },
  ranchSell: { id: 519_001_020, name: '卖奶卖毛', Condition: 'RANCH==1', effects: [opens('vRanchSellDialog')] },
  ranchRegister: { id: 519_001_030, name: '牲畜名册', Condition: 'RANCHANIMALS>0||RANCHDEAD>0', effects: [opens('vRanchDetailedInforDialog')] },
  ranchBook: { id: 519_001_040, name: '牧场手册', Condition: 'RANCH==1', effects: [opens('vRanchBookDialog')] },
  buyAnimals: { id: 519_001_050, name: '买牲口', Condition: 'RANCH==1&&RUINED(36)==0', effects: [opens('vFarmStoreDialog', { list: 1 })] },
  grazeCattle: graze(519_001_110, '放牧', cattle),
  gatherCattle: gather(519_001_120, '收牧', cattle),
  growCowshed: grow(519_001_130, '扩建牛棚', cattle),
  grazeSheep: graze(519_001_210, '放牧', sheep),
  gatherSheep: gather(519_001_220, '收牧', sheep),
  growSheepfold: grow(519_001_230, '扩建羊圈', sheep),
  grazeHens: graze(519_001_310, '放鸡', chicken),
  gatherHens: gather(519_001_320, '收鸡', chicken),
  breed: { id: 519_002_010, name: '繁育', Condition: 'RANCHGROWN>0||RANCHEXPECTING>0', effects: [opens('vRanchBreedDialog')] },
  experiment: { id: 519_002_020, name: '实验', Condition: 'RANCHGROWN>0', effects: [opens('vRanchExperimentDialog')] },
  /** A bone for the dog. It doesn't help the herd, but is good for the player's mood. */
  dogBoost: { ...boost(519_003_010, '给狗买根骨头', 'dog'), feelNum: 15 },
  musicBoost: boost(519_003_020, '放张唱片', 'phonograph'),
  poolBoost: boost(519_003_030, '换一池清水', 'pool'),
  /** Only the pasture that is built after the flood needs care. */
  grassHand: {
    id: 519_003_040,
    name: '请人看草',
    Condition: 'SINCEFLOOD>0&&RUINED(36)==0&&RANCH==1',
    needCoin: 20,
    deal: '20块，有人看一天，草不生病。草好，牌子上的星就多；牛产的奶，还是那么多。',
    effects: [{ do: 'act', verb: 'ranch.assist' }],
  },
};
