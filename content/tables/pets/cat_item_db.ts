/*
 * Gives the rewards from a cat a name and an icon. The ids come from `CAT_REWARD`, so renumbering
 * there carries over, but a reward added there needs its own row here.
 */
import { CAT_REWARD as GIVES } from '#content/goods/pets';
import { rows } from '@/cfg';

export default rows('cat_item_db', 'common', [
  { id: GIVES.garbage, name: '一些垃圾', icon: 'icon/wastebasket' },
  { id: GIVES.hat, name: '一顶帽子', icon: 'icon/billed-cap' },
  { id: GIVES.gold, name: '几块钱', icon: 'icon/coin' },
  { id: GIVES.ticket, name: '一张刮刮乐', icon: 'icon/ticket' },
  { id: GIVES.driedFish, name: '小鱼干', icon: 'icon/brown-minnow' },
  { id: GIVES.torch, name: '手电筒', icon: 'icon/flashlight' },
  { id: GIVES.speed, name: '猫步', icon: 'icon/paw-prints' },
  { id: GIVES.luck, name: '招财爪', icon: 'icon/cat' },
  { id: GIVES.hair, name: '猫咪发型券', icon: 'icon/ticket-cat' },
]);
