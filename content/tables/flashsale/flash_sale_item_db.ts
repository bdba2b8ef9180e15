import { EGG, RICE } from '#content/goods/groceries';
import { rows } from '@/cfg';

// Goods that a worried town hoards. Each can be sold again for one or two 元.
export default rows('flash_sale_item_db', 'slots', [
  { id: 104_001_103, name: '泡面', icon: 'icon/instant-noodles' },
  { id: RICE, name: '大米', icon: 'icon/rice-sack' },
  { id: 104_003_108, name: '卫生纸', icon: 'icon/roll-of-paper' },
  { id: 104_001_106, name: '罐头', icon: 'icon/luncheon-meat' },
  { id: 104_003_013, name: '电池', icon: 'icon/battery' },
  { id: EGG, name: '鸡蛋', icon: 'icon/egg' },
  { id: 104_003_105, name: '肥皂', icon: 'icon/soap' },
  { id: 104_001_502, name: '矿泉水', icon: 'icon/mineral-water' },
]);
