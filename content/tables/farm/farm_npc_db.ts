import { rows } from '@/cfg';

/** Who cooks, feeds others or simply likes vegetables; by their numbers in town. */
export default rows('farm_npc_db', 'common', [
  { id: 13, name: '宋姐' },
  { id: 16, name: '袁嫂' },
  { id: 17, name: '汤婶' },
  { id: 19, name: '邱师傅' },
  { id: 20, name: '暖叔' },
  { id: 24, name: '陆医生' },
  { id: 29, name: '柴婶' },
  { id: 43, name: '麦麦提' },
  { id: 44, name: '翟姨' },
  { id: 67, name: '穆伯' },
  { id: 69, name: '阮姐' },
]);
