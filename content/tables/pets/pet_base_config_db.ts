/*
 * Holds one row of settings for pet upgrades and gene fusion.
 */
import { rows } from '@/cfg';

export default rows('pet_base_config_db', 'common', [
  {
    id: 1,
    upgradeExplain: '好感度满了，再凑齐材料，就能突破。突破以后本事更大，好感度留着，接着往上长。',
    geneFusioncost: 200,
    onceRatio: 0.04,
  },
]);
