import { BREED } from '#content/goods/pigs';
import { rows } from '@/cfg';

export default rows('pig_type_db', 'common', [
  { id: BREED.white, name: '白猪', pigIds: [] },
  { id: BREED.spotted, name: '花猪', pigIds: [] },
  { id: BREED.black, name: '黑猪', pigIds: [] },
  { id: BREED.wild, name: '野花猪', pigIds: [] },
]);
