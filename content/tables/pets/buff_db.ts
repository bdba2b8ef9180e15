/*
 * Builds the buffs that pets bring, from two sources. Help buffs take their id and percentage from
 * `helpBuffs` and their wording from `helps`, while gene buffs are written out in full and
 * numbered by position. Both go through `buff`, and `geneBuffs` exports the ids of the gene rows
 * together with each gene's text.
 */
import { helpBuffs } from '#content/goods/pets';
import { rows } from '@/cfg';
import type { BuffRow } from '@/game/buffs/rows';
import { PET_ID, type PetId } from '@/game/pets/rows';
import { E_BUFF_TYPE as Buff, type BuffType } from '@/zvframework/E_BUFF_TYPE';

/**
 * Adds the percentage to the text in green: 4 reads `+4%`, -6 reads `-6%`, and 0 reads `0%`
 * without a sign.
 */
const buff = (id: number, type: BuffType, name: string, icon: string, percent: number, what: string): BuffRow => ({
  id,
  type,
  name,
  icon: `icon/${icon}`,
  percent,
  duration: 0,
  bPersist: true,
  desc: `${what}<color=#2f7d28>${percent > 0 ? '+' : ''}${percent}%</color>`,
});

const helps: Partial<Record<PetId, [type: BuffType, name: string, icon: string, what: string]>> = {
  [PET_ID.DOG]: [Buff.GLOBAL_SPEED_BUFF, '阿黄领路', 'dog', '走路的速度'],
  [PET_ID.BIRD]: [Buff.INCOME_DELIVERY, '小蓝报信', 'bird', '外卖的报酬'],
  [PET_ID.DOG2]: [Buff.INCOME_GARBAGE, '豆包的鼻子', 'dog-face', '废品卖的钱'],
  [PET_ID.LION]: [Buff.BUSINESSMAN, '大毛在旁边', 'lion', '废品、旧货、宝物的卖价'],
  [PET_ID.MACHINEDOG]: [Buff.INCOME_ALL, '螺丝管账', 'robot', '挣的钱'],
};

/**
 * The first gene id; each gene has ten numbers to itself.
 */
const GENES = 725_002_100;
/** Genes that a pet can have: a text, and the buffs. */
const genes: [says: string, ...buffs: [type: BuffType, name: string, icon: string, percent: number, what: string][]][] = [
  ['大心脏：快撑不住的时候，每天替你撑一回', [Buff.MACROHEART, '大心脏', 'red-heart', 0, '一天一次，把饱腹和健康补满']],
  ['风的孩子：跟着它走，鞋底都不响', [Buff.GLOBAL_SPEED_BUFF, '风的孩子', 'running-shoe', 4, '走路的速度']],
  ['鱼鼻子：它往哪边看，哪边有鱼', [Buff.LOVE_EAT_FISH, '鱼鼻子', 'fish', 6, '钓上来的鱼']],
  [
    '自来熟：街坊先认识它，再认识你',
    [Buff.RESIDENT_ENTRUST, '自来熟', 'handshake', 6, '委托的报酬'],
    [Buff.PET_FRIENDLY, '好相处', 'paw-prints', 10, '宠物长的好感'],
  ],
  ['小财迷：听见硬币响，耳朵先到', [Buff.BUSINESSMAN, '小财迷', 'coin', 3, '废品、旧货、宝物的卖价']],
  ['刨地专家：它刨过的地，菜长得急', [Buff.FARM_SPEED, '刨地专家', 'seedling', -6, '庄稼生长的时间']],
];
/**
 * The fourth gene has index 3, so its two buffs get 725002130 and 725002131. An eleventh buff
 * would run into the next gene's ids, and moving a gene changes its ids.
 */
const ofGenes = genes.map(([says, ...list], gene) => ({
  says,
  buffs: list.map(([type, name, icon, percent, what], i) => buff(GENES + 10 * gene + i, type, name, icon, percent, what)),
}));
export const geneBuffs = ofGenes.map(({ says, buffs }) => ({ says, buffIds: buffs.map(({ id }) => id) }));

export default rows('buff_db', 'common', [
  ...helpBuffs.map(({ id, petId, percent }) => {
    // `helps` may lack a pet, but a pet in `helpBuffs` must be there, or building the table fails
    // here.
    const [type, name, icon, what] = helps[petId]!;
    return buff(id, type, name, icon, percent, what);
  }),
  ...ofGenes.flatMap(({ buffs }) => buffs),
]);
