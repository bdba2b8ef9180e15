/*
 * Defines the things that movers carry, under the ids of `movingItems`. Each row has a handling
 * type and an icon, and some have flags for labels or fragile contents. Pieces of type `APART`
 * also point to the boards row through `packageItem`.
 */
import { movingItems as T } from '#content/goods/moving';
import { rows } from '@/cfg';

/**
 * `HEAVY` must stay 3: the rule for flats in this folder's checks compares `type` with a 3 of its
 * own to count the pieces for hired movers.
 */
const [STACKABLE, ONE, HEAVY, APART] = [1, 2, 3, 4] as const;
/**
 * Supplies `type` as well, so the rows that spread it don't set one. `boards(40)` makes the
 * wardrobe type 4, with `T.boards` as its package and 40 as the weight.
 */
const boards = (packageWeight: number) => ({ type: APART, packageItem: T.boards, packageWeight });

export default rows('house_moving_item_db', 'common', [
  { id: T.books, name: '书箱', type: STACKABLE, icon: 'carton1', bLabel: true },
  { id: T.clothes, name: '衣服包', type: STACKABLE, icon: 'sack', bLabel: true },
  { id: T.china, name: '碗碟箱', type: STACKABLE, icon: 'carton3', bLabel: true, bFragile: true },
  { id: T.things, name: '杂物箱', type: STACKABLE, icon: 'carton2', bLabel: true },
  { id: T.chair, name: '椅子', type: ONE, icon: 'chair' },
  { id: T.lamp, name: '落地灯', type: ONE, icon: 'lamp' },
  { id: T.plant, name: '盆栽', type: ONE, icon: 'plant' },
  { id: T.tv, name: '电视', type: ONE, icon: 'tv', bFragile: true },
  { id: T.vase, name: '花瓶', type: ONE, icon: 'vase', bFragile: true },
  { id: T.carpet, name: '地毯', type: ONE, icon: 'carpetRolled', carpet: 'carpet' },
  { id: T.sofa, name: '沙发', type: HEAVY, icon: 'sofa' },
  { id: T.piano, name: '钢琴', type: HEAVY, icon: 'piano' },
  { id: T.wardrobe, name: '衣柜', icon: 'wardrobe', ...boards(40) },
  { id: T.bed, name: '床', icon: 'bed', ...boards(30) },
  { id: T.shelf, name: '书架', icon: 'shelf', ...boards(35) },
  { id: T.fridge, name: '冰箱', type: ONE, icon: 'fridge' },
  { id: T.bedside, name: '床头柜', type: ONE, icon: 'bedside' },
  { id: T.desk, name: '桌子', type: ONE, icon: 'desk' },
  { id: T.mirror, name: '镜子', type: ONE, icon: 'mirror', bFragile: true },
  { id: T.jar, name: '坛子', type: STACKABLE, icon: 'jar', bLabel: true, bFragile: true },
  { id: T.boards, name: '板子', type: STACKABLE, icon: 'boards' },
  { id: T.fish, name: '鱼缸', type: ONE, icon: 'fishTank', bFragile: true },
]);
